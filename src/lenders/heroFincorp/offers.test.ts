/*
 * Checks how the lender's offers and its saved decision become the kinds, the first choice, the
 * program name and the forced bank account, and how the company field marks an employer. Most
 * cases are rows of a table run against the same few offers, with decided and salaried building
 * the saved record. No case changes these shared values.
 */
import { expect, test } from 'vitest';
import type { Values } from '../../core/base/values';
import { startValues } from '../../core/form/field';
import type { Option } from '../../core/records/common';
import { HeroFincorpEmploymentFields } from './fields';
import { firstChoice, offerDetailsOf, offerFields } from './offers';

/**
 * All five terms are filled, because an offer that lacks one is left out of every choice.
 */
const offer = (Tenure: number | string, Max_Loan_Amount: number | string) => ({
  Tenure,
  Max_Loan_Amount,
  Estimated_EMI: 9100,
  Flat_Rate: 9,
  IRR: 18,
});
const offers = { BS: [offer(12, 200000), offer('24', '300000')], NBS: [offer(24, 450000)], PRIME: [offer(36, 900000)] };

const decided = (prime_customer: unknown, more: Values = {}) => ({ bre2CallbackDetails: { prime_customer, ...more } });
const salaried = { employment_type: 'Salaried' };

// The offers include a PRIME one in each row, yet the kind shows only where prime_customer is on,
// be it the text "1" or a number.
test.each<[saved: Values, kinds: string[]]>([
  [{}, ['Bureau Surrogate', 'Banking']],
  [salaried, ['Bureau Surrogate', 'Income']],
  [decided('1'), ['Bureau Surrogate', 'Banking', 'Prime']],
  [decided(0), ['Bureau Surrogate', 'Banking']],
])('of a customer of whom the lender knows %o the kinds are %o', (saved, kinds) => {
  const { kind } = offerFields(offers, saved, 'Months');
  expect((kind.options as Option[]).map(({ value }) => value)).toEqual(kinds);
});

test('an offer without its price is none', () => {
  // Without its IRR the offer of 12 months is passed over, so the choice begins with the next,
  // whose tenure is the text "24".
  const [first, second] = offers.BS;
  const { offer_type, req_tenure } = firstChoice({ BS: [{ ...first, IRR: undefined }, second] } as typeof offers, {});
  expect([offer_type, req_tenure]).toEqual(['BS', '24']);
});

// "NBS" gets a program of its own only once there is a decision, even one of 0; without any it
// falls back to "Bureau Surrogate".
test.each<[kind: string, saved: Values, program: string]>([
  ['BS', { ...decided(1), ...salaried }, 'Bureau Surrogate'],
  ['NBS', salaried, 'Bureau Surrogate'],
  ['NBS', { ...decided(0), ...salaried }, 'Income Program'],
  ['NBS', decided(0), 'Banking Program'],
  ['PRIME', { ...decided(1), ...salaried }, 'Salaried Prime'],
  ['PRIME', decided('1'), 'SE Prime'],
])('%s with %o is the program %s', (offer_type, saved, program_name) => {
  expect(offerDetailsOf({ offer_type }, saved)).toMatchObject({ program_name });
});

// A saved tenure of 24 finds the offer of "24", as both are compared as text, and 150000 stays
// because it lies between 100000 and 300000. PRIME gives way to BS in the last row since the saved
// record has no decision that allows it.
test.each<[saved: Values, choice: Values]>([
  [{}, { offer_type: 'BS', req_tenure: 12, req_loan: 200000 }],
  [
    { offer_type: 'BS', req_tenure: 24, req_loan: 150000 },
    { req_tenure: '24', req_loan: 150000, emi_amount: 9100 },
  ],
  // What is no longer offered gives way to the first offer, and an amount above the most to the most.
  [
    { offer_type: 'BS', req_tenure: 48, req_loan: 150000 },
    { req_tenure: 12, req_loan: 200000 },
  ],
  [
    { offer_type: 'NBS', req_tenure: 24, req_loan: 700000 },
    { offer_type: 'NBS', req_loan: 450000 },
  ],
  [{ offer_type: 'PRIME', req_tenure: 36 }, { offer_type: 'BS' }],
])('after %o the choice begins with %o', (offerDetails, choice) => {
  expect(firstChoice(offers, { offerDetails })).toMatchObject(choice);
});

// Only an empty list forces the bank account; a missing one does not, as it fails the test for an
// array.
test.each<[decision: string, bs: unknown, isForced: boolean]>([
  ['REJECT', [], true],
  ['reject', [offer(12, 1)], false],
  ['reject', undefined, false],
  ['approve', [], false],
])('refused by the score (%s) with %o there is only the bank account: %s', (bs_scorecard_decision, BS, isForced) => {
  const { more } = offerFields({ BS } as typeof offers, decided(0, { bs_scorecard_decision }), 'Months');
  expect(startValues([more])).toEqual({ is_more_offer: isForced });
  expect(more.readOnly).toBe(isForced);
});

test.each<[company: Values | undefined, marks: Values]>([
  [
    { company_id: 7, value: 'A', delisted: 'false' },
    { company_id: 7, company_category: 'A', ompl_additional6: 'Y' },
  ],
  [
    { company_id: 7, value: 'A', delisted: 'TRUE' },
    { company_id: 7, company_category: 'A', ompl_additional6: 'D' },
  ],
  [
    { company_id: 7, delisted: 'false' },
    { company_id: '', company_category: '', ompl_additional6: '' },
  ],
  [undefined, { company_id: '', company_category: '', ompl_additional6: 'N' }],
])('the employer %o is marked %o', (company, marks) => {
  const field = HeroFincorpEmploymentFields.find(({ name }) => name === 'company_name');
  expect(field?.brings?.('Infosys', {}, company as never)).toEqual(marks);
});
