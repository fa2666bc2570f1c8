import { useEffect } from 'react';
import { useSignal } from '../../core/base/signal';
import type { Values } from '../../core/base/values';
import { answered } from '../../core/form/answers';
import type { Field } from '../../core/form/field';
import { askOptions, isMissed, knownOptions, optionsKey } from '../../core/form/options';
import { useFormPart, useFormValue } from './useFormValue';

/** What a field offers for these values. */
export function useOptions(field: Field, values: Values) {
  const key = optionsKey(field, values);
  useSignal(answered);
  useEffect(() => void askOptions(field, key), [field, key]);
  return knownOptions(field, values);
}

/** What a field of a form offers, whether that failed to load, and how to ask for it again. */
export function useFieldOptions(field: Field) {
  const { get } = useFormPart();
  useFormValue(values => optionsKey(field, values));
  useFormValue(
    values =>
      field.offers &&
      knownOptions(field, values)
        .map(({ id }) => id)
        .join(),
  );
  return {
    options: useOptions(field, get()),
    failed: isMissed(field, get()),
    load: () => askOptions(field, optionsKey(field, get())),
  };
}
