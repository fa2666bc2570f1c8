import { expect, test, vi } from 'vitest';
import { encryptText } from '../base/cipher';
import { openDma } from './flows';
import { leadFlow, startLead } from './lead';
import { language } from './oneTimeScreen';
import { resetAll } from './put';
import { changeToken } from './users';

const entries = ['app', 'oneTimeScreen', 'users', 'lead', 'dma', 'pageState'].map(root => `root.v1.${root}`);

async function restart() {
  vi.resetModules();
  return await import('./store');
}

test('a session survives a restart encrypted; a damaged root takes no other with it', async () => {
  const first = await restart();
  first.store.dispatch(changeToken('secret-token'));
  first.store.dispatch(language({ id: 2, code: 'hi', name: 'हिन्दी' }));
  first.store.dispatch(leadFlow({ leadId: 7 }));
  first.snapshot.flush();
  for (const entry of entries) expect(localStorage.getItem(entry) ?? '').not.toContain('secret-token');

  const second = await restart();
  expect(second.store.getState().users.user_details?.access_token).toBe('secret-token');
  expect(second.store.getState().oneTimeScreen.language?.name).toBe('हिन्दी');

  localStorage.setItem('root.v1.users', encryptText('{"half'));
  const third = await restart();
  expect(third.store.getState().users).toEqual({ user_details: { access_token: '' } });
  expect(third.store.getState().lead.leadFlowData).toEqual({ leadId: 7 });
  expect(third.store.getState().oneTimeScreen.language?.code).toBe('hi');
});

test('signing out resets the session and keeps the language; the purged snapshot holds the reset state', async () => {
  const { store, snapshot } = await restart();
  store.dispatch(changeToken('secret-token'));
  store.dispatch(resetAll());
  snapshot.purge();
  snapshot.flush();
  const { store: next } = await restart();
  expect(next.getState().users).toEqual({ user_details: { access_token: '' } });
  expect(next.getState().lead).toMatchObject({ pageSize: 10, pageId: 1, searchTerm: '' });
  expect(next.getState().oneTimeScreen.language?.code).toBe('hi');
});

test('another lead begins with nothing of the last one', async () => {
  const { store } = await restart();
  store.dispatch(leadFlow({ leadId: 7, leadMobile: '9876543210' }));
  store.dispatch({ type: 'lead/leadBureauCustomer', payload: { leadMobile: '9876543210', scoreType: 'Both' } });
  store.dispatch(startLead());
  expect(store.getState().lead.leadFlowData).toEqual({});
  expect(store.getState().lead.leadBureauCustomerData).toEqual({ scoreType: 'Both' });
});

test('what is told of a partner comes too late when another one has been opened', async () => {
  const { store } = await restart();
  const tell = (id: number) => {
    const meta = { arg: { param: id } };
    store.dispatch({ type: 'api/dma/about/fulfilled', payload: { data: { pan: `PAN of ${id}` } }, meta });
  };
  store.dispatch(openDma({ dmaId: 8 }));
  tell(8);
  tell(7);
  expect(store.getState().users.dmaAbout).toEqual({ pan: 'PAN of 8' });
});
