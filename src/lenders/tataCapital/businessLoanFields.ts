/*
 * Builds the field lists for the forms of a business loan: two pages for the applicant and two for
 * a co-applicant. Pages that need nothing from earlier answers are plain arrays. The applicant's
 * second page and the co-applicant's second page are functions of `saved`, because the applicant's
 * customer type settles some of their choices, so that answer must be in `saved` before they are
 * built. Fields that several pages ask are made once at the top and shared as the same objects.
 */
import { isKnownPincode, pincodeField, sameAddress } from '../../core/form/blocks/address';
import { choiceField } from '../../core/form/blocks/choice';
import { birthDateField, emailField, nameField, panField } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { matches, maxLength } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';
import type { Known } from '../lenderForm';
import { lenderList, otherMobileField } from '../lenderLists';
import {
  besideApplicant,
  bound,
  company,
  customerTypeField,
  gender,
  income,
  incorporationField,
  isCorporate,
  motherFields,
  nameFormats,
  percentField,
} from './fields';

/**
 * Shared by the applicant and co-applicant pages, as are the religion, category, constitution and
 * preferred address below. A page that needs a variation has to spread the field into a new
 * object, since changing it in place would change the other page too.
 */
const maritalStatus = choiceField('marital_status', 'Marital Status *', lenderList('TATABL_MARITIAL_STATUS', 'value'));
const religion = choiceField('religion', 'Religion *', lenderList('TATABL_RELIGION', 'value'));
const category = choiceField('category', 'Category *', lenderList('TATABL_CATEGORY', 'value'));
const constitution = choiceField('constitution_code', 'Constitution *', lenderList('TATABL_CONSTITUTION'));
const preferredAddress = choiceField(
  'preferred_address',
  'What is your Preferred Address? *',
  lenderList('TATALAP_ADDRESS_TYPE', 'value'),
  {
    kind: 'radio',
    missing: 'Preferred Address is required',
  },
);

/**
 * Customer type is asked here because the later pages depend on it: 'Corporate' makes a
 * co-applicant compulsory and leaves 'Individual' as the only type that co-applicant can have.
 */
export const TataBlApplicantOneFields: Field[] = [
  customerTypeField(),
  maritalStatus,
  religion,
  category,
  choiceField('education', 'Education *', lenderList('TATABL_EDUCATION', 'value')),
  choiceField('nature_of_business', 'Nature of Business *', lenderList('TATABL_NATURE_OF_BUSINESS')),
  choiceField('employment_industry', 'Industry *', lenderList('TATABL_EMPLOYMENT_INDUSTRY')),
  choiceField('accommodation_type', 'Accommodation Type *', lenderList('TATALAP_ACCOMODATON_TYPE')),
  choiceField(
    'corresponding_financial_year',
    'Corresponding Financial Year *',
    lenderList('TATABL_CORRESPONDING_FINANCIAL_YEAR', 'value'),
  ),
  constitution,
  choiceField(
    'occupation_constitution_code',
    'Occupation Constitution *',
    lenderList('TATABL_OCCUPATION_CONSTITUTION'),
  ),
  ...motherFields("Mother's"),
];

/** Somebody who knows the customer. */
const referenceFields = (which: 'one' | 'two', at: number): Field[] => [
  nameField(`ref_first_name_${at}`, `First Name of reference ${which} *`, referenceName('First')),
  nameField(`ref_last_name_${at}`, `Last Name of reference ${which} *`, referenceName('Last')),
  otherMobileField(`ref_mobile_no_${at}`, `Mobile No of reference ${which} *`, 'Mobile'),
];

/**
 * Makes the messages for one half of a reference's name. 'First' gives 'Reference First Name is
 * Required' when it is empty and, through `nameFormats`, 'Reference First Name should not be more
 * than 100' when it is too long.
 */
function referenceName(part: 'First' | 'Last') {
  const called = `Reference ${part} Name`;
  return { missing: `${called} is Required`, formats: nameFormats(called) };
}

/**
 * The co-applicant question is settled while the list is built. With a saved customer type of
 * 'Corporate', `bound('Yes')` starts it at 'Yes', offers nothing else and makes it read-only. For
 * other types the condition is false, spreading false adds nothing, and the question stays open.
 */
