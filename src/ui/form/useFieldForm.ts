import { useMemo } from 'react';
import { type FieldErrors, type UseFormReturn, useForm } from 'react-hook-form';
import { checkFields } from '../../core/form/checkFields';
import { type Field, sentValues, startValues } from '../../core/form/field';
import type { Values } from '../../core/form/rules';

export type FieldForm = UseFormReturn<Values>;

/**
 * A form of fields written as data. A record that arrives late fills what the user has not touched; what a submit
 * hands over is what the fields send. A form for another subject needs another `key` on its component.
 */
export function useFieldForm(fields: readonly Field[], record?: Values): FieldForm {
  const values = useMemo(() => startValues(fields, record), [fields, record]);
  return useForm<Values>({
    mode: 'all',
    defaultValues: values,
    values,
    resetOptions: { keepDirtyValues: true },
    resolver: current => {
      const errors = checkFields(fields, current);
      return Object.keys(errors).length
        ? { values: {}, errors: errors as FieldErrors }
        : { values: sentValues(fields, current), errors: {} };
    },
  });
}
