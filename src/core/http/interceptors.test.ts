/*
 * Sends `apiGet` through the installed interceptors to a stubbed `fetch`, with the app's own
 * store, page and toasts, and checks which token goes out, what the user is told and whether his
 * session is renewed or ended. Only the globals and the toasts are reset after each test. The
 * signed-in user and the path carry over, so a test sets them itself or builds on the one before
 * it, and the order of the tests matters.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { place } from '../address';
import { requestBusy } from '../page/busy';
import { toasts } from '../page/toast';
import { paths } from '../paths';
import { forgetSession } from '../session';
import { setCustomerJourney } from '../store/lead';
import { store } from '../store/store';
import { setUserDetails } from '../store/users';
import { apiGet } from './client';
import { installHttpInterceptors } from './interceptors';

beforeAll(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // No page counts as one that needs signing in, so a failure without an access token leads
  // nowhere. With a token, a 401 may still end the session.
  installHttpInterceptors(() => false);
});

afterEach(() => {
  vi.unstubAllGlobals();
  toasts.set([]);
});

const messages = () => toasts.get().map(({ message }) => message);

/** A server that takes the new token only, and renews sessions as `renewal` says. */
function serve(renewal: () => Response) {
  // An entry is the last part of the address and the header, as in `a Bearer old`, in the order of
  // sending.
  const sent: string[] = [];
  vi.stubGlobal('fetch', async (url: string, { headers }: { headers: Record<string, string> }) => {
    sent.push(`${url.replace(/.*\//, '')} ${headers.Authorization}`);
    if (url.endsWith('refresh_token')) return renewal();
    return headers.Authorization === 'Bearer new' ? Response.json({ status: true }) : new Response('', { status: 401 });
  });
  return sent;
}

test('a customer whose token has run out goes on with a new one, asked for once', async () => {
  place.set({ ...place.get(), path: paths.customerLenderFormLink });
  store.dispatch(setUserDetails({ access_token: 'old', refresh_token: 'renew' }));

  serve(() => new Response('', { status: 500 }));
  // Both requests wait for the same refresh and both fail with it, but the first toast closes the
  // way for the second.
  expect(await Promise.all([apiGet('a'), apiGet('b')])).toEqual([undefined, undefined]);
  expect(messages()).toEqual(['The session could not be renewed']);
  expect(requestBusy.get()).toBe(false);

  const sent = serve(() => Response.json({ access_token: 'new' }));
  expect(await Promise.all([apiGet('a'), apiGet('b')])).toEqual([{ status: true }, { status: true }]);
  expect(sent).toEqual(['a Bearer old', 'b Bearer old', 'refresh_token Bearer renew', 'a Bearer new', 'b Bearer new']);
  expect(store.getState().users.user_details).toEqual({ access_token: 'new', refresh_token: 'renew' });

  store.dispatch(setUserDetails({ access_token: 'old' }));
  // Only `new` is accepted, so the request is refused again with `newer`. Being `resent`, it asks
  // for no second renewal: `a`, `refresh_token` and `a` make three.
  const refused = serve(() => Response.json({ access_token: 'newer' }));
  expect(await apiGet('a')).toBeUndefined();
  expect(refused).toHaveLength(3);
});

test('whose session ends waits under the loader for the sign-in page', async () => {
  vi.useFakeTimers();
  // Without a network no new page comes, and this one goes on.
  vi.stubGlobal('navigator', { onLine: false });
  vi.stubGlobal('location', { pathname: paths.login, search: '' });
  place.set({ ...place.get(), path: paths.leads });
  store.dispatch(setUserDetails({ access_token: 'old' }));
  serve(() => new Response('', { status: 500 }));
  // `a` wants no loader and `b` does. `forceLogout` puts it up for either, and a request that
  // finishes while `ending` is set leaves it there.
  await Promise.all([apiGet('a', undefined, { loader: false }), apiGet('b')]);
  // A tenth of a second before the two seconds of `forceLogout` are over. `vi.waitFor` then moves
  // the fake clock on with its checks.
  await vi.advanceTimersByTimeAsync(1900);
  expect([requestBusy.get(), place.get().path]).toEqual([true, paths.leads]);
  await vi.waitFor(() => expect([requestBusy.get(), place.get().path]).toEqual([false, paths.login]));
  vi.useRealTimers();
});

