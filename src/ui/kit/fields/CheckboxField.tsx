import { type ComponentProps, type ReactNode, useId } from 'react';
import { FieldError } from './FieldError';
import { Tick } from './Tick';
import './choice.css';

interface CheckboxFieldProps extends Omit<ComponentProps<'input'>, 'onBlur'> {
  /** The label; links in it stay links. */
  children?: ReactNode;
  isChecked?: boolean;
  /** The user has left the box, or unticked it: either way he may hear at once what is wrong with it. */
  onBlur?: () => void;
  /** Partly ticked: some of the things it stands for are. */
  indeterminate?: boolean;
  /** Comes in English: it is translated here. */
  errorText?: string;
  /** The box and its label stand on a pale green band. */
  band?: boolean;
}

export function CheckboxField(props: CheckboxFieldProps) {
  const { children, isChecked = false, indeterminate = false, errorText, onChange, onBlur, ...rest } = props;
  const { band, className = '', ...input } = rest;
  const errorId = useId();
  return (
    <div className={`${band ? 'choice-band' : ''} ${className}`}>
      <label className="choice">
        <Tick
          {...input}
          ref={box => {
            if (box) box.indeterminate = indeterminate;
          }}
          checked={isChecked}
          onChange={event => {
            onChange?.(event);
            if (!event.target.checked) onBlur?.();
          }}
          onBlur={onBlur}
          aria-invalid={Boolean(errorText)}
          aria-describedby={errorText ? errorId : undefined}
        />
        <span>{children}</span>
      </label>
      <FieldError id={errorId}>{errorText}</FieldError>
    </div>
  );
}
