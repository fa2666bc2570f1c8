/*
 * Checks the rules of the insurance leads that work without a page: which fields a stage asks for,
 * what is sent, how a list is narrowed, what a card says and which sections a profile has. The
 * functions are called directly with small records, and no server is involved. Field names and
 * titles are compared in order, so moving a field or a section breaks a test, too.
 */
import { expect, test } from 'vitest';
import { checkFields } from '../../core/form/checkFields';
import { sentValues, startValues } from '../../core/form/field';
import { InsuranceLeadStatusIds as Status } from '../../core/tables/insurance';
import { cardOf, narrowedBy } from './listing';
import { profileOf } from './profile';
import { applicationStageFields, policyStageFields, shownDocuments } from './stageFields';

const namesOf = (fields: readonly { name: string }[]) => fields.map(({ name }) => name).join(' ');
/**
 * Just the ids and a status, so that any value a form requires is still missing.
 */
const policy = { policyId: 71, applicationId: 7, statusId: 15 };

test('each stage asks for its own, and only the adviser for the video and who checks it', () => {
  const adviser = { isEdit: true, isIFA: true };
  // The names are in the order of the form. An empty text means a stage that asks for nothing; 99
  // is among those.
  const asked: [number, string][] = [
    [Status.CLOSED, 'closeReason remarks'],
    [Status.PLVC_REJECTED, 'plvcRejectedReason remarks'],
    [Status.PAYMENT_DONE, 'insurerApplicationNo paymentReciept'],
    [Status.INITIATE_PLVC_COPS, 'paymentVideo copsExecId'],
    [Status.INITIATE_PLVC, ''],
    [99, ''],
  ];
  for (const [status, names] of asked)
    expect(namesOf(policyStageFields(status, policy, adviser)), `${status}`).toBe(names);
  // The same stage and right to edit as above, but without isIFA both fields are gone.
  expect(policyStageFields(Status.INITIATE_PLVC_COPS, policy, { isEdit: true, isIFA: false })).toEqual([]);
  // The numbers are types of documents. PolicyDocuments compares them strictly with a number, so
  // false matches no document.
  expect([99, Status.PAYMENT_VERIFIED, Status.INITIATE_PLVC].map(shownDocuments)).toEqual([14, 13, false]);
  const ofApplication = [Status.CLOSED, Status.RESEND_EMAIL, Status.PAYMENT_PENDING].map(applicationStageFields);
  // An application that is closed asks for an email as well, which a closed policy does not.
  expect(ofApplication.map(namesOf)).toEqual(['closeReason remarks email', 'email', '']);
});

test('an issued policy needs all its data, in possible numbers and days, and sends them as such', () => {
  const fields = policyStageFields(Status.POLICY_ISSUED, policy, {});
  const messagesFor = (record: object) =>
    Object.values(checkFields(fields, startValues(fields, { ...record }))).map(error => (error as Error).message);
  // One message for each of the seven values that the record below fills in.
  expect(messagesFor(policy)).toHaveLength(7);
  // Numbers come as text from typing and as numbers from a record; both have to pass.
  const issued = {
    policyNumber: 'P-1',
    issueDate: '2026-03-05',
    sumAssured: '500000',
    policyTerm: '20',
    premiumPaymentTerm: 10,
    premiumFrequency: 'yearly',
    premiumAmount: '24500',
  };
  expect(messagesFor(issued)).toEqual([]);
  // 101 and 0 lie one step outside the range from 1 to 100.
  expect(messagesFor({ ...issued, issueDate: '2999-01-01', policyTerm: '101', premiumPaymentTerm: 0 })).toEqual([
    'Date cannot be in the future',
    'Policy Term must be at most 100',
    'Premium Payment Term must be at least 1',
  ]);
  // Midnight in India is 18:30 of the day before in UTC, here 2026-03-04T18:30:00.000Z. A day that
  // was typed and an instant from the server must both be sent as this.
  const begin = new Date('2026-03-05T00:00+05:30').toISOString();
  for (const issueDate of ['2026-03-05', begin])
    expect(sentValues(fields, startValues(fields, { ...issued, issueDate }))).toMatchObject({
      issueDate: begin,
      sumAssured: 500000,
      policyTerm: 20,
      premiumAmount: 24500,
    });
});

test('a list is narrowed by names, and by nothing without any', () => {
  // An empty choice within a list is dropped, and a filter that has nothing left loses its key.
  expect(narrowedBy({ city: ['Pune', '', 'Nashik'], status: [], fromDate: '' })).toEqual({
    city: 'Pune, Nashik',
    filterFlag: true,
  });
  expect(narrowedBy({ city: [], toDate: '' })).toEqual({});
});

test('a campaign’s lead names its agent, any other its owner', () => {
  // The owner is the last fact of a card, unless it is empty and dropped.
  const lastFact = (lead: object) => cardOf({ id: 7, leadOwner: 'Meera', ...lead }).facts.at(-1)?.text;
  expect(lastFact({ lead_status: 'Payment' })).toBe('Lead Owner: Meera');
  expect(lastFact({ lead_status: 'Campaign', agent_id: 42 })).toBe('Agent ID: 42 (Meera)');
  // An agent '0' counts as none. With no category or city either, the card has no facts left.
  expect(lastFact({ lead_status: 'Campaign', agent_id: '0' })).toBeUndefined();
});

test('the profile has the life assured once his details are whole, and of half an application what there is', () => {
  const titlesOf = (application: object) => profileOf({}, application as never).map(({ title }) => title);
  // The time of birth is 18:30 UTC on the last day of 1989, which in India is already the first of
  // January 1990.
  const names = { first_name: 'Zoya', last_name: 'Mulla', dob: '1989-12-31T18:30:00Z', gender: 'female' };
  const basicDetails = { ...names, mobile_no: 9822610141, email: 'a@b.in' };
  const own = { applicationMaster: { policyProposedFor: 'self' }, proposer: { basicDetails } };
  expect(titlesOf(own)).toEqual([undefined, 'Details of Proposer', 'Basic Details of Assured']);
  expect(profileOf({}, own as never).at(-1)?.rows).toContainEqual(['Date of Birth', '01 January 1990']);
  // For a spouse the assured's own record counts. It is absent here, and the proposer's must not
  // stand in for it.
  expect(titlesOf({ ...own, applicationMaster: { policyProposedFor: 'spouse' } })).toHaveLength(2);
  expect(titlesOf({})).toHaveLength(2);
});
