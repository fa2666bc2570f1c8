/** "ASHA" and "asha" as "Asha". */
export const capitalizeWord = (text?: string | null) =>
  text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '';

/** Only the first letter changes, and only in a text. */
export const capitalizeFirst = <Value>(value: Value) =>
  typeof value === 'string' ? value.charAt(0).toUpperCase() + value.slice(1) : value;

/** Nothing for an empty text, so that a request leaves its key out. */
export const toLower = (text?: string | null) => text?.toLowerCase() || undefined;
export const toUpper = (text?: string | null) => text?.toUpperCase() || undefined;

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** Remarks and comments go to the servers like this; what they send back may be shown as markup elsewhere. */
export const escapeHtml = (text: string) => text.replace(/[&<>]/g, sign => entities[sign] as string);

/** "asha.k@example.in" as "as****@example.in". */
export const maskEmail = (email: string) => email.replace(/^([^@]{1,2})[^@]*(?=@)/, '$1****');
