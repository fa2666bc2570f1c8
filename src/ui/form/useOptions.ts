import { useEffect, useState } from 'react';
import { type Field, getAt, type Option } from '../../core/form/field';
import { useFormValue } from './useFormValue';

const none: readonly Option[] = [];

/** Some servers keep as a number what the options know as a text. */
export const isOption = ({ id }: Option, value: unknown) => String(id) === String(value ?? '');

/** What a field offers. `by`: the value that its options depend on. */
export function useOptions({ options = none, optionsBy }: Field, by: unknown) {
  const load = typeof options === 'function' ? options : undefined;
  const isAsked = load && (!optionsBy || by);
  const [list, setList] = useState(none);
  useEffect(() => {
    setList(none);
    if (!isAsked) return;
    let wanted = true;
    load(by).then(found => wanted && setList(found ?? none));
    return () => {
      wanted = false;
    };
  }, [load, isAsked, by]);
  return typeof options === 'function' ? list : options;
}

/** The same inside a form. */
export const useFieldOptions = (field: Field) =>
  useOptions(
    field,
    useFormValue(values => (field.optionsBy ? (getAt(values, field.optionsBy) as string | number) : undefined)),
  );
