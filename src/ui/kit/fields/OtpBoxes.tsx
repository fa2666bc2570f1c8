import { type ChangeEvent, type ClipboardEvent, type KeyboardEvent, type Ref, useId, useRef, useState } from 'react';
import { applyHabits } from '../../../core/form/habits';
import { useT } from '../../../core/text/text';
import { FieldError } from './FieldError';
import { useHeld } from './useHeld';
import './OtpBoxes.css';

interface OtpBoxesProps {
  length?: number;
  /** The digits entered: the code is complete when there are `length` of them. */
  value: string;
  onChange: (value: string) => void;
  errors?: string;
  /** Gives the first box the focus in a sheet: the user types at once. */
  firstFocus?: boolean;
  /** The box of the first missing digit, for giving it the focus. */
  ref?: Ref<HTMLInputElement>;
}

const digitsOf = (text: string) => applyHabits(['digits'], text);

/** A one-time password, a box for each digit. A pasted code, or one that the phone offers from its SMS, fills them all. */
export function OtpBoxes({ length = 4, value, onChange, errors, firstFocus, ref }: OtpBoxesProps) {
  const t = useT();
  const errorId = useId();
  const group = useRef<HTMLFieldSetElement>(null);
  // The digits are kept here because a box in the middle can be empty.
  const [digits, setDigits] = useState<string[]>([]);
  if (digits.join('') !== value) setDigits([...value]);

  const missing = Array.from({ length }, (_, at) => digits[at]).findIndex(digit => !digit);

  const change = (next: string[]) => {
    setDigits(next);
    onChange(next.join(''));
  };

  const fill = (at: number, code: string) => {
    const start = code.length >= length ? 0 : at;
    change(Array.from({ length }, (_, box) => code[box - start] ?? digits[box] ?? ''));
    focus(start + code.length);
  };

  const empty = (at: number) => change(Array.from({ length }, (_, box) => (box === at ? '' : (digits[box] ?? ''))));

  const focus = (at: number) => group.current?.querySelectorAll('input')[Math.min(at, length - 1)]?.focus();

  const input = (at: number, text: string) => {
    if (!text) return empty(at);
    const code = digitsOf(text);
    // A digit that is typed beside the one that was there takes its place.
    if (code) fill(at, code.length === 2 ? code.replace(digits[at] ?? '', '') : code);
  };

  /** A digit that a keyboard composes stays in its box until that is done, or the next one would get it, too. */
  const [draft, setDraft] = useState<{ at: number; text: string }>();

  const type = useHeld(({ target }: ChangeEvent<HTMLInputElement>) => {
    const at = Number(target.id.slice('otp'.length));
    if (draft) setDraft({ at, text: target.value });
    else input(at, target.value);
  });

  const settle = (at: number, text: string) => {
    setDraft(undefined);
    input(at, text);
  };

  const paste = (at: number, event: ClipboardEvent) => {
    event.preventDefault();
    const code = digitsOf(event.clipboardData.getData('text'));
    if (code) fill(at, code);
  };

  const backspace = (at: number, event: KeyboardEvent) => {
    if (event.key !== 'Backspace' || digits[at] || at === 0) return;
    event.preventDefault();
    empty(at - 1);
    focus(at - 1);
  };

  return (
    <div className="otp-field">
      <fieldset ref={group} className="otp-boxes" aria-describedby={errors ? errorId : undefined}>
        <legend className="visually-hidden">{t('OTP')}</legend>
        {Array.from({ length }, (_, at) => (
          <input
            // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place
            key={at}
            id={`otp${at}`}
            ref={at === Math.max(missing, 0) ? ref : undefined}
            data-first-focus={(firstFocus && at === 0) || undefined}
            inputMode="numeric"
            autoComplete={at === 0 ? 'one-time-code' : 'off'}
            aria-label={`${t('OTP')} ${at + 1}`}
            aria-invalid={Boolean(errors)}
            value={(draft?.at === at ? draft.text : digits[at]) ?? ''}
            onChange={type}
            onCompositionStart={({ currentTarget }) => setDraft({ at, text: currentTarget.value })}
            onCompositionEnd={({ currentTarget }) => settle(at, currentTarget.value)}
            onPaste={event => paste(at, event)}
            onKeyDown={event => backspace(at, event)}
          />
        ))}
      </fieldset>
      <FieldError id={errorId}>{errors}</FieldError>
    </div>
  );
}
