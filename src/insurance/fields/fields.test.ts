/*
 * Runs the insurance form's fields as plain data, with no screen drawn. One table checks the
 * message that a field's rules give for a set of values. The other tests take a stored record
 * through startValues and then sentValues, which is what a user sends who opens a form and saves
 * it untouched, and look at the documents that a type of insurance asks for. Dates are reckoned
 * from the present day in India, so the age limits hold whenever the tests run.
 */
import { expect, test } from 'vitest';
import type { Values } from '../../core/base/values';
import { findError } from '../../core/form/checkFields';
import { type Field, sentValues, startValues } from '../../core/form/field';
import { InsurancePurposeIds } from '../../core/tables/insurance';
import { dayInIndia } from '../../core/text/dates';
import { personSections } from '../editor/personSections';
import { address } from './address';
import { basicDetails } from './basicDetails';
import { documentFields } from './documents';
import { existingPolicy } from './existingPolicy';
import { familyDetails } from './familyDetails';
import { occupation } from './occupation';

const day = 24 * 60 * 60 * 1000;

/** A birthday that is so many days from now. */
const eighteenIn = (days: number) => {
  // Only the year is lowered, and month and day stay text, so they keep their leading zeros:
  // 2025-03-09 becomes 2007-03-09. With 0 days the person turns 18 today and passes; with 1 he is
  // still 17 and must be refused.
  const [year = '', ...rest] = String(dayInIndia(Date.now() + days * day)).split('-');
  return [Number(year) - 18, ...rest].join('-');
};

const basic = basicDetails(true);
const policy = existingPolicy(InsurancePurposeIds.LIFE_PENSION);

// A row without a message expects no error. An absent value and an empty text are different cases:
// a field that was never filled in may be fine, or be called required, while one that was emptied
// can get the message for wrong input.
test.each<[name: string, Values, Field[], message?: string]>([
  ['first_name', { first_name: 'Asha Rani' }, basic, 'Please Enter Valid Input.'],
  ['first_name', {}, basic, 'First Name is Required.'],
  ['middle_name', { middle_name: '' }, basic],
  ['dob', { dob: eighteenIn(0) }, basic],
  ['dob', { dob: eighteenIn(1) }, basic, 'Age must be 18 or older'],
  ['dob', { dob: dayInIndia(Date.now() + day) }, basic, 'Date cannot be in the future'],
  ['altMobile', { altMobile: '5822610041' }, basic, 'Please Enter Valid Alternate Mobile No.'],
  ['father_first_name', {}, familyDetails, 'Father First Name is required'],
  ['father_first_name', { father_first_name: '' }, familyDetails, 'Please Enter Valid Input.'],
  ['marital_status', { marital_status: 'married' }, familyDetails, 'Spouse First Name is required'],
  ['marital_status', { marital_status: 'married', asksSpouse: true }, familyDetails],
  ['spouse_last_name', { marital_status: 'Married' }, familyDetails, 'Spouse Last Name is required'],
  ['spouse_last_name', { marital_status: '', spouse_last_name: '' }, familyDetails],
  ['pincode', { pincode: '41100' }, address, 'Pincode must be 6 digits'],
  ['annual_income', {}, occupation(true), 'Annual income is required'],
  ['annual_income', {}, occupation(false)],
  ['job_description', {}, occupation(false)],
  [
    'job_description',
    { job_description: '' },
    occupation(false),
    'Job description should only contain characters and spaces',
  ],
  ['planName', {}, policy],
  ['planName', { planName: '' }, policy, 'Only characters and spaces are allowed'],
  ['issueDate', { issueDate: '' }, policy],
])('%s of %o', (name, values, fields, message) => {
  // One field is checked at a time, but against all the values, since its rules may read others:
  // marital_status complains of the spouse's missing name unless asksSpouse is set.
  const field = fields.find(one => one.name === name);
  expect(field && findError(field, values)?.message).toBe(message);
});

test('a section goes back as the server knows it', () => {
  const back = (fields: Field[], record: Values) => sentValues(fields, startValues(fields, record));
  // 18:30 UTC on 11 March is midnight of 12 March in India, which is 5:30 ahead. The date must
  // come back as that same instant and not slip by a day.
  expect(back(policy, { sumAssured: '500000.00', issueDate: '2020-03-11T18:30:00.000Z' })).toMatchObject({
    sumAssured: '500000',
    issueDate: new Date('2020-03-12T00:00+05:30').toISOString(),
  });
  for (const none of [{ sumAssured: 0, issueDate: '' }, {}])
    expect(startValues(policy, none)).toMatchObject({ sumAssured: undefined });
  // The commas of Indian grouping are dropped. The sum assured stays text, while the annual income
  // below is sent as a number.
  expect(back(policy, { sumAssured: '5,00,000' }).sumAssured).toBe('500000');
  expect(back(familyDetails, { marital_status: 'Married' }).marital_status).toBe('married');
  expect(back(occupation(false), { annual_income: '' }).annual_income).toBe(0);
  expect(back(occupation(false), { annual_income: '14,50,000' }).annual_income).toBe(1450000);
  // Only the first letter is raised, so the capital inside the name survives.
  expect(back(basic, { first_name: 'deSouza', email: 'A.B@Example.in' })).toMatchObject({
    first_name: 'DeSouza',
    email: 'a.b@example.in',
  });
});

test('a stored choice that its form does not offer is saved as it was', () => {
  const stored = { occupation_type: 'Retired', marital_status: 'widowed' };
  // Each section sends only its own fields, so the parts are merged before they are compared with
  // the record.
  const sent = personSections('assured').map(({ fields }) => sentValues(fields, startValues(fields, stored)));
  expect(Object.assign({}, ...sent)).toMatchObject(stored);
});

test('each type of insurance asks for its documents, and shows the newest of the person', () => {
  // A label that ends in an asterisk marks a document that must be given; the others are left out.
  const names = (insuranceTypeId: number) =>
    documentFields({ insuranceTypeId }).flatMap(({ name, label }) => (label.endsWith('*') ? name : []));
  const always = ['passportSizePhoto', 'pan', 'aadharFront', 'aadharBack'];
  expect(names(InsurancePurposeIds.HEALTH_FAMILY)).toEqual(always);
  expect(names(InsurancePurposeIds.GENERAL_VEHICLE)).toEqual([...always, 'rc', 'drivingLicence', 'existingPolicy']);
  expect(names(0)).toEqual([]);

  const fields = documentFields({ insuranceTypeId: InsurancePurposeIds.HEALTH_INDIVIDUAL, profileId: 71 });
  const documents = [
    { documentId: 1, documentTypeId: 2, profileId: '71' },
    { documentId: 2, documentTypeId: 2, profileId: 71 },
    { documentId: 3, documentTypeId: 2, profileId: 72 },
  ];
  // Document 3 has the highest id but belongs to person 72, so the newest one of person 71 is
  // number 2.
  expect(startValues(fields, { documents }).pan).toMatchObject({ documentId: 2 });
});
