import { configureStore } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import type { Id } from '../records/common';
import { aboutLead, endRegistration, patchDmaFlow, patchRegistration, registrationInHand } from './flows';
import { activeLender, type LeadState, lead, openLead, startLead } from './lead';
import type { RootState } from './store';
import { aadhaarName, dmaAbout, openDma, setUserDetails, users } from './users';

test('another partner begins with nothing of the last one, in the same list', () => {
  const store = configureStore({ reducer: { users: users.reducer, lead: lead.reducer } });
  const run = (thunk: ReturnType<typeof patchDmaFlow>) => thunk(store.dispatch, () => store.getState() as RootState);
  const inHand = () => registrationInHand(store.getState().users);

  store.dispatch(setUserDetails({ id: 201 }));
  run(patchDmaFlow({ dmaCode: '1,2', update: 3 }));
  store.dispatch(openDma({ dmaId: 1, dmaMobile: '9876500009' }));
  run(patchDmaFlow({ Is_blacklisted: true }));
  run(patchRegistration({ pan: 'ABCPV1234F' }));
  store.dispatch(dmaAbout({ pan: 'ABCPV1234F' }));
  run(patchDmaFlow({ typed: { kyc: { first_name: 'Ravi' } } }));
  store.dispatch(aadhaarName('Ravi kumar'));
  // An address may bring the same id as a text.
  run(patchDmaFlow({ dmaId: '1' }));
  store.dispatch(openDma({ dmaId: 1 }));
  expect(inHand()).toMatchObject({ pan: 'ABCPV1234F' });
  expect(store.getState().users).toMatchObject({
    dmaFlow: { typed: { kyc: { first_name: 'Ravi' } } },
    aadhaarName: 'Ravi kumar',
  });

  store.dispatch(openDma({ dmaId: 2 }));
  expect(JSON.parse(JSON.stringify(store.getState().users.dmaFlow))).toEqual({ dmaCode: '1,2', update: 3, dmaId: 2 });
  expect(store.getState().users.dmaAbout).toBeUndefined();
  expect(store.getState().users.aadhaarName).toBeUndefined();
  expect(inHand()).toBeUndefined();
  // A reply about the last one comes late.
  run(patchDmaFlow({ dmaId: 1, dmaStatus: '10' }));
  expect(store.getState().users.dmaFlow).not.toHaveProperty('dmaStatus');
  run(patchRegistration({ entityType: 'firm' }));
  // The save of the last one is answered only now.
  run(endRegistration(1));
  expect(inHand()).toEqual({ entityType: 'firm', dmaId: 2 });
  run(endRegistration('2'));
  expect(inHand()).toBeUndefined();

  // Back from him, the first one has what was typed for him, and only he.
  store.dispatch(openDma({}));
  expect(store.getState().users.dmaFlow?.typed).toBeUndefined();
  store.dispatch(openDma({ dmaId: '1' }));
  expect(store.getState().users.dmaFlow?.typed).toEqual({ kyc: { first_name: 'Ravi' } });
});

test('a lead that is opened once more keeps what was typed into its forms, another one gets nothing of it', () => {
  const typed = { step2: { name: 'Asha' } };
  const open = (state: LeadState | undefined, record: { leadId: Id; typed?: typeof typed }) =>
    lead.reducer(state, openLead(record));
  const ticks = [{ id: 503 }];
  const first = lead.reducer(open(undefined, { leadId: 7, typed }), activeLender(ticks));
  expect(open(first, { leadId: '7' }).leadFlowData).toEqual({ leadId: '7', typed });
  expect(open(first, { leadId: 7 }).activeLender).toEqual(ticks);
  expect(open(first, { leadId: 8 }).leadFlowData).toEqual({ leadId: 8 });
  expect(open(first, { leadId: 8 })).not.toHaveProperty('activeLender');
  // The way back leads over a list.
  const list = lead.reducer(first, startLead({ leadStatus: 'all' }));
  expect(list.leadFlowData).toEqual({ leadStatus: 'all' });
  expect(open(list, { leadId: 7 }).leadFlowData).toEqual({ leadId: 7, typed });
  expect(open(list, { leadId: 8 }).leadFlowData).toEqual({ leadId: 8 });
});

test('a record that names another lead counts as none', () => {
  const reply = { lead_id: 7, type: 'VERIFY_LEAD' };
  expect(aboutLead(reply, '7')).toBe(reply);
  expect(aboutLead(reply, 8)).toBeUndefined();
  const application = { id: 8, lead_id: 7 };
  expect(aboutLead(application, 8)).toBeUndefined();
  const unnamed = { scoreType: 'Both' };
  expect(aboutLead(unnamed, 8)).toBe(unnamed);
});
