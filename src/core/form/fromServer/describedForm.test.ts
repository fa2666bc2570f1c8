/*
 * Feeds made-up field descriptions to `describedForm` and judges the result as a user would meet
 * it: errors through `findError` and `checkFields`, a submission through `sentValues` and then
 * `toBody`. The first tests cover the rules and their dialects, the later ones options,
 * co-applicants, twin addresses, dates and locks. Tests that need option lists put their own
 * `fetch` in place, ask for the lists and wait until the answers are in before they look at what
 * is sent.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { onlineForm } from '../../../../sandbox/demo/onlineForms';
import { getAt, type Values } from '../../base/values';
import type { LenderFormField } from '../../records/lenderFormField';
import { answered } from '../answers';
import { checkFields, findError } from '../checkFields';
import { type Field, sentValues, shownFields, startValues } from '../field';
import { askOptions, knownOptions, optionsKey } from '../options';
import { describedForm } from './describedForm';
import type { Dialect } from './describedRules';

const asker = { leadId: 17, lenderName: 'L&T Finance' };
/**
 * `is_required` on one field is what switches the checks on for the whole form, so a row that lost
 * it would pass without being judged. The placeholder is the name that the messages begin with.
 */
const must = { is_required: true, placeholder: 'EMI' };

/**
 * The error of a form with this one field, or undefined where the value passes. The value is
 * judged after trimming, as `findError` sees it, and `others` holds values of fields that the form
 * itself needn't have.
 */
const says = (field: LenderFormField, value: unknown, others: Values = {}, dialect?: Dialect) => {
  const { fields } = describedForm([field], asker, dialect);
  return findError(fields[0] as Field, { ...others, [field.name]: value })?.message;
};

const compared = { test: true, dependentLevel: '0', dependentParent: 'income', dependentParentLabel: 'Income' };
/**
 * Two days ahead, by the UTC calendar. One day would not do late in the UTC day: at 20:00 on the
 * 1st it is already the 2nd in India, so a date one day on would be today there and not the
 * future.
 */
const tomorrow = new Date(Date.now() + 86_400_000 * 2).toISOString().slice(0, 10);

// A case without a message must pass. Blanks show how `trim` depends on `max`: without a bound two
// blanks are trimmed to an empty text and count as missing, with `max: 3` they stay two characters
// and pass. The rate ignores the pattern it came with, since "12.5" doesn't match `^x$`, and a
// pattern that can't be compiled leaves only the check for a missing value.
test.each<[words: string, field: Partial<LenderFormField>, cases: [value: unknown, says?: string, others?: Values][]]>([
  [
    'a text',
    { type: 'text', match_regex: '^[a-z]+$' },
    [[undefined, 'EMI is a required field'], ['1', 'EMI should be a valid format'], ['a']],
  ],
  [
    'its own words',
    { type: 'text', required_error_message: 'Which?', match_regex: '^a', regex_error_message: 'No' },
    [
      ['', 'Which?'],
      ['b', 'No'],
    ],
  ],
  ['blanks', { type: 'text', trim: true }, [['  ', 'EMI is a required field']]],
  ['blanks, with a length', { type: 'text', trim: true, max: 3 }, [['  '], ['abcd', 'EMI should not more than 3']]],
  ['a pattern that is none', { type: 'text', match_regex: '(' }, [['x'], [undefined, 'EMI is a required field']]],
  [
    'a rate',
    { name: 'requested_roi', type: 'text', match_regex: '^x$' },
    [['12.5'], ['.5'], ['123', 'EMI should be a valid format']],
  ],
  [
    'a date',
    { type: 'date' },
    [[undefined, 'Date of birth is required'], [tomorrow, 'EMI must be in the past'], ['1990-02-03']],
  ],
  [
    'an amount',
    { type: 'text', is_comma_separated: true, min: 1 },
    [[undefined, 'EMI is a required field'], ['', 'EMI should not be zero or empty'], ['5']],
  ],
  ['a consent', { type: 'checkbox' }, [[false, 'EMI is a required field'], [true]]],
  [
    'a comparison',
    { type: 'number', ...compared, checkCondition: '<=' },
    [
      ['5', undefined, { income: '5' }],
      ['6', 'EMI should not be more than Income', { income: 5 }],
      ['6', 'EMI should not be more than Income'],
    ],
  ],
  ['an unknown comparison', { type: 'number', ...compared, checkCondition: '!=' }, [['5']]],
])('%s', (_, field, cases) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The row's field comes last, so that its own name or label wins over the defaults, as
  // `requested_roi` does over `emi`.
  for (const [value, message, others] of cases)
    expect(says({ name: 'emi', ...must, ...field }, value, others)).toBe(message);
});

