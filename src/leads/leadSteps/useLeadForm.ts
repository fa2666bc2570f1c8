import type { Field } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import { patchLeadFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { useKeptTyping } from '../../ui/form/useKeptTyping';

/** The form of one step; what is typed into it belongs to the lead in hand. */
export function useLeadForm(fields: readonly Field[], record?: Values) {
  const dispatch = useAppDispatch();
  const typed = useAppSelector(state => state.lead.leadFlowData?.typed);
  const form = useFieldForm(fields, record);
  useKeptTyping(form, fields, { typed, keep: values => dispatch(patchLeadFlow({ typed: values })) });
  return form;
}
