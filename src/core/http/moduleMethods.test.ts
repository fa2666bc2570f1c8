/*
 * Runs the insurance and real-estate methods against a stubbed `fetch` and checks the headers they
 * send, the replies they return and the toasts that remain. Most tests loop over both backends, so
 * that one expectation holds for the two. Stubs and toasts are reset after each test, but the
 * signals behind `insuranceAuth` and `realEstateAuth` are not: a test that depends on credentials
 * sets them itself.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { moduleRepliesAwaited } from '../page/busy';
import { toasts } from '../page/toast';
import { updateInsuranceStatus } from '../requests/modules/insurance';
import { updateRealEstateStatus } from '../requests/modules/realEstate';
import { store } from '../store/store';
import { ask } from './ask';
import { mishaps } from './client';
import { insuranceAuth, realEstateAuth } from './moduleAuth';
import { insurance, insuranceAtCrm, insuranceByLink, realEstate } from './moduleMethods';

const answer = (body: object | null) => {
  // The response is built inside the function because a body can be read only once, and several
  // tests send more than one request per answer.
  const fetched = vi.fn<typeof fetch>(async () => Response.json(body));
  vi.stubGlobal('fetch', fetched);
  return fetched;
};

afterEach(() => {
  vi.unstubAllGlobals();
  toasts.set([]);
});

test('each backend has its own sign of success; a refusal is told unless it has no words', async () => {
  // The two backends part at '2001': insurance compares the whole code with 200, while real estate
  // is content if the code contains it.
  const cases: [body: object, insurance: boolean, realEstate: boolean][] = [
    [{ code: 200 }, true, true],
    [{ code: '201', status_code: '200' }, true, true],
    [{ code: '2001' }, false, true],
    [{ code: 500, message: 'Not now' }, false, false],
    [{ status: true, message: ' ' }, false, false],
    [{ code: 200, message: { text: 'Saved' } }, true, true],
  ];
  const all = { toasts: 'all' } as const;
  for (const [body, ...expected] of cases) {
    answer(body);
    const replies = [await insurance('POST')('a', {}, all), await realEstate('POST')('a', {}, all)];
    expect(replies.map(Boolean), JSON.stringify(body)).toEqual(expected);
  }
  // Both backends fail with 'Not now', yet it stands once: a failure without `tapped` stays silent
  // while an error is in sight. The blank message and the one that is an object leave no words,
  // and without a tap nothing replaces them.
  expect(toasts.get().map(({ message }) => message)).toEqual(['Not now']);
  // The count goes up before a request and down in `finally`, so refusals have to bring it back to
  // zero too.
  expect(moduleRepliesAwaited.get()).toBe(0);
});

test('a tap that is refused is answered in the server’s words, a page that loads says itself that nothing came', async () => {
  const refusal = { status: false, code: 200, message: 'Not now' };
  for (const row of [updateInsuranceStatus, updateRealEstateStatus]) {
    answer(refusal);
    // Code 200 makes this reply a success for `exchange` despite its `status`, so the dispatch
    // resolves to it and leaves the toast to whoever asked.
    expect(await store.dispatch(row()).unwrap()).toEqual(refusal);
    expect(toasts.get()).toEqual([]);
    expect(await ask(row)).toBeUndefined();
    expect(toasts.get()).toMatchObject([{ type: 'error', message: 'Not now' }]);
    answer(null);
    expect(await ask(row)).toBeUndefined();
    expect(toasts.get()).toMatchObject([{ type: 'error', message: mishaps.noConnection }]);
    // The first two have no code and fail in `exchange`; the third passes there and is refused by
    // its `status`. Both ways have to end in the same fallback words.
    for (const wordless of [{}, { status: true }, { status: false, code: 200, message: null }]) {
      toasts.set([]);
      answer(wordless);
      expect(await ask(row)).toBeUndefined();
      expect(toasts.get()).toMatchObject([{ type: 'error', message: mishaps.refused }]);
    }
    // The next backend starts by expecting no toasts at all.
    toasts.set([]);
  }
});

test('a load that fails after a save leaves the word of its success in sight', async () => {
  for (const backend of [insurance, realEstate]) {
    answer({ status: true, code: 200, message: 'Saved' });
    await backend('PUT')('a', {}, { toasts: 'all', tapped: true });
    answer({ code: 500, message: 'Not now' });
    await backend('POST')('a', {});
    // The first failed load stands beside 'Saved' under a toast id of its own. This second one
    // finds an error in sight and adds nothing.
    await backend('POST')('a', {});
    expect(toasts.get().map(({ message }) => message)).toEqual(['Saved', 'Not now']);
    toasts.set([]);
  }
});

test('half a reply to what adds something says to look first', async () => {
  for (const backend of [insurance, realEstate]) {
    // Code 200 without a `status` is enough for other requests, but with `adds` a missing `status`
    // counts as refused.
    answer({ code: 200 });
    await backend('POST')('a', {}, { adds: true, tapped: true });
    expect(toasts.get()).toMatchObject([{ type: 'error', message: mishaps.perhapsSaved }]);
    toasts.set([]);
  }
});

test('what adds something may have been saved when no reply came, also where the next load fails, too', async () => {
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  for (const backend of [insurance, realEstate]) {
    await backend('POST')('a', {}, { adds: true, tapped: true });
    await backend('POST')('b');
  }
  // Toasts are not cleared between the backends, so a single entry shows two things: the failed
  // load of 'b' stayed silent, and the second warning took the place of the first.
  expect(toasts.get().map(({ message }) => message)).toEqual([mishaps.perhapsSaved]);
});

test('a session that has ended is told as such, and customers to open their link again', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ message: 'Unauthorized' }, { status: 401 }));
  vi.stubGlobal('location', { pathname: '/otp-page/abc/42/1001/9822014477' });
  realEstateAuth.login('bearer abc', 7, '9876543210', []);
  // `setToken` keeps the other fields, so the logout has to come first: a mobile left from a
  // sign-in would turn the expected words into `signedOut`.
  insuranceAuth.logout();
  insuranceAuth.setToken('Bearer abc');
  for (const [backend, words] of [
    [realEstate, mishaps.signedOut],
    [insurance, mishaps.linkIsOver],
    [insuranceByLink, mishaps.linkIsOver],
  ] as const) {
    // Without this, the error of the backend before would silence the next one, as these requests
    // aren't tapped.
    toasts.set([]);
    await backend('POST')('a');
    expect(toasts.get()).toMatchObject([{ type: 'error', message: words }]);
  }
});

test('headers tell who asks, and the insurance backend the first of its roles', async () => {
  const fetched = answer({ code: 200 });
  // The roles are listed in the reverse of the order in which `insuranceRole` tries them, so 'IFA'
  // proves that its order decides and not the list's.
  for (const module of [insuranceAuth, realEstateAuth])
    module.login('bearer abc', 7, '9876543210', ['COPS Executive', 'COPS', 'IFA']);
  await insurance('POST')('a');
  await realEstate('GET')('a');
  const sent = fetched.mock.calls.map(([, options]) => options?.headers);
  expect(sent).toEqual([
    expect.objectContaining({ Authorization: 'bearer abc', userId: '7', role: 'IFA' }),
    expect.not.objectContaining({ role: expect.anything() }),
  ]);
});

test('the CRM gets the token alone, and a customer asks with the token of the link', async () => {
  insuranceAuth.login('bearer abc', 7, '9876543210', ['IFA']);
  // The path is split before its parts are decoded, so the token `a%2Fb.c` arrives as 'a/b.c' and
  // the user id stays 42.
  vi.stubGlobal('location', { pathname: '/otp-page/a%2Fb.c/42/1001/9822014477' });
  const fetched = answer({ code: 200 });
  await insuranceAtCrm('GET')('user/central_managerlist');
  await insuranceByLink('POST')('insurance/generateotp', {});
  const json = { 'Content-Type': 'application/json' };
  // The headers are compared whole: a `userId` or `role` sent to the CRM would fail here, as would
  // the token of the signed-in user in the customer's request.
  expect(fetched.mock.calls.map(([address, options]) => [address, options?.headers])).toEqual([
    ['/crm/user/central_managerlist', { ...json, Authorization: 'bearer abc' }],
    ['/insurance-api/insurance/generateotp', { ...json, Authorization: 'Bearer a/b.c', userId: '42' }],
  ]);
});

test('a customer goes on by the code of a reply, unless its status says no', async () => {
  answer({ status_code: 200 });
  expect(await insuranceByLink('POST')('a')).toMatchObject({ status: true });
  // The reply is spread over the default `status: true`, so its own false wins.
  answer({ status_code: 200, status: false });
  expect(await insuranceByLink('POST')('a')).toMatchObject({ status: false });
});
