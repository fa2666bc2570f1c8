import { withoutStar } from '../../text/words';
import type { Field } from '../field';
import { ifFilled, type Rule, required } from '../rules';

/** What differs from the usual: any key of the field, and its words. */
export interface More extends Partial<Field> {
  /** What a field says that nobody has filled; without it "<label> is required". */
  missing?: string;
  /** What a field says whose value is not in its form. */
  wrong?: string;
  /** The rules that a filled field must keep, in this order. */
  formats?: readonly Rule[];
  optional?: boolean;
  /** Which of both words a field says that was filled and emptied again. */
  emptied?: 'missing' | 'wrong';
}

/** What a label calls its field: "Request Tenure (In Months) *" is the "Request Tenure". */
export const called = (label: string) => withoutStar(label).replace(/ \(.*\)$/, '');

/** A field that must be filled unless it is optional. The other blocks are this one with their own words and habits. */
export function textField(name: string, label: string, more: More = {}): Field {
  const { missing = `${called(label)} is required`, wrong: _, formats = [], optional, emptied, ...field } = more;
  const filled = required(missing);
  const all = emptied === 'wrong' ? [...formats, filled] : [filled, ...formats];
  return { name, label, kind: 'text', trim: true, rules: optional ? formats.map(ifFilled) : all, ...field };
}
