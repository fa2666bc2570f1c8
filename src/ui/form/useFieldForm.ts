import { useEffect, useMemo } from 'react';
import { type FieldErrors, type UseFormReturn, useForm } from 'react-hook-form';
import { checkFields } from '../../core/form/checkFields';
import { emptyValue, type Field, sentValues, startValues } from '../../core/form/field';
import type { Values } from '../../core/form/rules';

export type FieldForm = UseFormReturn<Values>;

/** A property of one city is none of another: when the city changes, the choice is taken back. */
function useDependentChoices({ getValues, setValue, subscribe }: FieldForm, fields: readonly Field[]) {
  useEffect(() => {
    const dependent = fields.filter(({ optionsBy }) => optionsBy);
    const decisive = () => dependent.map(({ optionsBy = '' }) => getValues(optionsBy));
    let last = decisive();
    const compare = ({ name }: { name?: string }) => {
      const now = decisive();
      const changed = dependent.filter((_, at) => now[at] !== last[at]);
      last = now;
      // Without a name it is a record that has arrived.
      if (name) for (const field of changed) setValue(field.name, emptyValue(field), { shouldDirty: true });
    };
    return dependent.length ? subscribe({ formState: { values: true }, callback: compare }) : undefined;
  }, [fields, getValues, setValue, subscribe]);
}

/**
 * A form of fields written as data. A record that arrives late fills what the user has not touched; what a submit
 * hands over is what the fields send. A form for another subject needs another `key` on its component.
 */
export function useFieldForm(fields: readonly Field[], record?: Values): FieldForm {
  const values = useMemo(() => startValues(fields, record), [fields, record]);
  const form = useForm<Values>({
    // The rows find their errors themselves.
    mode: 'onSubmit',
    reValidateMode: 'onSubmit',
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
  useDependentChoices(form, fields);
  return form;
}
