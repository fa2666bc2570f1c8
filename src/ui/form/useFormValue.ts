import { createContext, useContext, useSyncExternalStore } from 'react';
import { answered } from '../../core/form/answers';
import { getAt } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import type { FieldForm } from './fieldForm';

export const FormContext = createContext<FieldForm | undefined>(undefined);

/** Where the fields of a row have their values: "documents.0". */
export const RowContext = createContext('');

/** The part of the form that the fields around belong to: all of it, or one row of a list. */
export function useFormPart() {
  const form = useContext(FormContext) as FieldForm;
  const row = useContext(RowContext);
  const nameOf = (name: string) => (row ? `${row}.${name}` : name);
  return {
    form,
    nameOf,
    get: () => (row ? ((getAt(form.values.get(), row) ?? {}) as Values) : form.values.get()),
    put: (changes: Values) =>
      form.put(Object.fromEntries(Object.entries(changes).map(([name, value]) => [nameOf(name), value]))),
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
