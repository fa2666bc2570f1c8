/*
 * Loads the customer's stored record, shows it as a form and saves the answers before the lead
 * moves on towards its report. The outer component holds the form back until the reply is there,
 * and the inner one builds its fields from the lead in the store. Saving to continue later and
 * proceeding share one function, which tells by its result whether the server accepted the
 * answers.
 */
import { go, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { url } from '../../core/http/url';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { toReport } from '../../core/lead/toReport';
import { showToast } from '../../core/page/toast';
import { getLeadCustomer } from '../../core/requests/leads';
import { patchLeadFlow } from '../../core/store/flows';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { t } from '../../core/text/text';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { useUnsettled } from '../../ui/parts/leads/useUnsettled';
import { Awaited } from '../../ui/screens/Awaited';
import { usePageReport } from '../../ui/screens/usePageReport';
import { useReply } from '../../ui/screens/useReply';
import { saveAnswers } from '../saveAnswers';
import { basicInfoBody, basicInfoFields } from './leadBasicInfo';

/**
 * One shared object, so that a reply without data gives the form the same customer on each render.
 */
const nothing = {};

/** The customer's name, PAN, address and consent. Without the stored record there is no form: it would wipe that out. */
export function LeadBasicInfoStep() {
  const leadId = useAppSelector(state => state.lead.leadFlowData?.leadId);
  const answer = useReply(getLeadCustomer, { param: url`${leadId}`, loader: false });
  usePageReport('lead_basic_info_page');
  return (
    <Awaited answer={answer} waiting={<FormWaiting />}>
      {({ data = nothing }) => <BasicInfoForm customer={data} />}
    </Awaited>
  );
}

function BasicInfoForm({ customer }: { customer: Values }) {
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const exit = useAppSelector(leadExitPath);
  const fields = basicInfoFields(lead);
  const form = useKeptForm(ofLead('step2'), fields, customer);
  useUnsettled();

  const save = async (continueLater: boolean) => {
    // Reads the store when the body is built, not when the form was rendered, so changes made in
    // between are included.
    const body = (sent: Values) => basicInfoBody(store.getState(), sent, continueLater);
    const reply = await saveAnswers(lead.leadId, form, now => now.data, body);
    if (reply?.message && reply.code !== 'SUCCESS')
      showToast({ type: 'error', message: t(reply.message), isDismiss: true });
    // Success needs the code 'SUCCESS'. Any other reply gives false, with a toast if it has a
    // message; no reply at all gives false without a toast from here.
    return reply?.code === 'SUCCESS';
  };

  const proceed = (values: Values) =>
    thenHere(save(false), () => {
      // E-mail and PAN are put into the lead's flow before toReport is dispatched, so the store
      // already has the values just saved.
      dispatch(patchLeadFlow({ leadEmail: String(values.email), pan: String(values.pan_no) }));
      return dispatch(toReport());
    });

  return (
    <StepFrame
      form={form}
      fields={fields}
      proceed={proceed}
      saveForLater={lead.from === 'customer' ? undefined : () => save(true)}
      leave={() => go(exit, { replace: true })}
      asksBeforeLeaving
    />
  );
}
