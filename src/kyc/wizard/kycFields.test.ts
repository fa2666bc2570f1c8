/*
 * Checks the rules of the wizard's steps through their field lists, without drawing a screen. Most
 * tests flatten a step's sections with `fieldsIn`, put answers in with `wrong`, and compare the
 * names of the fields that fail. Where earlier typing or changed answers matter, `fieldForm` is
 * used instead, as it keeps the state of a form. The expected lists are exact, so a new required
 * field in a step can break a test that seems to be about something else.
 */
import { describe, expect, test } from 'vitest';
import { setAt, type Values } from '../../core/base/values';
import { askOnce } from '../../core/form/answers';
import { checkFields } from '../../core/form/checkFields';
import { type Field, sentValues, startValues } from '../../core/form/field';
import type { Section } from '../../ui/form/FieldSections';
import { fieldForm, namesIn } from '../../ui/form/fieldForm';
import { addresses, professionalSections } from './address';
import { bank } from './bank';
import { basicInfo, basicInfoFields } from './basicInfo';
import { professionalDetails } from './business';
import { documents } from './documents';

const fieldsIn = (sections: readonly Section[]): Field[] =>
  sections.flatMap(({ files = [], fields = [] }) => [...files, ...fields]);

/** What is wrong, by name, once these answers stand in the form. */
function wrong(fields: readonly Field[], answers: Values, record: Values = {}) {
  // Starting values come first and the answers are laid over them by path: 'GST.Url' lands in
  // `values.GST.Url`.
  const values = startValues(fields, record);
  for (const [name, value] of Object.entries(answers)) setAt(values, name, value);
  return namesIn(checkFields(fields, values));
}

/**
 * Passes all checks by itself, so each failure below is due to the answers added. The mobile is a
 * number, while the second number is typed as a string; the comparison of the two has to hold
 * across both types.
 */
const person = { first_name: 'Asha', last_name: 'Kulkarni', mobile: 9876500001, email: 'asha@example.in' };

test.each<[what: string, answers: Values, wrong: string[]]>([
  ['nothing more is needed', {}, []],
  [
    'one name has neither blank nor hyphen',
    { first_name: 'Asha R', last_name: 'Rao-Patil' },
    ['first_name', 'last_name'],
  ],
  ['the other number is another', { alternate_mobile: '9876500001' }, ['alternate_mobile']],
  ['the other number is one of India', { alternate_mobile: '1234567890' }, ['alternate_mobile']],
])('of a person: %s', (_, answers, names) => {
  expect(wrong(basicInfoFields, answers, person)).toEqual(names);
});

// Each of these forms must start as undefined, or the check for a valid Indian number would fail
// on a field nobody filled in. On the way back, undefined becomes 0 again.
test.each([0, '0', '', undefined])('a second number kept as %j is none, and goes back as 0', alternate_mobile => {
  const values = startValues(basicInfoFields, { ...person, alternate_mobile });
  expect(values.alternate_mobile).toBeUndefined();
  expect(checkFields(basicInfoFields, values)).toEqual({});
  expect(sentValues(basicInfoFields, values)).toMatchObject({ alternate_mobile: 0, mobile: 9876500001 });
});

describe('what a partner is asked of his business', () => {
  const fields = fieldsIn(professionalSections({}));
  // Keeps only the questions about the business, since the same sections ask for other things too,
  // and drops the `Data.` prefix.
  const asked = (answers: Values) =>
    wrong(fields, answers)
      .filter(name => /Bussines|DSA|Product|Income|Nature|Profession/.test(name))
      .map(name => name.replace('Data.', ''));

  // Each answer opens the next question. 'Finance' alone asks for `DSAAssociation`; '1' there
  // leads to product and income, '0' to the nature of the business. 'Non-Finance' skips the
  // association altogether.
  test.each<[Values, string[]]>([
    [{}, ['CurrentBussines']],
    [{ 'Data.CurrentBussines': 'Finance' }, ['DSAAssociation']],
    [{ 'Data.CurrentBussines': 'Finance', 'Data.DSAAssociation': '1' }, ['Product', 'Income']],
    [{ 'Data.CurrentBussines': 'Finance', 'Data.DSAAssociation': '0' }, ['BusinessNature']],
    [{ 'Data.CurrentBussines': 'Non-Finance' }, ['Profession', 'BusinessNature']],
  ])('after %j', (answers, names) => {
    expect(asked(answers)).toEqual(names);
  });

  test('an answer that no longer counts is not sent', () => {
    // `extra` belongs to no field. It must survive the save, while the finance answers are emptied
    // once the business is 'Non-Finance'.
    const record = {
      Data: { CurrentBussines: 'Finance', DSAAssociation: 1, Product: ['Home Loan'], Income: 5, extra: 7 },
    };
    const form = fieldForm(fields, record);
    form.put({ 'Data.CurrentBussines': 'Non-Finance', 'Data.Profession': '3', 'Data.BusinessNature': 'Tax' });
    expect(professionalDetails(record.Data, form.sent().Data)).toMatchObject({
      finance: false,
      DSAAssociation: '',
      Product: [],
      Income: '',
      Profession: 3,
      BusinessNature: 'Tax',
      extra: 7,
    });
  });
});

