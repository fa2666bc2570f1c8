/*
 * Lays out what the applicant and a co-applicant of an Indifi business loan fill in. Both lists
 * end with documents from `indifiDocFields`, and a choice that changes which documents are asked
 * for empties the earlier ones by `brings`. The boxes for the promoter and the co-applicant hang
 * together: without a co-applicant the applicant has to be the promoter.
 */
import { addressFields, isKnownPincode } from '../../core/form/blocks/address';
import { checkboxField, choiceField } from '../../core/form/blocks/choice';
import { personFields } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { matches } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';
import { coApplicantEmail, coApplicantPan, lenderList } from '../lenderLists';
import { indifiDocFields, withoutPapers } from './documentFields';

/** An owner proves his residence by other documents. */
const ownsResidence = checkboxField('is_owned_home_premises', 'I am owner of the current residence', {
  brings: () => withoutPapers('cust_curr_resi_proof'),
});

export const IndifiBlApplicantFields: Field[] = [
  choiceField('business_type', 'Business Type *', lenderList('INDIFIBL_BUSINESS_TYPE', 'value'), {
    // The deed goes with partnerships, the other three with private limited companies. The GST
    // document is asked of both, so it stays.
    brings: () => withoutPapers('partnership_deed_doc', 'moa_doc', 'aoa_doc', 'shareholding_doc'),
  }),
  textField('gst_no', 'GST NO. *', {
    missing: 'GST No. is required',
    formats: [matches(Regex.GST, 'GST No. Should Be 22AAAAA0000A1Z5 Format.')],
    habits: ['lettersAndDigits', 'capitals'],
    maxLength: 15,
  }),
  checkboxField('is_key_promoter', 'I am the Promoter', {
    start: ({ is_co_applicant, is_key_promoter }) => !is_co_applicant || is_key_promoter,
    readOnly: ({ is_co_applicant }) => !is_co_applicant,
  }),
  checkboxField('is_owned_business_premises', 'I owned the Business Premises', {
    brings: () => withoutPapers('business_owner_doc'),
  }),
  ownsResidence,
  checkboxField('is_co_applicant', 'Do you want to add Co-Applicant?', {
    // Unticking makes the applicant the promoter again, since his own box is read-only then and he
    // couldn't tick it. Ticking leaves the value as it was.
    brings: (isWanted, { is_key_promoter }) => ({ is_key_promoter: !isWanted || is_key_promoter }),
  }),
  ...indifiDocFields(true),
];

export const IndifiBlCoApplicantFields: Field[] = [
  ...personFields('first_name', 'last_name', 'phone_no'),
  coApplicantEmail,
  choiceField('gender', 'Gender *', lenderList('GENDER', 'value')),
  coApplicantPan,
  ...personFields('dob'),
  ...addressFields('primary', 'Primary', { pincode: { ask: isKnownPincode } }),
  ownsResidence,
  ...indifiDocFields(false),
];
