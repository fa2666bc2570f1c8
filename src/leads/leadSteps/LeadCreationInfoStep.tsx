/*
 * Creates a lead from the customer's mobile and the manager, or updates it if it has an id
 * already. Facts looked up for the lead shape the fields, and creation waits for them before it
 * checks the form and sends anything. The id that comes back is written to the store with the next
 * step, which takes the user onward.
 */
import { useMemo } from 'react';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { productOf } from '../../core/lead/toReport';
import type { LeadFlowData } from '../../core/records/lead';
import { addLead, updateLead } from '../../core/requests/leads';
import { patchLeadFlow } from '../../core/store/flows';
import { setBureauCustomerReport } from '../../core/store/lead';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { namesIn } from '../../ui/form/fieldForm';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { usePageReport } from '../../ui/screens/usePageReport';
import { useAnswer } from '../../ui/screens/useReply';
import { findKnown, newLeadBody, newLeadFields } from './newLead';

/**
 * A shared fallback keeps its identity between renders; a new object each time would make useMemo
 * below rebuild the fields for nothing.
 */
const none = {};

/** The customer's mobile and the manager: enough for the server to know the lead. */
export function LeadCreationInfoStep() {
  const dispatch = useAppDispatch();
  const lead: LeadFlowData = useAppSelector(state => state.lead.leadFlowData ?? none);
  const user = useAppSelector(state => state.users.user_details ?? none);
  const { leadId, from, via } = lead;
  const { product_category_id } = productOf(lead);
  const { reply: known, needed } = useAnswer(url`${leadId}/${from}/${product_category_id}`, () => findKnown(lead));
  const fields = useMemo(() => newLeadFields(lead, user, known), [lead, user, known]);
  const form = useKeptForm(ofLead('step1'), fields);
  usePageReport('lead_creation_page');

  /** Gives the lead's id, wherever the user has gone: whoever comes back must not create it once more. */
  const save = async (data: object) => {
    // Both branches give an id on success and something falsy on failure, which is how create
    // knows whether to go on. An update answers with the id it was given.
    if (leadId) return (await ask(updateLead, { param: url`${leadId}`, data })) && leadId;
    return (await ask(addLead, { data }))?.newLoanApplication?.id;
  };

  const create = async () => {
    // Waits for the facts even if the user was quicker than the lookup. Without them nothing is
    // sent.
    const found = await needed();
    if (!found) return;
    // Only now it may turn out that there is a manager to choose.
    form.fill(newLeadFields(lead, user, found));
    // The check comes after the refill because the new fields may include a required one that was
    // not on screen before.
    const missing = namesIn(form.errors());
    if (missing.length) return form.show(missing);
    const values = form.sent();
    // Noted before the request, to be compared after it. If it has changed by then, the id must
    // not be patched into the flow, which belongs to another lead; the result is still true, since
    // the save succeeded.
    const { turn } = store.getState().lead;
    const id = await save(newLeadBody(store.getState(), values));
    if (!id) return;
    // By now another lead may have begun.
    if (store.getState().lead.turn !== turn) return true;
    // Ties the bureau report's data to the saved lead, with the mobile that was sent and not one
    // from an earlier state.
    dispatch(setBureauCustomerReport({ lead_type: 'Lead', lead_id: id, mobile_no: values.mobile }));
    dispatch(
      patchLeadFlow({
        leadId: id,
        leadMobile: String(values.mobile),
        selectedProductData: { product_category_id },
        step: 'step2',
        isNewLead: true,
        reSendCibilOtp: false,
      }),
    );
    return true;
  };

  return (
    <StepFrame
      form={form}
      fields={fields}
      proceed={create}
      checksOnProceed
      proceedTitle={via === 'share' ? 'Continue' : 'Create Lead'}
    />
  );
}
