/*
 * Asks for the marital status, the spouse and both parents. Choosing a status runs `chooseStatus`,
 * which overwrites the three spouse names and sets `asksSpouse`; that flag brings the spouse
 * fields into view. Until then a stored spouse stays hidden, and the status field itself reports a
 * needed name that is lacking.
 */
import type { Values } from '../../core/base/values';
import { asOffered, chipsField, choices } from '../../core/form/blocks/choice';
import { called, textField } from '../../core/form/blocks/text';
import { insuranceFields } from '../../core/form/moduleFields';
import { check, matches, required } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';
import { toLower } from '../../core/text/words';

/**
 * Divorced and separated count as having a spouse too. The comparison ignores case, so a stored
 * 'Married' matches.
 */
const hasSpouse = ({ marital_status }: Values) =>
  ['married', 'divorced', 'separated'].includes(toLower(marital_status) ?? '');

const spouseFields = [
  { name: 'spouse_first_name', label: 'Spouse First Name *' },
  { name: 'spouse_middle_name', label: 'Spouse Middle Name' },
  { name: 'spouse_last_name', label: 'Spouse Last Name *' },
].map(({ name, label }) => {
  // The star in the label decides: 'Spouse First Name *' gets a rule, the middle name gets none.
  // Dropping a star therefore makes the name optional.
  const needed = label.endsWith('*') ? [required(`${called(label)} is required`)] : [];
  return { name, label, needed };
});

/** The form alone knows `asksSpouse`: the spouse is asked for once the status was chosen anew. */
const chooseStatus = (status: unknown): Values => ({
  ...Object.fromEntries(spouseFields.map(({ name }) => [name, ''])),
  asksSpouse: status !== 'single',
});

const parentFields = (parent: string, label: string) => {
  const letters = matches(Regex.ALLOWONLYCHAR, 'Please Enter Valid Input.');
  const middle = matches(Regex.ALLOWONLYCHAR, 'Please Enter Valid Middle Name');
  return [
    textField(`${parent}_first_name`, `${label} First Name *`, { formats: [letters], emptied: 'wrong' }),
    textField(`${parent}_middle_name`, `${label} Middle Name`, { formats: [middle], optional: true }),
    textField(`${parent}_last_name`, `${label} Last Name *`, { formats: [letters], emptied: 'wrong' }),
  ];
};

const statuses = choices({ single: 'Single', married: 'Married', divorced: 'Divorced', separated: 'Separated' });

/**
 * Take a stored 'married' without a last name: `asksSpouse` is not set, so the check on the status
 * fails with the last name's message. Choosing 'married' again sets the flag, the check passes,
 * and the last name's own field, now visible, requires it.
 */
export const familyDetails = insuranceFields([
  chipsField('marital_status', 'Marital Status *', statuses, {
    missing: 'Mandatory field',
    start: record => asOffered(statuses, record.marital_status),
    // A spouse who is missing and not in sight is missed here.
    formats: spouseFields.flatMap(({ name, needed }) =>
      needed.map(rule =>
        check((_, values) => !hasSpouse(values) || Boolean(values.asksSpouse || values[name]), rule.message),
      ),
    ),
    brings: chooseStatus,
  }),
  ...spouseFields.map(({ name, label, needed }) =>
    textField(name, label, {
      when: ({ asksSpouse }) => asksSpouse === true,
      rules: values => (hasSpouse(values) ? needed : []),
    }),
  ),
  ...parentFields('father', 'Father'),
  ...parentFields('mother', 'Mother'),
]);
