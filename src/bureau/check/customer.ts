/*
 * Asks whose credit is checked, and turns the answers into the lead that beginCheck sends. The
 * store adds only the user's id and how the lead was created: all else comes from the form, or is
 * fixed. The PAN field is made by a function of its own because the payment page checks its PAN by
 * the same rule, under another name and label.
 */
import type { Values } from '../../core/base/values';
import { pincodeFields } from '../../core/form/blocks/address';
import { choiceField, texts } from '../../core/form/blocks/choice';
import { consentField } from '../../core/form/blocks/consent';
import { mobileField } from '../../core/form/blocks/mobile';
import { aadhaarNameFields, birthDateField, emailField, panField } from '../../core/form/blocks/person';
import type { Field } from '../../core/form/field';
import type { RootState } from '../../core/store/store';
import { FeatureId } from '../../core/tables/features';
import { capitalizeWord } from '../../core/text/words';

export const customerPan = (name: string, label: string) =>
  panField(name, label, { wrong: 'PAN no. should be in alphanumeric format "ABCDE1234A" only' });

/** Whose credit is checked. */
export const customerFields: readonly Field[] = [
  ...aadhaarNameFields(),
  choiceField('gender', 'Gender *', texts('Male', 'Female', 'Transgender'), { missing: 'Please select Gender' }),
  customerPan('pan_no', 'PAN *'),
  mobileField('mobile', 'Mobile Number *', { start: ({ mobile_no }) => mobile_no }),
  birthDateField('dob', 'Date of Birth *'),
  emailField(),
  ...pincodeFields('pincode', 'Pincode *'),
  consentField,
];

/** What the customer's lead is made of. */
export function customerBody({ users, lead }: RootState, form: Values) {
  // beginCheck compares this PAN with the last attempt's to find the lead it has already made, so
  // the spelling must not matter: abcde1234f and ABCDE1234F both give ABCDE1234F.
  const pan = String(form.pan_no).toUpperCase();
  const { gender, dob, email, pincode, state, city } = form;
  return {
    first_name: capitalizeWord(form.first_name),
    middle_name: capitalizeWord(form.middle_name),
    last_name: capitalizeWord(form.last_name),
    mobile_no: String(form.mobile),
    gender,
    dob,
    email,
    pincode,
    state,
    city,
    doc_no: pan,
    pan,
    is_consent: form.acceptTerms,
    lead_type: 'Customer',
    loginUserId: users.user_details?.id,
    lead_generated_through: lead.leadcreatedthrough?.leadCreationtype === FeatureId.CHECK_CREDIT_SCORE ? '1' : '2',
  };
}
