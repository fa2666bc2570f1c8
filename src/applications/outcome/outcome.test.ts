/*
 * Checks the bodies sent for closing and calling back, the fields of each outcome with their error
 * texts, and the guard against sending a payment twice. The earlier tests call the builders
 * directly. The last two replace fetch with a small server whose `paid` array shows how many
 * payments really arrived. They also use the real store, where recordPayment keeps what it sent,
 * so the order of the attempts matters.
 */
import { expect, test, vi } from 'vitest';
import { checkFields } from '../../core/form/checkFields';
import { sentValues, startValues } from '../../core/form/field';
import type { LeadFlowData } from '../../core/records/lead';
import { openLead } from '../../core/store/lead';
import { store } from '../../core/store/store';
import type { StageCode } from '../../core/tables/leadStages';
import { toLeads, toLenders } from './closing';
import { outcomeFields, outcomeOf } from './outcomeFields';
import { recordPayment } from './recordPayment';

const applications = [
  { id: 1, lead_id: 7, lender_id: 503 },
  { id: 2, lead_id: 7, lender_id: 568 },
];
/**
 * No disposition_id is given, so the one expected below must come from the call back itself. The
 * remark holds markup to show which body escapes it.
 */
const called = { disposition_reason: 41, date: '2027-04-01T17:00', remark: 'After <b>6</b> & later' };
const closed = { disposition_id: '2', disposition_reason: 21, remark: 'Low score' };

test('a call back moves no stage, whatever is known of it', () => {
  // The lenders' stage comes first and the lead's second, so one expectation covers both builders.
  const stageOf = (lead: LeadFlowData) => [
    toLenders(called, applications, lead, false).status,
    toLeads(called, lead, false).status,
  ];
  // 'all' in leadStatus is passed over: without isBulk the lead's stage is read from lead_status.
  expect(stageOf({ applicationStatus: '50', leadStatus: 'all', lead_status: '51' })).toEqual(['50', '51']);
  expect(stageOf({ applicationStatus: '', leadStatus: '0', lead_status: '70' })).toEqual([undefined, '70']);
  // With isBulk the second '50' comes from leadStatus, and lead_status may be missing.
  expect(stageOf({ applicationStatus: '50', leadStatus: '50', isBulk: true })).toEqual(['50', '50']);
  expect(stageOf({ lead_status: 'Under review' })).toEqual([undefined, undefined]);
  // '90' is the closed stage; sent with a call back it would close what is still to be called.
  expect(stageOf({ applicationStatus: '90', leadStatus: '90', lead_status: '90' })).toEqual([undefined, undefined]);
});

test('lenders hear of applications, the CRM of leads', () => {
  expect(toLenders(called, applications, {}, false)).toEqual({
    lender_id: [503, 568],
    disposition_id: '4',
    disposition_reason: 41,
    call_date: '04/01/2027 17:00:00',
    status: undefined,
    remark: 'After &lt;b&gt;6&lt;/b&gt; &amp; later',
  });
  // The same call back in the leads' shape: disposition_id as a number, the reason as text, the
  // remark as typed, and a single id wrapped in a list.
  expect(toLeads(called, { getLeadAllSelectedIds: 7 }, false)).toMatchObject({
    data: [7],
    disposition_id: 4,
    disposition_reason: '41',
    date: '04/01/2027 17:00:00',
    remark: called.remark,
  });
  expect(toLenders(closed, applications, {}, true)).toMatchObject({ status: '53', disposition_id: '2' });
  // toEqual treats an undefined `date` like a missing one, so this shows that closing names no
  // moment, not that the key is there.
  expect(toLeads(closed, { getLeadAllSelectedIds: [7, 8] }, true)).toEqual({
    data: [7, 8],
    status: '90',
    appsToUpdate: [],
    disposition_id: 2,
    disposition_reason: '21',
    remark: 'Low score',
    date: undefined,
  });
});

/**
 * Follows the form's own path from stage to outcome to fields, then gives one message for each
 * field that fails.
 */
const wordsFor = (stage: StageCode, values: object, record = {}) => {
  const fields = outcomeFields(outcomeOf(stage), record);
  // The given values are spread last, so they win over the start values taken from the record.
  const errors = checkFields(fields, { ...startValues(fields, record), ...values }) as Record<
    string,
    { message: string }
  >;
  return Object.fromEntries(Object.entries(errors).map(([name, { message }]) => [name, message]));
};

