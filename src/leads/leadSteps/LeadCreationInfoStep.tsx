import { useMemo, useState } from 'react';
import { whileHere } from '../../core/address';
import type { Values } from '../../core/form/rules';
import { url } from '../../core/http/url';
import { productOf } from '../../core/lead/toReport';
import type { LeadFlowData } from '../../core/records/lead';
import { addLead, getLeadCustomer, getLeadDetails, getProductManagers, updateLead } from '../../core/requests/leads';
import { patchLeadFlow } from '../../core/store/flows';
import { fetchBureauCustomerReport } from '../../core/store/lead';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { StepFrame } from '../../ui/form/StepFrame';
import { useLatest } from '../../ui/kit/useLatest';
import { useEnter } from '../../ui/screens/ScreenStack';
import { usePageReport } from '../../ui/screens/usePageReport';
import { type Known, newLeadBody, newLeadFields } from './newLead';
import { useLeadForm } from './useLeadForm';

const none = {};
const notAsked = { data: undefined, leads: undefined };

/** The customer's mobile and the manager: enough for the server to know the lead. */
export function LeadCreationInfoStep() {
  const dispatch = useAppDispatch();
  const latest = useLatest();
  const lead: LeadFlowData = useAppSelector(state => state.lead.leadFlowData ?? none);
  const user = useAppSelector(state => state.users.user_details ?? none);
  const [known, setKnown] = useState<Known>();
  const fields = useMemo(() => newLeadFields(lead, user, known), [lead, user, known]);
  const form = useLeadForm(fields);
  const { leadId, from, via } = lead;
  const { product_category_id } = productOf(lead);
  usePageReport('lead_creation_page');

  const load = async (): Promise<Known | undefined> => {
    const param = url`${leadId}`;
    const subProduct = url`?subproductid=${product_category_id}`;
    const [offered, details, customer] = await Promise.all([
      from === 'customer' ? notAsked : dispatch(getProductManagers({ param: subProduct })).unwrap(),
      leadId ? dispatch(getLeadDetails({ param })).unwrap() : notAsked,
      leadId ? dispatch(getLeadCustomer({ param })).unwrap() : notAsked,
    ]);
    if (!offered || !details || !customer) return undefined;
    const { pelto_lead_manager: id, pelto_manager_name: value = '' } = details.leads ?? {};
    return { managers: offered.data ?? [], mobile: customer.data?.mobile_no, manager: id ? { id, value } : undefined };
  };
  useEnter(() => void latest(load(), setKnown));

  /** Gives the lead's id. */
  const save = async (data: object) => {
    if (leadId) return (await dispatch(updateLead({ param: url`${leadId}`, data })).unwrap())?.status && leadId;
    const reply = await dispatch(addLead({ data })).unwrap();
    return reply?.status && reply.newLoanApplication.id;
  };

  const create = async (values: Values) => {
    // The lead would go to the usual manager, past the one whom the user would choose.
    if (!known) return latest(load(), setKnown);
    const id = await whileHere(save(newLeadBody(store.getState(), values)));
    if (!id) return;
    dispatch(fetchBureauCustomerReport({ lead_type: 'Lead', lead_id: id, mobile_no: values.mobile }));
    dispatch(
      patchLeadFlow({
        leadId: id,
        leadMobile: String(values.mobile),
        selectedProductData: { product_category_id },
        step: 'step2',
        headerTitle: 'Add Lead',
        subHeaderStepsCounter: true,
        isNewLead: true,
        reSendCibilOtp: false,
      }),
    );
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
