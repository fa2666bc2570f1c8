import { getAt, setAt, type Values } from '../base/values';
import { decodeSafely } from '../http/url';
import { type Field, ownNames } from './field';

/**
 * What was typed into each field, and the stored value that it was typed over. `filled`: by another field, as this one may only
 * be read. Kept on phones.
 */
export type Typing = Record<string, { typed?: unknown; over?: unknown; filled?: boolean }>;

/**
 * A stored value as a field holds it: servers keep some texts as numbers, and nothing for an empty one. Phones' keyboards leave
 * a blank at the end, which a save may take away.
 */
export const asHeld = (value: unknown) =>
  typeof value === 'number' || typeof value === 'string' ? String(value).trim() : (value ?? '');

export const isSame = (a: unknown, b: unknown) => a === b || JSON.stringify(asHeld(a)) === JSON.stringify(asHeld(b));

/** A document's address is signed anew for each visit: only its file's name stays. */
export const fileName = (address: unknown) => decodeSafely(String(address).replace(/\?.*/, '').replace(/.*\//, ''));

/**
 * The values with what was typed over them at another time. What has been stored since counts more, and a field that is locked
 * by now stays as it is. What was chosen for another value than there is now is no choice, and what belongs together comes back
 * together or not at all.
 */
export function retype(fields: readonly Field[], values: Values, typing: Typing): Values {
  const documents = new Set(fields.flatMap(({ kind, name }) => (kind === 'document' ? name : [])));
  const isOld = (name: string) => {
    if (!(name in typing)) return false;
    const [now, then] = [getAt(values, name), typing[name]?.over];
    return !isSame(now, then) && !(documents.has(name) && fileName(now) === fileName(then));
  };
  const isOutdated = ({ optionsBy = [], goesWith = [], ...field }: Field) =>
    [...ownNames(field), ...optionsBy, ...goesWith].some(isOld);
  // A city is a field of its own, and its pin code's as well.
  const outdated = new Set(fields.filter(isOutdated).flatMap(ownNames));
  const next = { ...values };
  for (const field of fields) {
    if (field.readOnly === true && !typing[field.name]?.filled) continue;
    for (const name of ownNames(field)) {
      const { typed, over } = typing[name] ?? {};
      // A value that nobody typed is only noted beside a typed one: a document's address may be an older one.
      if (!isSame(typed, over) && !outdated.has(name)) setAt(next, name, typed);
    }
  }
  return next;
}
