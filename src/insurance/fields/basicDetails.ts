import { birthDateField, panField } from '../../core/form/blocks/person';
import { type More, textField } from '../../core/form/blocks/text';
import { insuranceFields } from '../../core/form/moduleFields';
import { matches, maxLength } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';
import { ageInYears, startOfDay } from '../../core/text/dates';
import { capitalizeFirst, toLower } from '../../core/text/words';
import { genders } from './choices';

const nameField = (name: string, label: string, called: string, more?: More) =>
  textField(name, label, {
    missing: `${called} is Required.`,
    formats: [
      maxLength(100, `${called} should not be more than 100`),
      matches(Regex.ALLOWONLYCHAR, more?.wrong ?? 'Please Enter Valid Input.'),
    ],
    send: capitalizeFirst,
    ...more,
  });

const mobileField = (name: string, label: string, wrong: string, more?: More) =>
  textField(name, label, {
    kind: 'number',
    optional: true,
    formats: [matches(Regex.INDIAN_MOBILE_NUMBERS, wrong)],
    habits: ['mobile'],
    ...more,
  });

const age = (dob: unknown) => {
  const years = ageInYears(dob as string);
  return Number.isNaN(years) ? '-' : `${years} years`;
};

/** The proposer's number is the lead's own. One that can't be right is still to be mended. */
export const basicDetails = (isProposer: boolean) =>
  insuranceFields([
    panField('pan', 'PAN *'),
    mobileField('mobile_no', 'Mobile Number', 'Please Enter a valid Mobile No.', { readOnly: () => isProposer }),
    nameField('first_name', 'First Name (as per Aadhaar) *', 'First Name'),
    nameField('middle_name', 'Middle Name (as per Aadhaar)', 'Middle Name', {
      optional: true,
      wrong: 'Please Enter Valid Middle Name',
    }),
    nameField('last_name', 'Last Name (as per Aadhaar) *', 'Last Name'),
    textField('gender', 'Gender *', { kind: 'chips', options: genders, missing: 'Please select Gender' }),
    birthDateField('dob', 'Date of Birth', { send: day => day && startOfDay(day) }),
    { name: 'age', kind: 'computed', label: 'Age', compute: ({ dob }) => age(dob) },
    textField('email', 'Email *', { kind: 'email', missing: 'Email is Required', send: toLower }),
    mobileField('altMobile', 'Alternate Mobile No.', 'Please Enter Valid Alternate Mobile No.'),
  ]);
