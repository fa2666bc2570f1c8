import type { Field } from '../../core/form/field';
import {
  aadhaarName,
  birthDate,
  consentField,
  emailField,
  namePerPan,
  pincodeFields,
} from '../../core/form/personFields';
import { atLeast, matches, maxLength, required, type Values } from '../../core/form/rules';
import { isAgainstSecurities } from '../../core/lead/toReport';
import type { LeadFlowData } from '../../core/records/lead';
import type { RootState } from '../../core/store/store';
import { FeatureId } from '../../core/tables/features';
import { Regex } from '../../core/tables/patterns';
import { ageInYears, formatDate } from '../../core/text/dates';
import { capitalizeWord } from '../../core/text/words';

const wrong = 'Please Enter Valid Input';

/** What the app asks about the customer of a new loan lead, in this order. */
export const LeadBasicInfoFields: readonly Field[] = [
  {
    name: 'salutation',
    kind: 'radio',
    label: 'Salutation *',
    options: ['Mr', 'Ms', 'Mrs', 'Dr'].map(id => ({ id, value: `${id}.` })),
    rules: [required('Salutation is Required')],
  },
  ...aadhaarName(wrong, wrong, wrong),
  {
    name: 'gender',
    kind: 'select',
    label: 'Gender *',
    options: ['Male', 'Female', 'Transgender'].map(value => ({ id: value, value })),
    rules: [required('Please select Gender')],
  },
  {
    name: 'pan_no',
    kind: 'text',
    label: 'PAN *',
    start: ({ doc_no, pan }) => doc_no || pan,
    habits: ['lettersAndDigits', 'capitals'],
    maxLength: 10,
    rules: [
      required('PAN No. is Required.'),
      maxLength(10, 'PAN No. Should Be 10 Digits.'),
      matches(Regex.PAN, "PAN no. should be in alphanumeric format 'ABCDE1234A' only"),
    ],
  },
  namePerPan('Name (as per PAN) *'),
  birthDate('Date of Birth (as per PAN)*', 'DOB is Required.'),
  emailField('email', 'Email *', 'Email is Required', 'Please Enter Valid Email'),
  {
    name: 'loan',
    kind: 'amount',
    label: 'Loan Amount *',
    start: ({ loan_amount }) => loan_amount ?? '',
    maxLength: 15,
    // Not `required`: a lead can't be kept for later without its amount.
    rules: [atLeast(1, 'Loan Amount should not be zero'), matches(Regex.ALLOWNUMBERS, 'Loan Amount should be number')],
  },
  ...pincodeFields('PIN Code (Current Address) *', 'Pin Code Number is Required'),
  { ...consentField, start: ({ is_consent }) => is_consent === true },
];

/** What is lent against securities follows from them. */
const withoutAmount = LeadBasicInfoFields.filter(({ name }) => name !== 'loan');
const amountAgainstSecurities = 1000;

export const basicInfoFields = (lead: LeadFlowData) =>
  isAgainstSecurities(lead) ? withoutAmount : LeadBasicInfoFields;

const word = (value: unknown) => capitalizeWord(value as string);

/** The servers know some of the values by several names. */
export function basicInfoBody({ lead, users }: RootState, form: Values, continueLater: boolean) {
  const pan = String(form.pan_no).toUpperCase();
  const loan = Number(form.loan ?? amountAgainstSecurities);
  const birth = form.dob as string;
  return {
    ...form,
    loan,
    loginUserId: users.user_details?.id,
    product: lead.leadFlowData?.selectedProductData?.selectedProductName,
    doc_no: pan,
    pan,
    first_name: word(form.first_name),
    middle_name: word(form.middle_name),
    last_name: word(form.last_name),
    dob: formatDate(birth, 'mm/dd/yyyy'),
    age: ageInYears(birth) || 0,
    loan_amount: loan,
    is_consent: form.acceptTerms,
    continue_later: continueLater,
    lead_generated_through: lead.leadcreatedthrough?.leadCreationtype === FeatureId.ADD_LEAD ? '3' : '4',
  };
}