test('each outcome asks for its own facts, in its own words', () => {
  const record = { lender_name: 'HDFC Bank', loan_amount: 600000, bank_app_no: 'BL/2026' };
  // Nobody could mend here what the server knows.
  expect(wordsFor('50', {}, record)).toEqual({});
  // Without a record nothing is locked. The empty amount fails the number rule before `required`
  // is reached, and the hyphen in 'BL-1' is neither letter nor digit.
  expect(wordsFor('50', { loan_amount: '', bank_app_no: 'BL-1' })).toEqual({
    lender_name: 'Lender Name is Required.',
    loan_amount: 'Loan should be number',
    bank_app_no: 'Please Enter Valid Input.',
  });
  // '0' is a number, so it passes the first rule and fails at the minimum of 1.
  expect(wordsFor('51', { sanction_amount: '0' }, record)).toEqual({
    sanction_amount: 'Sanction Amount must be greater than or equal to 1!',
  });
  // The year has five digits, which isDate's pattern refuses. No disbursalType is given, so the
  // radio's start value, PARTIAL, applies.
  const paid = { sanction_amount: '5', disbursement_amount: '5', disbursement_date: '10000-01-01' };
  const invalid = 'Please enter a valid date';
  expect(wordsFor('52', { ...paid, lan: '' }, record)).toEqual({
    lan: 'LAN No is Required.',
    disbursement_date: invalid,
  });
  // The same empty LAN gets other words here, because a final payment turns the order of its first
  // two rules round.
  expect(wordsFor('52', { ...paid, lan: '', disbursalType: 'FULL' }, record)).toEqual({
    lan: 'Please Enter Valid Input.',
    disbursement_date: invalid,
  });
  const long = 'Invalid LAN no, enter the value less than 30 characters.';
  // 31 characters are the first length refused and 30 the last one taken.
  expect(wordsFor('54', { ...paid, lan: 'A'.repeat(31) }, record).lan).toBe(long);
  expect(wordsFor('54', { ...paid, lan: 'A'.repeat(30) }, record).lan).toBeUndefined();
});

test('numbers go out as numbers, a lender’s own in capitals', () => {
  const fields = outcomeFields('disbursal', {});
  // disbursalType is left out on purpose: the PARTIAL expected below comes from the field's own
  // start value.
  const values = { bank_app_no: 'bl7', lan: 'lan9', disbursement_amount: '75000' };
  expect(sentValues(fields, { ...startValues(fields, { loan_amount: '1,50,000' }), ...values })).toMatchObject({
    loan_amount: 150000,
    bank_app_no: 'BL7',
    lan: 'LAN9',
    disbursement_amount: 75000,
    disbursalType: 'PARTIAL',
  });
});

test.each([
  ['known', 'is lost', 'found', true],
  ['known', 'comes by halves', 'found', true, {}],
  ['unknown', 'is lost', 'left to its user to look for', false],
] as const)('with %s payments before it, one whose reply %s is %s, and not recorded twice', async (...asked) => {
  // The first three entries just fill the test's name. isKnown says whether earlier payments can
  // be read at the start, and `half` is a reply without a status.
  const [, , , isKnown, half] = asked;
  const paid: object[] = [];
  let isConnected = isKnown;
  // The POST stores the payment and then cuts the connection, so the sender can't learn that it
  // arrived. Opening lead 8 meanwhile shows that what was sent is kept apart from the lead in
  // hand.
  vi.stubGlobal('fetch', async (_: string, { method }: RequestInit) => {
    if (method === 'POST') {
      paid.push({ disbursement_amount: '150000' });
      isConnected = false;
      store.dispatch(openLead({ leadId: 8 }));
      if (half) return Response.json(half);
    }
    if (!isConnected) throw new TypeError('Failed to fetch');
    return Response.json({ status: true, data: { time_line: paid } });
  });
  const [application = {}] = applications;
  store.dispatch(openLead({ leadId: 7 }));
  const record = () => recordPayment(application, { disbursement_amount: 150000, disbursement_date: '2026-02-03' });
  expect(await record()).toBe(false);
  // The payment kept from the first attempt matches and the list can't be read, so nothing is
  // sent.
  expect(await record(), 'while nobody can look').toBe(false);
  isConnected = true;
  store.dispatch(openLead({ leadId: 7 }));
  // If 0 such payments were known before, the 1 found now must be this one, which gives true. If
  // the count before was unknown, the one found may be older, so the user is told to look.
  expect(await record()).toBe(isKnown);
  expect(paid).toHaveLength(1);
});

test('a payment that a colleague has recorded already is recorded once more only by whoever insists', async () => {
  const paid = [{ disbursement_amount: '150000' }];
  vi.stubGlobal('fetch', async (_: string, { method }: RequestInit) => {
    if (method === 'POST') paid.push({ disbursement_amount: '150000' });
    return Response.json({ status: true, data: { time_line: paid } });
  });
  // An id other than the 1 used above keeps this test clear of payments kept there.
  const record = (seen?: number) => recordPayment({ id: 31 }, { disbursement_amount: 150000 }, seen);
  // One equal payment exists and `seen` is 0, so the attempt stops. The length stands second in
  // the array and is therefore read after the attempt.
  expect([await record(), paid.length]).toEqual([false, 1]);
  // The kept payment has `before` at 1 and 1 is still found, so it isn't there yet; the user has
  // had a chance to look, and it is sent.
  expect([await record(), paid.length]).toEqual([true, 2]);
  // Both payments had been shown, so a third of the same amount goes out at once.
  expect([await record(2), paid.length]).toEqual([true, 3]);
});
