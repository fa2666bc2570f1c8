/*
 * Checks that records of one partner or lead never mix with those of the next. The first test runs
 * the thunks of `flows` by hand against a store of two slices, and its steps build on each other;
 * the others call the lead reducer and `aboutLead` directly.
 */
import { configureStore } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import type { Id } from '../records/common';
import { aboutLead, endRegistration, patchDmaFlow, patchRegistration, registrationInHand } from './flows';
import { type LeadState, lead, openLead, setActiveLender } from './lead';
import type { RootState } from './store';
import { openDma, setAadhaarName, setDmaAbout, setUserDetails, users } from './users';

test('another partner begins with nothing of the last one, in the same list', () => {
  const store = configureStore({ reducer: { users: users.reducer, lead: lead.reducer } });
  // A thunk gets its `dispatch` and `getState` here directly. The cast is needed because this
  // store has only two of the roots.
  const run = (thunk: ReturnType<typeof patchDmaFlow>) => thunk(store.dispatch, () => store.getState() as RootState);
  const inHand = () => registrationInHand(store.getState().users);

  store.dispatch(setUserDetails({ id: 201 }));
  // No partner is open yet, so there is no known id to differ from and the patch is taken.
  run(patchDmaFlow({ dmaCode: '1,2', update: 3 }));
  store.dispatch(openDma({ dmaId: 1, dmaMobile: '9876500009' }));
  run(patchDmaFlow({ Is_blacklisted: true }));
  run(patchRegistration({ pan: 'ABCPV1234F' }));
  store.dispatch(setDmaAbout({ pan: 'ABCPV1234F' }));
  store.dispatch(setAadhaarName('Ravi kumar'));
  // An address may bring the same id as a text.
  run(patchDmaFlow({ dmaId: '1' }));
  // Ids are compared as text: '1' and 1 are the same partner, so his registration and name stay.
  store.dispatch(openDma({ dmaId: 1 }));
  expect(inHand()).toMatchObject({ pan: 'ABCPV1234F' });
  expect(store.getState().users.aadhaarName).toBe('Ravi kumar');

  store.dispatch(openDma({ dmaId: 2 }));
  // `dmaCode` and `update` outlive the change of partner, `Is_blacklisted` does not. The round
  // trip through JSON leaves out keys that are undefined.
  expect(JSON.parse(JSON.stringify(store.getState().users.dmaFlow))).toEqual({ dmaCode: '1,2', update: 3, dmaId: 2 });
  expect(store.getState().users.dmaAbout).toBeUndefined();
  expect(store.getState().users.aadhaarName).toBeUndefined();
  expect(inHand()).toBeUndefined();
  // A reply about the last partner comes late.
  run(patchDmaFlow({ dmaId: 1, dmaStatus: '10' }));
  expect(store.getState().users.dmaFlow).not.toHaveProperty('dmaStatus');
  run(patchRegistration({ entityType: 'firm' }));
  // The save of the last partner's registration is answered only now.
  run(endRegistration(1));
  // Ending registration 1 finds one marked 2 and returns early; '2' then matches it as text.
  expect(inHand()).toEqual({ entityType: 'firm', dmaId: 2 });
  run(endRegistration('2'));
  expect(inHand()).toBeUndefined();
});

test('a lead that is opened once more keeps its ticks, another one gets nothing of them', () => {
  const open = (state: LeadState | undefined, leadId: Id) => lead.reducer(state, openLead({ leadId }));
  const ticks = [{ id: 503 }];
  const first = lead.reducer(open(undefined, 7), setActiveLender(ticks));
  // Lead 7 opened again as '7' keeps its ticks, since `begin` compares both ids as text.
  expect(open(first, '7').activeLender).toEqual(ticks);
  expect(open(first, 8)).not.toHaveProperty('activeLender');
});

test('a record that names another lead counts as none', () => {
  const reply = { lead_id: 7, type: 'VERIFY_LEAD' };
  expect(aboutLead(reply, '7')).toBe(reply);
  expect(aboutLead(reply, 8)).toBeUndefined();
  const application = { id: 8, lead_id: 7 };
  // `lead_id` outranks `id`: this record is application 8 of lead 7, so it is not about lead 8.
  expect(aboutLead(application, 8)).toBeUndefined();
  const unnamed = { scoreType: 'Both' };
  expect(aboutLead(unnamed, 8)).toBe(unnamed);
});
