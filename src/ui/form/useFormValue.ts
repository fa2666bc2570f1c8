import { useSyncExternalStore } from 'react';
import { type Control, type UseFormReturn, useFormContext } from 'react-hook-form';
import type { Values } from '../../core/form/rules';
import { type Signal, signal } from '../../core/signal';

const followed = new WeakMap<Control<Values>, Signal<Values>>();

/** The form library hands each of its followers a copy of all values, with every key: so it has one for each form. */
function valuesOf({ control, subscribe, getValues }: UseFormReturn<Values>) {
  const known = followed.get(control);
  if (known) return known;
  const values = signal(getValues());
  subscribe({ formState: { values: true }, callback: () => values.set(getValues()) });
  followed.set(control, values);
  return values;
}

/**
 * Follows what the form's values say, without a render for every key: `read` gives a text, a number or a flag, and only
 * its change counts.
 */
export function useFormValue<Result extends string | number | boolean | undefined>(read: (values: Values) => Result) {
  const values = valuesOf(useFormContext<Values>());
  return useSyncExternalStore(values.subscribe, () => read(values.get()));
}
