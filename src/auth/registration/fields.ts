import type { Field } from '../../core/form/field';
import type { Habit } from '../../core/form/habits';
import { accepted, exactLength, ifFilled, matches, maxLength, type Rule, required } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';

/** A name as text of at most a hundred characters; `called` is its name in the messages. */
export const nameField = (name: string, label: string, called: string, rules: Rule[], habits: Habit[]): Field => ({
  name,
  kind: 'text',
  label,
  trim: true,
  habits,
  rules: [maxLength(100, `${called} should not be more than 100`), ...rules],
});

/** The parts of a person's name as the Aadhaar card has them. */
export const aadhaarName = (wrongFirst: string, wrongLast: string): Field[] => {
  const habits: Habit[] = ['letters', 'capitalizeWord'];
  const letters = (message: string) => matches(Regex.ALLOWONLYCHAR, message);
  return [
    nameField(
      'first_name',
      'First Name (as per Aadhaar) *',
      'First Name',
      [required('First Name is Required'), letters(wrongFirst)],
      habits,
    ),
    nameField(
      'middle_name',
      'Middle Name (as per Aadhaar)',
      'Middle Name',
      [ifFilled(letters('Please Enter Valid Middle Name'))],
      habits,
    ),
    nameField(
      'last_name',
      'Last Name (as per Aadhaar) *',
      'Last Name',
      [required('Last Name is Required'), letters(wrongLast)],
      habits,
    ),
  ];
};

export const namePerPan = (label: string): Field =>
  nameField(
    'name_per_pan',
    label,
    'Name',
    [required('Name as per pan is Required'), matches(Regex.PANVAL, 'Please Enter Valid Input')],
    ['fullName', 'capitalizeFirst'],
  );

export const emailField = (name: string, label: string, missing: string, wrong: string): Field => ({
  name,
  kind: 'email',
  label,
  trim: true,
  rules: [required(missing), matches(Regex.EMAIL, wrong)],
});

/** A pin code with its state and city. */
export const pincodeFields = (label: string, missing: string): Field[] => [
  {
    name: 'pincode',
    kind: 'pincode',
    label,
    cityName: 'city',
    stateName: 'state',
    pincodeRole: 'dma',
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
  start: () => false,
  rules: [accepted('You need to check the consent')],
};
