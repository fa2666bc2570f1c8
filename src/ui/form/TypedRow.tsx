import type { HTMLInputTypeAttribute } from 'react';
import type { FieldKind } from '../../core/form/field';
import { applyHabits, type Habit } from '../../core/form/habits';
import { formatIndianNumber } from '../../core/text/numbers';
import { TextField } from '../kit/TextField';
import type { RowProps } from './rowProps';

interface Typing {
  type: HTMLInputTypeAttribute;
  inputMode?: 'numeric' | 'email';
  habits?: readonly Habit[];
}

/** Numbers are typed into text inputs: there, neither a wheel nor an arrow key changes them. */
const typings: Partial<Record<FieldKind, Typing>> = {
  email: { type: 'email', inputMode: 'email' },
  number: { type: 'text', inputMode: 'numeric', habits: ['digits'] },
  amount: { type: 'text', inputMode: 'numeric', habits: ['digits'] },
  pincode: { type: 'text', inputMode: 'numeric', habits: ['digits'] },
  date: { type: 'date' },
};

const grouped = (value: unknown) => (value ? formatIndianNumber(Number(value)) : '');

export function TypedRow({ field, label, value, onChange, onBlur, inputRef, error, readOnly }: RowProps) {
  const { kind, habits = [], maxLength, name, min, max } = field;
  const typing = typings[kind] ?? { type: 'text' };
  const clean = (text: string) => applyHabits([...(typing.habits ?? []), ...habits], text).slice(0, maxLength);
  return (
    <TextField
      ref={inputRef}
      name={name}
      label={label}
      type={typing.type}
      inputMode={typing.inputMode}
      min={min}
      max={max}
      value={(kind === 'amount' ? grouped(value) : (value as string)) ?? ''}
      onChange={event => onChange(clean(event.target.value))}
      onBlur={onBlur}
      errors={error}
      readOnly={readOnly}
    />
  );
}
