import type { Field } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import { leadTyping } from '../../core/store/keptTyping';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { useKeptTyping } from '../../ui/form/useKeptTyping';

/** The form of one step; what is typed into it belongs to the lead in hand. */
export function useLeadForm(step: string, fields: readonly Field[], record?: Values) {
  const form = useFieldForm(fields, record);
  useKeptTyping(form, leadTyping, step);
  return form;
}
