/*
 * Builds the basic details form for either person; only the mobile number depends on which one it
 * is. The `send` functions shape values on their way out: names are capitalized, the email is put
 * in lower case, and the birth date becomes the start of its day, while an empty date passes
 * through unchanged. The age is computed from `dob` and isn't typed in.
 */
import { birthDateField, panField } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import { insuranceFields } from '../../core/form/moduleFields';
import { ageInYears, startOfDay } from '../../core/text/dates';
import { capitalizeFirst, toLower } from '../../core/text/words';
import { customerMobileField, customerNameField, genderField } from '../../modules/personFields';

/**
 * A date that gives no number shows as '-', so "NaN years" never appears; 34 becomes "34 years".
 */
const age = (dob: unknown) => {
  const years = ageInYears(dob as string);
  return Number.isNaN(years) ? '-' : `${years} years`;
};

/** The proposer's number is the lead's own. One that can't be right is still to be mended. */
export const basicDetails = (isProposer: boolean) =>
  insuranceFields([
    panField('pan', 'PAN *'),
    customerMobileField('mobile_no', 'Mobile Number', 'Please Enter a valid Mobile No.', {
      // Locks the number for the proposer and leaves it open for the assured.
      readOnly: () => isProposer,
    }),
    customerNameField('first_name', 'First Name (as per Aadhaar) *', 'First Name', { send: capitalizeFirst }),
    customerNameField('middle_name', 'Middle Name (as per Aadhaar)', 'Middle Name', {
      optional: true,
      wrong: 'Please Enter Valid Middle Name',
      send: capitalizeFirst,
    }),
    customerNameField('last_name', 'Last Name (as per Aadhaar) *', 'Last Name', { send: capitalizeFirst }),
    genderField(),
    birthDateField('dob', 'Date of Birth', { send: day => day && startOfDay(day) }),
    { name: 'age', kind: 'computed', label: 'Age', compute: ({ dob }) => age(dob) },
    textField('email', 'Email *', { kind: 'email', missing: 'Email is Required', send: toLower }),
    customerMobileField('altMobile', 'Alternate Mobile No.', 'Please Enter Valid Alternate Mobile No.'),
  ]);
