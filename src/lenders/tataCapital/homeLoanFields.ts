/*
 * Builds the pages for a home loan or loan against property: two for the applicant, three for a
 * co-applicant. Groups of fields about the property and the work are made by helpers that both
 * kinds of people share. The loan category selects the list of purposes and whether the
 * co-applicant question is asked, while the applicant's saved customer type limits the
 * co-applicant's type, relation and address type. Where one answer makes others pointless,
 * `brings` empties them.
 */
import type { Values } from '../../core/base/values';
import { isKnownPincode, pincodeField } from '../../core/form/blocks/address';
import { choiceField, optionsOf, shownWhen } from '../../core/form/blocks/choice';
import { amountField } from '../../core/form/blocks/income';
import { aadhaarNameFields, birthDateField, emailField, panField, pastDateField } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { url } from '../../core/http/url';
import { fetchLenderMasterList } from '../../core/requests/lenderForms';
import { fetchTataBranches } from '../../core/requests/lenders/tataCapital';
import { ProductCategory } from '../../core/tables/products';
import { textOf } from '../../core/text/words';
import { documentRows, storedDocument } from '../documentRows';
import type { Known } from '../lenderForm';
import { lenderList, otherMobileField } from '../lenderLists';
import {
  besideApplicant,
  company,
  customerTypeField,
  gender,
  income,
  incorporationField,
  isCorporate,
  motherFields,
  percentField,
} from './fields';

/**
 * The field that uses these options names the list to fetch, so one definition serves all the
 * relation lists.
 */
const relations = optionsOf(fetchLenderMasterList, ({ list }) => ({ param: url`${textOf(list)}` }), 'id', 'value');

/**
 * Takes the place of a city when the application's `rm_branch` gives no text. `branches` swaps it
 * before the request, so the word itself is never sent as a city.
 */
const everywhere = 'everywhere';
const branches = optionsOf(
  fetchTataBranches,
  ({ list }) => ({
    data: { product: 'HL_LAP', city: list === everywhere ? '' : list, lender_name: 'tata_hl_lap' },
  }),
  'branch_code',
  'branch_name',
);

const requestedRoi = percentField('req_roi', 'Requested ROI *', 'Requested ROI');

/** The property, and what it is wanted for. */
const propertyFields = (category: number): Field[] => [
  choiceField('employment_type', 'Employment Type *', lenderList('TATAHLLAP_EMPLOYMENT_TYPE', 'value')),
  choiceField('property_type', 'Property Type *', lenderList('TATALAP_PROPERTY_TYPE', 'value')),
  choiceField('nature_of_property', 'Nature Of Property *', lenderList('TATALAP_NATURE_OF_PROPERTY', 'value')),
  choiceField('application_type', 'Application Type *', lenderList('TATALAP_APPLICATION_TYPE', 'value'), {
    // Cost and address are asked only for 'Property Identified'. Emptying both on a new answer
    // keeps the details of a property from staying with an application that no longer has one.
    brings: () => ({ property_cost: undefined, property_address: undefined }),
  }),
  ...shownWhen(
    ({ application_type }) => application_type === 'Property Identified',
    amountField('property_cost', 'Property Cost *'),
    textField('property_address', 'Property Address *'),
  ),
  choiceField('occupation_type', 'Occupation Type *', lenderList('TATALAP_OCCUPATION_TYPE', 'value')),
  choiceField('collateral_sub_type', 'Collateral Sub Type *', lenderList('TATALAP_COLLATERAL_SUBTYPE', 'value')),
  choiceField(
    'loan_purpose',
    'Loan Purpose *',
    lenderList(category === ProductCategory.HOME_LOAN ? 'TATAHL_LOAN_PURPOSE' : 'TATALAP_LOAN_PURPOSE'),
  ),
];

/** The work, and the lender's branch: one near the manager who was chosen for the application. */
const employmentFields = ({ application }: Known): Field[] => [
  choiceField('marital_status', 'Marital Status *', lenderList('TATALAP_MARITAL_STATUS', 'value')),
  choiceField('resident_type', 'Resident Type *', lenderList('TATALAP_RESIDENT_TYPE', 'value')),
  choiceField('accomodation_type', 'Accomodation Type *', lenderList('TATALAP_ACCOMODATON_TYPE')),
  choiceField('nature_of_business', 'Nature Of Business *', lenderList('TATAHLLAP_NATURE_OF_BUSINESS', 'value'), {
    // The free text below explains 'Others' alone, so it is emptied whenever another nature of
    // business is chosen.
    brings: () => ({ nature_of_business_others: undefined }),
  }),
  textField('nature_of_business_others', 'Nature Of Business Others *', {
    when: ({ nature_of_business }) => nature_of_business === 'Others',
  }),
  choiceField('industry', 'Industry *', lenderList('TATAHLLAP_INDUSTRY', 'value')),
  pastDateField('date_of_joining', 'Date Of Joining *', { missing: 'Date of Joining is Required' }),
  choiceField('dms_branch_code', 'DMS Branch *', branches, { list: () => textOf(application.rm_branch) || everywhere }),
];

