/*
 * Builds the descriptions of the fields that ask for a person's details: names, birth date, email,
 * pin code and consent. Each is plain data with its labels, its start value, the habits that clean
 * typed text and the rules that judge the result. Callers pass in wording; what is checked stays
 * here. Dates are compared as texts, which works because the year comes first: "0199-05-01" sorts
 * below "1900" and is refused.
 */
import { Regex } from '../tables/patterns';
import { ageInYears, dayInIndia } from '../text/dates';
import { capitalizeWord } from '../text/words';
import type { Field } from './field';
import { accepted, check, exactLength, ifFilled, matches, maxLength, required } from './rules';

/**
 * Counts characters: 100 pass, 101 fail, and an empty text passes.
 */
const notTooLong = (called: string) => maxLength(100, `${called} should not be more than 100`);

/**
 * `needed` decides both the star in the label and the required rule, so the two can't drift apart.
 * The pattern is wrapped in `ifFilled`: without that, an empty middle name would be put to it as
 * well.
 */
const partOfName = (name: string, called: string, wrong: string, needed = true): Field => ({
  name,
  kind: 'text',
  label: `${called} (as per Aadhaar)${needed ? ' *' : ''}`,
  trim: true,
  // A stored name gets the same capitals as a typed one.
  start: record => capitalizeWord(record[name] as string),
  habits: ['letters', 'capitalizeWord'],
  rules: [
    notTooLong(called),
    ...(needed ? [required(`${called} is Required`)] : []),
    ifFilled(matches(Regex.ALLOWONLYCHAR, wrong)),
  ],
});

/** A person's name as the Aadhaar card has it. */
export const aadhaarName = (wrongFirst: string, wrongMiddle: string, wrongLast: string): Field[] => [
  partOfName('first_name', 'First Name', wrongFirst),
  partOfName('middle_name', 'Middle Name', wrongMiddle, false),
  partOfName('last_name', 'Last Name', wrongLast),
];

/**
 * Unlike the parts of a name, this one keeps its blanks, one at a time: "Ravi  Kumar" becomes
 * "Ravi Kumar".
 */
export const namePerPan = (label: string): Field => ({
  name: 'name_per_pan',
  kind: 'text',
  label,
  trim: true,
  habits: ['fullName', 'capitalizeFirst'],
  rules: [
    notTooLong('Name'),
    required('Name as per pan is Required'),
    matches(Regex.PANVAL, 'Please Enter Valid Input'),
  ],
});

/** Of an adult. */
export const birthDate = (label: string, missing: string): Field => ({
  name: 'dob',
  kind: 'date',
  label,
  // A missing date is handed on as it is: `dayInIndia` without a date stands for today in the
  // rules below.
  start: ({ dob }) => dob && dayInIndia(dob as string),
  rules: [
    required(missing),
    // While a year is typed, its first digits make a date already.
    check(day => String(day) >= '1900', 'Please select valid date'),
    check(day => String(day) <= String(dayInIndia()), 'Date cannot be in the future'),
    check(day => ageInYears(String(day)) >= 18, 'Age must be 18 or older'),
  ],
});

export const emailField = (name: string, label: string, missing: string, wrong: string): Field => ({
  name,
  kind: 'email',
  label,
  trim: true,
  rules: [required(missing), matches(Regex.EMAIL, wrong)],
});

/** A pin code with its state and city. */
export const pincodeFields = (label: string, missing: string, pincodeRole?: string): Field[] => [
  {
    name: 'pincode',
    kind: 'pincode',
    label,
    cityName: 'city',
    stateName: 'state',
    pincodeRole,
    rules: [required(missing), exactLength(6, 'Pin Code Should Be 6 Digits')],
  },
  { name: 'state', kind: 'hidden', label: 'State', rules: [required('State is Required')] },
  { name: 'city', kind: 'hidden', label: 'City', rules: [required('City is Required')] },
];

/** Asked for on every page: never ticked by what was agreed to on another. */
export const consentField: Field = {
  name: 'acceptTerms',
  kind: 'consent',
  label: 'Terms and Conditions',
  // Ignores the record. As `accepted` passes nothing but `true`, the form's rule fails until the
  // box is ticked.
  start: () => false,
  rules: [accepted('You need to check the consent')],
};
