/*
 * Creates an insurance lead on the server from the mobile number, the chosen manager and the
 * product picked earlier. The lead flow in the store gives the product and says whether a customer
 * is filling in the form, and that decides which manager options the fields get. After a
 * successful save the new id goes back into the same flow together with `step2`, and the steps
 * screen moves on because it reads that step from the store.
 */
import { useMemo } from 'react';
import type { Values } from '../../core/base/values';
import { optionsOf } from '../../core/form/blocks/choice';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { LeadFlowData } from '../../core/records/lead';
import { addLead, getProductManagers } from '../../core/requests/leads';
import { patchLeadFlow } from '../../core/store/flows';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { useWide } from '../../ui/kit/useWide';
import { leadCreation } from '../fields/leadCreation';
import { idsOfLead } from './crmLead';

/** A customer is not asked who looks after him. */
const managersFor = ({ from, selectedProductData }: LeadFlowData) => {
  const param = url`?subproductid=${selectedProductData?.product_category_id}`;
  return from === 'customer' ? [] : optionsOf(getProductManagers, () => ({ param, loader: false }), 'id', 'value');
};

/** The customer's mobile and the manager: enough for the server to know the lead. */
export function InsuranceLeadCreateStep() {
  const dispatch = useAppDispatch();
  const wide = useWide();
  const { selectedProductData, from }: LeadFlowData = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const loginUserId = useAppSelector(state => state.users.user_details?.id);
  // Depends on the two values and not on the flow object, so a patch to another part of the flow,
  // or a fresh `{}` while there is none, does not rebuild the fields.
  const fields = useMemo(() => leadCreation(managersFor({ selectedProductData, from })), [selectedProductData, from]);
  const form = useKeptForm(ofLead('insurance step1'), fields);

  const create = async ({ mobile, pelto_lead_manager }: Values) => {
    const { product } = idsOfLead();
    const { product_id, product_category_id, category_purpose_id } = selectedProductData ?? {};
    const about = { product, product_id, product_category_id, category_purpose_id, loginUserId };
    const data = { ...about, mobile_no: mobile, pelto_lead_manager, lead_type: 'Lead' };
    // Noted before the request, to be compared afterwards: without it the new id could be written
    // into a different lead's flow.
    const { turn } = store.getState().lead;
    // A reply without an id counts as a failed save: the result is false and the flow stays at
    // this step.
    const leadId = (await ask(addLead, { data }))?.newLoanApplication?.id;
    if (!leadId) return false;
    // By now another lead may have begun.
    if (store.getState().lead.turn !== turn) return true;
    dispatch(patchLeadFlow({ leadId, leadMobile: String(mobile), leadCurrentStep: 'step2', title: 'Add Leads' }));
    return true;
  };

  return <StepFrame form={form} fields={fields} proceed={create} proceedTitle="Create Lead" checksOnProceed={!wide} />;
}
