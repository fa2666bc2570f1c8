import { useEffect, useState } from 'react';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { type FormName, keepTyped, typedInto } from '../../core/store/typedText';
import { type FieldForm, fieldForm } from './fieldForm';

export type { FieldForm } from './fieldForm';

/** The newest form of each name. One that was left is only held by what is still under way. */
const newest = new Map<string, WeakRef<FieldForm>>();

/**
 * The form of this name, as `ofLead` and its neighbours give it. What was typed into it and not saved is there again, by
 * whatever road its user comes back: a step back and forward, another lead in between, a reload, a session that ran out.
 * Without a name it is forgotten when the form is left.
 */
export function keptForm(name: FormName | undefined, fields: readonly Field[], record?: Values): FieldForm {
  if (!name) return fieldForm(fields, record);
  const last = newest.get(name)?.deref();
  // Who comes back during a save finds it under way.
  if (last?.busy.get()) return last;
  const form = fieldForm(fields, record, typedInto(name));
  const keep = () => newest.get(name)?.deref() === form && keepTyped(name, form.typing);
  newest.set(name, new WeakRef(form));
  // The form is heard for good: a save may end, and a photo arrive, when it has been left.
  form.values.subscribe(keep);
  form.busy.subscribe(keep);
  return form;
}

/** A form of fields written as data, by its name. One for another subject needs another `key` on its component. */
export function useKeptForm(name: FormName | undefined, fields: readonly Field[], record?: Values): FieldForm {
  const [{ form, own }] = useState(() => ({ form: keptForm(name, fields, record), own: name }));
  useEffect(() => {
    // A covered screen may hear of the next lead's record.
    if (name === own) form.fill(fields, record);
  }, [form, own, name, fields, record]);
  return form;
}

/** A form that forgets what is typed when it is left. */
export const useFieldForm = (fields: readonly Field[], record?: Values) => useKeptForm(undefined, fields, record);
