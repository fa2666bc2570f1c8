import { signal } from '../../core/base/signal';
import { getAt, setAt, type Values } from '../../core/base/values';
import { checkFields } from '../../core/form/checkFields';
import { type Field, ownNames, sentValues, startValues, unfilled } from '../../core/form/field';
import { isWithdrawn, optionsKey } from '../../core/form/options';
import { asHeld, isSame, retype, type Typing } from '../../core/form/retype';

const controls = 'input, select, textarea, button';

/** A name may be stored with other capitals than it was typed with. */
const inSmall = (value: unknown) => (typeof value === 'string' ? value.toLowerCase() : value);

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

/**
 * A form in use: what it holds, what it began with, and which fields the user has been at. `left`: what he typed at another
 * time and did not save.
 */
export function fieldForm(fields: readonly Field[], record?: Values, left: Typing = {}) {
  let known = { fields, record, start: startValues(fields, record) };
  /** What the servers hold, as far as this form knows: what it was given, or has saved since. */
  let start = known.start;
  /** What the user left, and hasn't touched since: it goes by the stored values, which may come late. */
  let untouched = left;
  /** What was sent since the form last caught up: it may have been stored, though no reply says so. */
  let handedOver: Values | undefined;
  const values = signal(retype(fields, start, left));
  const seen = signal<ReadonlySet<string>>(new Set());
  const busy = signal(false);
  /** What is wrong on a page that is not in sight: for a form of several pages. */
  const sought = signal<readonly string[]>([]);
  const places = new Map<string, HTMLElement | null>();

  const valueAt = (name: string) => getAt(values.get(), name);
  const isChanged = (name: string) => asHeld(valueAt(name)) !== asHeld(getAt(start, name));
  /** Where the user changed something that no server has. A file is stored by itself; others' terms may be new ones next time. */
  const typedFields = () =>
    known.fields.filter(field => !['file', 'consents'].includes(field.kind) && ownNames(field).some(isChanged));

  const touch = (names: readonly string[]) => {
    const isAt = (field: string) => names.some(name => `${name}.`.startsWith(`${field}.`));
    untouched = Object.fromEntries(Object.entries(untouched).filter(([field]) => !isAt(field)));
  };

  /** A property of one city is none of another: when the city changes, the choice is taken back. */
  const withDependents = (changes: Values): Values => {
    const taken = Object.keys(changes).flatMap(name => {
      if (valueAt(name) === changes[name]) return [];
      const [row, beside] = siblings(known.fields, name);
      return beside
        .filter(({ optionsBy }) => optionsBy?.some(by => row + by === name))
        .map(field => [row + field.name, unfilled(field)]);
    });
    return taken.length ? { ...withDependents(Object.fromEntries(taken)), ...changes } : changes;
  };

  /** Without a value a field begins anew: it is not yet wrong to have left it out. */
  const put = (changes: Values) => {
    const all = Object.entries(withDependents(changes));
    const next = { ...values.get() };
    for (const [name, value] of all) setAt(next, name, value);
    touch(all.map(([name]) => name));
    const anew = all.flatMap(([name, value]) => (value === undefined && seen.get().has(name) ? name : []));
    if (anew.length) seen.set(new Set([...seen.get()].filter(name => !anew.includes(name))));
    values.set(next);
  };

  /** Leads to the first of these fields that is in sight. */
  const focus = (...names: readonly string[]) => {
    const row = names.map(name => places.get(name)).find(Boolean);
    row?.querySelector<HTMLElement>(controls)?.focus();
    return Boolean(row);
  };

  /** Shows what is wrong with these fields, and leads to the first. */
  const show = (names: readonly string[]) => {
    seen.set(new Set([...seen.get(), ...names]));
    if (!focus(...names)) sought.set(names);
  };

  /**
   * The values to save. Another answer may have taken a choice off its list: the user sees none, and none is sent. What was stored
   * beside the same answers stays.
   */
  const chosen = () => {
    const held = values.get();
    const isStored = (field: Field) => !isChanged(field.name) && optionsKey(field, held) === optionsKey(field, start);
    const next = { ...held };
    for (const field of known.fields)
      if (isWithdrawn(field, held) && !isStored(field)) setAt(next, field.name, unfilled(field));
    return next;
  };

  const errors = () => checkFields(known.fields, values.get());

  /**
   * Hands over what the fields send, one save at a time. `take` gives true when it has saved them, or the names of those that
   * it has: none where it has emptied the form for the next time.
   */
  const save = async (take: (sent: Values) => unknown) => {
    if (busy.get()) return false;
    busy.set(true);
    const held = chosen();
    try {
      const saved = await take(sentValues(known.fields, held));
      // What was typed meanwhile is still to be saved.
      if (saved === true) {
        start = held;
        untouched = {};
      }
      if (!Array.isArray(saved)) return saved === true;
      touch(saved);
      start = { ...start };
      for (const name of saved) setAt(start, name, getAt(held, name));
      return true;
    } finally {
      busy.set(false);
    }
  };

  /** What is to be there when the user comes back. */
  const typing = (): Typing => {
    const typed = typedFields().flatMap(({ optionsBy = [], goesWith = [], readOnly, ...field }) =>
      // A choice holds only beside the values that it was made by.
      [...optionsBy, ...goesWith, ...ownNames(field)].map(name => {
        const filled = readOnly === true || undefined;
        return [name, { typed: valueAt(name), over: getAt(start, name), filled }];
      }),
    );
    return { ...untouched, ...Object.fromEntries(typed) };
  };

  return {
    values,
    seen,
    busy,
    sought,
    put,
    focus,
    show,
    errors,
    isChanged,
    /** What the servers hold, as far as this form knows. */
    stored: (name: string) => getAt(start, name),
    save,
    sent: () => sentValues(known.fields, chosen()),
    place: (name: string, row: HTMLElement | null) => places.set(name, row),
    leave: (name: string) => seen.get().has(name) || seen.set(new Set([...seen.get(), name])),
    /** Whether the user has been at a field, so that he is told what is wrong with it. */
    isTold: (name: string) => seen.get().has(name) || (isChanged(name) && valueAt(name) !== undefined),
    changed: () => typedFields().flatMap(ownNames).filter(isChanged),
    typing,
    /** Takes a row away. Those below it move up, and what is told of them with them. */
    removeRow(list: string, gone: number) {
      const moved = [...seen.get()].flatMap(name => {
        if (!name.startsWith(`${list}.`)) return name;
        const [at, ...rest] = name.slice(list.length + 1).split('.');
        if (Number(at) < gone) return name;
        return Number(at) > gone ? [list, Number(at) - 1, ...rest].join('.') : [];
      });
      seen.set(new Set(moved));
      put({ [list]: (valueAt(list) as unknown[]).filter((_, at) => at !== gone) });
    },
    /** A record that arrives late fills what the user has not touched. One that is known already says nothing new. */
    fill(next: readonly Field[], arrived?: Values) {
      const filled = startValues(next, arrived);
      const isNews = (name: string) =>
        arrived !== known.record || !isSame(getAt(filled, name), getAt(known.start, name));
      const news = next.flatMap(ownNames).filter(isNews);
      const shown = { ...values.get() };
      /** A choice that arrives was made by the answers that arrive with it. */
      const isOthers = (name: string) => next.some(field => field.name === name && field.optionsBy?.some(isChanged));
      for (const name of news)
        if ((!isChanged(name) && !isOthers(name)) || name in untouched) setAt(shown, name, getAt(filled, name));
      start = { ...start };
      for (const name of news) setAt(start, name, getAt(filled, name));
      known = { fields: next, record: arrived, start: filled };
      values.set(retype(next, shown, untouched));
    },
    /** For a form that catches up: its values go out now. */
    handOver() {
      handedOver = sentValues(known.fields, chosen());
    },
    /**
     * Takes in what others have stored since, as if the user had left and come back. What he has handed over himself is
     * no news, and an empty record says nothing.
     */
    catchUp(record: Values = {}) {
      if (!Object.keys(record).length) return;
      const now = startValues(known.fields, record);
      const isOwn = (name: string) => handedOver && isSame(inSmall(getAt(now, name)), inSmall(getAt(handedOver, name)));
      start = { ...start };
      for (const name of known.fields.flatMap(ownNames).filter(isOwn)) setAt(start, name, getAt(now, name));
      const typed = typing();
      start = now;
      handedOver = undefined;
      values.set(retype(known.fields, start, typed));
    },
    /** Empties the form for the next time: nothing is typed yet, and nothing wrong. */
    restart() {
      start = known.start;
      untouched = {};
      seen.set(new Set());
      values.set(start);
    },
    /** Saves a form that is right; one with errors shows them instead. */
    async submit(take: (sent: Values) => unknown) {
      const wrong = namesIn(errors());
      if (wrong.length) show(wrong);
      else await save(take);
    },
  };
}

export type FieldForm = ReturnType<typeof fieldForm>;
