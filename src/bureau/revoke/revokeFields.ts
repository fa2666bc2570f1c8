/*
 * Defines the fields of the two revoke forms and the mappings between form values and requests.
 * Both forms share the same personal fields: the partner types them in and adds a message, while
 * the customer gets them locked and without the name pattern, since he can't correct a name
 * already on the request. Each form closes with its own consent checkbox.
 */
import type { Values } from '../../core/base/values';
import { mobileField } from '../../core/form/blocks/mobile';
import { emailField, panField, wrongPan } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { accepted, matches, maxLength } from '../../core/form/rules';
import type { ConsentGiver } from '../../core/requests/consentRevoke';
import { Regex } from '../../core/tables/patterns';

/**
 * Fixed and read-only in both forms. The withdrawal policy tells website users to choose a reason
 * of the same wording.
 */
const reason = 'Bureau Consent Revoke';

const panFormats = [maxLength(10, 'PAN No. Should Be 10 Digits.'), matches(Regex.PAN, wrongPan)];

/** Whose consent is revoked. Of the name, only what is typed here is judged. */
const giver = (nameFormats = [matches(Regex.PANVAL, 'Full Name should contain only letters and spaces')]): Field[] => [
  textField('full_name', 'Full Name *', {
    missing: 'Full Name is required',
    formats: nameFormats,
    habits: ['fullName'],
  }),
  panField('pan_no', 'PAN *', { formats: panFormats, look: 'uppercase' }),
  mobileField('mobile_no', 'Mobile *'),
  emailField('email', 'Email *', { missing: 'Email is required', habits: ['emailSigns'] }),
  textField('reason', 'Reason *', { start: () => reason, readOnly: true }),
];

/**
 * Kept apart from the personal fields because the customer's form makes those read-only; this box
 * is added after that step, or he could not tick it.
 */
const consent = (label: string): Field => ({
  name: 'consent',
  kind: 'checkbox',
  label,
  // Starts unticked, so the rule below holds the form back until someone agrees deliberately.
  start: () => false,
  rules: [accepted('Please confirm to revoke Bureau consent')],
});

/** For a partner, who asks on behalf of a customer. */
export const requestFields: readonly Field[] = [
  ...giver(),
  textField('message', 'Message *', {
    kind: 'textarea',
    formats: [maxLength(500, 'Message should be less than 500 characters')],
    // What is too long is told, not cut.
    maxLength: 5000,
  }),
  consent(
    'By submitting this request, consent provided for both CIBIL and Equifax will be revoked. Please note that this process will need to be repeated in case you apply for any product in the future.',
  ),
];

/**
 * Renames form values to what the request expects, such as pan_no to pan and full_name to
 * fullName. The names taken apart here must match those of the fields above. The checkbox is left
 * out: it only guards the form.
 */
export const requestBody = ({ full_name, pan_no, mobile_no, email, reason, message }: Values) => ({
  mobile: mobile_no,
  type: 'Vantisel',
  fullName: full_name,
  email,
  reason,
  pan: pan_no,
  message,
});

/** For the customer, who reads what the request says and confirms it. */
export const revokeFields: readonly Field[] = [
  ...giver([]).map(field => ({ ...field, readOnly: true })),
  consent(
    'By submitting this request, your consent provided for both CIBIL and Equifax will be revoked. Please note that this process will need to be repeated in case you apply for any product in the future.',
  ),
];

/**
 * The opposite direction, from the checked link's data to form names. Without a giver all four
 * values are undefined. Reason and consent are not set, as these fields bring start values of
 * their own.
 */
export const formRecord = ({ fullName, pan, mobile, email }: ConsentGiver = {}): Values => ({
  full_name: fullName,
  pan_no: pan,
  mobile_no: mobile,
  email,
});
