import { type ReactNode, useId } from 'react';
import { useT } from '../../../core/text/text';
import { useHeld } from './useHeld';
import './choice.css';

interface Look {
  /** The element that says what is wrong with the choice. */
  errorId?: string;
  labelPlacement?: 'start' | 'end';
  /** "space-between" sets label and circle at the two ends of the line. */
  justify?: 'start' | 'space-between';
  className?: string;
}

interface RadioOptionProps extends Look {
  /** Shared by the radios of one group. */
  name: string;
  checked: boolean;
  onSelect: () => void;
  label: ReactNode;
  disabled?: boolean;
}

/** One radio, for a group that the caller lays out itself. */
export function RadioOption(props: RadioOptionProps) {
  const { name, checked, onSelect, label, disabled, errorId, labelPlacement, justify, className } = props;
  const t = useT();
  const select = useHeld(onSelect);
  const look = [
    'choice',
    labelPlacement === 'start' && 'label-first',
    justify === 'space-between' && 'spread',
    className,
  ];
  return (
    <label className={look.filter(Boolean).join(' ')}>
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

interface RadioGroupProps<Value> extends Look {
  /** Read out before its radios. */
  title?: string;
  data?: readonly { value: Value; label: string }[];
  value?: Value;
  onSelectionChange: (value: Value) => void;
  disabled?: boolean;
  radioClassName?: string;
}

export function RadioGroup<Value extends string | number | boolean>(props: RadioGroupProps<Value>) {
  const { title, data = [], value, onSelectionChange, className = '', radioClassName, ...look } = props;
  const t = useT();
  const name = useId();
  return (
    <div
      role="radiogroup"
      aria-label={title && t(title)}
      aria-invalid={Boolean(look.errorId)}
      className={`choices ${className}`}
    >
      {data.map(item => (
        <RadioOption
          key={String(item.value)}
          {...look}
          className={radioClassName}
          name={name}
          label={item.label}
          checked={item.value === value}
          onSelect={() => onSelectionChange(item.value)}
        />
      ))}
    </div>
  );
}
