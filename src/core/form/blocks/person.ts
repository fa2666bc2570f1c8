import { getAt } from '../../base/values';
import { Regex } from '../../tables/patterns';
import { ageInYears, dayInIndia } from '../../text/dates';
import { capitalizeWord } from '../../text/words';
import type { Field } from '../field';
import { check, matches, maxLength } from '../rules';
import { mobileField } from './mobile';
import { called, type More, textField } from './text';

export const wrongPan = "PAN no. should be in alphanumeric format 'ABCDE1234A' only";

export const panField = (name: string, label: string, more?: More) =>
  textField(name, label, {
    missing: 'PAN No. is Required.',
    formats: [matches(Regex.PAN, more?.wrong ?? wrongPan)],
    habits: ['lettersAndDigits', 'capitals'],
    maxLength: 10,
    ...more,
  });

export const aadhaarField = (name: string, label: string, more?: More) =>
  textField(name, label, {
    missing: 'Aadhaar is required',
    formats: [matches(Regex.AADHAAR, more?.wrong ?? 'Aadhaar Should Be XXXX XXXX XXXX Format')],
    habits: ['digits'],
    maxLength: 12,
    ...more,
  });

export const emailField = (name = 'email', label = 'Email *', more?: More) =>
  textField(name, label, {
    kind: 'email',
    missing: 'Email is Required',
    formats: [matches(Regex.EMAIL, more?.wrong ?? 'Please Enter Valid Email')],
    ...more,
  });

/** One name, of letters alone. It stays as typed: two names that are joined unseen would be somebody else's. */
export const nameField = (name: string, label: string, more?: More) =>
  textField(name, label, {
    missing: `${called(label)} is Required`,
    formats: [
      maxLength(100, `${called(label)} should not be more than 100`),
      matches(Regex.ALLOWONLYCHAR, more?.wrong ?? 'Please Enter Valid Input'),
    ],
    look: 'capitalize',
    ...more,
  });

/** A person's name as the Aadhaar card has it. */
export const aadhaarNameFields = ({ first, middle, last }: Partial<Record<'first' | 'middle' | 'last', More>> = {}) => [
  nameField('first_name', 'First Name (as per Aadhaar) *', first),
  nameField('middle_name', 'Middle Name (as per Aadhaar)', { optional: true, ...middle }),
  nameField('last_name', 'Last Name (as per Aadhaar) *', last),
];

/** Names where they are first told: nothing but letters gets in, and "asha" is kept as "Asha". */
export const inLetters = (names: readonly Field[]): Field[] =>
  names.map(field => ({
    ...field,
    habits: ['letters', 'capitalizeWord'],
    start: record => {
      const known = getAt(record, field.name);
      return known && capitalizeWord(known);
    },
  }));

export const namePerPan = (label: string) =>
  textField('name_per_pan', label, {
    missing: 'Name as per pan is Required',
    formats: [maxLength(100, 'Name should not be more than 100'), matches(Regex.PANVAL, 'Please Enter Valid Input')],
    habits: ['fullName', 'capitalizeFirst'],
  });

/** Rules for a day that lies behind us. */
export const past = (wrong = 'Please select valid date') => [
  // While a year is typed, its first digits make a date already.
  check(day => String(day) >= '1900', wrong),
  check(day => String(day) <= String(dayInIndia()), 'Date cannot be in the future'),
];

export const pastDateField = (name: string, label: string, { formats = [], ...more }: More = {}) =>
  textField(name, label, {
    kind: 'date',
    formats: [...past(more.wrong), ...formats],
    emptied: 'wrong',
    start: record => {
      const known = getAt(record, name);
      return known && dayInIndia(known as string);
    },
    ...more,
  });

/** An adult's birthday. */
export const birthDateField = (name = 'dob', label = 'Date Of Birth *', more?: More) =>
  pastDateField(name, label, {
    missing: 'DOB is Required.',
    formats: [check(day => ageInYears(String(day)) >= 18, 'Age must be 18 or older')],
    ...more,
  });

/** What lenders ask of a co-applicant, by the names that their servers have for it. */
const usual = {
  first_name: nameField('first_name', 'First Name *'),
  last_name: nameField('last_name', 'Last Name *'),
  father_first_name: nameField('father_first_name', "Father's First Name *"),
  father_last_name: nameField('father_last_name', "Father's Last Name *"),
  mobile_no: mobileField('mobile_no', 'Mobile No. *'),
  phone_no: mobileField('phone_no', 'Phone No. *'),
  email: emailField(),
  dob: birthDateField(),
  aadhar_no: aadhaarField('aadhar_no', 'Aadhar No. *'),
  pan_no: panField('pan_no', 'Pan No. *'),
} satisfies Record<string, Field>;

export const personFields = (...names: (keyof typeof usual)[]): Field[] => names.map(name => usual[name]);
