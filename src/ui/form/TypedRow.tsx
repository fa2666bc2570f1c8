import type { HTMLInputTypeAttribute } from 'react';
import { recognizesText } from '../../core/device/textRecognition';
import { type FieldKind, readAs } from '../../core/form/field';
import type { Habit } from '../../core/form/habits';
import { takeTyped } from '../../core/form/typing';
import { dayInIndia, formatDate } from '../../core/text/dates';
import { formatIndianNumber } from '../../core/text/numbers';
import { TextField } from '../kit/fields/TextField';
import type { RowProps } from './rowProps';
import { ScanButton } from './ScanButton';

interface KindOfInput {
  type: HTMLInputTypeAttribute;
  inputMode?: 'numeric' | 'decimal' | 'email';
  /** The habits of a field that names none itself. */
  habits?: readonly Habit[];
  /** The value as the input needs it. */
  show?: (value: string) => string | undefined;
  /** In seconds. */
  step?: number;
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
const inputs: Partial<Record<FieldKind, KindOfInput>> = {
  email: { type: 'email', inputMode: 'email' },
  password: { type: 'password' },
  number: { type: 'text', inputMode: 'numeric', habits: ['whole'] },
  decimal: { type: 'text', inputMode: 'decimal', habits: ['decimal'] },
  amount: {
    type: 'text',
    inputMode: 'numeric',
    habits: ['whole'],
    show: value => formatIndianNumber(Number(value) || value),
  },
  pincode: { type: 'text', inputMode: 'numeric', habits: ['digits'] },
  // Servers send dates with their time; what the user picks is as the input wants it.
  date: { type: 'date', show: value => (/[T ]/.test(value) ? dayInIndia(value) : value) },
  moment: {
    type: 'datetime-local',
    show: value => (/T\d\d:\d\d./.test(value) ? moment(value) : value),
    bounds: nextTwoYears,
  },
  time: { type: 'time', step: 2 },
};

/** The longest label that half a row doesn't cut, in letters. */
const fitting = 38;

/** How phones' keyboards type the letters as the field's style shows them. */
const keyboardLooks = { uppercase: 'characters', capitalize: 'words' } as const;

export function TypedRow({ field, label, value, onChange, onBlur, error, readOnly }: RowProps) {
  const { maxLength, name, look } = field;
  const kind = readOnly ? readAs(field) : field.kind;
  const { type, inputMode, habits: usual, show, step, bounds }: KindOfInput = inputs[kind] ?? { type: 'text' };
  const { min, max } = { ...bounds?.(), ...field };
  const typing = { habits: field.habits ?? usual, maxLength };
  const text = String(value ?? '');

  return (
    <TextField
      name={name}
      label={label}
      type={type}
      inputMode={inputMode}
      step={step}
      min={min}
      max={max}
      {...typing}
      value={(show ? show(text) : text) ?? ''}
      onText={typed => typed !== text && onChange(typed)}
      onBlur={onBlur}
      errors={error}
      readOnly={readOnly}
      autoCapitalize={look && keyboardLooks[look]}
      style={look && { textTransform: look }}
      outerClassName={label.length > fitting ? 'long-label' : undefined}
      suffixText={
        field.scan &&
        recognizesText() && <ScanButton kind={field.scan} onNumber={found => onChange(takeTyped(typing, '', found))} />
      }
    />
  );
}
