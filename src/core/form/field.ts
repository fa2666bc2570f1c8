import type { Habit } from './habits';
import type { Rule, Values } from './rules';

export interface Option {
  id: string | number;
  value: string;
}

/** Options that never change, or how to fetch them. */
export type Options = readonly Option[] | (() => Promise<readonly Option[] | undefined>);

export type FieldKind =
  | 'text'
  | 'email'
  | 'number'
  | 'amount'
  | 'date'
  | 'select'
  | 'picker'
  | 'radio'
  | 'checkbox'
  | 'chips'
  | 'otp'
  | 'pincode'
  | 'document';

/** One field of a form, as data: everything that a form shows, checks and sends is read from these. */
export interface Field {
  /** The key of its value; dots lead into groups ("Pan.Data.No"). */
  name: string;
  kind: FieldKind;
  /** English, as the translation table knows it. */
  label: string;
  /** The first that fails is the field's error. A function gives the rules that these values ask for. */
  rules?: readonly Rule[] | ((values: Values) => readonly Rule[]);
  /** Hidden fields are neither checked nor sent. */
  when?: (values: Values) => boolean;
  /** Where its first value comes from: the record that the form opens with. Without it, the key of the same name. */
  start?: (record: Values) => unknown;
  options?: Options;
  /** Several choices: the value is a list. */
  many?: boolean;
  habits?: readonly Habit[];
  /** Without blanks around it when it is checked and sent. */
  trim?: boolean;
  readOnly?: boolean | ((values: Values) => boolean);
  maxLength?: number;
  /** Bounds of a date, as "yyyy-mm-dd". */
  min?: string;
  max?: string;
  /** Of a pin code: the fields that its city and state go into. */
  cityName?: string;
  stateName?: string;
  /** What the server is told about who asks for its city. */
  pincodeRole?: string;
  /** Of a document: the files it takes, as an input's `accept` says it. */
  accept?: string;
}

export function getAt(values: Values, name: string): unknown {
  return name.split('.').reduce<unknown>((group, key) => (group as Values | undefined)?.[key], values);
}

export function setAt(values: Values, name: string, value: unknown) {
  const keys = name.split('.');
  const last = keys.pop() as string;
  let group = values;
  for (const key of keys) {
    group[key] = { ...(group[key] as Values | undefined) };
    group = group[key] as Values;
  }
  group[last] = value;
}

const emptyValue = ({ kind, many }: Field) => {
  if (kind === 'checkbox') return false;
  return many ? [] : '';
};

const placeNames = ({ cityName, stateName }: Field) => [cityName, stateName].filter(name => name !== undefined);

const isShown = ({ when }: Field, values: Values) => !when || when(values);

export const shownFields = (fields: readonly Field[], values: Values) => fields.filter(field => isShown(field, values));

/** Computed before the form is made; no effect copies one field into another. */
export function startValues(fields: readonly Field[], record: Values = {}): Values {
  const values: Values = {};
  for (const field of fields) {
    const value = field.start ? field.start(record) : getAt(record, field.name);
    setAt(values, field.name, value ?? emptyValue(field));
    for (const name of placeNames(field)) setAt(values, name, getAt(record, name) ?? '');
  }
  return values;
}

/** The value as its rules see it. */
export const judged = ({ name, trim }: Field, values: Values) => {
  const value = getAt(values, name);
  return trim && typeof value === 'string' ? value.trim() : value;
};

/** What a save sends: the shown fields, trimmed where they ask for it. */
export function sentValues(fields: readonly Field[], values: Values): Values {
  const sent: Values = {};
  for (const field of shownFields(fields, values)) {
    setAt(sent, field.name, judged(field, values));
    for (const name of placeNames(field)) setAt(sent, name, getAt(values, name));
  }
  return sent;
}
