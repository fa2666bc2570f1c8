import { answerOf } from './answers';
import { type Field, judged, rowsOf, setAt, shownFields } from './field';
import type { Values } from './rules';

export interface FieldError {
  /** An error kind: see `Rule`. */
  type: string;
  message: string;
}

export const rulesOf = ({ rules = [] }: Field, values: Values) => (typeof rules === 'function' ? rules(values) : rules);

export function findError(field: Field, values: Values): FieldError | undefined {
  const list = rulesOf(field, values);
  const fails = (rule: (typeof list)[number]) => !rule.ok(judged(field, values), values);
  const first = list.find(fails);
  if (!first) {
    const refusal = field.ask && answerOf<string>(field.ask, String(judged(field, values)));
    return refusal ? { type: field.askOnlyTells ? 'hint' : 'refused', message: refusal } : undefined;
  }
  // Whichever rule has the first word, a missing value is missing: a draft may be saved without it.
  const missing = list.some(rule => rule.kind === 'required' && fails(rule));
  return { type: missing ? 'required' : first.kind, message: first.message };
}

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
