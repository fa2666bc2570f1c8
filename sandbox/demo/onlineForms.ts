/*
 * Describes a sample home loan form as data, and the branches that go with it. Small helpers build
 * the common fields, and properties spread later replace earlier ones. Some fields refer to others
 * by name, such as `emi_amount` to `monthly_income`, so a rename has to be made in both places.
 * `branches` is derived from `rms` and carries `manager` and `mobile`, the two names that the
 * branch field lists in `static_keys`. lenderQuestions.ts uses the form whole or picks fields from
 * it by name.
 */
import type { LenderFormField } from '../../src/core/records/lenderFormField';
import { rms } from './managers';

/**
 * Spread into each required field; the star in the placeholder is only text and has to be written
 * separately.
 */
const must = { is_required: true };
/**
 * Unlike the helper of the same name in lenderQuestions.ts, this one leaves the field optional
 * unless `more` contains `must`.
 */
const choice = (name: string, placeholder: string, key: string, more: Partial<LenderFormField> = {}) => ({
  name,
  type: 'dropdownSelect',
  placeholder,
  key,
  ...more,
});
/**
 * Patterns are passed as strings, not as regular expressions, so a backslash has to be doubled, as
 * in the one for `work_email`.
 */
const typed = (name: string, placeholder: string, more: Partial<LenderFormField> = {}) => ({
  name,
  type: 'text',
  placeholder,
  ...more,
});

const address = (which: string, called: string) => [
  typed(`addressLine1_${which}`, `${called} Address Line 1 *`, { ...must, match_regex: '^.{5,40}$' }),
  typed(`addressLine2_${which}`, `${called} Address Line 2`),
  { name: `postalCode_${which}`, type: 'number', placeholder: `${called} Pincode *`, ...must },
  choice(`residence_type_${which}`, `${called} Residence Type *`, 'RESIDENCE_TYPE', must),
];

/**
 * Must match the beginnings of the names that `address` builds. `is_same` makes both of its lists
 * from this one, so the same position means the same part of the address in each, such as
 * `postalCode_currentAddress` and `postalCode_permanentAddress`.
 */
const addressNames = ['addressLine1', 'addressLine2', 'postalCode', 'residence_type'];

/** What a lender asks about a home loan, as the CRM describes it: every kind of field that there is. */
export const onlineForm: LenderFormField[] = [
  typed('applicant_first_name', 'First Name *', { ...must, value: 'Asha', match_regex: '^[a-zA-Z ]+$' }),
  typed('applicant_middle_name', 'Middle Name'),
  typed('fatherName', "Father's Name *", { ...must, trim: true, match_regex: '^[a-zA-Z ]+$' }),
  { name: 'dob', type: 'date', placeholder: 'Date of Birth *', ...must },
  { name: 'joined_on', type: 'date', placeholder: 'Working There Since' },
  typed('pan_no', 'PAN *', {
    ...must,
    match_regex: '^[A-Za-z]{5}[0-9]{4}[A-Za-z]$',
    regex_error_message: 'Please enter a valid PAN',
  }),
  {
    name: 'work_email',
    type: 'email',
    placeholder: 'Work Email *',
    ...must,
    match_regex: '^[^@ ]+@[^@ ]+\\.[a-z]{2,}$',
  },
  choice('gender', 'Gender *', 'GENDER', must),
  {
    name: 'employment',
    type: 'radio',
    placeholder: 'Employment *',
    ...must,
    radio_options: [
      { value: 'SAL', name: 'employment', label: 'Salaried' },
      { value: 'SENP', name: 'employment', label: 'Self Employed' },
    ],
  },
  typed('monthly_income', 'Monthly Income *', { ...must, is_comma_separated: true, min: 1 }),
  {
    ...typed('emi_amount', 'Running EMIs *', { ...must, is_comma_separated: true }),
    test: true,
    dependentLevel: 0,
    dependentParent: 'monthly_income',
    dependentParentLabel: 'Monthly Income',
    checkCondition: '<=',
  },
  { name: 'tenure', type: 'number', placeholder: 'Tenure (In Months) *', ...must, max: 3, field_value: 'number' },
  typed('requested_roi', 'Requested Rate *', { ...must, match_regex: '^[0-9]$' }),
  ...address('currentAddress', 'Current'),
  {
    name: 'is_same',
    type: 'checkbox',
    placeholder: 'Permanent address is the same as the current one',
    is_current_permanent_address: true,
    current_address_fields: addressNames.map(name => `${name}_currentAddress`),
    permanent_address_fields: addressNames.map(name => `${name}_permanentAddress`),
  },
  ...address('permanentAddress', 'Permanent'),
  {
    ...choice('branch', 'Branch *', '', must),
    other_api: true,
    url: 'lead/lender_branches/',
    on_change: true,
    dropdown_change_api_call: 'lead/lender_branch_details',
    static_field: true,
    static_keys: ['manager', 'mobile'],
  },
  choice('senp_documents', 'Identity Proof *', 'SENP_DOCUMENTS', must),
  choice('senp_vintage_proof_documents', 'Vintage Proof', 'SENP_DOCUMENTS'),
  { name: 'income_proof', type: 'document', placeholder: 'Income Proof *', ...must },
  {
    name: 'co_applicant',
    type: 'number',
    placeholder: 'Number of Co-applicants',
    hidden: [
      {
        field: [
          typed('co_name', 'Name *', { ...must, match_regex: '^[a-zA-Z ]+$' }),
          choice('gender', 'Gender *', '', must),
        ],
      },
    ],
  },
];

/** The lenders' branches, and who can be reached there. */
export const branches = rms.map(({ branch, rm_name, mobile }, at) => ({
  id: at + 1,
  value: branch,
  manager: rm_name,
  mobile,
}));
