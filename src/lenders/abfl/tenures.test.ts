/*
 * Checks how the slabs of an offer become tenures, and amounts become choices, on one offer whose
 * slabs for 12 months leave a gap between 5000 and 7000.
 */
import { expect, test } from 'vitest';
import { choose, firstChoice, type Tenure, tenuresOf } from './tenures';

const slab = (tenure: number | string, minAmount: number, maxAmount: number, interest: number) => ({
  tenure,
  minAmount,
  maxAmount,
  interest,
});
/**
 * The 12 months come twice with another tenure in between, and 24 is a text: grouping and
 * conversion are both put to the test.
 */
const offer = {
  offerID: 'A',
  slabs: [slab(12, 1000, 5000, 18), slab('24', 1000, 9000, 19), slab(12, 7000, 9000, 16), slab(36, 2000, 8000, 20)],
};
const tenures = tenuresOf(offer);
const [twelve] = tenures as [Tenure];

test('an offer is grouped by tenure, and its last one comes first with all it gives', () => {
  expect(tenures.map(({ id, months, least, most }) => [id, months, least, most])).toEqual([
    [1, 12, 1000, 9000],
    [2, 24, 1000, 9000],
    [3, 36, 2000, 8000],
  ]);
  expect(firstChoice(offer, tenures)).toEqual({ offer_id: 3, amount: 8000, slab: 0 });
  // Without interest the rate is NaN, which fails the test for 0 or more, so the slab is dropped
  // and its tenure with it.
  expect(tenuresOf({ offerID: 'B', slabs: [{ tenure: 12, minAmount: 1, maxAmount: 2 }] })).toEqual([]);
});

test('between two slabs the terms stay as they were', () => {
  // 6000 lies in neither slab and keeps the former 1, while 5000 is the upper end of slab 0 and
  // still belongs to it.
  expect([7000, 6000, 5000].map(amount => choose(twelve, amount, 1).slab)).toEqual([1, 1, 0]);
});

test('a saved choice comes back with the terms of its amount, unless the offer is another one', () => {
  const saved = { offerID: 'A', amount: 6000, tenure: 12, interest: 16 };
  expect(firstChoice(offer, tenures, saved)).toEqual({ offer_id: 1, amount: 6000, slab: 1 });
  expect(firstChoice(offer, tenures, { ...saved, amount: 3000 })).toMatchObject({ amount: 3000, slab: 0 });
  // Each change breaks one condition alone: another offer, a tenure that isn't offered, an amount
  // above 9000.
  for (const other of [{ offerID: 'B' }, { tenure: 48 }, { amount: 99000 }])
    expect(firstChoice(offer, tenures, { ...saved, ...other })).toMatchObject({ offer_id: 3, amount: 8000 });
});
