/*
 * Checks a form's values against its fields and what is then sent, using one shared list of fields
 * that mixes nested names, hidden, optional and computed ones. `given` starts from the fields' own
 * start values and lays a change over them. The errors go on to `hasNoBlockingErrors`, which
 * decides whether a draft may be saved.
 */
import { expect, test } from 'vitest';
import type { Values } from '../base/values';
import { checkFields, hasNoBlockingErrors } from './checkFields';
import { asNumber, emptyAsNull, type Field, sentValues, startValues } from './field';
import { exactLength, ifFilled, matches, required } from './rules';

const pan = matches(/^[A-Z]{5}\d{4}[A-Z]$/i, 'Wrong PAN');

const fields: Field[] = [
  {
    name: 'mobile',
    kind: 'number',
    label: 'Mobile',
    rules: [exactLength(10, 'Ten digits'), required('Mobile needed')],
  },
  { name: 'Pan.Data.No', kind: 'text', label: 'PAN', trim: true, rules: [required('PAN needed'), pan] },
  { name: 'married', kind: 'checkbox', label: 'Married' },
  { name: 'spouse', kind: 'text', label: 'Spouse', when: v => v.married === true, rules: [required('Spouse needed')] },
  { name: 'referrerPan', kind: 'text', label: 'Referrer', rules: [ifFilled(pan)] },
  { name: 'pincode', kind: 'pincode', label: 'Pin', cityName: 'city', stateName: 'state' },
  { name: 'team', kind: 'chips', label: 'Team', when: () => false, sentHidden: true, send: emptyAsNull },
  { name: 'co_applicant.0.income', kind: 'amount', label: 'Income', send: asNumber },
  { name: 'age', kind: 'computed', label: 'Age', compute: () => '30 years' },
];

/**
 * The change is laid over the top level only: a new `Pan` replaces that whole group.
 */
const given = (change: Values) => ({ ...startValues(fields), ...change });

test('a missing value is only missing, an emptied one is judged by every rule in its order; a draft may lack both', () => {
  const errors = checkFields(fields, given({}));
  // `spouse` is absent because `married` is not true, and `referrerPan` because its rule waits for
  // a value.
  expect(errors).toEqual({
    mobile: { type: 'required', message: 'Mobile needed' },
    Pan: { Data: { No: { type: 'required', message: 'PAN needed' } } },
  });
  // '' breaks both rules, so the first one gives the words, but the type stays 'required' and a
  // draft may still be saved.
  const emptied = checkFields(fields, given({ mobile: '' }));
  expect(emptied.mobile).toEqual({ type: 'required', message: 'Ten digits' });
  for (const missing of [errors, emptied]) expect(hasNoBlockingErrors(missing)).toBe(true);
  // These values are there but malformed, so no required rule is broken and the error blocks a
  // draft.
  for (const wrong of [{ mobile: '98' }, { Pan: { Data: { No: 'ABC' } } }, { referrerPan: 'x' }])
    expect(hasNoBlockingErrors(checkFields(fields, given(wrong)))).toBe(false);
});

test('a choice that is no longer offered is none, as the user sees it', () => {
  const choice: Field = { name: 'product', kind: 'select', label: 'Product', rules: [required('Choose one')] };
  const offered = (options: Field['options']) => checkFields([{ ...choice, options }], { product: 7 });
  // The stored 7 is not among the options, so it is judged as missing; below, the id '7' matches
  // it although one is a number and the other a text.
  expect(offered([{ id: '8', value: 'Gold' }])).toHaveProperty('product');
  // What has not come, or is empty, takes nothing back.
  for (const options of [[{ id: '7', value: 'Home' }], [], async () => undefined]) expect(offered(options)).toEqual({});
});

test('hidden fields are not checked, and sent only where a server wants them; the rest goes trimmed, with city and state', () => {
  const values = given({
    mobile: '9876543210',
    Pan: { Data: { No: ' ABCDE1234F ' } },
    spouse: 'left over',
    co_applicant: [{ income: '45000' }],
    city: 'Pune',
  });
  // The PAN still has its spaces here and the pattern is anchored at both ends, so it passes only
  // because it is trimmed before it is judged.
  expect(checkFields(fields, values)).toEqual({});
  expect(checkFields(fields, { ...values, married: true, spouse: '' })).toHaveProperty('spouse');
  // `spouse` and the computed `age` are left out, while the hidden `team` goes as null through
  // `sentHidden` and `emptyAsNull`. City and state come along with the pincode field that names
  // them, and '45000' becomes a number.
  expect(sentValues(fields, values)).toEqual({
    mobile: '9876543210',
    Pan: { Data: { No: 'ABCDE1234F' } },
    married: false,
    referrerPan: '',
    pincode: '',
    city: 'Pune',
    state: '',
    team: null,
    co_applicant: [{ income: 45000 }],
  });
});
