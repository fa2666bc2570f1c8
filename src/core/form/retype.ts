import { type Field, getAt, ownNames, setAt } from './field';
import type { Values } from './rules';

/**
 * By field: what was typed, and the stored value that it was typed over. `filled`: by another field, as this one may only be
 * read. Kept on phones.
 */
export type Typing = Record<string, { typed?: unknown; over?: unknown; filled?: boolean }>;

/** Servers hold some numbers that are typed as texts. */
export const asTyped = (value: unknown = '') => (typeof value === 'number' ? String(value) : (value ?? ''));

export const isSame = (a: unknown, b: unknown) => a === b || JSON.stringify(asTyped(a)) === JSON.stringify(asTyped(b));

/** Of a document: its address is signed anew for each visit. */
const fileName = (address: unknown) => String(address).replace(/\?.*/, '').replace(/.*\//, '');

/**
 * The values with what was typed over them at another time. What has been stored since counts more, and a field that is locked
 * by now stays as it is. What was chosen for another value than there is now is no choice.
 */
export function retype(fields: readonly Field[], values: Values, typing: Typing): Values {
  const isOld = (name: string) => name in typing && !isSame(getAt(values, name), typing[name]?.over);
  const isResigned = ({ kind, name }: Field) =>
    kind === 'document' && fileName(getAt(values, name)) === fileName(typing[name]?.over);
  const next = { ...values };
  for (const field of fields) {
    const names = ownNames(field);
    const isLocked = field.readOnly === true && !typing[field.name]?.filled;
    if (isLocked || (names.some(isOld) && !isResigned(field)) || field.optionsBy?.some(isOld)) continue;
    for (const name of names) if (name in typing) setAt(next, name, typing[name]?.typed);
  }
  return next;
}
