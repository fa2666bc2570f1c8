import { useState } from 'react';
import { go, whileHere } from '../../core/address';
import type { Values } from '../../core/form/rules';
import { url } from '../../core/http/url';
import { leadExitPath } from '../../core/leadDetailsPath';
import { getLeadCustomer, updateLead } from '../../core/requests/leads';
import { patchLeadFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { ProductCategory } from '../../core/tables/products';
import { ageInYears, formatDate } from '../../core/text/dates';
import { t } from '../../core/text/text';
import { capitalizeWord } from '../../core/text/words';
import { showToast } from '../../core/toast';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { useLatest } from '../../ui/kit/useLatest';
import { useEnter } from '../../ui/screens/ScreenStack';
import { usePageReport } from '../../ui/screens/usePageReport';
import { LeadBasicInfoFields } from './leadBasicInfoFields';
import { productOf, toReport } from './toReport';

/** What is lent against securities follows from them. */
const withoutAmount = LeadBasicInfoFields.filter(({ name }) => name !== 'loan');
const amountAgainstSecurities = 1000;

const word = (value: unknown) => capitalizeWord(value as string);

/** The customer's name, PAN, address and consent. */
export function LeadBasicInfoStep() {
  const dispatch = useAppDispatch();
  const latest = useLatest();
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const userId = useAppSelector(state => state.users.user_details?.id);
  const origin = useAppSelector(state => state.lead.leadcreatedthrough?.leadCreationtype);
  const exit = useAppSelector(leadExitPath);
  const [customer, setCustomer] = useState<Values>();
  const param = url`${lead.leadId}`;
  const secured = Number(productOf(lead).product_category_id) === ProductCategory.LOAN_AGAINST_SECURITIES;
  const fields = secured ? withoutAmount : LeadBasicInfoFields;
  const form = useFieldForm(fields, customer);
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
    const pan = String(values.pan_no).toUpperCase();
    const loan = Number(values.loan ?? amountAgainstSecurities);
    const data = {
      ...values,
      loan,
      loginUserId: userId,
      product: lead.selectedProductData?.selectedProductName,
      doc_no: pan,
      pan,
      first_name: word(values.first_name),
      middle_name: word(values.middle_name),
      last_name: word(values.last_name),
      dob: formatDate(values.dob as string, 'mm/dd/yyyy'),
      age: ageInYears(values.dob as string) || 0,
      loan_amount: loan,
      is_consent: values.acceptTerms,
      continue_later: continueLater,
      lead_generated_through: origin === 3 ? '3' : '4',
    };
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
