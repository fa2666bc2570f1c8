/*
 * Registers the applicant, and a co-applicant if there is one, as a prospect with the lender.
 * `load` gets a token and the constitutions to choose from, and the co-applicant's questions show
 * only after a Yes. `handsOver` sends the answers under the lender's names, then saves the token,
 * the record's id, the prospect, the offer and the product, from which the manager step goes on.
 */
import type { Values } from '../../core/base/values';
import { isKnownPincode, pincodeField } from '../../core/form/blocks/address';
import { choiceField, masterTexts, shownWhen, texts } from '../../core/form/blocks/choice';
import { birthDateField, nameField, panField } from '../../core/form/blocks/person';
import { type More, textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { matches, maxLength } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import { createBajajProspect, fetchBajajAccessToken, fetchBajajConstitutions } from '../../core/requests/lenders/bajaj';
import { Regex } from '../../core/tables/patterns';
import { textOf } from '../../core/text/words';
import { applicationId, fieldStep, type Known, refused } from '../lenderForm';
import { otherMobileField } from '../lenderLists';
import { patchLenderForm } from '../saveLenderForm';

/**
 * What `load` found. Whenever it gives anything back, the token and at least one constitution are
 * there; the record's id may still be missing.
 */
interface Found {
  token?: string;
  lead_spf_detail_id?: Id;
  constitutions?: readonly string[];
}

/** Both replies may name the record and bring the token: what one of them lacks the other may have. */
async function load(about: Known): Promise<Found | undefined> {
  // The two requests don't depend on each other and run at the same time. They share the lead and
  // the application; the one for the token also names the lender.
  const { application, lead, form } = about;
  const data = { lead_id: lead.leadId, lead_application_id: applicationId(about) };
  // These replies tell by what they bring whether they worked.
  const [access, listed] = await Promise.all([
    ask(fetchBajajAccessToken, { data: { ...data, lender_id: application.lender_id }, refusals: true }),
    ask(fetchBajajConstitutions, { data, refusals: true }),
  ]);
  // The reply to the token request goes first, the list's reply is the fallback. With `||`, an
  // empty token falls through as a missing one does.
  const token = access?.data?.access_token || (listed?.data as { access_token?: string } | undefined)?.access_token;
  // Maps and filters in one go: a row without a text gives an empty array, which flattens to
  // nothing. Rows with the values A, none and B become A and B.
  const constitutions = rowsIn(listed?.data).flatMap(row => textOf(row?.value) || []);
  // The token goes out with the prospect and with both requests of the manager step, and without
  // constitutions a required question would have no choices. If either is missing, there is no
  // form to show.
  if (!token || !constitutions.length) return undefined;
  // The id already in the form comes last, so a resumed form keeps its record when neither reply
  // names one.
  const lead_spf_detail_id =
    access?.lead_lender_specific_id || listed?.lead_lender_specific_id || form.lead_spf_detail_id;
  return { token, lead_spf_detail_id, constitutions };
}

const employments = texts('Salaried', 'Self Employed Professional', 'Self Employed Non Professional');

/**
 * These questions are built anew from what was found, because the constitutions come from the
 * lender; the other choices are fixed here.
 */
const applicantFields = ({ constitutions = [] }: Found) => [
  choiceField('Product__c', 'Please Select Product *', texts('PSBL', 'BLSE'), { missing: 'Product is Required' }),
  choiceField('CustomerType', 'Please Select Customer Type *', texts('Individual', 'Corporate'), {
    missing: 'Customer Type is Required.',
  }),
  choiceField('Constitution', 'Please Select Constitution *', texts(...constitutions), {
    missing: 'Constitution is Required.',
  }),
  choiceField('ApplicantType', 'Please Select Applicant Type *', texts('Primary', 'Primary Financial CoApplicant'), {
    missing: 'Applicant Type is Required.',
  }),
  choiceField('ApplicantEmpType', 'Please Select Applicant Employment Type *', employments, {
    missing: 'Applicant Employment Type is Required.',
  }),
  choiceField('CoApplicant', 'Co Applicant *', texts('Yes', 'No'), {
    missing: 'CoApplicant is Required.',
    // An answer saved before wins. A new form starts with No, which keeps the co-applicant's
    // questions hidden until someone asks for them.
    start: record => record.CoApplicant ?? 'No',
  }),
];

/**
 * First and last name share these rules, so both are held to 100 characters and the same pattern;
 * `called` changes only the messages.
 */
const name = (called: string): More => ({
  missing: `${called} is Required`,
  formats: [
    maxLength(100, `${called} should not be more than 100`),
    matches(Regex.ALLOWONLYCHAR, 'Please Enter Valid Input'),
  ],
});

/**
 * Makes `co_applicants_address_1` to `co_applicants_address_3`. `prospectOf` takes the names from
 * this same list, so a line added here is both asked and sent.
 */
const lines = [1, 2, 3].map(line =>
  textField(`co_applicants_address_${line}`, `Co Applicant Address ${line}*`, {
    missing: `Current Residence Address Line ${line} is Required`,
  }),
);

/**
 * The condition stands first and governs all the fields after it. Nothing here depends on what
 * `load` found, so the list is built once. The pin code must be six digits without a leading zero:
 * 560001 passes the pattern, 060001 doesn't.
 */
const coApplicantFields: Field[] = shownWhen(
  ({ CoApplicant }) => CoApplicant === 'Yes',
  choiceField('Salutation', 'Please Select Co-Applicant Salutation *', texts('Mr.', 'Ms.', 'Mrs.', 'Dr.'), {
    kind: 'radio',
    missing: 'Salutation is Required',
  }),
  nameField('First_Name', 'Co-Applicant First Name *', name('First Name')),
  nameField('Last_Name', 'Co-Applicant Last Name *', name('Last Name')),
  panField('PAN', 'Co-Applicant PAN No *'),
  choiceField('Gender', 'Please Select Co-Applicant Gender *', masterTexts, {
    list: () => 'GENDER',
    missing: 'Gender is Required',
  }),
  birthDateField('Date_of_Birth', 'Co-Applicant Date of Birth *'),
  otherMobileField('Mobile_Number', 'Co-Applicant Mobile Number *', 'Mobile'),
  ...lines,
  pincodeField('co_applicants_pincode', 'Co-Applicant Pincode *', {
    missing: 'Pin Code Number is Required',
    ask: isKnownPincode,
    askOnlyTells: true,
    formats: [matches(/^[1-9]\d{5}$/, 'Pincode should be 6 Digits')],
  }),
  choiceField('Employment_Type', 'Co-Applicant Employment Type *', employments, {
    missing: 'Employment Type is Required',
  }),
);

/** The answers by the lender's names. Without a co-applicant his texts go out empty. */
const prospectOf = (values: Values) => ({
  Product__c: values.Product__c,
  Constitution: values.Constitution,
  CustomerType: values.CustomerType,
  ApplicantType: values.ApplicantType,
  ApplicantEmpType: values.ApplicantEmpType,
  isCoApplicant: values.CoApplicant,
  salutation: values.Salutation ?? '',
  co_applicants_first_name: values.First_Name ?? '',
  co_applicants_last_name: values.Last_Name ?? '',
  co_applicants_pan: values.PAN ?? '',
  co_applicants_gender: values.Gender ?? '',
  co_applicants_dob: textOf(values.Date_of_Birth).split('-').reverse().join('/') || undefined,
  co_applicants_mobile: values.Mobile_Number ?? '',
  ...Object.fromEntries(lines.map(line => [line.name, values[line.name] ?? ''])),
  co_applicants_pincode: values.co_applicants_pincode ?? '',
  co_applicants_emp_type: values.Employment_Type,
});

/** Makes the applicant known to the lender. */
export const prospect = fieldStep<Found>({
  load,
  fields: ({ found }) => [...applicantFields(found), ...coApplicantFields],
  next: 'step2',
  // `prospectOf` also turns the birth date around: 1990-05-21 goes out as 21/05/1990, and a
  // missing one as undefined, not as an empty text like the co-applicant's name.
  handsOver: async ({ application, found: { token, lead_spf_detail_id } }, values) => {
    const data = { ...prospectOf(values), token, lead_spf_detail_id };
    const reply = await ask(createBajajProspect, { data, refusals: true });
    const made = reply?.data;
    if (!made?.Success) return refused(reply);
    const { ProspectId: prospectId, OfferId: offerId, ProductName: product } = made;
    // The lender's capitalized names become the form's own here, and the manager step reads
    // exactly these. They are saved before success is reported, because that step can't start
    // without the `prospectId`.
    patchLenderForm(application, { token, lead_spf_detail_id, prospectId, offerId, product });
    return { status: true };
  },
  isHeldBack: true,
  draft: false,
});
