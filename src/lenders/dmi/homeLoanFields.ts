/*
 * Holds the loan, property, KYC and co-applicant questions that `dmiHomeLoan` arranges into pages.
 * Groups that are asked of both the applicant and the co-applicants, such as `addressProof` and
 * `employer`, are written once and spread into each page. Several choices copy a part of the
 * chosen option into hidden fields through `brings`, so that it is kept with the values and can be
 * read without the list. Groups that depend on a checkbox are emptied when it changes in a way
 * that makes their answers stale.
 */
import type { Values } from '../../core/base/values';
import { addressFields, pincodeField } from '../../core/form/blocks/address';
import { checkboxField, choiceField, shownWhen } from '../../core/form/blocks/choice';
import { lenderDocument } from '../../core/form/blocks/document';
import { amountField, companyField, wholeRupees } from '../../core/form/blocks/income';
import { aadhaarField, nameField, personFields } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import { emptied, type Field } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { fetchDmiSalesOfficers } from '../../core/requests/lenders/dmi';
import { ProductCategory } from '../../core/tables/products';
import { textOf } from '../../core/text/words';
import { isPincodeOf, isTicked, lenderList } from '../lenderLists';

const code = 'dmi_hl_lap';
/**
 * One check for the property's pincode and for the current pincodes of applicant and co-applicant.
 */
const isKnown = isPincodeOf(code);

const genders = lenderList('DMIHLLAP_GENDER');
const maritalStatuses = lenderList('DMIHLLAP_MARITIAL_STATUS');

/**
 * Gives the officers of the branch in the form's values. `contact` is kept beside the usual `id`
 * and `value` because choosing an officer copies it into the form. A request without a reply hands
 * on that empty result instead of a list.
 */
async function officersOf({ branch_id: branchId }: Values) {
  const reply = await ask(fetchDmiSalesOfficers, { data: { lender_name: code, branchId } });
  return (
    reply &&
    rowsIn(reply.data?.responseObj).map(({ empID, employeeName, contact }) => ({
      id: empID,
      value: employeeName,
      contact,
    }))
  );
}

/**
 * A function and not a plain list, because the loan purposes differ by product: only a loan
 * against property gets the `DMILAP_LOAN_PURPOSE` list.
 */
export const DmiHlLapLoanFields = (category: number): Field[] => [
  choiceField(
    'loan_purpose_id',
    'Loan Purpose *',
    lenderList(category === ProductCategory.LOAN_AGAINST_PROPERTY ? 'DMILAP_LOAN_PURPOSE' : 'DMIHL_LOAN_PURPOSE'),
  ),
  choiceField('branch_id', 'Branch *', lenderList('DMIHLLAP_BRANCH'), {
    // The contact belongs to an officer of the former branch, so it must not outlive a change of
    // branch.
    brings: () => ({ sales_officer_contact: '' }),
  }),
  choiceField('interest_type_id', 'Interest Type *', lenderList('DMIHLLAP_INTEREST_TYPE')),
  choiceField('sales_officer_emp_id', 'Sales Officer (RM Selection) *', officersOf, {
    optionsBy: ['branch_id'],
    // The third argument is the chosen option, here a row made by `officersOf`. An officer without
    // a contact clears the one before.
    brings: (_, __, officer) => ({ sales_officer_contact: officer?.contact ?? '' }),
  }),
  { name: 'sales_officer_contact', kind: 'hidden', label: '' },
  {
    name: 'officer_mobile',
    kind: 'computed',
    label: 'Mobile No.',
    // Reads the hidden copy and not the list of officers, so the number needs no lookup.
    compute: values => textOf(values.sales_officer_contact),
    when: values => Boolean(values.sales_officer_emp_id),
  },
  checkboxField('is_property_identified', 'Is Property Identified?', {
    // Only unticking empties the property fields; ticking changes nothing else.
    brings: isIdentified => (isIdentified ? {} : emptied(DmiHlLapPropertyFields)),
  }),
];

/** Asked for a loan against property alone: for a home loan the lead knows it. */
export const DmiHlLapCoApplicantChoiceFields = [checkboxField('is_co_applicant', 'Do you want to add co-applicant?')];

export const DmiHlLapPropertyFields = shownWhen(
  isTicked('is_property_identified'),
  // Nobody owns a property that isn't there: the lender's record would go on saying so.
  checkboxField('owner_of_property', 'Are you owner of property?', { sentHidden: true }),
  choiceField('property_type_id', 'Property Type *', lenderList('DMIHLLAP_PROPERTY_TYPE')),
  amountField('tentative_property_value', 'Tentative Property Value *', { formats: wholeRupees('Property Value') }),
  ...addressFields('property', 'Property', { pincode: { ask: isKnown } }),
);