test('forms differ in what they check', () => {
  // Breaks two rules at will: "abc" is too long but fits the pattern, "bcd" breaks both. Plain
  // checks thus show that they drop the length and keep the pattern.
  const long = { name: 'emi', type: 'text', ...must, max: 2, match_regex: '^a' };
  const plain = { checks: 'plain' } as const;
  expect([says(long, 'abc', {}, plain), says(long, 'bcd', {}, plain)]).toEqual([
    undefined,
    'EMI should be a valid format',
  ]);
  // With plain checks a date may lie in the future, and an empty one gets the ordinary words
  // instead of those about a date of birth.
  const day = { ...long, type: 'date' };
  expect([says(day, tomorrow, {}, plain), says(day, '', {}, plain)]).toEqual([undefined, 'EMI is a required field']);
  // The dialect's pattern takes the place of the field's own: "ab" fits `^a` and the length of 2,
  // so the message can only come from here.
  const patterns = () => ({ pattern: /^b/, message: 'Not b' });
  expect(says(long, 'ab', {}, { patterns })).toBe('Not b');
  const optional = { ...long, is_required: false };
  // This field must be filled, which keeps `checkFields` from finding a form without any rules.
  // Its value is right, so the only possible error is that of the optional field.
  const beside = { name: 'other', ...must, type: 'text' };
  const errors = (dialect?: Dialect) =>
    Object.keys(checkFields(describedForm([optional, beside], asker, dialect).fields, { emi: 'b', other: 'x' }));
  expect(errors()).toEqual(['emi']);
  expect(errors({ checks: 'required' })).toEqual([]);
});

test('without any field that must be filled nothing is checked, and one without a place leaves the order as it is', () => {
  const described = [
    { name: 'b', type: 'text', placeholder: 'B', seq: 2, match_regex: '^x$' },
    { name: 'a', type: 'text', placeholder: 'A', seq: 1 },
  ];
  // The pattern of `b` would refuse "y", but neither field is required, so no rule is made at all.
  const { fields } = describedForm(described, asker);
  expect(fields.map(({ name }) => name)).toEqual(['a', 'b']);
  expect(checkFields(fields, { b: 'y' })).toEqual({});
  // One missing `seq` is enough to give up sorting: the fields then stay as they were given, `b`
  // before `a`.
  const { seq: _, ...placeless } = described[1] as LenderFormField;
  expect(describedForm([described[0], placeless], asker).fields.map(({ name }) => name)).toEqual(['b', 'a']);
});

test('what no server should send leaves a form all the same', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const odd = [
    {},
    null,
    'x',
    { name: 'a', placeholder: 5, type: 7, radio_options: 'x' },
    { name: 'a' },
    { name: 7, type: 'dropdownSelect', placeholder: 'Seven' },
    { name: 'co_applicant' },
    { name: 'r', type: 'radio', radio_options: {} },
    {
      name: 's',
      type: 'checkbox',
      is_current_permanent_address: true,
      current_address_fields: 7,
      permanent_address_fields: {},
    },
  ];
  // Nine entries give five fields: those without a name fall away, and of the two called `a` only
  // the first stays, as its label "5" shows. Numbers as names and labels become texts, and where
  // there is no label the name stands in.
  const { fields, toBody } = describedForm(odd, asker);
  expect(shownFields(fields, {}).map(({ name, label }) => [name, label])).toEqual([
    ['a', '5'],
    ['7', 'Seven'],
    ['co_applicant', 'co_applicant'],
    ['r', 'r'],
    ['s', 's'],
  ]);
  // `toEqual` passes over keys that hold undefined, so this says that only the dropdown sends
  // something: an empty choice goes as an empty text, the other unfilled fields as nothing.
  expect(toBody(sentValues(fields, startValues(fields)))).toEqual({ 7: '' });
  for (const none of [undefined, {}, 'x', []]) expect(describedForm(none, asker).fields).toEqual([]);
});

// A `fetch` put in place by one test must not answer the next.
afterEach(() => vi.unstubAllGlobals());

/** The values of a form in use: what a change brings comes with it. */
function filled(fields: readonly Field[], typed: Values) {
  const values = startValues(fields);
  for (const [name, value] of Object.entries(typed)) {
    values[name] = value;
    // The new value is in `values` before `brings` is called, since `brings` may read it there.
    // The order of `typed` counts for the same reason: a box that copies an address has to come
    // after that address.
    Object.assign(values, fields.find(field => field.name === name)?.brings?.(value, values));
  }
  return values;
}

