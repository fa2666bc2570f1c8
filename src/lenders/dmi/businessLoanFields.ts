/*
 * Builds the pages of questions for the `dmi_bl` loan: one for the business and two for its
 * co-applicant. The lists and helpers at the top are made once, when the module loads, and shared,
 * so a change to `industry` or `natures` shows on an applicant page and on a co-applicant page
 * alike. `dmiBusinessLoan` takes the three arrays as its pages, and the order within an array is
 * the order of its fields.
 */
import { addressFields, isKnownPincode } from '../../core/form/blocks/address';
import { choiceField } from '../../core/form/blocks/choice';
import { filePasswordField, lenderDocument, storeAtLender } from '../../core/form/blocks/document';
import { emailField, panField, personFields } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { matches, maxLength } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';
import {
  coApplicantEmail,
  coApplicantPan,
  industryFields,
  lenderList,
  loanReferenceFields,
  spanField,
} from '../lenderLists';

const code = 'dmi_bl';

/**
 * The applicant is asked for both fields, the co-applicant for `industry` alone.
 */
const [industry, subIndustry] = industryFields(code, 'mcc_code');
const natures = lenderList('DMIBL_NATURE_OF_BUSINESS', 'value');

/**
 * The label serves twice, so pass it without unit or star: "Office Stability" gives "Office
 * Stability (In Months) *" and the message "Office Stability max of 3 digits".
 */
const monthsField = (name: string, label: string) =>
  spanField(name, `${label} (In Months) *`, `${label} max of 3 digits`);

/** The lender's server fetches the files by their links. */
const store = storeAtLender(code, 'download_link');

/**
 * The name `office_stability` has to stay equal to the key that `load` of `dmiBusinessLoan`
 * returns, or the value from the lead finds no field.
 */
export const DmiBlApplicantFields: Field[] = [
  textField('company_name', 'Company Name *'),
  industry,
  subIndustry,
  emailField('office_email', 'Office Email *', { missing: 'Email is required' }),
  textField('req_tenure', 'Request Tenure (In Months) *', {
    kind: 'number',
    missing: 'Requested Tenure is required',
    formats: [
      maxLength(3, 'Requested Tenure maximum be 3 digits'),
      matches(Regex.ALLOWNUMBERS, 'Requested Tenure should be number'),
    ],
  }),
  panField('business_pan_no', 'Business Pan No *', { missing: 'PAN No. is required' }),
  textField('trade_registration_no', 'Trade Registration No *', { missing: 'Udyam Registration Number is required' }),
  monthsField('office_stability', 'Office Stability'),
  choiceField('nature_of_business', 'Nature Of Business *', natures),
  ...loanReferenceFields,
  lenderDocument(code, 'kyc_doc', 'Upload ID Proof For KYC *', { many: true, store, missing: 'ID Proof is required' }),
  lenderDocument(code, 'bank_statement', '12 Months Bank Statement Of Entity *', {
    many: true,
    store,
    missing: 'Bank Statement is required',
    accept: 'application/pdf',
    note: 'Notes: Only Current A/C bank statements are allowed.<br>Acceptable File Format : PDF Maximum file size limit : 1MB',
  }),
  filePasswordField('bank_statement_password', 'Bank Statement Password'),
];

/**
 * `personFields` is called twice only to put the date of birth after the PAN.
 */
export const DmiBlCoApplicantPageOneFields: Field[] = [
  choiceField('salutation', 'Salutation *', lenderList('DMIBL_SALUTATION', 'value'), { kind: 'radio' }),
  ...personFields('first_name', 'last_name', 'phone_no'),
  coApplicantEmail,
  industry,
  choiceField('gender', 'Gender *', lenderList('GENDER', 'value')),
  coApplicantPan,
  ...personFields('dob'),
];

/**
 * The prefixes `mailing` and `off` tell the two address blocks apart.
 */
export const DmiBlCoApplicantPageTwoFields: Field[] = [
  textField('company_name', 'Company Name *'),
  choiceField('nature_of_business', 'Nature Of Business *', natures),
  monthsField('curr_resi_stability', 'Current Resident Stability'),
  textField('relation_with_borrower', 'Relation With Borrower *'),
  ...loanReferenceFields,
  ...addressFields('mailing', 'Mailing', { pincode: { ask: isKnownPincode } }),
  ...addressFields('off', 'Office', { pincode: { ask: isKnownPincode } }),
];
