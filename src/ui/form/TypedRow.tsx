import type { HTMLInputTypeAttribute } from 'react';
import { recognizesText } from '../../core/device/textRecognition';
import type { FieldKind } from '../../core/form/field';
import { applyHabits, type Habit } from '../../core/form/habits';
import { dayInIndia, formatDate } from '../../core/text/dates';
import { formatIndianNumber } from '../../core/text/numbers';
import { TextField } from '../kit/fields/TextField';
import type { RowProps } from './rowProps';
import { ScanButton } from './ScanButton';

interface Typing {
  type: HTMLInputTypeAttribute;
  inputMode?: 'numeric' | 'decimal' | 'email';
  habits?: readonly Habit[];
  /** The value as the input needs it. */
  show?: (value: string) => string | undefined;
  /** Bounds, where the field has none. */
  bounds?: () => { min?: string; max?: string };
}

const moment = (date: Date | string) => formatDate(date, "yyyy-mm-dd'T'HH:MM");

function nextTwoYears() {
  const now = new Date();
  const end = new Date(now);
  end.setFullYear(now.getFullYear() + 2);
  return { min: moment(now), max: moment(end) };
}

/** Numbers are typed into text inputs: there, neither a wheel nor an arrow key changes them. */
const typings: Partial<Record<FieldKind, Typing>> = {
  email: { type: 'email', inputMode: 'email' },
  number: { type: 'text', inputMode: 'numeric', habits: ['digits'] },
  decimal: { type: 'text', inputMode: 'decimal', habits: ['decimal'] },
  amount: {
    type: 'text',
    inputMode: 'numeric',
    habits: ['rupees'],
    show: value => (value ? formatIndianNumber(Number(value)) : ''),
  },
  pincode: { type: 'text', inputMode: 'numeric', habits: ['digits'] },
  // Servers send dates with their time; what the user picks is as the input wants it.
  date: { type: 'date', show: value => (/[T ]/.test(value) ? dayInIndia(value) : value) },
  moment: {
    type: 'datetime-local',
    show: value => (/T\d\d:\d\d./.test(value) ? moment(value) : value),
    bounds: nextTwoYears,
  },
};

export function TypedRow({ field, label, value, onChange, onBlur, error, readOnly }: RowProps) {
  const { kind, habits = [], maxLength, name, look } = field;
  const { type, inputMode, habits: own = [], show, bounds }: Typing = typings[kind] ?? { type: 'text' };
  const { min, max } = { ...bounds?.(), ...field };
  const clean = (text: string) => applyHabits([...own, ...habits], text).slice(0, maxLength);
  const text = String(value ?? '');
  const shown = (show ? show(text) : text) ?? '';

  /** A character typed into the middle of a full field must not push out the last one: it would make another number. */
  const change = ({ value: typed, selectionStart: caret }: HTMLInputElement) => {
    const next = clean(typed);
    const inserted = caret && typed.slice(0, caret - 1) + typed.slice(caret) === shown;
    if (!inserted || next.length > text.length || next === text) onChange(next);
  };

  return (
    <TextField
      name={name}
      label={label}
      type={type}
      inputMode={inputMode}
      min={min}
      max={max}
      value={shown}
      onChange={event => change(event.target)}
      onBlur={onBlur}
      errors={error}
      readOnly={readOnly}
      style={look && { textTransform: look }}
      needSuffixIcon="always"
      suffixText={
        field.scan && recognizesText() && <ScanButton kind={field.scan} onNumber={text => onChange(clean(text))} />
      }
    />
  );
}
