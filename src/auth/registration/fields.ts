/*
 * Builds the field descriptions that registration forms share: name parts, the name on the PAN,
 * e-mail, pin code and consent. Each builder returns plain data with a name, a kind, a label and a
 * list of rules, and the calling page passes in the wording that differs. Nothing here reads the
 * store or sends a request, so the same builder can serve several pages.
 */
import type { Field } from '../../core/form/field';
import { accepted, exactLength, ifFilled, matches, maxLength, required } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';

const notTooLong = (called: string) => maxLength(100, `${called} should not be more than 100`);

/**
 * With `needed` false the label loses its asterisk and the required rule is left out, which is how
 * the middle name may stay empty. The pattern is wrapped in `ifFilled` for that case, and the
 * length limit applies either way.
 */
const partOfName = (name: string, called: string, wrong: string, needed = true): Field => ({
  name,
  kind: 'text',
  label: `${called} (as per Aadhaar)${needed ? ' *' : ''}`,
  trim: true,
  habits: ['letters', 'capitalizeWord'],
  rules: [
    notTooLong(called),
    ...(needed ? [required(`${called} is Required`)] : []),
    ifFilled(matches(Regex.ALLOWONLYCHAR, wrong)),
  ],
});

/** A person's name as the Aadhaar card has it. */
export const aadhaarName = (wrongFirst: string, wrongLast: string): Field[] => [
  partOfName('first_name', 'First Name', wrongFirst),
  partOfName('middle_name', 'Middle Name', 'Please Enter Valid Middle Name', false),
  partOfName('last_name', 'Last Name', wrongLast),
];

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

/**
 * Checks the address's form, not its ownership; `useEmailCheck` can add that to a field by its
 * name.
 */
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
