/*
 * Drives the store and its snapshot through restarts, sign-outs and tabs that write side by side.
 * `restart` loads the modules anew over the same browser storage, while a store loaded earlier
 * lives on, so two of them act as two tabs. Actions imported here work on each store, as reducers
 * match them by type. Order counts: the second test expects the language that the first one
 * stored.
 */
import { expect, test, vi } from 'vitest';
import { encryptText } from '../base/cipher';
import { openLead, setLeadFlow } from './lead';
import { setLanguage } from './oneTimeScreen';
import { setPageState } from './pageState';
import { resetAll } from './put';
import { keepPayment, openDma, setToken, setUserDetails } from './users';

const entries = ['app', 'oneTimeScreen', 'users', 'lead', 'dma', 'pageState'].map(root => `root.v1.${root}`);

// Each restart loads the store's code anew, which takes a while on a busy machine.
vi.setConfig({ testTimeout: 30_000 });

async function restart() {
  vi.resetModules();
  return await import('./store');
}

test('a session survives a restart encrypted; a damaged root takes no other with it', async () => {
  const first = await restart();
  first.store.dispatch(setToken('secret-token'));
  first.store.dispatch(setLanguage({ id: 2, code: 'hi', name: 'हिन्दी' }));
  first.store.dispatch(setLeadFlow({ leadId: 7 }));
  first.snapshot.flush();
  for (const entry of entries) expect(localStorage.getItem(entry) ?? '').not.toContain('secret-token');

  const second = await restart();
  expect(second.store.getState().users.user_details?.access_token).toBe('secret-token');
  expect(second.store.getState().oneTimeScreen.language?.name).toBe('हिन्दी');

  // This decrypts well, but `JSON.parse` throws on the cut text, so `decode` gives undefined and
  // users start from their initial state.
  localStorage.setItem('root.v1.users', encryptText('{"half'));
  const third = await restart();
  // The tab's own copy of users can still be read, yet `restore` takes only lead, partner and list
  // fields from it, and `user_details` is the user's.
  expect(third.store.getState().users).toEqual({ user_details: { access_token: '' } });
  expect(third.store.getState().lead.leadFlowData).toEqual({ leadId: 7 });
  expect(third.store.getState().oneTimeScreen.language?.code).toBe('hi');
});

test('signing out resets the session and keeps the language; the purged snapshot holds the reset state', async () => {
  const { store, snapshot } = await restart();
  store.dispatch(setToken('secret-token'));
  store.dispatch(resetAll());
  // The purge empties `written`, so the flush counts every root as changed, also those that the
  // reset left as they were.
  snapshot.purge();
  snapshot.flush();
  const { store: next } = await restart();
  expect(next.getState().users).toEqual({ user_details: { access_token: '' } });
  expect(next.getState().lead).toMatchObject({ followUpDate: '' });
  expect(next.getState().oneTimeScreen.language?.code).toBe('hi');
});

test('a reload finds what its tab was working on, and nobody else does', async () => {
  const first = await restart();
  first.store.dispatch(setUserDetails({ id: 201, access_token: 'one' }));
  first.store.dispatch(openLead({ leadId: 7 }));
  first.store.dispatch(setPageState({ pageKey: 'details', data: { leadId: 7 } }));
  first.snapshot.flush();
  // Without copies in sessionStorage the next start is a fresh tab: it takes the device's roots
  // for its own and copies them.
  sessionStorage.clear();
  await restart();

  const inOtherTab = (root: string, state: object) =>
    localStorage.setItem(`root.v1.${root}`, encryptText(JSON.stringify(state)));
  inOtherTab('lead', { leadFlowData: { leadId: 8 }, selectedLender: [{ id: 80 }], productFlowData: { id: 1 } });
  inOtherTab('users', { user_details: { id: 201, access_token: 'two' } });
  inOtherTab('pageState', { details: { leadId: 8 } });
  const { users, lead, pageState } = (await restart()).store.getState();
  expect(pageState.details).toEqual({ leadId: 7 });
  expect(users.user_details?.access_token).toBe('two');
  expect(JSON.parse(JSON.stringify(lead))).toMatchObject({ leadFlowData: { leadId: 7 }, productFlowData: { id: 1 } });
  // The tab's copy has no lender, and that overrides the device's: lender 80 belongs to lead 8.
  expect(lead.selectedLender).toBeUndefined();

  // Copies are kept by user id. User 202 has none here, so the device's lead 8 counts.
  inOtherTab('users', { user_details: { id: 202 } });
  expect((await restart()).store.getState().lead.leadFlowData).toEqual({ leadId: 8 });
});

test('a tab writes nothing old over what another one has found out of the user', async () => {
  const paying = await restart();
  const other = await restart();
  paying.store.dispatch(
    keepPayment({ purpose: 'eSign', order: { order_id: 'o1', payment_id: 'p1', razorpay_signature: 's1' } }),
  );
  paying.snapshot.flush();
  sessionStorage.clear();
  // Round 7 decodes what the paying tab wrote. Round 8 finds its own last text on the device and
  // must take the payment from the remembered `all`, since this tab's state never had it.
  for (const dmaId of [7, 8]) {
    other.store.dispatch(openDma({ dmaId }));
    other.snapshot.flush();
  }
  expect((await restart()).store.getState().users).toMatchObject({
    payments: { eSign: { order_id: 'o1' } },
    dmaFlow: { dmaId: 8 },
  });
});

test('what the browser empties while the app is open is there again with the next change', async () => {
  localStorage.clear();
  // The first round starts without a session mark on the device, the second with the one that the
  // purge below has set.
  for (const leadId of [7, 8]) {
    const { store, snapshot } = await restart();
    store.dispatch(setUserDetails({ id: 201, access_token: 'one' }));
    store.dispatch(openLead({ leadId }));
    snapshot.flush();
    localStorage.clear();
    sessionStorage.clear();
    // Only the language changes now. Users and lead return because `sessionNow` misses the mark
    // and calls `storage.putBack` before the write.
    store.dispatch(setLanguage({ id: 2, code: 'hi', name: 'हिन्दी' }));
    snapshot.flush();
    const next = await restart();
    expect(next.store.getState()).toMatchObject({
      oneTimeScreen: { language: { code: 'hi' } },
      users: { user_details: { access_token: 'one' } },
      lead: { leadFlowData: { leadId } },
    });
    // From now on the device names its session.
    next.snapshot.purge();
  }
});

test('what is told of a partner comes too late when another one has been opened', async () => {
  const { store } = await restart();
  const tell = (id: number) => {
    const meta = { arg: { param: id } };
    store.dispatch({ type: 'api/dma/about/fulfilled', payload: { data: { pan: `PAN of ${id}` } }, meta });
  };
  store.dispatch(openDma({ dmaId: 8 }));
  tell(8);
  // Asked for 7 while `dmaFlow.dmaId` is 8, so the keeper drops this reply.
  tell(7);
  expect(store.getState().users.dmaAbout).toEqual({ pan: 'PAN of 8' });
});

test('a tab that has not heard yet of a sign-out in another one writes nothing over it', async () => {
  const { store, snapshot } = await restart();
  store.dispatch(setToken('secret-token'));
  snapshot.flush();
  const other = await restart();
  other.store.dispatch(resetAll());
  other.snapshot.purge();
  other.snapshot.flush();
  // The purge left a new mark, which differs from the session this store remembers: its write
  // closes the snapshot instead of storing the token.
  store.dispatch(setToken('renewed-token'));
  snapshot.flush();
  expect((await restart()).store.getState().users.user_details?.access_token).toBe('');
});
