import { type ChangeEvent, type FocusEvent, useId } from 'react';
import { useT } from '../../../core/text/text';
import { Icon } from '../pictures/Icon';
import { FieldError } from './FieldError';
import { useHeld } from './useHeld';
import './TextField.css';

interface SelectDropdownProps<Id> {
  data: readonly { id: Id; value: string }[];
  /** The chosen id. */
  value?: Id | null;
  label?: string;
  name?: string;
  disabled?: boolean;
  className?: string;
  /** Shown below the field as given: the caller translates. */
  errors?: string;
  setValue?: (id: Id) => void;
  /** Takes the choice back. Without it there is no way back to none. */
  onClear?: () => void;
  onFocus?: () => void;
  onBlur?: (event: FocusEvent<HTMLSelectElement>) => void;
}

/** A choice from a few fixed options, in the list that the device itself offers. */
export function SelectDropdown<Id extends string | number>(props: SelectDropdownProps<Id>) {
  const { data, value, label = 'Select', name, disabled, className = '', errors, setValue, onClear } = props;
  const t = useT();
  const errorId = useId();
  const chosen = data.find(option => option.id === value);

  const choose = useHeld((event: ChangeEvent<HTMLSelectElement>) => {
    const option = data[event.target.selectedIndex - 1];
    if (option) setValue?.(option.id);
    else onClear?.();
  });

  return (
    <div className={`text-field ${className}`}>
      <div className="text-field-box">
        <label className={chosen && 'stacked'}>
          <select
            name={name}
            // A value that is not among the options must not show as the first of them.
            value={chosen?.id ?? ''}
            disabled={disabled}
            aria-invalid={Boolean(errors)}
            aria-describedby={errors ? errorId : undefined}
            onChange={choose}
            onFocus={props.onFocus}
            onBlur={props.onBlur}
          >
            <option value="" disabled={!onClear} hidden={!onClear} />
            {data.map(option => (
              <option key={option.id} value={option.id}>
                {t(option.value)}
              </option>
            ))}
          </select>
          <span>{t(label)}</span>
          <Icon name="down" size={20} />
        </label>
      </div>
      <FieldError id={errorId}>{errors}</FieldError>
    </div>
  );
}
