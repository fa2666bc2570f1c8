import type { Values } from './core/base/values';
import { type Field, ownNames, startValues } from './core/form/field';

const isGroup = (value: unknown): value is Values => value?.constructor === Object;

/**
 * Where a field goes by a value that no field of its form holds, and is never asked for or never right. `others`: what the form
 * holds besides.
 */
export function soughtInVain(fields: readonly Field[], others: readonly string[] = []): string[] {
  const held = [...fields.flatMap(ownNames), ...others];
  const watched = (group: Values, seek: (name: string) => void, path = ''): Values =>
    new Proxy(group, {
      get(_, key) {
        const name = path + String(key);
        const value = Reflect.get(group, key);
        const isPart = held.some(one => one.startsWith(`${name}.`));
        if (!isPart && !held.includes(name)) seek(name);
        return isPart && isGroup(value) ? watched(value, seek, `${name}.`) : value;
      },
    });
  const found = fields.flatMap(({ name, when, rules, readOnly, row = [] }) => {
    const inVain: string[] = [];
    const values = watched(startValues(fields), one =>
      inVain.push(`${name} goes by ${one}, which no field of its form holds`),
    );
    for (const ask of [when, rules, readOnly]) if (typeof ask === 'function') ask(values);
    return [...inVain, ...soughtInVain(row)];
  });
  return [...new Set(found)];
}
