import { useState } from 'react';
import { go, whileHere } from '../../core/address';
import type { Values } from '../../core/form/rules';
import { url } from '../../core/http/url';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { toReport } from '../../core/lead/toReport';
import { showToast } from '../../core/page/toast';
import { getLeadCustomer, updateLead } from '../../core/requests/leads';
import { patchLeadFlow } from '../../core/store/flows';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { t } from '../../core/text/text';
import { StepFrame } from '../../ui/form/StepFrame';
import { useLatest } from '../../ui/kit/useLatest';
import { useEnter } from '../../ui/screens/ScreenStack';
import { usePageReport } from '../../ui/screens/usePageReport';
import { basicInfoBody, basicInfoFields } from './leadBasicInfo';
import { useLeadForm } from './useLeadForm';

/** The customer's name, PAN, address and consent. */
export function LeadBasicInfoStep() {
  const dispatch = useAppDispatch();
  const latest = useLatest();
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const exit = useAppSelector(leadExitPath);
  const [customer, setCustomer] = useState<Values>();
  const param = url`${lead.leadId}`;
  const fields = basicInfoFields(lead);
  const form = useLeadForm(fields, customer);
  usePageReport('lead_basic_info_page');

  const load = () =>
    void latest(dispatch(getLeadCustomer({ param })).unwrap(), reply => {
      if (reply) setCustomer(reply.data ?? {});
    });
  useEnter(load);

  const save = async (values: Values, continueLater: boolean) => {
    // Empty fields would wipe out what the server has of the customer.
    if (!customer) {
      load();
      return false;
    }
    const data = basicInfoBody(store.getState(), values, continueLater);
    const reply = await whileHere(dispatch(updateLead({ param, data })).unwrap());
    if (reply?.message && reply.code !== 'SUCCESS')
      showToast({ type: 'error', message: t(reply.message), isDismiss: true });
    return reply?.code === 'SUCCESS';
  };

  const proceed = async (values: Values) => {
    if (!(await save(values, false))) return;
    dispatch(patchLeadFlow({ leadEmail: String(values.email), pan: String(values.pan_no) }));
    await dispatch(toReport());
  };

  return (
    <StepFrame
      form={form}
      fields={fields}
      proceed={proceed}
      saveForLater={lead.from === 'customer' ? undefined : values => save(values, true)}
      leave={() => go(exit, { replace: true })}
      asksBeforeLeaving
    />
  );
}
