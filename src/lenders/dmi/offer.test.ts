/*
 * Checks how an offer's bands, a saved choice and the lender's fee turn into the terms that are
 * shown and sent. Most cases share an offer of two bands that meet at 500,000, so that amount
 * belongs to both.
 */
import { expect, test } from 'vitest';
import { choose, firstChoice, offerDetailsOf, offerIn, termsOf } from './offer';

const band = (min_amount: number, max_amount: number, roi: number, min_tenor: number, max_tenor: number) => ({
  min_amount,
  max_amount,
  roi,
  min_tenor,
  max_tenor,
});
const bands = [band(100000, 500000, 20, 12, 24), band(500000, 1000000, 18, 24, 36)];
const offer = offerIn(bands);

test('terms are those of the amount’s own band', () => {
  // Nothing was saved, so the highest amount is taken, with the shorter tenure of its band.
  expect(firstChoice(offer, {})).toEqual({ selected_offer_amount: 1000000, selected_loan_tenure: 24, band: 1 });
  // The choice was saved by the other band's rate.
  const saved = { selected_offer_amount: 300000, selected_loan_tenure: 36, req_loan_rate: 18 };
  // 300,000 lies in the first band, which has 12 and 24 months. The saved 36 isn't among them and
  // gives way to 12.
  const choice = firstChoice(offer, saved);
  expect(choice).toMatchObject({ selected_loan_tenure: 12, band: 0 });
  // The rate comes from the band, 20, although 18 was saved.
  expect(termsOf(offer, choice, saved)).toMatchObject({ months: 12, rate: 20 });
  // Both bands know 24 months; the later one has the amount that they share.
  expect(choose(offer, 500000, { selected_loan_tenure: 24, band: 0 })).toMatchObject({
    selected_loan_tenure: 24,
    band: 1,
  });
});

test('an amount that is not offered any more gives way to the most that is', () => {
  // One amount lies below the least of the first band, the other above the most of the last.
  for (const selected_offer_amount of [50000, 2000000])
    expect(firstChoice(offer, { selected_offer_amount })).toMatchObject({ selected_offer_amount: 1000000, band: 1 });
});

test('an amount between two bands keeps the last terms', () => {
  const gap = offerIn([band(100000, 200000, 20, 12, 24), band(300000, 400000, 18, 24, 36)]);
  // No band holds 250,000, so the last band, 0, stays, and with it the 24 months that it knows.
  expect(choose(gap, 250000, { selected_loan_tenure: 24, band: 0 })).toMatchObject({ band: 0 });
});

test('a fee is three per cent unless the lender says otherwise, also that there is none', () => {
  // The amounts only have to make a valid row: one without a highest amount or a shortest tenure
  // would be dropped, and its fee with it.
  const feeOf = (processing_fee_percentage: string | number | null) =>
    offerIn([{ ...band(1, 2, 3, 4, 5), processing_fee_percentage }]).fee;
  // The string '0' is truthy and so counts as a fee of nothing, while the number 0, null and the
  // empty string fall back to 3.
  expect([feeOf(null), feeOf(0), feeOf(''), feeOf('0'), feeOf('2.5')]).toEqual([3, 3, 3, 0, 2.5]);
});

test('without bands what was saved holds; a refusal keeps nothing but its reason', () => {
  // A reply that isn't a list of rows yields no bands, so the rate and the fee are read from what
  // was saved.
  const none = offerIn({ half: 'a reply' });
  const saved = { selected_offer_amount: 500000, selected_loan_tenure: 24, req_loan_rate: 18, processing_fee: 3 };
  const choice = firstChoice(none, saved);
  const accepted = offerDetailsOf({ ...choice, is_offer_accepted: true }, termsOf(none, choice, saved));
  // The fee is 3 per cent of 500,000, which is 15,000, and 18 per cent tax on that adds 2,700:
  // 17,700 in all. The instalment is that of 24 months at 1.5 per cent a month.
  expect(accepted).toMatchObject({ emi_amount: 24962, processing_fee_amount: 17700, req_loan_rate: 18 });
  const refused = { ...choice, is_offer_accepted: false, offer_rejection_reason: 'Too dear' };
  expect(offerDetailsOf(refused, termsOf(none, choice, saved))).toEqual({
    is_offer_accepted: false,
    offer_rejection_reason: 'Too dear',
  });
  // With neither bands nor a saved amount there is nothing to choose, not even a tenure.
  expect(firstChoice(none, {})).toEqual({});
});
