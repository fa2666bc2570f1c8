/*
 * Checks the rules of `decision` and `shares` as plain functions, with no screen drawn and no
 * request made. The cases concentrate on the order in which decisions are tried, on ids and
 * percentages that come as text or as numbers, and on the exact data that the forms send.
 */
import { expect, test } from 'vitest';
import { decisionOf, isBreached } from './decision';
import { limited, managedPayout, proposal, spreadStored } from './shares';

test('who may approve depends on the list, the threshold and the role', () => {
  // The order of the rules shows in pairs of rows: 23 gives Submit even when breached, and 60 with
  // 65 turns from Approve to Recommend once the threshold is breached.
  const cases: [
    dmaCode: string,
    dmaStatus: string,
    isHead: boolean,
    isBreached: boolean,
    title: string,
    flag: string,
  ][] = [
    ['23', '23', false, true, 'Submit', 'Revised'],
    ['23', '23', true, false, 'Submit', 'Revised'],
    ['50', '21', false, true, 'Recommend', 'Recommended'],
    ['50', '21', true, true, 'Approve', 'Approved'],
    ['60', '65', false, false, 'Approve', 'Approved'],
    ['60', '65', false, true, 'Recommend', 'Recommended'],
    ['60', '61', false, false, 'Recommend', 'Recommended'],
    ['60', '60', true, false, 'Approve', 'Approved'],
    ['50', '21', false, false, 'Approve', 'Approved'],
  ];
  for (const [dmaCode, dmaStatus, isHead, isBreached, title, flag] of cases)
    expect(decisionOf({ dmaCode, dmaStatus, isHead, isBreached })).toMatchObject({ title, flag });
});

test('numbers decide on a breach, however they are written', () => {
  // Compared as text, "12" would sort before "9" and the first case would miss its breach. Equal
  // numbers are no breach, and neither is an absent or empty threshold.
  const breached = (percentage: string | number, threshold?: string | number) =>
    isBreached({ subproducts: [{ id: 1, category_name: 'Home Loan', percentage, threshold }] });
  expect([breached('12', '9'), breached(9, '12'), breached(12, 12), breached(12), breached(12, '')]).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
});

test('what is typed above the limit goes out as it is shown, what is stored stays', () => {
  const securities = { sub_product_id: '7', percentage: '60' };
  // Typed 60 becomes 50. With 60 stored it stays, although one is text and the other a number, as
  // both are compared as text. Sub-product 1 has no such limit.
  expect([limited(securities), limited(securities, 60), limited({ ...securities, sub_product_id: 1 })]).toEqual([
    50,
    '60',
    '60',
  ]);
});

test('a proposal names every sub-product', () => {
  const shares = [
    { sub_product_id: 7, percentage: '60' },
    { sub_product_id: 2, percentage: '10' },
  ];
  // The chosen shares come first in their own order, 60 cut to 50, then the rest with 0. The ids 7
  // and "7" must match, or sub-product 7 would be listed twice.
  expect(proposal({ mode: 'variable', shares, owner: '201' }, [{ id: 1 }, { id: 2 }, { id: '7' }])).toEqual({
    subproduct: [
      { sub_product_id: 7, percentage: 50 },
      { sub_product_id: 2, percentage: 10 },
      { sub_product_id: 1, percentage: 0 },
    ],
    owner_id: 201,
    commission_type: 'variable',
  });
});

test('another flat percentage begins with the managers that are stored', () => {
  const stored = [
    { id: 1, category_name: 'Home Loan', percentage: 12, reporting_s_id: '201', reporting_s_name: 'Neha' },
  ];
  // In fixed mode the flat 9 replaces the stored 12, while the manager is taken from the stored
  // row.
  const shares = spreadStored(stored)({ mode: 'fixed', flat: '9' });
  // Percentage and manager go out as numbers, "9" as 9 and "201" as 201; the owner comes from the
  // payout, not from the form.
  expect(managedPayout({ mode: 'fixed', shares }, { owner_id: 211 })).toEqual({
    subproduct: [{ sub_product_id: 1, percentage: 9, reporting_manager: 201, reporting_name: 'Neha' }],
    owner_id: 211,
    commission_type: 'fixed',
  });
});
