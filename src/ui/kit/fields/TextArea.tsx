/*
 * Draws a textarea with its label and, below, its error. The fixed attributes come after the
 * spread `input`, so a `placeholder` or `aria-invalid` from the caller has no effect.
 */
import { type ComponentProps, useId } from 'react';
import { useT } from '../../../core/text/text';
import { FieldError } from './FieldError';
import './TextField.css';

interface TextAreaProps extends ComponentProps<'textarea'> {
  label: string;
  /**
   * Marks the field invalid and describes it through `errorId`; when empty, `aria-describedby` is
   * left off.
   */
  errors?: string;
}

/** A text of several lines, in the look of the text field. */
export function TextArea({ label, errors, rows = 3, maxLength = 300, ...input }: TextAreaProps) {
  const t = useT();
  const errorId = useId();
  return (
    <div className="text-field">
      <div className="text-field-box">
        <label>
          <textarea
            {...input}
            rows={rows}
            maxLength={maxLength}
            placeholder=" "
            aria-invalid={Boolean(errors)}
            aria-describedby={errors ? errorId : undefined}
          />
          <span>{t(label)}</span>
        </label>
      </div>
      <FieldError id={errorId}>{errors}</FieldError>
    </div>
  );
}
