import { useEffect, useState } from 'react';
import type { Field } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import { type FieldForm, fieldForm } from './fieldForm';

export type { FieldForm } from './fieldForm';

/** A form of fields written as data. One for another subject needs another `key` on its component. */
export function useFieldForm(fields: readonly Field[], record?: Values): FieldForm {
  const [form] = useState(() => fieldForm(fields, record));
  useEffect(() => form.fill(fields, record), [form, fields, record]);
  return form;
}
