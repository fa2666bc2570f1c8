/*
 * Checks the instalment and the payout against worked amounts, with the cases of no interest and
 * no months.
 */
import { expect, test } from 'vitest';
import { disbursalOf, instalmentOf } from './offerMaths';

test.each([
  [200000, 18, 12, 18336],
  [500000, 18, 24, 24962],
  [120000, 0, 12, 10000],
  [120000, 18, 0, 0],
])('₹ %i at %i %% for %i months is %i a month', (amount, rate, months, emi) => {
  expect(instalmentOf(amount, { rate, months })).toBe(emi);
});

// In the second row the fee 2780.5 rounds to 2781. GST shown is 500.49, so 500; GST kept is
// 500.58, so 501, making 3282.
test.each([
  [200000, 2, { fee: 4000, gst: 720, kept: 4720, paid: 195280 }],
  [139025, 2, { fee: 2781, gst: 500, kept: 3282, paid: 135743 }],
  [500000, 3, { fee: 15000, gst: 2700, kept: 17700, paid: 482300 }],
  [500000, 0, { fee: 0, gst: 0, kept: 0, paid: 500000 }],
])('of ₹ %i a fee of %i %% is kept back, with its GST', (amount, fee, left) => {
  expect(disbursalOf(amount, { fee, gst: 18 })).toEqual(left);
});