test('every kind of field becomes what the lender wants to have', async () => {
  const asked: string[] = [];
  // Every list gets the same two options, so id 1 is "First" and id 2 is "Second" wherever a
  // choice is made.
  vi.stubGlobal('fetch', async (address: string) => {
    // Cuts off the server's address, whatever it is set to.
    asked.push(address.replace(/.*?(user|lead)\//, '$1/'));
    return Response.json({
      status: true,
      data: [
        { id: 1, value: 'First' },
        { id: 2, value: 'Second' },
      ],
    });
  });
  const { fields, toBody } = describedForm(onlineForm, asker);
  const values = filled(fields, {
    fatherName: ' Ravi ',
    dob: '1990-02-03',
    joined_on: '2020-01-31',
    gender: '1',
    employment: 'SAL',
    monthly_income: '85000',
    emi_amount: '0',
    tenure: '120',
    addressLine1_currentAddress: '12 MG Road',
    postalCode_currentAddress: '411001',
    postalCode_currentAddress_City: 'Pune',
    is_same: true,
    branch: 2,
    senp_documents: 1,
    income_proof: 'https://files/1.pdf',
    co_applicant: '2',
    co_name_1: 'Ila',
    gender_1: 2,
    co_name_2: 'Om',
    gender_2: 1,
  });
  for (const field of fields) askOptions(field, optionsKey(field, values));
  // A choice is sent as its option's text, so the body can be judged only once the lists are in.
  await vi.waitFor(() => expect(answered.get()).toBeGreaterThanOrEqual(4));
  // Each list is asked for once, and a co-applicant's by the applicant's field of that name.
  expect(asked.toSorted()).toEqual([
    'lead/lender_branches/17',
    'user/master_api/GENDER',
    'user/master_api/RESIDENCE_TYPE',
    'user/master_api/SENP_DOCUMENTS',
  ]);

  // The trip through JSON drops undefined values, as sending does. The date of birth becomes the
  // moment its day begins in India, five and a half hours ahead of UTC: 3 February starts at 18:30
  // on the 2nd. An amount of "0" is a filled one and goes as 0. Cities are hidden fields and stay
  // out of the body, and so do the co-applicants beyond the second.
  expect(JSON.parse(JSON.stringify(toBody(sentValues(fields, values))))).toEqual({
    doc: [{ key: 'income_proof', fileName: 'https://files/1.pdf' }],
    applicant_first_name: 'Asha',
    fatherName: 'Ravi',
    dob: '1990-02-02T18:30:00.000Z',
    joined_on: '2020-01-31',
    gender: 'First',
    employment: 'SAL',
    monthly_income: 85000,
    emi_amount: 0,
    tenure: 120,
    addressLine1_currentAddress: '12 MG Road',
    addressLine1_permanentAddress: '12 MG Road',
    postalCode_currentAddress: '411001',
    postalCode_permanentAddress: '411001',
    residence_type_currentAddress: '',
    residence_type_permanentAddress: '',
    is_same: true,
    branch: 'Second',
    senp_documents: 'First',
    senp_vintage_proof_documents: '',
    co_applicant: '2',
    co_name_1: 'Ila',
    gender_1: 'Second',
    co_name_2: 'Om',
    gender_2: 'First',
  });
  // `senp_documents` holds 1, so "First" is used up and this field offers only the other.
  const vintage = fields.find(({ name }) => name === 'senp_vintage_proof_documents') as Field;
  expect(knownOptions(vintage, values).map(({ value }) => value)).toEqual(['Second']);
});

test('a choice whose list has not come holds the form back: the lender would not hear of it', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ status: true, data: [{ id: 1, value: 'Baner' }] }));
  // Not required, so the form has no checks of its own; the rule that awaits the options is added
  // all the same.
  const branch = { name: 'at', type: 'dropdownSelect', placeholder: 'At', other_api: true, url: 'lead/branches/' };
  const [field] = describedForm([branch], asker).fields as [Field];
  // An empty choice waits for nothing, while a chosen id can't be turned into its text yet.
  expect([findError(field, {}), findError(field, { at: 1 })?.type]).toEqual([undefined, 'custom']);
  askOptions(field, optionsKey(field, {}));
  await vi.waitFor(() => expect(findError(field, { at: 1 })).toBeUndefined());
  // The list has only id 1, so 9 has no text to send, and the bare id doesn't go out in its place.
  expect(sentValues([field], { at: 9 })).toEqual({ at: undefined });
  // With a value from the description the choice is held back again, although the list of the same
  // path was answered just before.
  const [given] = describedForm([{ ...branch, value: 1 }], asker).fields as [Field];
  expect(findError(given, { at: 1 })?.type).toBe('custom');
});

