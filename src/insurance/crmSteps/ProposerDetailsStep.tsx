/*
 * Loads the stored lead, lets its proposer details be edited and saves them back as step 2. The
 * answer to whom the policy is for is written into the flow as `productFor`, which the later steps
 * and the steps screen read to decide whether proposer and life assured are asked separately.
 */
import type { Values } from '../../core/base/values';
import { pincodeFields } from '../../core/form/blocks/address';
import { choices } from '../../core/form/blocks/choice';
import { panField } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import { url } from '../../core/http/url';
import { getInsuranceLeadDetails } from '../../core/requests/leads';
import { patchLeadFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { PRODUCT_FOR_SELF } from '../../core/tables/products';
import { textOf } from '../../core/text/words';
import type { Section } from '../../ui/form/FieldSections';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { Awaited } from '../../ui/screens/Awaited';
import { useEnter } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';
import { aadhaarName, gender, maritalStatus } from './aboutPerson';
import { saveProposer } from './crmLead';
import { InsuranceStepForm } from './InsuranceStepForm';

/**
 * Built once for the module, so the form's memo over its sections holds between renders. The value
 * of `policy_proposed_for` is what ends up in `productFor`, so the option for oneself must stay
 * keyed by `PRODUCT_FOR_SELF`.
 */
export const proposer: Section[] = [
  {
    fields: [
      panField('pan', 'PAN of Prosper', {
        wrong: 'PAN no. should be in alphanumeric format "ABCDE1234A" only',
        habits: ['lettersAndDigits'],
        look: 'uppercase',
      }),
      textField('application_number', 'Loan Application Number', { optional: true }),
    ],
  },
  {
    title: 'Proposer Name for Lead',
    fields: [
      ...aadhaarName,
      gender,
      maritalStatus,
      ...pincodeFields('pincode', 'Pin Code *', { takesFirstCity: true }),
    ],
  },
  {
    fields: [
      {
        name: 'policy_proposed_for',
        kind: 'radio',
        label: 'Policy Proposed for',
        options: choices({
          [PRODUCT_FOR_SELF]: 'Self',
          spouse: 'Spouse',
          children: 'Children',
          'grand children': 'Grand children',
        }),
      },
    ],
  },
];

/** Who wants the policy, and for whom. Without the stored record there is no form: it would wipe that out. */
export function ProposerDetailsStep() {
  const dispatch = useAppDispatch();
  const leadId = useAppSelector(state => state.lead.leadFlowData?.leadId);
  const { reply, failed, load } = useReply(getInsuranceLeadDetails, { param: url`${leadId}`, loader: false });
  const record = reply?.leads;

  // Until somebody else is named there are no more steps than for oneself.
  useEnter(() => void dispatch(patchLeadFlow({ productFor: PRODUCT_FOR_SELF })));

  // The PAN goes out twice, as `pan` with the other values and again as `doc_no`.
  const save = (values: Values) => saveProposer({ ...values, doc_no: values.pan, insurance_page_no: '' });

  // Step and `productFor` change in one patch, so step 3 is not first drawn for the wrong person.
  // With `spouse` chosen, step 3 asks about the proposer and steps 5 and 6 follow; with oneself it
  // asks about the life assured and step 4 is the last.
  const next = ({ policy_proposed_for }: Values) =>
    dispatch(patchLeadFlow({ leadCurrentStep: 'step3', title: 'Add Lead', productFor: textOf(policy_proposed_for) }));

  // A reply that carries no `leads` counts as failed, since there is no record to fill the form
  // with. The flag is also true beside a good record, so it means something just where `reply` is
  // empty.
  return (
    <Awaited answer={{ reply: record, failed: failed || Boolean(reply), load }} waiting={<FormWaiting />}>
      {stored => <InsuranceStepForm step="step2" sections={proposer} record={stored} save={save} next={next} />}
    </Awaited>
  );
}
