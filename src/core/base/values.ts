/** What a form holds, or a server's record: its type names what the app reads of it, the rest is there and unnamed. */
export type Values = Record<string, unknown>;

export const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

/** The value at a path such as "papers.0.kind". */
export function getAt(values: Values, name: string): unknown {
  return name.split('.').reduce<unknown>((group, key) => (group as Values | undefined)?.[key], values);
}

const isPlace = (key = '') => /^\d+$/.test(key);

export function setAt(values: Values, name: string, value: unknown) {
  const keys = name.split('.');
  const last = keys.pop() as string;
  let group = values;
  for (const [at, key] of keys.entries()) {
    const inner = group[key] ?? (isPlace(keys[at + 1] ?? last) ? [] : {});
    group[key] = Array.isArray(inner) ? [...inner] : { ...inner };
    group = group[key] as Values;
  }
  group[last] = value;
}
