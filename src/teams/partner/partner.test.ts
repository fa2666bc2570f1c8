/*
 * Pins down which action a partner is offered and what the server is told when he is closed or
 * called back. Both tested functions work from their arguments alone, so no store or server is set
 * up.
 */
import { expect, test } from 'vitest';
import { toPartner } from './closing';
import { nextActionOf } from './nextAction';

/**
 * Gives just the action's text, or undefined without one. The cast lets numeric statuses through
 * as well as strings.
 */
const textFor = (status: unknown, tag?: string, bucket?: string, role = 'BM') =>
  nextActionOf({ status: status as string }, { tag }, bucket, role)?.text;

test('what comes next follows from the status, and before the payout from what is known of the partner', () => {
  expect(nextActionOf({ status: 13 }, {})).toMatchObject({ path: '/kyc', kycStep: 'KYC4' });
  // The number 22 among the strings checks that both forms find the same entry.
  for (const status of ['21', 22, '24', '60', '61', '65', '66']) {
    expect(textFor(status), String(status)).toBe('Initiate Due Diligence');
    expect(textFor(status, 'Due Diligence Initiated')).toBe('Update Due Diligence Status');
    expect(textFor(status, 'Negative Profile')).toBe('View Proposed Payout');
    // An unknown tag must give no action, not fall back to the first one.
    expect(textFor(status, 'Something else')).toBeUndefined();
  }
  expect(textFor('45')).toBeUndefined();
});

test('nothing is offered where somebody else acts next', () => {
  expect(textFor('71', '', '71')).toBe('Proceed To E-Sign');
  // Status 71 has an action of its own, so undefined here can only come from the bucket.
  for (const bucket of ['91', '100', '101', '110']) expect(textFor('71', '', bucket)).toBeUndefined();
  // Status 80 offers nothing itself, which leaves room for the retrigger, and only for COPS.
  expect(textFor('80', '', '76', 'COPS')).toBe('Retrigger E-Sign');
  expect(textFor('80', '', '76', 'BM')).toBeUndefined();
  // The status's own action wins over the retrigger, even in the expired bucket.
  expect(textFor('71', '', '76', 'COPS')).toBe('Proceed To E-Sign');
});

test('a partner is closed or blacklisted by the disposition, and a call back leaves him where he is', () => {
  const closing = { disposition_id: '3', disposition_reason: 31, remark: 'Moved abroad' };
  // Reason '3' is sent as the number 3, and as it isn't 8 the status becomes '90'.
  expect(toPartner(closing, 7, { status: '21' }, true)).toEqual({
    data: [7],
    status: '90',
    disposition_id: 3,
    disposition_reason: '31',
    remark: 'Moved abroad',
    date: undefined,
  });
  // Reason 8 is the one that blacklists, hence '16'.
  expect(toPartner({ ...closing, disposition_id: 8 }, 7, {}, true).status).toBe('16');
  // Without a chosen disposition, a call back sends 4 and keeps status 21, as text.
  const call = { date: '2027-04-01T17:00', remark: 'On holiday' };
  expect(toPartner(call, 7, { status: 21 }, false)).toMatchObject({
    status: '21',
    disposition_id: 4,
    disposition_reason: '',
    date: '04/01/2027 17:00:00',
  });
  expect(toPartner(call, 7, {}, false).status).toBeUndefined();
});
