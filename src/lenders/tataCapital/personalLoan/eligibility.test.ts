/*
 * Pins down how decisions turn into offers: a pre-approved one goes first, the one by income
 * second, and only an explicit 'Declined' counts as a refusal.
 */
import { expect, test } from 'vitest';
import type { Terms } from '../../../core/requests/lenders/tataCapital';
import { firstOffer, salaryOffer } from './eligibility';

const no = { DECISION: 'Declined' };
const yes = { DECISION: 'Approved', 'APPROVED-IRR': 12 };

/**
 * Mirrors the nesting of a reply: the income decision lies on the outside, the pre-approved ones
 * in a list within it. Without arguments it has an empty list and no decision.
 */
const answer = (byIncome?: Terms, ...preApproved: Terms[]) => ({
  'APPLICANT-RESPONSE': [{ 'DECISION-RESPONSE': { ...byIncome, 'OTHER-ELIGIBLITY-DETAILS': preApproved } }],
});

test('only two refusals are one; a decision that is missing is none', () => {
  expect(firstOffer(answer(yes, yes))).toEqual({ kind: 'preApproved', terms: yes, isLast: false });
  expect(firstOffer(answer(no, yes))).toMatchObject({ kind: 'preApproved', isLast: true });
  expect(firstOffer(answer(yes, no))).toMatchObject({ kind: 'normal', terms: yes });
  expect(firstOffer(answer(no, no))).toBeUndefined();
  for (const half of [undefined, {}, answer(), { 'APPLICANT-RESPONSE': [] }])
    expect(firstOffer(half)).toEqual({ kind: 'preApproved', terms: undefined, isLast: false });

  expect(salaryOffer(answer(no))).toBeUndefined();
  expect(salaryOffer({})).toEqual({ kind: 'salary', terms: undefined });
});
