import { addressFields, isKnownPincode } from '../../core/form/blocks/address';
import { choiceField, optionsOf } from '../../core/form/blocks/choice';
import { filePasswordField, lenderDocument } from '../../core/form/blocks/document';
import { emailField, panField, personFields } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { matches, maxLength } from '../../core/form/rules';
import { url } from '../../core/http/url';
import { fetchLenderIndustries, fetchLenderSubIndustries } from '../../core/requests/lenders/shared';
import { Regex } from '../../core/tables/patterns';
import { textOf } from '../../core/text/words';
import { coApplicantEmail, coApplicantPan, lenderList, referenceFields, spanField } from '../lenderLists';

const code = 'dmi_bl';

const industries = optionsOf(fetchLenderIndustries, () => ({ param: url`?lender_name=${code}` }), 'industry_name');
const subIndustries = optionsOf(
  fetchLenderSubIndustries,
  ({ industry }) => ({ param: url`?industry_name=${textOf(industry)}&lender_name=${code}` }),
  'mcc_code',
  'sub_industry_name',
);
const natures = lenderList('DMIBL_NATURE_OF_BUSINESS', 'value');
const salutations = lenderList('DMIBL_SALUTATION', 'value');
const genders = lenderList('GENDER', 'value');

const monthsField = (name: string, label: string) =>
  spanField(name, `${label} (In Months) *`, `${label} max of 3 digits`);

export const DmiBlApplicantFields: Field[] = [
  textField('company_name', 'Company Name *'),
  choiceField('industry', 'Industry *', industries),
  choiceField('sub_industry', 'Sub Industry *', subIndustries, { optionsBy: ['industry'] }),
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
  ...referenceFields,
  lenderDocument(code, 'kyc_doc', 'Upload ID Proof For KYC *', { many: true, missing: 'ID Proof is required' }),
  lenderDocument(code, 'bank_statement', '12 Months Bank Statement Of Entity *', {
    many: true,
    missing: 'Bank Statement is required',
    accept: 'application/pdf',
    note: 'Notes: Only Current A/C bank statements are allowed.<br>Acceptable File Format : PDF Maximum file size limit : 1MB',
  }),
  filePasswordField('bank_statement_password', 'Bank Statement Password'),
];

export const DmiBlCoApplicantPageOneFields: Field[] = [
  choiceField('salutation', 'Salutation *', salutations, { kind: 'radio' }),
  ...personFields('first_name', 'last_name', 'phone_no'),
  coApplicantEmail,
  choiceField('industry', 'Industry *', industries),
  choiceField('gender', 'Gender *', genders),
  coApplicantPan,
  ...personFields('dob'),
];

export const DmiBlCoApplicantPageTwoFields: Field[] = [
  textField('company_name', 'Company Name *'),
  choiceField('nature_of_business', 'Nature Of Business *', natures),
  monthsField('curr_resi_stability', 'Current Resident Stability'),
  textField('relation_with_borrower', 'Relation With Borrower *'),
  ...referenceFields,
  ...addressFields('mailing', 'Mailing', { pincode: { ask: isKnownPincode } }),
  ...addressFields('off', 'Office', { pincode: { ask: isKnownPincode } }),
];
