import { createContext, useContext, useSyncExternalStore } from 'react';
import { getAt, type Values } from '../../core/base/values';
import { answered } from '../../core/form/answers';
import type { FieldForm } from './fieldForm';

export const FormContext = createContext<FieldForm | undefined>(undefined);

/** Where the fields of a row have their values by now: "documents.0". Nowhere, once it was taken away. */
export interface RowPlace {
  name?: string;
}

/** The row of a list that the fields around belong to, as it was drawn. */
export const RowContext = createContext<{ name: string; place: RowPlace }>({ name: '', place: { name: '' } });

const inRow = (row: string, name: string) => (row ? `${row}.${name}` : name);

/** The part of the form that the fields around belong to: all of it, or one row of a list. */
export function useFormPart() {
  const form = useContext(FormContext) as FieldForm;
  const { name: row, place } = useContext(RowContext);
  return {
    form,
    nameOf: (name: string) => inRow(row, name),
    get: () => {
      if (place.name === '') return form.values.get();
      return ((place.name && getAt(form.values.get(), place.name)) ?? {}) as Values;
    },
    /** What comes late, such as an upload's reply, finds the row that it was for. */
    put: (changes: Values) => {
      const { name: now } = place;
      if (now !== undefined)
        form.put(Object.fromEntries(Object.entries(changes).map(([name, value]) => [inRow(now, name), value])));
    },
  };
}

const followers = new WeakMap<FieldForm, (tell: () => void) => () => void>();

function follow(form: FieldForm) {
  const known = followers.get(form);
  if (known) return known;
  const signals = [form.values, form.seen, answered];
  const subscribe = (tell: () => void) => {
    const ends = signals.map(signal => signal.subscribe(tell));
    return () => {
      for (const end of ends) end();
    };
  };
  followers.set(form, subscribe);
  return subscribe;
}

/** Follows what the form's values say; only a change of the result draws anew. */
export function useFormValue<Result>(read: (values: Values) => Result) {
  const { form, get } = useFormPart();
  return useSyncExternalStore(follow(form), () => read(get()));
}
