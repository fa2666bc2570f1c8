/*
 * Lists the questions about a loan customer as data: each entry holds its kind, its label, its
 * rules and, where needed, a `start` that reads the first value from an earlier record. The order
 * of the array is the order of the questions. Consent begins as given only if the record holds
 * exactly `true`; a 1 or the text 'true' leaves it open.
 */
import type { Field } from '../../core/form/field';
import {
  aadhaarName,
  birthDate,
  consentField,
  emailField,
  namePerPan,
  pincodeFields,
} from '../../core/form/personFields';
import { atLeast, matches, maxLength, required } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';

/**
 * Given three times to `aadhaarName`, so its three messages read alike.
 */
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
    // An empty `doc_no` falls through to `pan`, since `||` passes over empty text as well as
    // missing values.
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
    // Takes the stored amount as it is, so a record without one starts the field as undefined.
    start: ({ loan_amount }) => loan_amount,
    maxLength: 15,
    // Not `required`: a lead can't be kept for later without its amount.
    rules: [atLeast(1, 'Loan Amount should not be zero'), matches(Regex.ALLOWNUMBERS, 'Loan Amount should be number')],
  },
  ...pincodeFields('PIN Code (Current Address) *', 'Pin Code Number is Required'),
  { ...consentField, start: ({ is_consent }) => is_consent === true },
];
