/*
 * Builds the fields of a lender's form and fills in what the lead already knows. A lookup by key
 * gives a function, or undefined where the lender has no entry, and the function makes a new array
 * on each call from the lead and the loan category. Both may be absent: the fields then still
 * come, with fixed presets or no value. Some entries borrow fields from `onlineForm`; these are
 * the same objects, not copies, so a change to one would reach the other forms.
 */
import type { LenderFormField } from '../../src/core/records/lenderFormField';
import type { Lead } from './leads';
import { home, property } from './lenders';
import { onlineForm } from './onlineForms';

/**
 * Spread into a field to make it required; a field without it stays optional.
 */
const must = { is_required: true };
/**
 * `more` is spread last, so its `type` replaces the default `text`. A value that the lead lacks
 * stays in the field as undefined.
 */
const question = (name: string, placeholder: string, more: Partial<LenderFormField> = {}): LenderFormField => ({
  name,
  type: 'text',
  placeholder,
  ...more,
});
/**
 * Makes a dropdown that is required in every case. `key` names a list of options: QUALIFICATION,
 * for example, is one of those in masters.ts. An optional dropdown has to be built with `question`
 * instead.
 */
const choice = (name: string, placeholder: string, key: string, value?: unknown) =>
  question(name, placeholder, { type: 'dropdownSelect', key, value, ...must });

/**
 * Used for categories other than home loan and loan against property, which get `onlineForm`.
 * Without a lead the optional chaining leaves PAN and pincode undefined instead of throwing.
 */
const piramal = (lead?: Lead) => [
  question('pan', 'PAN', { value: lead?.details.pan }),
  question('postalCode', 'Pincode', { value: lead?.details.pincode, ...must }),
  question('fatherName', "Father's Name", must),
  question('officialEmail', 'Official Email'),
  question('monthlySalary', 'Monthly Salary', { is_comma_separated: true, min: 1, ...must }),
  question('requestedTenure', 'Requested Tenure', { type: 'number', ...must }),
  choice('employerType', 'Employer Type', 'PIRAMAL_EMPLOYER_TYPE'),
];

/**
 * Needs nothing from the lead. The branch field is found in `onlineForm` by its exact name, so
 * renaming it there would silently drop it from this form.
 */
const bajaj = () => [
  choice('nature_of_business', 'Nature Of Business *', 'INDUSTRY'),
  choice('loan_variant', 'Loan Variant *', 'LOAN_VARIANT'),
  question('requested_roi', 'Requested Rate of Interest *', { value: '14', ...must }),
  ...onlineForm.filter(({ name }) => name === 'branch'),
];

/**
 * An entry may leave out parameters that it doesn't need; only Piramal Finance looks at the
 * category.
 */
type Questions = (lead?: Lead, category?: number) => LenderFormField[];

