import type { Field } from '../../core/form/field';
import { isEmpty } from '../../core/form/rules';

export const numberField = (name: string, label: string, more?: Partial<Field>): Field => ({
  name,
  label,
  kind: 'number',
  send: typed => (isEmpty(typed) ? null : Number(typed)),
  ...more,
});
