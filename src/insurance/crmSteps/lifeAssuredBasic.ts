/*
 * Describes the form for a person's name, birth, relatives and addresses, and turns its answers
 * into the body that the servers take. Field names are put together from a prefix and a part, such
 * as `father_last_name` or `permanent_city`, and the body is built from the same names, so the two
 * halves must change together.
 */
import type { Values } from '../../core/base/values';
import { checkboxField } from '../../core/form/blocks/choice';
import { mobileField } from '../../core/form/blocks/mobile';
import { birthDateField, emailField, past } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { atLeast, matches, required } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';
import { ageInYears } from '../../core/text/dates';
import type { Section } from '../../ui/form/FieldSections';
import { aadhaarName, gender, letters, maritalStatus } from './aboutPerson';

/**
 * `missing` is the message for the first name alone; the other two have a fixed one. `who` becomes
 * the prefix, so `mother` gives `mother_first_name`, `mother_middle_name` and `mother_last_name`.
 */
const relative = (who: string, title: string, missing = 'Field is Required'): Section => ({
  title,
  fields: [
    textField(`${who}_first_name`, 'First Name (as per Aadhaar)', { missing, formats: [letters] }),
    ...[
      ['middle', 'Middle Name (as per Aadhaar) (as per Aadhaar)'],
      ['last', 'Last Name (as per Aadhaar)'],
    ].map(([part, label = '']) =>
      textField(`${who}_${part}_name`, label, { missing: 'Field is Required', formats: [letters] }),
    ),
  ],
});

/**
 * Four fields, but six values: the pin code field is also told under which names the city and the
 * state are kept. `basicBody` copies all six by these names.
 */
const addressFields = (whose: string): Field[] => [
  textField(`${whose}_line1`, 'Line 1', { missing: 'Address is Required' }),
  textField(`${whose}_line2`, 'Line 2', { missing: 'Address is Required' }),
  textField(`${whose}_landmark`, 'Landmark', { missing: 'Landmark is Required' }),
  textField(`${whose}_pincode`, 'Pin Code', {
    kind: 'pincode',
    missing: 'Pincode is Required',
    formats: [matches(Regex.PINCODE, 'Please Enter Valid Pincode')],
    cityName: `${whose}_city`,
    stateName: `${whose}_state`,
    takesFirstCity: true,
  }),
];

const age = (dob: unknown) => {
  const years = ageInYears(String(dob));
  // An empty or unreadable date clears the age instead of leaving NaN in it. The age field is
  // read-only and gets its value through the date of birth.
  return Number.isNaN(years) ? undefined : years;
};

/** The form opens empty; `title` stands above the person's own name. */
export const basicSections = (title: string): Section[] => [
  {
    title,
    fields: [
      ...aadhaarName,
      gender,
      birthDateField('dob', 'Date of Birth', { formats: past(), brings: dob => ({ age: age(dob) }) }),
      {
        name: 'age',
        kind: 'number',
        label: 'Age',
        readOnly: true,
        rules: [atLeast(1, 'Age must be at least 1 characters'), required('Age is Required')],
      },
      mobileField('mobile_no', 'Mobile Number', { wrong: 'Please Enter Valid Number.' }),
      maritalStatus,
    ],
  },
  relative('father', 'Father Name', 'Name is Required'),
  relative('mother', 'Mother Name'),
  relative('spouse', 'Spouse Name', 'Name is Required'),
  { fields: [emailField('email_proposer', 'Email')] },
  {
    title: 'Permanent Address',
    fields: [
      ...addressFields('permanent'),
      checkboxField('address_same', 'Current Address is same as Permanent Address'),
    ],
  },
  {
    title: 'Current Address',
    fields: addressFields('current').map(field => ({
      ...field,
      rules: [],
      // An answer not yet given counts as no, so the current address is asked until the box is
      // ticked.
      when: ({ address_same }) => !address_same,
    })),
  },
];

/** The servers keep both addresses, also where they are one. */
export function basicBody({ email_proposer, ...values }: Values) {
  // With the box ticked `current_pincode` takes the value of `permanent_pincode`; without it each
  // current value is copied onto itself.
  const lived = values.address_same ? 'permanent' : 'current';
  const current = ['line1', 'line2', 'landmark', 'pincode', 'city', 'state'].map(part => [
    `current_${part}`,
    values[`${lived}_${part}`],
  ]);
  // The copied address must come after the spread values: something typed as the current address
  // before the box was ticked would otherwise be sent. The email is taken out of the values and
  // goes out as `email_assured`, whichever person the body is for.
  return {
    ...values,
    ...Object.fromEntries(current),
    current_address: values[`${lived}_line1`],
    email_assured: email_proposer,
  };
}