// An empty record stands for the half reply. `documents` gives up on it before asking for proof
// types, so it needs no server here.
test.each([basicInfo, documents])('half a reply to $name is no record to save over the stored one', async step => {
  expect(await step.complete?.({}, 111)).toBeUndefined();
});

test('a GST certificate comes with its number, and a number with its certificate', () => {
  // An individual's record brings the GST section; a firm's would bring the business proofs in its
  // place.
  const fields = fieldsIn(documents.sections({ RegisteredAs: 'individual' }));
  const ofGst = (answers: Values) => wrong(fields, answers).filter(name => name.startsWith('GST'));
  expect(ofGst({})).toEqual([]);
  expect(ofGst({ 'GST.Url': 'Document/gst.pdf' })).toEqual(['GST.Data.No']);
  expect(ofGst({ 'GST.Data.No': '27AAKFM7719Q1Z5' })).toEqual(['GST.Url']);
});

// The second case is one sign over on both counts: 31 digits, and a code of twelve. The first
// shows that a code in small letters is accepted.
test('an account has no more than 30 signs, and a code of eleven', () => {
  const fields = fieldsIn(bank.sections({}));
  const account = { Url: 'Document/cheque.jpg', BankName: 'SBI', BranchName: 'Pune' };
  expect(wrong(fields, { ...account, AccountNo: 'A1', IFSC: 'sbin0001234' })).toEqual([]);
  expect(wrong(fields, { ...account, AccountNo: '1'.repeat(31), IFSC: 'SBIN00012345' })).toEqual(['AccountNo', 'IFSC']);
});

test('a kind of proof that is no longer offered holds for the stored paper alone', async () => {
  const record = { Url: 'Document/old.jpg', Data: { AddressProof: '9' } };
  const fields = fieldsIn(professionalSections(record));
  const { name, options = [] } = fields.find(field => field.name.endsWith('AddressProof')) as Field;
  // Loads the options before the check, with '2' as the only kind on offer. The record's '9' is
  // therefore no longer among them.
  await askOnce(async () => [{ id: '2', value: 'Passport' }], '{}', options);
  const isWrong = (answers: Values) => wrong(fields, answers, record).includes(name);
  // The paper may have been typed while the list was missing, or in an earlier release.
  const urls = ['Document/old.jpg', '/files/Document/old.jpg?expires=1', 'Document/new.jpg'];
  // The first two addresses name the same paper, once bare and once with a leading path and a
  // query, so the old kind still holds. The third is a new paper and needs a kind that is offered.
  expect(urls.map(Url => isWrong({ Url }))).toEqual([false, false, true]);
});

test('an account that somebody else has stored gets no cheque of another one, and a cheque no other account', () => {
  const fields = fieldsIn(bank.sections({}));
  const left = fieldForm(fields, {});
  left.put({ Url: 'Document/mine.jpg', AccountNo: '501', IFSC: 'SBIN0001234', BankName: 'SBI', BranchName: 'Pune' });
  // Opens the form on a record with the typing left over from `left`, as when the user returns to
  // a step he had not saved.
  const opened = (record: Values) => fieldForm(fields, record, left.typing()).values.get();
  const [others, cheque] = [{ AccountNo: '902', IFSC: 'SBIN0001234' }, { Url: 'Document/theirs.jpg' }];
  // Bank, branch and cheque typed for account 501 must not appear beside account 902. They belong
  // together, so all of them are dropped.
  expect(opened({ Data: others })).toEqual({ ...others, BankName: undefined, BranchName: undefined, Url: undefined });
  expect(opened(cheque)).toMatchObject({ ...cheque, AccountNo: undefined, BankName: undefined });
});

test('an address that a record calls the same takes no other one’s place', () => {
  const [current, permanent] = [{ CurrentAddress: 'Flat 3' }, { PermanentAddress: 'Old Village' }];
  const opened = (Data: Values) =>
    startValues(addresses, { Data: { ...current, ...Data, CurrentPermanentAddressSame: 'true' } });
  expect(opened(permanent)).toMatchObject({ Data: { ...permanent, CurrentPermanentAddressSame: false } });
  // The trailing blank in 'Flat 3 ' does not make it another address. 'Old Village' above does,
  // and there the stored 'true' is overruled.
  expect(opened({ PermanentAddress: 'Flat 3 ' })).toMatchObject({ Data: { CurrentPermanentAddressSame: true } });
});
