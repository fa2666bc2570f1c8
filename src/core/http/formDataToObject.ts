/** The entries of a query or a form; a name that comes more than once has the list of its values. */
export function formDataToObject<Value>(entries: { keys(): Iterable<string>; getAll(name: string): Value[] }) {
  const names = [...new Set(entries.keys())];
  return Object.fromEntries(
    names.map(name => {
      const values = entries.getAll(name);
      return [name, values.length > 1 ? values : (values[0] as Value)];
    }),
  );
}