/** What lenders ask beside what the lead knows, or in its place, by the lenders' names. */
export const lenderQuestions: Record<string, Questions | undefined> = {
  // `professional` is missing on leads that have only begun, hence the second optional chaining;
  // the residence type then has no preset.
  Moneyview: lead => [
    choice('education_level', 'Education Level', 'QUALIFICATION'),
    choice('residence_type', 'Residence Type', 'RESIDENCE_TYPE', lead?.professional?.residence_type),
    choice('income_mode', 'Income Mode', 'SALARY_MODE', 'Bank Transfer'),
  ],
  'Bhanix Finance': ({ details = {}, professional = {}, mobile_no } = {} as Lead) => [
    question('applicant_first_name', 'First Name *', { value: details.first_name, ...must }),
    question('applicant_middle_name', 'Middle Name', { value: details.middle_name }),
    question('applicant_last_name', 'Last Name *', { value: details.last_name, ...must }),
    question('applicant_email', 'Email *', { value: details.email, ...must }),
    question('applicant_mobile_no', 'Mobile No *', { value: mobile_no, type: 'number', ...must }),
    question('applicant_dob', 'Date of Birth *', { value: details.dob, type: 'date', ...must }),
    question('applicant_pan_no', 'PAN *', { value: details.pan, ...must }),
    question('pincode', 'Pincode *', { value: details.pincode, ...must }),
    question('required_loan_amount', 'Loan Amount *', { value: details.loan_amount, type: 'number', ...must }),
    choice('applicant_employment_type', 'Employment Type', 'EMPLOYMENT_TYPE', 'Salaried'),
    question('company_name', 'Company Name *', { value: professional.company_name ?? 'Infosys Limited', ...must }),
    question('net_monthly_income', 'Net Monthly Income *', { type: 'number', ...must }),
    choice('salary_mode', 'Salary Mode', 'SALARY_MODE'),
  ],
  // The default `{}` for the whole lead lets the form be built without one, and the inner defaults
  // cover a lead without `professional`. `??` replaces only null and undefined: a missing loan
  // amount becomes 500000, but a saved 0, as customers without a product have, stays 0. The
  // pattern for the ROI takes digits only, so 14 passes and 14.5 does not.
  abfl_pl: ({ details = {}, professional = {} } = {} as Lead) => [
    question('orgName', 'Organisation Name *', { value: professional.company_name ?? 'Infosys Limited', ...must }),
    question('orgEmailId', 'Organisation Email *', { type: 'email', value: 'accounts@infosys.example', ...must }),
    question('orgPincode', 'Organisation Pincode *', { value: details.pincode ?? '411001', ...must }),
    question('requestedLoanAmount', 'Loan Amount *', { value: details.loan_amount ?? 500000, ...must }),
    question('tenure', 'Tenure (In Months) *', { type: 'number', value: 36, ...must }),
    question('net_monthly_income', 'Net Monthly Income *', { is_comma_separated: true, min: 1, ...must }),
    question('roi', 'Requested ROI *', { match_regex: '^\\d+$', ...must }),
    choice('employer_type', 'Employer Type *', 'EMPLOYER_TYPE'),
    question('has_emi', 'Running EMIs *', {
      type: 'radio',
      radio_options: [
        { value: 'Yes', label: 'Yes' },
        { value: 'No', label: 'No' },
      ],
      ...must,
    }),
  ],
  // No field here is required. That is why gender is built with `question`, since `choice` would
  // add `must`. Its preset is an id as text: 1 is Male in the GENDER list.
  fibe_pl: ({ details = {}, professional = {} } = {} as Lead) => [
    question('first_name', 'First Name', { value: details.first_name }),
    question('last_name', 'Last Name', { value: details.last_name }),
    question('pan', 'PAN', { value: details.pan }),
    question('pincode', 'Pincode', { value: details.pincode }),
    question('company_name', 'Company Name', { value: professional.company_name }),
    question('net_monthly_income', 'Net Monthly Income', { value: professional.net_monthly_income }),
    question('work_email', 'Work Email'),
    question('gender', 'Gender', { type: 'dropdownSelect', key: 'GENDER', value: '1' }),
  ],
  // The preset employment type is an id as text, 1 for Salaried, whereas Bhanix Finance gives the
  // word itself.
  moneytap: ({ details = {} } = {} as Lead) => [
    question('name', 'Name', { value: [details.first_name, details.last_name].join(' ') }),
    question('pincode', 'Pincode', { value: details.pincode, ...must }),
    choice('employment_type', 'Employment Type', 'EMPLOYMENT_TYPE', '1'),
    choice('residence_type', 'Residence Type', 'RESIDENCE_TYPE'),
    question('running_emis', 'Running EMIs', { is_comma_separated: true, min: 1, ...must }),
  ],
  'Kotak Mahindra Bank Limited': ({ details = {}, mobile_no } = {} as Lead) => [
    question('first_name', 'First Name', { value: details.first_name }),
    question('last_name', 'Last Name', { value: details.last_name }),
    question('mobile', 'Mobile No', { value: mobile_no, type: 'number' }),
    question('dob', 'Date of Birth', { value: details.dob, type: 'date' }),
    question('pan', 'PAN', { value: details.pan }),
    question('loan_amount', 'Loan Amount', { value: details.loan_amount }),
  ],
  // For a loan on a home this lender has an online form.
  'Piramal Finance': (lead, category) =>
    [home, property].some(known => known === category) ? onlineForm : piramal(lead),
  'Bajaj Finance Growth': bajaj,
  'Bajaj Finance Prime': bajaj,
  // The pattern has no anchors, so it finds parts of names: `currentAddress` brings all four
  // fields that end in it, such as `postalCode_currentAddress`. Both address blocks must come
  // along with `is_same`, which lists their fields by name. The fields keep their order from
  // `onlineForm`, and the nested ones of `co_applicant` come with their parent.
  abhfl_hl_lap: () => [
    choice('nature_of_business', 'Nature Of Business *', 'INDUSTRY'),
    question('total_employment_vintage_in_years', 'Employment (In Years) *', { max: 2, ...must }),
    question('requested_roi', 'Requested Rate of Interest *', { match_regex: '^\\d+$', ...must }),
    question('requested_irr', 'Requested IRR'),
    ...onlineForm.filter(({ name }) => /gender|currentAddress|permanentAddress|is_same|branch|co_applicant/.test(name)),
  ],
};
