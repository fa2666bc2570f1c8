/*
 * Checks the home and business loan forms through their field lists and page helpers, without
 * drawing anything. Single fields are tried by their messages, whole pages by what blocks a draft,
 * and records by what is gathered or sent from them. Together the cases guard one rule above
 * others: what a page doesn't show must neither get lost from the record nor reach the lender by
 * mistake.
 */
import { expect, test } from 'vitest';
import { setAt, type Values } from '../../core/base/values';
import { checkFields, findError, hasNoBlockingErrors } from '../../core/form/checkFields';
import { type Field, sentValues, shownFields, startValues } from '../../core/form/field';
import { namesIn } from '../../ui/form/fieldForm';
import { gathered, openPage, withPage } from '../people/people';
import { tataApplicants, tataDocuments } from './businessLoan';
import { TataBlApplicantOneFields, TataBlApplicantTwoFields } from './businessLoanFields';
import { documentFields } from './checklist';
import { tataHomeLoan } from './homeLoan';
import { TataApplicantOneFields, TataCoApplicantPage2Fields, TataCoApplicantPage3Fields } from './homeLoanFields';

/**
 * The smallest context that the forms accept; tests spread it and replace only what they are
 * about, so it must not be changed in place.
 */
const about = { category: 4, application: {}, lead: {}, user: {}, form: {}, saved: {}, found: {} };
const nobody = () => undefined;

/**
 * Puts one value among the fields' starting values and gives the message it causes, or undefined
 * when it is accepted.
 */
const says = (fields: readonly Field[], name: string, value: unknown) => {
  const field = fields.find(one => one.name === name) as Field;
  return findError(field, { ...startValues(fields), [name]: value })?.message;
};

// A case with a value alone expects no message: '.5' passes as a rate, while '123' is refused.
test.each<[fields: readonly Field[], name: string, cases: [value: unknown, says?: string][]]>([
  [
    TataApplicantOneFields(3),
    'req_roi',
    [['12.5'], ['.5'], ['123', 'Please Enter Valid Requested ROI'], ['', 'Requested ROI is Required']],
  ],
  [
    TataApplicantOneFields(3),
    'net_monthly_income',
    [
      ['05', 'Net Monthly Income should be greater than zero'],
      ['5,000', 'Net Monthly Income should be number'],
    ],
  ],
  [TataApplicantOneFields(3), 'date_of_incorporation', [['2999-01-01', 'Date cannot be in the future']]],
  [TataBlApplicantTwoFields(about), 'req_tenure', [['0'], ['1234', 'Requested Tenure maximum be 3 digits']]],
  [TataBlApplicantTwoFields(about), 'ref_mobile_no_1', [['5822155846', 'Please Enter Valid Number.']]],
])('%#: %s', (fields, name, cases) => {
  for (const [value, message] of cases) expect(says(fields, name, value)).toBe(message);
});

test('without the mother’s name not even a draft is taken, whatever else may be missing', () => {
  // With nothing filled in, the mother's name blocks even a draft. Below, only her two names are
  // given, and whatever else is still missing no longer blocks.
  const missing = checkFields(TataBlApplicantOneFields, startValues(TataBlApplicantOneFields));
  expect(missing.mother_last_name).toMatchObject({ message: 'Please Enter Valid Input' });
  expect(hasNoBlockingErrors(missing)).toBe(false);
  const named = startValues(TataBlApplicantOneFields, { mother_first_name: 'Lata', mother_last_name: 'Kale' });
  expect(hasNoBlockingErrors(checkFields(TataBlApplicantOneFields, named))).toBe(true);
});

test('each customer is asked for his own documents; those of another occupation stay in the record', () => {
  const identity = { applicantType: '1', docUploadType: 'Identity_Proof', docUploadName: 'b.pdf', file: 'a/b.pdf' };
  // Counts the fields with an error for an occupation, given the documents already there.
  const missing = (occupation: string, documents: Values[] = []) => {
    const fields = documentFields(occupation);
    return namesIn(checkFields(fields, startValues(fields, { documents }))).length;
  };
  expect([missing('Salaried'), missing('Self Employed - Business')]).toEqual([4, 7]);
  // The identity proof fills one of the four places of a salaried customer, leaving three. It has
  // no place among the seven of a business, so that count stays.
  expect([missing('Salaried', [identity]), missing('Self Employed - Business', [identity])]).toEqual([3, 7]);

  const now = { ...about, saved: { documents: [identity] }, found: { occupation: 'Self Employed - Professional' } };
  const { fields, record } = openPage(tataHomeLoan, now, { page: 1 });
  const values = startValues(fields, record);
  // The field is found by its label, because its name is a path into the values that setAt has to
  // follow.
  setAt(values, fields.find(({ label }) => label === 'PAN of Entity')?.name ?? '', 'c/d.pdf');
  // The identity proof isn't asked of this occupation but stays in the list, ahead of the new
  // document. The new one's name, 'd.pdf', is the last part of its key 'c/d.pdf'.
  expect(withPage(tataHomeLoan, now, { page: 1 }, sentValues(fields, values)).documents).toEqual([
    identity,
    { applicantType: '1', docUploadType: 'pan_entity', docUploadName: 'd.pdf', file: 'c/d.pdf' },
  ]);
});

test('beside a company there are only people, and an old branch stays chosen', () => {
  // The main applicant is a company here, so a co-applicant saved as 'Corporate' must start as
  // 'Individual', and the date of incorporation is no longer shown.
  const fields = TataCoApplicantPage2Fields({ ...about, saved: { customer_type: 'Corporate' } });
  const values = startValues(fields, { customer_type: 'Corporate', date_of_incorporation: '2001-01-01' });
  expect(values).toMatchObject({ customer_type: 'Individual', address_type: 'Residential Address' });
  expect(shownFields(fields, values).map(({ name }) => name)).not.toContain('date_of_incorporation');
  expect(startValues(TataCoApplicantPage3Fields(about)).dms_branch_code).toBe(493);
});

test('the lender gets people as their pages show them, and nobody who isn’t wanted', () => {
  const saved = { customer_type: 'Corporate', is_co_applicant: 'No', co_applicant: [{ customer_type: 'Corporate' }] };
  const known = { ...about, category: 2 };
  // The saved record says 'No' and holds a company as co-applicant; for a company applicant both
  // are corrected in what is gathered.
  expect(gathered(tataApplicants, { ...known, saved }, nobody)).toMatchObject({
    is_co_applicant: 'Yes',
    co_applicant: [{ customer_type: 'Individual' }],
  });
  // For an individual the 'No' stands, and the co-applicant still in the record is left out.
  const alone = { ...saved, customer_type: 'Individual' };
  expect(gathered(tataHomeLoan, { ...about, saved: alone }, nobody)).not.toHaveProperty('co_applicant');
});

test('an application without an offer says what else to try', async () => {
  // There is no application number in this reply, so the text begins with the Webtop number; the
  // amount of 0 is what brings up the advice.
  const response = { WEBTOP_ID: 'W1', OpportunityId: 'O1' };
  expect(await tataDocuments.ends?.({ status: true, data: { response, approve_amount: 0 } }, about)).toEqual({
    number: 'Webtop No: W1\nOpportunity ID: O1',
    text: expect.stringMatching(/^Loan offer is not generated/),
  });
});
