/*
 * Builds the fields about a person that forms share: names, a mobile number, gender and whom an
 * insurance is for. The builders that take `more` spread it last, so a caller's entry replaces the
 * default of the same name whole and is not merged with it.
 */
import { chipsField, choices } from '../core/form/blocks/choice';
import { type More, textField } from '../core/form/blocks/text';
import { matches, maxLength } from '../core/form/rules';
import { Regex } from '../core/tables/patterns';
import { digitsOfMobile, givenMobile } from '../core/text/mobile';
import { textOf } from '../core/text/words';

/**
 * `letters` is taken out before the rest is spread: it reaches the format rule and not the field.
 */
interface NameMore extends More {
  /** What the name may consist of, where that is not letters alone. */
  letters?: RegExp;
}

/** One of a person's names; `called` is what its errors call it. */
export const customerNameField = (
  name: string,
  label: string,
  called: string,
  { letters = Regex.ALLOWONLYCHAR, ...more }: NameMore = {},
) =>
  textField(name, label, {
    missing: `${called} is Required.`,
    formats: [
      maxLength(100, `${called} should not be more than 100`),
      matches(letters, more.wrong ?? 'Please Enter Valid Input.'),
    ],
    ...more,
  });

export const customerMobileField = (name: string, label: string, wrong: string, more?: More) =>
  textField(name, label, {
    kind: 'number',
    optional: true,
    formats: [matches(Regex.INDIAN_MOBILE_NUMBERS, wrong)],
    habits: ['mobile'],
    // The form starts from what the record holds under the field's own name, brought to a mobile
    // number's digits first.
    start: record => givenMobile(digitsOfMobile(textOf(record[name]))),
    ...more,
  });

const genders = choices({ male: 'Male', female: 'Female', transgender: 'Transgender' });

export const genderField = (missing = 'Please select Gender') => chipsField('gender', 'Gender *', genders, { missing });

/** Whom a new insurance is for. */
export const policyHolderField = (more?: More) =>
  chipsField(
    'policyProposedFor',
    'Policy Proposed For *',
    choices({ self: 'Self', spouse: 'Spouse', children: 'Children', grand_children: 'Grand Children' }),
    { missing: 'Mandatory Field', ...more },
  );
