/**
 * The one place where values enter an address: url`?searchItem=${text}&pageId=${page}`.
 * Whatever is inserted is encoded, so typed text can never add a path segment or a query key.
 */
export const url = (fixed: TemplateStringsArray, ...values: (string | number | boolean | null | undefined)[]) =>
  fixed.reduce((text, part, at) => text + encodeURIComponent(String(values[at - 1] ?? '')) + part);

/** Joins a request's path to its base. Rows end in "/" or not, callers bring "17", "/17" or "?a=b": one slash between. */
export function joinUrl(base: string, path: string, param: string | number = '') {
  const full = `${path}${param}`;
  if (/^https?:\/\//.test(full)) return full;
  const [, before = '', query = ''] = /^([^?]*)(.*)$/s.exec(full) ?? [];
  return `${base.replace(/\/+$/, '')}/${before.replace(/\/{2,}/g, '/').replace(/^\//, '')}${query}`;
}
