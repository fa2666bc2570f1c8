/*
 * Builds the pages of questions for one lender's application form and puts known answers into
 * them. Small helpers make the single fields, and two sets of pages arrange them, one for the
 * applicant and one for a co-applicant. pnbQuestions then runs each set through numbered, which
 * names the pages by position, and answered, which looks up saved answers by field name. What was
 * saved comes before what the lead already tells, such as the name or the loan amount. Field names
 * are thus the link between form and answers: renaming one loses its saved value.
 */
import type { LenderFormField } from '../../src/core/records/lenderFormField';
import type { Lead } from './leads';

type More = Partial<LenderFormField>;

const must = { is_required: true };
/**
 * The order of the spreads matters: a field is a mandatory text until more, which comes last, says
 * otherwise. With the defaults last, neither another type nor an optional field would get through.
 */
const text = (name: string, placeholder: string, more: More = {}): LenderFormField => ({
  name,
  placeholder,
  type: 'text',
  ...must,
  ...more,
});
/**
 * The type and key come before more, so a caller can still add to them or override them, as the
 * employment questions do with their additional_fields.
 */
const choice = (name: string, placeholder: string, key: string, more: More = {}) =>
  text(name, placeholder, { type: 'dropdownSelect', key, ...more });
/**
 * Six digits of which the first isn't zero: 411045 passes, 011045 and 41104 don't.
 */
const pincode = (name: string, placeholder: string, more: More = {}) =>
  text(name, placeholder, { type: 'number', max: 6, match_regex: '^[1-9]\\d{5}$', ...more });

/**
 * To be spread into a field's extras, where its type replaces 'text'. The values are the strings
 * 'true' and 'false', not booleans, so 'false' counts as true in a plain condition.
 */
const yesOrNo = {
  type: 'radio',
  radio_options: [
    { value: 'true', label: 'Yes' },
    { value: 'false', label: 'No' },
  ],
};

/**
 * Undoes must, which works because text spreads its extras after it.
 */
const later = { is_required: false };

/**
 * A function, unlike the co-applicant's pages, because the lead's details fill some of the fields.
 * The empty default for details lets a call without a lead through, with those values undefined.
 * The order of the outer list fixes the page numbers. The two lists in sameAddress name matching
 * fields in the same order, so a field added to one address needs its partner at the same place in
 * the other.
 */
const applicantPages = ({ details = {}, mobile_no }: Partial<Lead>) => [
  [
    text('firstName', 'First Name', { match_regex: '^[A-Za-z ]+$', value: details.first_name }),
    text('lastName', 'Last Name', { match_regex: '^[A-Za-z ]+$', value: details.last_name }),
    text('dateOfBirth', 'Date of Birth', { type: 'date', value: details.dob }),
    text('mobile', 'Mobile No', { type: 'number', max: 10, match_regex: '^[6-9]\\d{9}$', value: mobile_no }),
    text('address1', 'Current Address Line 1', { max: 40 }),
    text('address2', 'Current Address Line 2', { max: 40, ...later }),
    choice('customState', 'Current State', 'PNB_CUSTOM_STATE'),
    choice('customCity', 'Current City', 'PNB_CUSTOM_CITY'),
    pincode('pincode', 'Current Pincode'),
    text('sameAddress', 'Permanent address is the same', {
      type: 'checkbox',
      is_current_permanent_address: true,
      current_address_fields: ['address1', 'address2', 'customState', 'customCity', 'pincode'],
      permanent_address_fields: [
        ...['permanentAddress1', 'permanentAddress2', 'permanentAddressState'],
        ...['permanentAddressCity', 'permanentPincode'],
      ],
    }),
    text('permanentAddress1', 'Permanent Address Line 1', { max: 40 }),
    text('permanentAddress2', 'Permanent Address Line 2', { max: 40, ...later }),
    choice('permanentAddressState', 'Permanent State', 'PNB_CUSTOM_STATE'),
    choice('permanentAddressCity', 'Permanent City', 'PNB_CUSTOM_CITY'),
    pincode('permanentPincode', 'Permanent Pincode'),
  ],
  [
    choice('typeOfEmployment', 'Type of Employment', 'PNB_OCCUPATION', {
      additional_fields: [text('designation', 'Designation'), text('employmentNo', 'Employment No')],
    }),
    text('grossIncome', 'Gross Monthly Income', { is_comma_separated: true, min: 1 }),
    text('netIncome', 'Net Monthly Income', {
      type: 'number',
      test: true,
      dependentLevel: '0',
      dependentParent: 'grossIncome',
      dependentParentLabel: 'Gross Monthly Income',
      checkCondition: '<=',
    }),
    choice('branch', 'Branch', 'PNB_CUSTOM_LOCATION'),
  ],
  [
    text('loanAmount', 'Loan Amount', { is_comma_separated: true, min: 1, value: details.loan_amount }),
    text('propertyIdentified', 'Property Identified', {
      ...yesOrNo,
      additional_fields: [
        text('purchasedFrom', 'Purchased From'),
        text('developerName', 'Developer Name'),
        text('costOfProperty', 'Cost of Property', { type: 'number' }),
        choice('typeOfTransactn', 'Type of Transaction', 'PNB_TRANSACTION'),
        text('propertyAddress1', 'Property Address Line 1'),
        text('propertyAddress2', 'Property Address Line 2'),
        text('propertyAddress3', 'Property Address Line 3'),
        text('propertyPinCode', 'Property Pincode', { type: 'number' }),
      ],
    }),
    text('coApplicants', 'Number of Co-Applicants', { type: 'number', max: 1, match_regex: '^[1-3]$', value: '1' }),
  ],
];

