/*
 * Runs ready-made field builders through `findError`, so what is tested is the message a user
 * would read rather than the list of rules. Each table row gives several values that must end in
 * the same words. A second test takes lender documents from the record into the form and back.
 */
import { expect, test } from 'vitest';
import { findError } from '../checkFields';
import { type Field, sentValues, startValues } from '../field';
import { pincodeField } from './address';
import { lenderDocument } from './document';
import { amountField } from './income';
import { mobileField } from './mobile';
import { aadhaarNameFields, birthDateField, nameField, panField } from './person';
import { textField } from './text';

const [, middleName] = aadhaarNameFields({ middle: { wrong: 'Letters only' } }) as [Field, Field, Field];
/**
 * `emptied: 'wrong'` puts the formats before the required rule: '' says "Please Enter Valid
 * Input", while undefined still says that the name is required.
 */
const father = nameField('name', "Father's Last Name *", { emptied: 'wrong' });
/**
 * `missing` replaces the required message, whereas `wrong` is read by `pincodeField` itself for
 * its pattern's message.
 */
const pin = pincodeField('pin', 'Office Pincode *', { missing: 'Where?', wrong: 'Six digits' });

test.each<[words: string, field: Field, values: readonly unknown[], says: string | undefined]>([
  [
    'a label names what is missing',
    textField('tenure', 'Request Tenure (In Months) *'),
    [undefined, ''],
    'Request Tenure is required',
  ],
  ['usual words', panField('pan', 'Business PAN *'), [undefined, ' '], 'PAN No. is Required.'],
  ['words of its own', pin, [undefined, ''], 'Where?'],
  ['words of its own for a wrong one', pin, ['4110', '41100a'], 'Six digits'],
  ['missing', mobileField('mobile', 'Mobile *'), [undefined], 'Mobile is Required.'],
  ['emptied, it is too short first', mobileField('mobile', 'Mobile *'), ['', '98'], 'Mobile No. Should Be 10 Digits.'],
  ['nobody filled it', father, [undefined], "Father's Last Name is Required"],
  ['emptied, it has no letters first', father, ['', 'R2'], 'Please Enter Valid Input'],
  ['no birthday', birthDateField(), [undefined], 'DOB is Required.'],
  ['an emptied birthday is no date', birthDateField(), ['', '0198-03-04'], 'Please select valid date'],
  ['optional', middleName, [undefined, '', 'Rao'], undefined],
  ['optional, but wrong', middleName, ['R2'], 'Letters only'],
  ['no rupees', amountField('income', 'Net Income *'), ['0'], 'Net Income should be greater than zero'],
])('%s', (_, field, values, says) => {
  // An optional field has no required rule, and its formats are wrapped in `ifFilled`: undefined
  // and '' give no error, so the message is undefined, too.
  for (const value of values) expect(findError(field, { [field.name]: value })?.message).toBe(says);
});

test('a lender keeps its documents as lists of files, a single one, too', () => {
  const fields = [
    lenderDocument('dmi_bl', 'pan_doc', 'PAN *'),
    lenderDocument('dmi_bl', 'statements', 'Statements *', { many: true }),
  ];
  const record = { pan_doc: [{ file: 'a' }], statements: [{ file: 'b' }, { file: 'c' }] };
  // `start` unwraps each `{ file }`; without `many` it takes the first one alone.
  expect(startValues(fields, record)).toEqual({ pan_doc: 'a', statements: ['b', 'c'] });
  expect(sentValues(fields, startValues(fields, record))).toEqual(record);
  // Without a record both start as undefined, which `send` turns into an empty list, not into a
  // list with an empty entry.
  expect(sentValues(fields, startValues(fields))).toEqual({ pan_doc: [], statements: [] });
});
