/*
 * Pins down the sums, the split of the tax and the choice of payer in paymentDetails. Only the
 * keys that a case lists are compared, so each names just what it is about.
 */
import { expect, test } from 'vitest';
import type { Purpose } from '../../core/payments/keptPayment';
import { paymentDetails } from './charges';

/**
 * One charge is text and the other a number, so both forms are tried.
 */
const homepage = { cibil_report_charges: '499', digio_charges: 500 };

// For a report, 18% of 499 is 89.82, which makes 588.82, or halves of 44.91 within one state.
test.each<[words: string, charged: Purpose['charged'], states: (string | undefined)[], says: object]>([
  ['a report, to the paisa', 'cibil', ['Maharashtra', 'Gujarat'], { amount: 588.82, IGST: 89.82, CGST: 0, SGST: 0 }],
  ['within one state', 'cibil', ['Maharashtra', 'MAHARASHTRA'], { amount: 588.82, IGST: 0, CGST: 44.91, SGST: 44.91 }],
  ['a state that nobody knows', 'cibil', [undefined, undefined], { amount: 588.82, IGST: 89.82 }],
  ['an e-sign has its own tax', 'digio', ['Goa', 'Kerala'], { amount: 500, cibil_report_charges: 500, IGST: 90 }],
  ['an e-sign within one state', 'digio', ['Goa', 'Goa'], { amount: 500, IGST: 0, CGST: 45, SGST: 45 }],
])('%s', (_, charged, [state, customerState], says) => {
  const check = { checkScoreBody: { state: customerState } };
  expect(paymentDetails(charged, { users: { homepage, user_details: { state } }, check })).toMatchObject(says);
});

test('the customer who is checked pays, not the lead that was open before', () => {
  const lead = { first_name: 'Ramesh', pan_no: 'BHTPP4410L', mobile_no: '9890155620', email: 'ramesh@example.in' };
  const checkScoreBody = { first_name: 'Savita', pan: 'BQWPS1234K', mobile_no: '9822011223' };
  const details = paymentDetails('cibil', { users: {}, lead, check: { checkScoreBody } });
  // The check has no email while the lead has one: the empty username proves that single gaps
  // aren't filled from the lead.
  expect(details).toMatchObject({
    customer_name: 'Savita',
    customer_pan: 'BQWPS1234K',
    customer_mobile: '9822011223',
    username: '',
    amount: Number.NaN,
  });
});