/**
 * Shared by all co-applicants, which works because answered copies the fields instead of writing
 * into them. Answers are found by exact name, so spellings such as coapptypeOfEmployment and
 * coAppdesignation have to stay as they are.
 */
const coApplicantPages = [
  [
    text('coappFirstName', 'First Name', { match_regex: '^[A-Za-z ]+$' }),
    text('coappLastName', 'Last Name', { match_regex: '^[A-Za-z ]+$' }),
    text('coappDob', 'Date of Birth', { type: 'date' }),
    text('coappAddress1', 'Current Address Line 1'),
    text('coappAddress2', 'Current Address Line 2', later),
    choice('coappCustomState', 'Current State', 'PNB_CUSTOM_STATE'),
    choice('coappCustomCity', 'Current City', 'PNB_CUSTOM_CITY'),
    pincode('coappPincode', 'Current Pincode'),
    text('coappSameAddress', 'Permanent address is the same', { type: 'checkbox' }),
    text('coappPermanentAddress1', 'Permanent Address Line 1'),
    text('coappPermanentAddress2', 'Permanent Address Line 2', later),
    choice('coappCustomPerState', 'Permanent State', 'PNB_CUSTOM_STATE'),
    choice('coappCustomPerCity', 'Permanent City', 'PNB_CUSTOM_CITY'),
    pincode('coappPermanentPincode', 'Permanent Pincode'),
  ],
  [
    choice('coapptypeOfEmployment', 'Type of Employment', 'PNB_OCCUPATION', {
      additional_fields: [text('coAppdesignation', 'Designation'), text('coAppemploymentNo', 'Employment No')],
    }),
  ],
  [
    text('coappConsiderIncome', 'Consider Income', {
      ...yesOrNo,
      additional_fields: [
        text('coappofcAddress1', 'Office Address Line 1'),
        text('coappofcAddress2', 'Office Address Line 2'),
        text('coappofcAddress3', 'Office Address Line 3'),
        choice('coappCustomOfficeState', 'Office State', 'PNB_CUSTOM_STATE'),
        choice('coappCustomOfficeCity', 'Office City', 'PNB_CUSTOM_CITY'),
        pincode('coappofcPincode', 'Office Pincode'),
      ],
    }),
  ],
];

type Saved = Record<string, unknown>;

/**
 * Only null and undefined fall back to the field's own value, so a saved empty string, 0 or false
 * is kept. Nested fields are looked up in the same flat record as their parent: designation stands
 * beside typeOfEmployment in saved, not below it.
 */
const answered = (fields: LenderFormField[], saved: Saved): LenderFormField[] =>
  fields.map(field => ({
    ...field,
    value: saved[field.name] ?? field.value,
    additional_fields: field.additional_fields && answered(field.additional_fields, saved),
  }));

/**
 * Pages count from 1: the first applicant page becomes application_form_page_1. The default for
 * saved serves co-applicants of whom nothing is stored yet.
 */
const numbered = (name: string, pages: LenderFormField[][], saved: Saved = {}) =>
  Object.fromEntries(pages.map((page, at) => [`${name}_page_${at + 1}`, answered(page, saved)]));

/** All that this lender asks, with what it has of the answers. */
export function pnbQuestions(lead: Partial<Lead> = {}, saved: Saved = {}, people: Saved[] = []) {
  // A missing, zero or unreadable count becomes 1, the same as the question's preset answer; a
  // saved '3' gives 3.
  const coAppCount = Number(saved.coApplicants) || 1;
  // The count decides, not the number of saved people. With a count of 2 and one saved person the
  // second form comes out without answers; with a count of 1 a second saved person is left out.
  const co_applicant = Array.from({ length: coAppCount }, (_, at) =>
    numbered('co_applicant', coApplicantPages, people[at]),
  );
  return { coAppCount, data: { ...numbered('application_form', applicantPages(lead), saved), co_applicant } };
}
