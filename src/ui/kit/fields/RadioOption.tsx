import { type ReactNode, useId } from 'react';
import { useT } from '../../../core/text/text';
import { useHeld } from './useHeld';
import './choice.css';

interface RadioOptionProps {
  /** Shared by the radios of one group. */
  name: string;
  checked: boolean;
  onSelect: () => void;
  label: ReactNode;
  disabled?: boolean;
  /** The element that says what is wrong with the choice. */
  errorId?: string;
}

/** One radio, for a group that the caller lays out itself. */
export function RadioOption({ name, checked, onSelect, label, disabled, errorId }: RadioOptionProps) {
  const t = useT();
  const select = useHeld(onSelect);
  return (
    <label className="choice">
      <input
        type="radio"
        name={name}
        checked={checked}
        disabled={disabled}
        aria-describedby={errorId}
        onChange={select}
      />
      <span>{typeof label === 'string' ? t(label) : label}</span>
    </label>
  );
}

interface RadioGroupProps<Value> {
  /** Read out before its radios. */
  title?: string;
  data?: readonly { value: Value; label: string }[];
  value?: Value;
  onSelectionChange: (value: Value) => void;
  disabled?: boolean;
  /** The element that says what is wrong with the choice. */
  errorId?: string;
}

export function RadioGroup<Value extends string | number | boolean>(props: RadioGroupProps<Value>) {
  const { title, data = [], value, onSelectionChange, disabled, errorId } = props;
  const t = useT();
  const name = useId();
  return (
    <div role="radiogroup" aria-label={title && t(title)} aria-invalid={Boolean(errorId)} className="choices">
      {data.map(item => (
        <RadioOption
          key={String(item.value)}
          name={name}
          label={item.label}
          checked={item.value === value}
          onSelect={() => onSelectionChange(item.value)}
          disabled={disabled}
          errorId={errorId}
        />
      ))}
    </div>
  );
}