test('a customer goes by the token of his link, also where a partner has signed in', async () => {
  store.dispatch(setCustomerJourney({ lead_id: 1, access_token: 'new' }));
  store.dispatch(setUserDetails({ access_token: 'partner' }));
  const sent = serve(() => new Response('', { status: 500 }));
  place.set({ ...place.get(), path: paths.customerLenderFormLink });
  await apiGet('a');
  place.set({ ...place.get(), path: paths.leads });
  await apiGet('b');
  expect(sent).toEqual(['a Bearer new', 'b Bearer partner']);
  // On a customer's page the journey's token goes before the access token: left here, it would be
  // sent instead of `old` in the next test.
  store.dispatch(setCustomerJourney(undefined));
});

test('a customer whose service link has run out reads it, and keeps his page', async () => {
  vi.useFakeTimers();
  store.dispatch(setUserDetails({ access_token: 'old', byLink: 'lead 7' }));
  const sent = serve(() => new Response('', { status: 500 }));
  await apiGet('a');
  // Longer than the two seconds after which `forceLogout` would sign him out. That `b` still goes
  // with `old` shows that his session was kept.
  await vi.advanceTimersByTimeAsync(3000);
  expect(messages()).toEqual(['Please open the link again']);
  // The same where he has gone on by the link of a lender's form.
  place.set({ ...place.get(), path: paths.customerLenderFormLink });
  await apiGet('b');
  // No `refresh_token` comes after `b`, though a 401 on a customer's page is otherwise renewed.
  expect(sent).toEqual(['a Bearer old', 'b Bearer old']);
  vi.useRealTimers();
});

test('a refusal that comes as an HTTP error is an answer where the screen has words for it', async () => {
  store.dispatch(setUserDetails({}));
  // The body's own `status` of 410 is truthy and would pass for success: `send` writes false over
  // it.
  vi.stubGlobal('fetch', async () => Response.json({ status: 410, message: 'Gone' }, { status: 410 }));
  expect(await apiGet('a', undefined, { toasts: 'failures', readsRefusals: true })).toEqual({
    status: false,
    message: 'Gone',
  });
  expect(messages()).toEqual([]);
  expect(await apiGet('a')).toBeUndefined();
});

test('of overlapping requests the first message is told, and none that its screen tells itself', async () => {
  place.set({ ...place.get(), path: paths.login });
  const bodies = [
    { status: false, status_code: 204, message: 'Nothing found' },
    { status: true, message: 'Saved' },
    { status: false, message: 'Refused' },
  ];
  vi.stubGlobal('fetch', async () => Response.json(bodies.shift()));
  // All three set `showNextMessage` before the first reply is read. The 204 is passed over and
  // leaves it set, `Saved` clears it, and `Refused` finds it cleared.
  await Promise.all([apiGet('a'), apiGet('b'), apiGet('c')]);
  expect(messages()).toEqual(['Saved']);
  toasts.set([]);
  bodies.push({ status: true, message: 'Sent' });
  // The new request has set `showNextMessage` again, so it is `toasts` alone that keeps `Sent`
  // back.
  await apiGet('d', undefined, { toasts: 'failures' });
  const consent = { status: true, message: true };
  bodies.push(consent as unknown as { status: boolean; message: string });
  expect(await apiGet('e')).toEqual(consent);
  expect(messages()).toEqual([]);
});

test('a reply that comes after its session has ended tells nothing', async () => {
  let answer = (_: Response) => {};
  vi.stubGlobal('fetch', () => new Promise<Response>(reply => (answer = reply)));
  // `apiGet` reaches `fetch` before it first waits, so `answer` belongs to this request when `ask`
  // returns. The reply comes only when the returned function is called, which lets the session end
  // in between. Answer one request before asking the next, which takes over `answer`.
  const ask = (name: string) => {
    const reply = apiGet(name);
    return () => {
      answer(Response.json({ status: true, message: name }));
      return reply;
    };
  };
  const late = ask('Asha');
  forgetSession();
  expect(await late()).toBeUndefined();
  expect(await ask('Rohan')()).toMatchObject({ status: true });
  expect(messages()).toEqual(['Rohan']);
});