test('co-applicants who remain keep their values, also while the number is typed anew', () => {
  const { fields } = describedForm(onlineForm, asker);
  const typed = { co_applicant: '3', co_name_1: 'Ila', co_name_2: 'Om', co_name_3: 'Jai' };
  const names = (values: Values) => [1, 2, 3].map(at => getAt(values, `co_name_${at}`));
  const shown = (values: Values) => shownFields(fields, values).filter(({ name }) => name.startsWith('co_name')).length;
  const { co_applicant: _, ...people } = typed;
  const emptied = filled(fields, { co_applicant: '3', ...people });
  const count = fields.find(({ name }) => name === 'co_applicant') as Field;
  // Sets the new number first and then what it brings, as a form does on a change.
  const change = (values: Values, number: string) => ({
    ...values,
    co_applicant: number,
    ...count.brings?.(number, values),
  });
  // An empty number shows nobody, yet brings nothing: the names stay in the values, ready for the
  // next digit.
  const none = change(emptied, '');
  expect([shown(emptied), shown(none)]).toEqual([3, 0]);
  // With 2 the co-applicants from the third on begin anew, so "Jai" is gone while the first two
  // names come back into sight.
  const two = change(none, '2');
  expect([shown(two), ...names(two)]).toEqual([2, 'Ila', 'Om', undefined]);
});

test('only its own box makes the addresses the same, and what is typed then goes into both', () => {
  // The added box lacks the mark of an address box, and so it must bring nothing.
  const { fields } = describedForm(
    [...onlineForm, { name: 'consent', type: 'checkbox', placeholder: 'I agree' }],
    asker,
  );
  const brings = (name: string) => fields.find(field => field.name === name)?.brings;
  expect(brings('consent')).toBeUndefined();
  const from = { addressLine1_currentAddress: 'FC Road', is_same: true };
  expect(brings('addressLine1_currentAddress')?.('FC Road', from)).toEqual({
    addressLine1_permanentAddress: 'FC Road',
  });
  expect(brings('addressLine1_currentAddress')?.('FC Road', { ...from, is_same: false })).toEqual({});
  const locked = fields.find(({ name }) => name === 'addressLine1_permanentAddress')?.readOnly as (
    values: Values,
  ) => boolean;
  expect([locked(from), locked({})]).toEqual([true, false]);

  // The servers may tell the second city first.
  const codes = { postalCode_currentAddress: 411045, postalCode_permanentAddress: '411045' };
  // The codes are the same although one is a number and the other a text. Only the second city is
  // known so far, which is no difference yet.
  const withCity = { ...codes, is_same: true, postalCode_permanentAddress_City: 'Pune' };
  const bringsCity = (values: Values) => brings('postalCode_permanentAddress')?.('411045', values);
  expect(bringsCity(withCity)).toEqual({});
  // Now both cities are known and they differ, so the addresses can't be the same: the tick is
  // taken back.
  expect(bringsCity({ ...withCity, postalCode_currentAddress_City: 'Baner' })).toEqual({ is_same: false });
});

test('a given date is taken only where its day can be told from its month', () => {
  const opened = (value: string) =>
    startValues(describedForm([{ name: 'dob', type: 'date', placeholder: 'Born', value }], asker).fields).dob;
  // The second value is midnight of 8 July in India, written in UTC. The last two could mean 8
  // July or 7 August, so the field opens empty.
  expect(['1987-07-08', '1987-07-07T18:30:00.000Z', '08/07/1987', '8-7-1987'].map(opened)).toEqual([
    '1987-07-08',
    '1987-07-08',
    undefined,
    undefined,
  ]);
});

test('a number that the server knows stays locked, however it is written, and none is open', () => {
  const isLocked = (value: unknown) => {
    const given = [{ name: 'roi', type: 'number', placeholder: 'ROI', value }];
    const [field] = describedForm(given, asker).fields as [Field];
    // The lock compares the value with the first one by `===`, so reading the number a second time
    // in `startValues` must not change it.
    return (field.readOnly as (values: Values) => boolean)(startValues([field]));
  };
  // "0.00" counts as a sum that nobody has told yet, so it can be filled in.
  expect(['12.00', '1,200', 36, '0.00'].map(isLocked)).toEqual([true, true, true, false]);
});

test('a path to elsewhere never gets the user’s token', () => {
  const elsewhere = { name: 'x', type: 'dropdownSelect', placeholder: 'X', other_api: true, key: 'GENDER' };
  // Full addresses, one without a scheme, one with a blank and capitals in front, and a script: in
  // each case the path is dropped and the list is asked for by its key alone.
  for (const url of ['https://elsewhere.example/a', '//elsewhere.example', ' HTTP://elsewhere.example', 'javascript:1'])
    expect(optionsKey(describedForm([{ ...elsewhere, url }], asker).fields[0] as Field, {})).toBe('{"list":"GENDER"}');
});
