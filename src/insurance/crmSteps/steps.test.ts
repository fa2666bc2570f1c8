/*
 * Checks the policy cards of the life assured from the typed values to the sent body, and the age
 * that a date of birth brings. The cards run through the same chain as a real form: start values,
 * checks, sent values, then the body.
 */
import { expect, test } from 'vitest';
import type { Values } from '../../core/base/values';
import { checkFields } from '../../core/form/checkFields';
import { sentValues, startValues } from '../../core/form/field';
import type { Section } from '../../ui/form/FieldSections';
import { basicSections } from './lifeAssuredBasic';
import { assuredBody, assuredWork } from './occupationDetails';

const fieldsOf = (sections: readonly Section[]) => sections.flatMap(({ fields = [] }) => fields);
const work = fieldsOf(assuredWork);

const whole = {
  existing_policy_number: 'LP204',
  insurer_name: 'Suraksha',
  plan_name: 'Jeevan',
  sum_assured: '100000',
  policy_state: 1,
  issued_date: '2019-06-01',
};
const cleared = Object.fromEntries(Object.keys(whole).map(name => [name, '']));

// `isRight` and `sent` are separate: the name of two words is refused by the checks, yet the body
// would still hold it, because `assuredBody` looks just for empty values.
test.each<[what: string, policies: Values[], isRight: boolean, sent: string[]]>([
  ['none', [{}], true, []],
  ['an emptied one', [cleared], true, []],
  ['a part of one', [{ ...whole, plan_name: '' }], false, []],
  ['one over nothing', [{ ...whole, sum_assured: '0' }, whole], true, ['policy_2']],
  ['a name of two words', [{ ...whole, insurer_name: 'Jan Suraksha' }], false, ['policy_1']],
])('existing policies: %s', (_, policies, isRight, sent) => {
  const values = startValues(work, { policies });
  // Looks at the error of `policies` alone, since the required work fields are left blank here.
  expect(checkFields(work, values).policies === undefined).toBe(isRight);
  expect(Object.keys(assuredBody(sentValues(work, values)).existing_policy_data)).toEqual(sent);
});

test('a date of birth tells the age', () => {
  const dob = fieldsOf(basicSections('')).find(({ name }) => name === 'dob');
  expect(dob?.brings?.('1900-01-01', {}).age).toBeGreaterThan(120);
  // `toEqual` treats an undefined property like a missing one, so this shows that the age is not
  // NaN.
  expect(dob?.brings?.('', {})).toEqual({ age: undefined });
});
