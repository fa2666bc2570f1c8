import { setAt, type Values } from '../base/values';
import { answerOf } from './answers';
import { type Field, judged, rowsOf, shownFields } from './field';

export interface FieldError {
  /** An error kind: see `Rule`. */
  type: string;
  message: string;
}

export const rulesOf = ({ rules = [] }: Field, values: Values) => (typeof rules === 'function' ? rules(values) : rules);

export function findError(field: Field, values: Values): FieldError | undefined {
  const value = judged(field, values);
  const broken = rulesOf(field, values).filter(rule => !rule.ok(value, values));
  // Whichever rule has the first word, a missing value is missing: a draft may be saved without it.
  const missing = broken.find(({ kind }) => kind === 'required');
  const first = value === undefined ? missing : broken[0];
  if (first) return { type: missing ? 'required' : first.kind, message: first.message };
  const refusal = field.ask && answerOf<string>(field.ask, String(value));
  return refusal ? { type: field.askOnlyTells ? 'hint' : 'refused', message: refusal } : undefined;
}

/** Whether a server found the error, and no rule. */
export const isObjection = ({ type }: FieldError) => type === 'refused' || type === 'hint';

/** The errors by name, in groups as the values are. */
export function checkFields(fields: readonly Field[], values: Values): Values {
  const errors: Values = {};
  for (const field of shownFields(fields, values)) {
    const { row } = field;
    const inRows = row ? rowsOf(field, values).map(one => checkFields(row, one)) : [];
    const error = inRows.some(one => Object.keys(one).length) ? inRows : findError(field, values);
    if (error && !('type' in error && error.type === 'hint')) setAt(errors, field.name, error);
  }
  return errors;
}

/** Whether a form may be saved for later: missing values pass, format errors don't. */
export const hasNoBlockingErrors = (errors: Values): boolean =>
  Object.values(errors).every(entry => {
    const error = (entry ?? {}) as Values;
    return typeof error.type === 'string'
      ? error.type === 'required' || error.type === 'refused'
      : hasNoBlockingErrors(error);
  });
