/*
 * Checks the owner tables against the real reducer. Every field of every root is filled with a
 * text naming its owner, one action runs, and counting those texts shows whose fields went. A last
 * test covers how a lead's record is normalized.
 */
import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import { asRestored, openLead, startLead } from './lead';
import type { Owner } from './owners';
import { owners, reducer } from './store';
import { openDma } from './users';

/** A state in which each field holds something of its owner's. */
const full = Object.fromEntries(
  Object.entries(owners).map(([root, table]) => [
    root,
    Object.fromEntries(Object.entries<Owner>(table).map(([field, owner]) => [field, [{ of: `the last ${owner}` }]])),
  ]),
);

const cases: [Owner, string, UnknownAction][] = [
  ['lead', 'begins', startLead()],
  ['lead', 'opens', openLead({ leadId: 8 })],
  ['partner', 'opens', openDma({ dmaId: 8 })],
];

for (const [owner, what, action] of cases)
  test(`nothing of a ${owner} survives when the next one ${what}, and all else stays`, () => {
    const store = configureStore({ reducer, preloadedState: full });
    // Splitting gives one piece more than there are matches, hence the 1 taken off.
    const count = (whose: Owner) => JSON.stringify(store.getState()).split(`the last ${whose}`).length - 1;
    // Fields of `user` are not counted, so this test says nothing about them.
    const others = (['lead', 'partner', 'list', 'device'] as const).filter(other => other !== owner);
    const before = others.map(count);
    // Without enough marked fields at the start, the zero below would prove nothing.
    expect(count(owner)).toBeGreaterThan(5);
    store.dispatch(action);
    expect(count(owner)).toBe(0);
    expect(others.map(count)).toEqual(before);
  });

test('a lead has one id, and its stages their codes, whatever its records call them', () => {
  const record = { id: 3, lead_id: 8, leadID: 8, leadMobile: '9876543210' };
  // `id` 3 is dropped along with `lead_id` and `leadID`; only `leadId` 8 is left.
  const { lead } = reducer(undefined, openLead({ ...record, leadId: 8 }));
  expect(lead.leadFlowData).toEqual({ leadId: 8, leadMobile: '9876543210' });
  // A device that was last used with an older version has the stages by their labels.
  const older = { leadStatus: 'Application Fulfillment', applicationStatus: 'Login', backUpdateStatus: '70' } as object;
  // Labels become codes, as 'Login' becomes '50', while '70' is a code already and stays as it is.
  expect(asRestored({ leadFlowData: older }).leadFlowData).toEqual({
    leadStatus: '70',
    applicationStatus: '50',
    backUpdateStatus: '70',
  });
});
