type Value = string | number | boolean | null | undefined;

// A comma can end neither a path segment nor a query value, and the servers' lists ("72,73") are easier read with it.
const encode = (value: Value) => encodeURIComponent(String(value ?? '')).replaceAll('%2C', ',');

/**
 * The one place where values enter an address: url`?searchItem=${text}&pageId=${page}`.
 * Whatever is inserted is encoded, so typed text can never add a path segment or a query key.
 */
export const url = (fixed: TemplateStringsArray, ...values: Value[]) =>
  fixed.reduce((text, part, at) => text + encode(values[at - 1]) + part);

/** The address of a page whose path names what it is about: "/revoke/:id". */
export const pageAddress = (path: string, params: Record<string, Value>) =>
  path.replace(/:(\w+)/g, (_, name) => encode(params[name]));

/** "&key=value" for each value that is set: the optional end of a query. */
export const urlWhenSet = (values: Record<string, Value>) =>
  Object.entries(values)
    .filter(([, value]) => value || value === 0)
    .map(([key, value]) => url`&${key}=${value}`)
    .join('');

/** Joins a request's path to its base. Rows end in "/" or not, callers bring "17", "/17" or "?a=b": one slash between. */
export function joinUrl(base: string, path: string, param: string | number = '') {
  const full = `${path}${param}`;
  if (/^https?:\/\//.test(full)) return full;
  const [, before = '', query = ''] = /^([^?]*)(.*)$/s.exec(full) ?? [];
  return `${base.replace(/\/+$/, '')}/${before.replace(/\/{2,}/g, '/').replace(/^\//, '')}${query}`;
}

/** A part of an address as text; one that was never encoded stays as it is. */
export function decodeSafely(part: string) {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}

/** What may be opened of the addresses that servers send: a page, a call or a mail, and nothing that would run in the app. */
export function isOpenable(address: string) {
  try {
    return ['http:', 'https:', 'tel:', 'mailto:'].includes(new URL(address, 'https://relative').protocol);
  } catch {
    return false;
  }
}

/** Whether a path that a server sent leads to that server. Any other address would be called with the user's token. */
export const isOwnPath = (path: unknown): path is string =>
  typeof path === 'string' && path !== '' && !/^\s*([a-z][a-z\d+.-]*:|[/\\]{2})/i.test(path);