export const TataBlApplicantTwoFields = ({ saved }: Known): Field[] => [
  income,
  ...referenceFields('one', 1),
  ...referenceFields('two', 2),
  textField('req_tenure', 'Requested Tenure (In Months)*', {
    kind: 'number',
    missing: 'Requested Tenure is required',
    formats: [
      maxLength(3, 'Requested Tenure maximum be 3 digits'),
      matches(Regex.ALLOWNUMBERS, 'Requested Tenure should be number'),
    ],
  }),
  percentField('req_irr', 'Requested Loan IRR *', 'Requested IRR'),
  percentField('req_roi', 'Requested Loan ROI *', 'Requested ROI'),
  preferredAddress,
  // Somebody has to answer for a company.
  choiceField('is_co_applicant', 'Want to Add Co-Applicant? *', lenderList('HOME_CO_APPLICANT', 'value'), {
    missing: 'Co-Applicant is required',
    ...(isCorporate(saved) && bound('Yes')),
  }),
];

/**
 * The stored id has no point and the shown value has one: 'Mr' becomes { id: 'Mr', value: 'Mr.' }.
 */
export const TataBlSalutationOptions = ['Mr', 'Ms', 'Mrs', 'Dr'].map(id => ({ id, value: `${id}.` }));

export const TataBlCoApplicantPage1Fields: Field[] = [
  choiceField('salutation', 'Salutation *', TataBlSalutationOptions, { kind: 'radio' }),
  otherMobileField('mobile_no', 'Mobile Number *', 'Mobile'),
  nameField('first_name', 'First Name *'),
  nameField('middle_name', 'Middle Name', { optional: true, formats: nameFormats('Middle') }),
  nameField('last_name', 'Last Name *'),
  birthDateField(),
  emailField(),
  panField('pan_no', 'PAN *'),
  gender,
  religion,
  category,
  maritalStatus,
  choiceField('customer_occupation', 'Occupation *', lenderList('HL_OCCUPATION', 'value')),
  income,
  percentField('share_holding', 'Share Holding *', 'Share Holding'),
];

/**
 * Two address lines and a pincode whose names start with `key`: 'curr' gives curr_add_1,
 * curr_add_2 and curr_pincode. The prefix keeps the three addresses of one page apart in the
 * record, while the messages for a missing answer are the same for all of them.
 */
const addressOf = (key: string, label: string): Field[] => [
  ...[1, 2].map(line =>
    textField(`${key}_add_${line}`, `${label} Address ${line} *`, { missing: `Address Line ${line} is Required` }),
  ),
  pincodeField(`${key}_pincode`, `${label} Pincode *`, {
    missing: 'Pin Code Number is Required',
    ask: isKnownPincode,
    askOnlyTells: true,
  }),
];

/**
 * Both lists come from the same helper, so their fields line up: curr_add_1 with per_add_1,
 * curr_pincode with per_pincode. A field added to one alone would have no partner in the other.
 */
const current = addressOf('curr', 'Current');
const permanent = addressOf('per', 'Permanent');
const isSame = 'curr_per_add_same';

/**
 * Here `saved` holds the applicant's answers, not the co-applicant's. The co-applicant's own type
 * decides whether the date of incorporation is asked.
 */
export const TataBlCoApplicantPage2Fields = ({ saved }: Known): Field[] => [
  customerTypeField({
    ...besideApplicant(saved),
    // The date belongs to a company only, so a new customer type empties it; a date entered for
    // 'Corporate' doesn't stay behind with an 'Individual'. The spread above sets only `start`,
    // `offers` and `readOnly`, so it doesn't clash with this.
    brings: () => ({ date_of_incorporation: undefined }),
  }),
  choiceField('party_relation', 'Party Relation *', lenderList('TATABL_RELATION', 'value'), {
    missing: 'Party Relationship is required',
  }),
  incorporationField('Date Of Incorporation *'),
  company,
  constitution,
  ...sameAddress(isSame, 'Permanent Address is same as Current Address.', current, permanent),
  ...addressOf('off', 'Office'),
  preferredAddress,
];
