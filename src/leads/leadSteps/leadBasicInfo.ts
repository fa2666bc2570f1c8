/*
 * Describes the basic details asked about a loan customer and turns the filled form into the
 * request body. `basicInfoFields` picks the questions by the kind of loan, and `basicInfoBody`
 * supplies the amount when that question was left out. The two must agree: the body tells a loan
 * against securities only by the missing `loan` value.
 */
import type { Values } from '../../core/base/values';
import { pincodeFields } from '../../core/form/blocks/address';
import { consentField } from '../../core/form/blocks/consent';
import {
  aadhaarNameFields,
  birthDateField,
  emailField,
  inLetters,
  namePerPan,
  panField,
  wrongPan,
} from '../../core/form/blocks/person';
import type { Field } from '../../core/form/field';
import { atLeast, matches, maxLength, required } from '../../core/form/rules';
import { isAgainstSecurities } from '../../core/lead/toReport';
import type { LeadFlowData } from '../../core/records/lead';
import type { RootState } from '../../core/store/store';
import { FeatureId } from '../../core/tables/features';
import { Regex } from '../../core/tables/patterns';
import { ageInYears, formatDate } from '../../core/text/dates';
import { isYes } from '../../core/text/numbers';
import { capitalizeWord } from '../../core/text/words';

/** What the app asks about the customer of a new loan lead, in this order. */
export const LeadBasicInfoFields: readonly Field[] = [
  {
    name: 'salutation',
    kind: 'radio',
    label: 'Salutation *',
    options: ['Mr', 'Ms', 'Mrs', 'Dr'].map(id => ({ id, value: `${id}.` })),
    rules: [required('Salutation is Required')],
  },
  ...inLetters(aadhaarNameFields()),
  {
    name: 'gender',
    kind: 'select',
    label: 'Gender *',
    options: ['Male', 'Female', 'Transgender'].map(value => ({ id: value, value })),
    rules: [required('Please select Gender')],
  },
  panField('pan_no', 'PAN *', {
    // `||` rather than `??`, so an empty `doc_no` also gives way to `pan`.
    start: ({ doc_no, pan }) => doc_no || pan,
    formats: [maxLength(10, 'PAN No. Should Be 10 Digits.'), matches(Regex.PAN, wrongPan)],
  }),
  namePerPan('Name (as per PAN) *'),
  birthDateField('dob', 'Date of Birth (as per PAN)*'),
  emailField(),
  {
    name: 'loan',
    kind: 'amount',
    label: 'Loan Amount *',
    // A stored 0 stays 0 and is then refused by `atLeast(1)`; only a missing amount begins as
    // empty text.
    start: ({ loan_amount }) => loan_amount ?? '',
    maxLength: 15,
    // A `required` rule holds no draft back, but a lead can't be kept for later without its amount.
    rules: [atLeast(1, 'Loan Amount should not be zero'), matches(Regex.ALLOWNUMBERS, 'Loan Amount should be number')],
  },
  ...pincodeFields('pincode', 'PIN Code (Current Address) *'),
  { ...consentField, start: ({ is_consent }) => isYes(is_consent) },
];

/** The amount of a loan against securities follows from them, and is not asked for. */
const withoutAmount = LeadBasicInfoFields.filter(({ name }) => name !== 'loan');
/**
 * Sent as the amount when the form has no `loan`, as it is with `withoutAmount`.
 */
const amountAgainstSecurities = 1000;

/**
 * Both lists are built once for the module, so the same kind of lead gets the very same array at
 * each call.
 */
export const basicInfoFields = (lead: LeadFlowData) =>
  isAgainstSecurities(lead) ? withoutAmount : LeadBasicInfoFields;

/**
 * The form's values are typed as unknown, and the cast only quiets the compiler: nothing is
 * converted before `capitalizeWord`.
 */
const word = (value: unknown) => capitalizeWord(value as string);

/** The servers know some of the values by several names. */
export function basicInfoBody({ lead, users }: RootState, form: Values, continueLater: boolean) {
  const pan = String(form.pan_no).toUpperCase();
  // Only a missing value takes the fixed amount: '250000' gives 250000, undefined gives 1000, but
  // empty text gives 0.
  const loan = Number(form.loan ?? amountAgainstSecurities);
  const birth = form.dob as string;
  // The form is spread first so that the keys below win: `loan` goes out as a number, the names
  // capitalized and `dob` as month, day and year. `pan_no` still goes along as typed, beside `pan`
  // and `doc_no` in capitals. An age that can't be worked out becomes 0. `lead_generated_through`
  // is '3' for a lead made through `ADD_LEAD` and '4' for any other, an unknown origin included.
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