/**
 * The field names are the same for everybody, so the applicant and each co-applicant need a record
 * of their own. `satisfies` checks the list against `Field` without widening its type.
 */
const addressProof = [
  choiceField('address_proof_type_id', 'Address Proof Type *', lenderList('DMIHLLAP_ADDRESS_PROOF_TYPE'), {
    // The chosen proof brings a second id and name with it, which go into the two hidden fields
    // below. Where it has none, empty strings replace those of the proof chosen before.
    brings: (_, __, proof) => ({
      address_proof_document_id: proof?.id_1 ?? '',
      address_proof_document_name: proof?.value_1 ?? '',
    }),
  }),
  { name: 'address_proof_document_id', kind: 'hidden', label: '' },
  { name: 'address_proof_document_name', kind: 'hidden', label: '' },
  lenderDocument(code, 'address_proof_doc', 'Address Proof Documents *', {
    many: true,
    missing: 'Document is required',
  }),
  lenderDocument(code, 'kyc_aadhar_front_doc', 'Aadhar Card Front Document *', {
    missing: 'Aadhar Front Doc is required',
  }),
  lenderDocument(code, 'kyc_aadhar_back_doc', 'Aadhar Card Back Document *', {
    missing: 'Aadhar Back Doc is required',
  }),
  lenderDocument(code, 'kyc_pan_doc', 'Pan Card Document *', { missing: 'Pan Card is required' }),
] satisfies Field[];

const employer = [
  companyField(),
  textField('company_address_line_1', 'Company Address Line 1 *'),
  textField('company_address_line_2', 'Company Address Line 2 *'),
  choiceField('emp_sector_type_id', 'Sector Type *', lenderList('DMIHLLAP_SECTOR_TYPE')),
];

/**
 * `loadApplicant` returns values under these names, among them `aadhar_no`, `curr_pincode` and
 * those of the father and the employer. Rename a field here and there together, or it is no longer
 * filled in.
 */
export const DmiHlLapKycFields: Field[] = [
  choiceField('gender_type_id', 'Gender *', genders),
  choiceField('marital_status_type_id', 'Marital Status *', maritalStatuses),
  aadhaarField('aadhar_no', 'Aadhar Number *'),
  ...addressProof,
  pincodeField('curr_pincode', 'Current Pincode *', { ask: isKnown }),
  nameField('father_first_name', "Father's First Name *", { emptied: 'wrong' }),
  nameField('father_last_name', "Father's Last Name *", { emptied: 'wrong' }),
  ...employer,
];

/**
 * The Aadhaar number is asked here, on the first page, while the applicant gives it on the KYC
 * page.
 */
export const DmiHlLapCoPersonalFields: Field[] = [
  ...personFields('first_name', 'last_name', 'mobile_no', 'dob', 'aadhar_no', 'pan_no'),
  choiceField('relation_with_applicant_type_id', 'Relation With Applicant *', lenderList('DMIHLLAP_RELATIONSHIP')),
  choiceField('gender_type_id', 'Gender *', genders),
  choiceField('marital_status_type_id', 'Marital Status *', maritalStatuses),
];

/**
 * `dmiHomeLoan` puts these and `DmiHlLapCoAddressFields` on one page, so the checkbox at the end
 * stands right above the address that it hides.
 */
export const DmiHlLapCoKycFields: Field[] = [
  ...personFields('father_first_name', 'father_last_name'),
  ...employer,
  ...addressProof,
  checkboxField('address_same_as_applicant', 'Is Address same as Applicant?', {
    // Ticking and unticking both empty the address. The function also matters for the order: the
    // list is declared further down, and reading it while this module loads would throw.
    brings: () => emptied(DmiHlLapCoAddressFields),
  }),
];

/**
 * An unanswered checkbox counts as "not the same", so the address is asked from the start.
 */
export const DmiHlLapCoAddressFields = shownWhen(
  values => !values.address_same_as_applicant,
  textField('curr_address_line_1', 'Current Address Line 1 *', { missing: 'Address Line 1 is required' }),
  textField('curr_address_line_2', 'Current Address Line 2 *', { missing: 'Address Line 2 is required' }),
  pincodeField('curr_pincode', 'Current Pincode *', { ask: isKnown }),
);
