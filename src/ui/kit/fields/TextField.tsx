import { type ChangeEvent, type ComponentProps, type ReactNode, useId } from 'react';
import { useT } from '../../../core/text/text';
import { FieldError } from './FieldError';
import './TextField.css';

interface TextFieldProps extends ComponentProps<'input'> {
  /** Floats above the text. Without it the placeholder does. */
  label?: string;
  /** "stacked" keeps the label above an empty field, too. */
  labelPlacement?: 'floating' | 'stacked';
  /** Marks the field invalid and stands below it. */
  errors?: string;
  /** Shows the boxes before and after the input: where there is room for them, or always. */
  needSuffixIcon?: boolean | 'always';
  prefixText?: ReactNode;
  suffixText?: ReactNode;
  outerClassName?: string;
  suffixClassName?: string;
}

/** A text input in the kit's look. Whatever else an input takes goes through to it, `ref` included. */
export function TextField(props: TextFieldProps) {
  const { label, labelPlacement, errors, needSuffixIcon, prefixText, suffixText, ...rest } = props;
  const { outerClassName = '', suffixClassName = '', placeholder, hidden, onChange, ...input } = rest;
  const t = useT();
  const errorId = useId();

  const affix = (content: ReactNode) =>
    needSuffixIcon && content ? (
      <span className={`text-field-affix ${needSuffixIcon === 'always' ? 'always' : ''} ${suffixClassName}`}>
        {content}
      </span>
    ) : null;

  const change = (event: ChangeEvent<HTMLInputElement>) => {
    keepCaret(event.currentTarget);
    onChange?.(event);
  };

  return (
    <div className={`text-field ${outerClassName}`} hidden={hidden}>
      <div className="text-field-box">
        {affix(prefixText)}
        <label className={labelPlacement}>
          <input
            autoComplete="off"
            {...input}
            // The label floats up when the placeholder is gone: there must be one, though nobody sees it.
            placeholder={label || ' '}
            aria-invalid={Boolean(errors)}
            aria-describedby={errors ? errorId : undefined}
            onChange={change}
          />
          <span>{t(label || placeholder)}</span>
        </label>
        {/* Browsers draw a calendar of their own. */}
        {affix(input.type?.startsWith('date') ? null : suffixText)}
      </div>
      <FieldError id={errorId}>{errors}</FieldError>
    </div>
  );
}

/** A caller that cleans the text (digits only, grouping) would throw the caret to its end. */
function keepCaret(input: HTMLInputElement) {
  const { value: typed, selectionStart: caret } = input;
  if (caret === null) return;
  queueMicrotask(() => {
    const { value } = input;
    if (value === typed) return;
    const stays = value.startsWith(typed.slice(0, caret));
    const place = stays ? caret : Math.max(0, value.length - (typed.length - caret));
    input.setSelectionRange(place, place);
  });
}
