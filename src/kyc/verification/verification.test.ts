/*
 * Checks the rules of KYC verification on plain objects, without rendering a page: what a role may
 * do in a list, when a partner is through, when a penny drop is asked for, and which rows a person
 * gets. The later tests build a field form from a stored record and read its errors or what it
 * would send, so the field definitions and the form logic are tried together. They share no state,
 * so each case can be run alone.
 */
import { describe, expect, test } from 'vitest';
import { startValues } from '../../core/form/field';
import type { VerificationRecord } from '../../core/requests/verification';
import type { UsersState } from '../../core/store/users';
import { fieldForm, namesIn } from '../../ui/form/fieldForm';
import { corrections, obstacleIn } from './corrections';
import { isDone, modeOf } from './modes';
import { needsPennyDrop } from './pennyDrop';
import { personRows } from './personRows';

// The same list gives different modes to different roles: 40 is open for verification to COPS but
// only for viewing to BM, while 41 is where BM reworks. A role without a part in a list falls back
// to viewing, as DMA does in 42.
test.each<[role: string, bucket: string, mode: string]>([
  ['COPS', '40', 'verify'],
  ['COPSJR', '42', 'verify'],
  ['COPS', '100', 'view'],
  ['BM', '41', 'rework'],
  ['BM', '40', 'view'],
  ['DMA', '42', 'view'],
])('%s finds the list %s open to %s', (role, dmaCode, mode) => {
  const users: UsersState = { user_details: { roleType: [role] }, dmaFlow: { dmaCode } };
  expect(modeOf(users)).toBe(mode);
});

// A partner is through once his status has moved on from the list he was opened in: from 40, both
// 41 and 43 count as done, while an equal status means that the work is still open.
test.each<[role: string, bucket: string, status: string, done: boolean]>([
  ['COPS', '40', '40', false],
  ['COPS', '40', '41', true],
  ['COPS', '40', '43', true],
  ['BM', '41', '41', false],
  ['BM', '41', '42', true],
  ['COPS', '42', '42', false],
])('%s in the list %s is through with a partner of the status %s: %s', (role, dmaCode, dmaStatus, done) => {
  expect(isDone({ user_details: { roleType: [role] }, dmaFlow: { dmaCode, dmaStatus } })).toBe(done);
});

// Only a stored "no" asks for a penny drop, be it 0, false or the text "0". A missing value
// doesn't, so the check must not be shortened to a test for falsy values.
test.each([
  [0, true],
  [false, true],
  ['0', true],
  [1, false],
  [true, false],
  [undefined, false],
])('an account whose penny drop is %j asks for one: %s', (is_sucessful, asks) => {
  expect(needsPennyDrop({ is_sucessful } as VerificationRecord)).toBe(asks);
});

test('a proprietor signs for his firm, an individual for himself', () => {
  const labels = (basicInfo: VerificationRecord['basicInfo']) => personRows({ basicInfo }).map(({ label }) => label);
  expect(labels({ entityType: 'individual' }).slice(0, 2)).toEqual(['DMA Name', 'Mobile']);
  expect(labels({ entityType: 'firm', signaTary: 'Proprietor' }).slice(0, 4)).toEqual([
    'Firm Name',
    'Authorised Signatory PAN',
    'Applicant’s name',
    'Firm Type',
  ]);
});

describe('what was sent back', () => {
  // Gives the names of the fields that fail for a stored record. The record is copied for the
  // fields and again for the form, so the two don't share one top-level object.
  const wrong = (name: keyof typeof corrections, stored: object) =>
    namesIn(fieldForm(corrections[name].fields({ ...stored }), { ...stored }).errors());

  test.each<[name: keyof typeof corrections, stored: object, wrong: string[]]>([
    ['pan', { No: 'BWXPS4821K', Name: 'Asha Rao' }, []],
    ['pan', { No: '', Name: 'Asha R4o' }, ['No', 'Name']],
    ['aadhaar', { No: '134567890123', Name: 'Asha' }, ['No']],
    ['gst', { No: '27aakfm7719q1z5' }, ['No']],
    ['bank', { Data: { AccountNo: '12-3', IFSC: 'SBIN0001234', BankName: 'SBI' } }, ['AccountNo', 'BranchName']],
    // The servers know a number that nobody gave as 0.
    ['basic', { first_name: 'Asha', last_name: 'Rao', mobile: 9876500001, alternate_mobile: '0', email: 'a@b.in' }, []],
  ])('%s: of %j has to be put right: %j', (name, stored, names) => {
    expect(wrong(name, stored)).toEqual(names);
  });

  // The fields get an empty record and no option list has been loaded, yet the stored choices have
  // to survive. Profession 3 goes back as the text "3", a second reference mobile of 0 as an empty
  // text, and Product keeps "Loans".
  test('an untouched business goes back as it is stored, before any list has come', () => {
    const Data = { CurrentBussines: 'Non-Finance', Profession: 3, BusinessNature: 'Tax', ReferenceMobile2: 0 };
    const fields = corrections.professional.fields({});
    expect(fieldForm(fields, { Data }).sent()).toMatchObject({ Data: { Profession: '3', ReferenceMobile2: '' } });
    const inFinance = { CurrentBussines: 'Finance', DSAAssociation: '1', Product: ['Loans'], Income: 5 };
    expect(startValues(fields, { Data: inFinance })).toMatchObject({ Data: { Product: ['Loans'] } });
    expect(fieldForm(fields, { Data: inFinance }).sent()).toMatchObject({ Data: { Product: ['Loans'], Income: 5 } });
  });

  // The base address passes with OfficePinCode as a number and the other codes as texts. Each case
  // then spoils one field: the slash in "Shop 4/5" is outside the allowed characters, and an empty
  // city is reported under the heading of the address it belongs to.
  test('a stored address that is wrong holds up the business that is saved with it, and says why', () => {
    const address = {
      CurrentAddress: 'A',
      CurrentPinCode: '411001',
      CurrentCity: 'Pune',
      CurrentState: 'M',
      PermanentAddress: 'A',
      PermanentPinCode: '411001',
      PermanentCity: 'Pune',
      PermanentState: 'M',
      OfficeAddress: 'A',
      OfficePinCode: 411001,
      OfficeCity: 'Pune',
      OfficeState: 'M',
    };
    expect(obstacleIn(corrections.professional, { Data: address })).toBeUndefined();
    const obstacle = (wrong: object) => obstacleIn(corrections.professional, { Data: { ...address, ...wrong } });
    expect(obstacle({ OfficeAddress: 'Shop 4/5' })).toMatch('Office Address: Please Enter Valid Format');
    expect(obstacle({ PermanentCity: '' })).toBe('Permanent Residential Address: City is Required');
  });
});