/**
 * The list depends on the category because `propertyFields` takes the loan purposes from one list
 * for a home loan and from another for everything else.
 */
export const TataApplicantOneFields = (category: number): Field[] => [
  ...motherFields('Mother'),
  ...propertyFields(category),
  customerTypeField({
    // The date is asked of a 'Corporate' customer only and goes when the type changes.
    brings: () => ({ date_of_incorporation: undefined }),
  }),
  incorporationField('Date of Incorporation *'),
  company,
  income,
  requestedRoi,
];

/** Asked for a loan against property alone: for a home loan the lead knows it. */
const TataCoApplicantQuestionField = choiceField(
  'is_co_applicant',
  'Co Applicant',
  lenderList('HOME_CO_APPLICANT', 'value'),
  { optional: true },
);

export const TataApplicantTwoFields = (about: Known): Field[] => [
  ...(about.category === ProductCategory.HOME_LOAN ? [] : [TataCoApplicantQuestionField]),
  ...employmentFields(about),
];

export const TataCoApplicantPage1Fields: Field[] = [
  otherMobileField('mobile_no', 'Mobile Number *', 'Mobile'),
  ...aadhaarNameFields(),
  birthDateField('dob', 'Date of Birth *'),
  panField('pan_no', 'PAN *'),
  gender,
  emailField(),
  income,
  requestedRoi,
  ...motherFields('Mother'),
];

/** The list of what a co-applicant may be to the applicant, by what both are. A company has no company beside it. */
const relationLists: Record<string, string | undefined> = {
  'Individual Individual': 'TATAHLLAP_RELATION_INDI_INDI',
  'Individual Corporate': 'TATAHLLAP_RELATION_INDI_CORP',
  'Corporate Individual': 'TATAHLLAP_RELATION_CORP_INDI',
};

/**
 * 'Corporate' gives 'Office Address' and any other type 'Residential Address'. Without a type the
 * result is undefined, so the address type stays open until the type is known.
 */
const addressTypeOf = (customerType: unknown) => {
  if (!customerType) return undefined;
  return customerType === 'Corporate' ? 'Office Address' : 'Residential Address';
};

/**
 * `saved` is the applicant's record, while the `customer_type` handed to the callbacks below is
 * the co-applicant's own. Both are needed, and mixing them up would select the wrong relations.
 */
export function TataCoApplicantPage2Fields({ category, saved }: Known): Field[] {
  const customerType = customerTypeField({
    ...besideApplicant(saved),
    // Three answers hang on the type. The relation is emptied because its list changes, the date
    // because only a company has one, and the address type is set anew: choosing 'Corporate' makes
    // it 'Office Address'.
    brings: type => ({
      party_relation: undefined,
      date_of_incorporation: undefined,
      address_type: addressTypeOf(type),
    }),
  });
  return [
    customerType,
    ...propertyFields(category),
    incorporationField('Date of Incorporation *'),
    company,
    choiceField('party_relation', 'Party Relationship *', relations, {
      // The applicant comes first in the key: an 'Individual' applicant with a 'Corporate'
      // co-applicant gives 'Individual Corporate', hence TATAHLLAP_RELATION_INDI_CORP. Until the
      // co-applicant's type is chosen no key matches and the list is undefined.
      list: ({ customer_type }) => relationLists[`${saved.customer_type} ${customer_type}`],
    }),
    textField('address_type', 'Address Type *', {
      readOnly: true,
      // Beside a company the co-applicant can only be a person, so the start is 'Residential
      // Address' whatever the record says, even if it has no type yet. Otherwise the record's own
      // type decides.
      start: ({ customer_type }) => addressTypeOf(isCorporate(saved) ? 'Individual' : customer_type),
    }),
    ...[1, 2, 3].map(line =>
      textField(`address_line_${line}`, `Address Line ${line} *`, { missing: `Address Line ${line} is Required` }),
    ),
    pincodeField('pincode', 'Pincode *', {
      missing: 'Pin Code Number is Required',
      ask: isKnownPincode,
      askOnlyTells: true,
    }),
  ];
}

/** The branch of a co-applicant, until somebody says otherwise. */
const usualBranch = 493;

/**
 * Changes the branch field by its name and passes the others through, so renaming
 * `dms_branch_code` in `employmentFields` would quietly lose the usual branch. An empty stored
 * branch also falls back to it. `keepsUnlisted` goes with it because the branches fetched for one
 * city needn't include 493.
 */
export const TataCoApplicantPage3Fields = (about: Known): Field[] => [
  ...employmentFields(about).map(field =>
    field.name === 'dms_branch_code'
      ? { ...field, start: (record: Values) => record.dms_branch_code || usualBranch, keepsUnlisted: true as const }
      : field,
  ),
  documentRows('tata_hl_lap', lenderList('TATALAP_DOCUMENT_TYPE', 'value'), {
    optional: true,
    // A row counts only with a file. Returning an empty list from `flatMap` makes the row vanish,
    // so three rows of which one has no file give two documents.
    send: rows =>
      (rows as Values[]).flatMap(({ docUploadType, file }) => (file ? storedDocument(docUploadType, file) : [])),
  }),
];
