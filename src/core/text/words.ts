import type { PersonName } from '../records/common';

/**
 * What a server gave for a text, as one: a number stays readable, and what can't be a text is none. Nothing of a reply is
 * cut, searched or compared without it, for one wrong value would take down the whole screen.
 */
export const textOf = (given: unknown) => (typeof given === 'string' || typeof given === 'number' ? `${given}` : '');

/** "ASHA" and "asha" as "Asha". */
export const capitalizeWord = (given: unknown) => {
  const text = textOf(given);
  return text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
};

/** Makes the first letter a capital, and changes nothing but texts. */
export const capitalizeFirst = <Value>(value: Value) =>
  typeof value === 'string' ? value.charAt(0).toUpperCase() + value.slice(1) : value;

/** A text in small letters. Nothing for an empty one, so that a request leaves its key out. */
export const toLower = (text: unknown) => textOf(text).toLowerCase() || undefined;
export const toUpper = (text: unknown) => textOf(text).toUpperCase() || undefined;

/** Some records have their names in capitals, or with a blank at the end. */
export const isSameName = (a: unknown, b: unknown) => toLower(textOf(a).trim()) === toLower(textOf(b).trim());

/** The first letter of each word; the others stay as they are. */
export const capitalizeWords = (text: unknown) => textOf(text).replace(/(^|\s)\S/g, letter => letter.toUpperCase());

/** First, middle and last name as one, each with a capital. Servers leave out what they don't have. */
export const fullName = ({ first_name, middle_name, last_name }: PersonName) =>
  capitalizeWords([first_name, middle_name, last_name].map(textOf).filter(Boolean).join(' '));

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** Remarks and comments go to the servers like this; what they send back may be shown as markup elsewhere. */
export const escapeHtml = (text: string) => text.replace(/[&<>]/g, sign => entities[sign] as string);

/** A remark or a comment as it was typed, to be shown as a text. The sign that begins every entity comes last. */
export const asTyped = (remark: unknown) =>
  Object.entries(entities).reduceRight((text, [sign, entity]) => text.replaceAll(entity, sign), textOf(remark));

/** "asha.k@example.in" as "as****@example.in". */
export const maskEmail = (email: unknown) => textOf(email).replace(/^([^@]{1,2})[^@]*(?=@)/, '$1****');

/** A field's label without the star that says it must be filled: where it is read, or names a list. */
export const withoutStar = (label: string) => label.replace(/ ?\*$/, '');

/** One "*" for each letter. */
export const maskAll = (text: unknown) => '*'.repeat(textOf(text).length);
