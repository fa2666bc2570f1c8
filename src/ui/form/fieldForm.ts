import { signal } from '../../core/base/signal';
import { checkFields } from '../../core/form/checkFields';
import { emptyValue, type Field, getAt, ownNames, sentValues, setAt, startValues } from '../../core/form/field';
import type { Values } from '../../core/form/rules';

const controls = 'input, select, textarea, button';

/** The names of what is wrong, in the order of the fields. */
export const namesIn = (errors: Values, group = ''): string[] =>
  Object.entries(errors).flatMap(([key, error]) => {
    const inner = (error ?? {}) as Values;
    return typeof inner.type === 'string' ? `${group}${key}` : namesIn(inner, `${group}${key}.`);
  });

/** The fields beside the one of this name: its row's, where it belongs to one. */
function siblings(fields: readonly Field[], name: string): [row: string, fields: readonly Field[]] {
  const [, list = '', row = ''] = /^(.*?)(\.\d+\.)/.exec(name) ?? [];
  const inner = fields.find(field => field.row && field.name === list)?.row;
  return inner ? [list + row, inner] : ['', fields];
}

/** A form in use: what it holds, what it began with, and which fields the user has been at. */
export function fieldForm(given: readonly Field[], record?: Values) {
  let fields = given;
  let start = startValues(fields, record);
  const values = signal(start);
  const seen = signal<ReadonlySet<string>>(new Set());
  const busy = signal(false);
  const places = new Map<string, HTMLElement | null>();

  const isChanged = (name: string) => getAt(values.get(), name) !== getAt(start, name);

  /** A property of one city is none of another: when the city changes, the choice is taken back. */
  const withDependents = (changes: Values): Values => {
    const taken = Object.keys(changes).flatMap(name => {
      if (getAt(values.get(), name) === changes[name]) return [];
      const [row, beside] = siblings(fields, name);
      return beside
        .filter(({ optionsBy }) => optionsBy?.some(by => row + by === name))
        .map(field => [row + field.name, emptyValue(field)]);
    });
    return taken.length ? { ...withDependents(Object.fromEntries(taken)), ...changes } : changes;
  };

  const put = (changes: Values) => {
    const next = { ...values.get() };
    for (const [name, value] of Object.entries(withDependents(changes))) setAt(next, name, value);
    values.set(next);
  };

  /** Shows what is wrong with these fields, and leads to the first. */
  const show = (names: readonly string[]) => {
    seen.set(new Set([...seen.get(), ...names]));
    const first = names.map(name => places.get(name)).find(Boolean);
    first?.querySelector<HTMLElement>(controls)?.focus();
  };

  const errors = () => checkFields(fields, values.get());

  return {
    values,
    seen,
    busy,
    put,
    show,
    errors,
    isChanged,
    sent: () => sentValues(fields, values.get()),
    place: (name: string, row: HTMLElement | null) => places.set(name, row),
    leave: (name: string) => seen.get().has(name) || seen.set(new Set([...seen.get(), name])),
    /** A record that arrives late fills what the user has not touched. */
    fill(next: readonly Field[], arrived?: Values) {
      const filled = startValues(next, arrived);
      const kept = fields.flatMap(ownNames).filter(isChanged);
      fields = next;
      start = filled;
      const merged = { ...filled };
      for (const name of kept) setAt(merged, name, getAt(values.get(), name));
      values.set(merged);
    },
    /** What it holds is what the servers hold. */
    settle() {
      start = values.get();
    },
    /** Hands over what the fields send; a form with errors shows them instead. */
    async submit(take: (sent: Values) => unknown) {
      const wrong = namesIn(errors());
      if (wrong.length) return show(wrong);
      if (busy.get()) return;
      busy.set(true);
      try {
        if ((await take(sentValues(fields, values.get()))) === true) start = values.get();
      } finally {
        busy.set(false);
      }
    },
  };
}

export type FieldForm = ReturnType<typeof fieldForm>;
