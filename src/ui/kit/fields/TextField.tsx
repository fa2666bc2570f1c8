import { type ComponentProps, type ReactNode, useId } from 'react';
import type { Typing } from '../../../core/form/typing';
import { useT } from '../../../core/text/text';
import { FieldError } from './FieldError';
import { useTyping } from './useTyping';
import './TextField.css';

interface TextFieldProps extends ComponentProps<'input'>, Typing {
  /** Floats above the text. Without a label the placeholder does. */
  label?: string;
  /** Marks the field invalid and stands below it. */
  errors?: string;
  /** Short texts in boxes before and after the input. */
  prefixText?: ReactNode;
  suffixText?: ReactNode;
  /** A narrow screen shows the input without its boxes. */
  boxesNeedRoom?: boolean;
  outerClassName?: string;
  /** Gets what is typed as the `habits` leave it, and never more than `maxLength`. It takes the place of `onChange`. */
  onText?: (text: string) => void;
}

/** A text input in the kit's look. Whatever else an input takes goes through to it, `ref` included. */
export function TextField({ habits, maxLength, onText, ...props }: TextFieldProps) {
  const { label, errors, prefixText, suffixText, boxesNeedRoom, ...rest } = props;
  const { outerClassName = '', placeholder, hidden, ...input } = rest;
  const t = useT();
  const errorId = useId();
  const typing = useTyping({ value: String(input.value ?? ''), habits, maxLength, onText });

  const box = (content: ReactNode) =>
    content ? <span className={`text-field-affix ${boxesNeedRoom ? 'needs-room' : ''}`}>{content}</span> : null;

  return (
    <div className={`text-field ${outerClassName}`} hidden={hidden}>
      <div className="text-field-box">
        {box(prefixText)}
        <label>
          <input
            autoComplete="off"
            {...input}
            {...(onText ? typing.input : { maxLength })}
            // The label floats up when the placeholder is gone: there must be one, though nobody sees it.
            placeholder={label || ' '}
            aria-invalid={Boolean(errors)}
            aria-describedby={errors ? errorId : undefined}
            onBlur={event => {
              typing.settle(event);
              input.onBlur?.(event);
            }}
          />
          <span>{t(label || placeholder)}</span>
        </label>
        {/* Browsers draw a calendar of their own. */}
        {box(input.type?.startsWith('date') ? null : suffixText)}
      </div>
      <FieldError id={errorId}>{errors}</FieldError>
    </div>
  );
}
