import { useSyncExternalStore } from 'react';
import { useFormContext } from 'react-hook-form';
import type { Values } from '../../core/form/rules';

/**
 * Follows what the form's values say, without a render for every key: `read` gives a text, a number or a flag, and only
 * its change counts.
 */
export function useFormValue<Result extends string | number | boolean | undefined>(read: (values: Values) => Result) {
  const { subscribe, getValues } = useFormContext<Values>();
  return useSyncExternalStore(
    changed => subscribe({ formState: { values: true }, callback: changed }),
    () => read(getValues()),
  );
}
