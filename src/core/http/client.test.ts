/*
 * Sends requests through both clients to a stubbed `fetch` and checks which sentence of `mishaps`
 * a failure carries, and after how many seconds a hanging request is given up. `outcome` turns a
 * rejection into its message, so that the cases compare plain texts. No interceptor is installed
 * here: `CrmHttpClient` hands a request straight to `send`. The clock stands still until a test
 * moves it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CrmHttpClient, type HttpRequest, mishaps, SharedHttpClient } from './client';

beforeEach(() => {
  vi.useFakeTimers();
  // Fake timers don't drive the platform's own `AbortSignal.timeout`. Built on `setTimeout`, the
  // limit runs out when a test advances the clock.
  vi.spyOn(AbortSignal, 'timeout').mockImplementation(milliseconds => {
    const limit = new AbortController();
    setTimeout(() => limit.abort(), milliseconds);
    return limit.signal;
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const request: HttpRequest = { method: 'POST', url: '/crm/a' };
const outcome = (reply: Promise<unknown>) => reply.catch(failure => failure.message);

test('a failure is told in one of three sentences', async () => {
  const cases: [answer: () => Response | Promise<never>, sentence: string][] = [
    [() => Promise.reject(new TypeError('Failed to fetch')), mishaps.noConnection],
    [() => new Response('<html>Sign in to the Wi-Fi</html>'), mishaps.noConnection],
    [() => new Response('{"status": true, "da'), mishaps.noConnection],
    [() => new Response('Bad gateway', { status: 502 }), mishaps.serverTrouble],
    [() => Response.json({ message: 'Column "pan" is null' }, { status: 500 }), mishaps.serverTrouble],
    [() => Response.json({}, { status: 404 }), mishaps.refused],
  ];
  for (const [answer, sentence] of cases) {
    vi.stubGlobal('fetch', async () => answer());
    expect(await outcome(CrmHttpClient.send(request))).toBe(sentence);
  }
});

test('what adds something may have been saved when no reply came, but not without a network', async () => {
  const cut = () => Promise.reject(new TypeError('Failed to fetch'));
  const cases: [onLine: boolean, answer: () => Response | Promise<never>, sentence: string][] = [
    [true, cut, mishaps.perhapsSaved],
    [true, () => new Response('{"status": true, "da'), mishaps.perhapsSaved],
    [true, () => new Response('Gateway timeout', { status: 504 }), mishaps.perhapsSaved],
    [true, () => Response.json(null), mishaps.perhapsSaved],
    [true, () => Response.json({}, { status: 404 }), mishaps.refused],
    [false, cut, mishaps.noConnection],
  ];
  for (const [onLine, answer, sentence] of cases) {
    vi.stubGlobal('navigator', { onLine });
    vi.stubGlobal('fetch', async () => answer());
    // `Response.json(null)` fails only because of `tapped`: its null is read as undefined, which
    // passes for a good reply where nobody has tapped.
    expect(await outcome(CrmHttpClient.send({ ...request, adds: true, tapped: true }))).toBe(sentence);
  }
});

test('a server that hangs counts as a cut connection, but a file takes what it takes', async () => {
  vi.stubGlobal(
    'fetch',
    (_: string, { signal }: RequestInit) =>
      new Promise((_, cut) => signal?.addEventListener('abort', () => cut(signal.reason))),
  );
  const seconds = async (send: typeof CrmHttpClient.send, more: Partial<HttpRequest> = {}) => {
    const start = Date.now();
    let ended = 0;
    // Not awaited, for the failure can't come before the clock moves below. A request still open
    // after those ten minutes leaves `ended` at 0, which stands for no limit.
    outcome(send({ ...request, ...more })).then(sentence => {
      expect(sentence).toBe(mishaps.noConnection);
      ended = (Date.now() - start) / 1000;
    });
    await vi.advanceTimersByTimeAsync(600_000);
    return ended;
  };
  expect(await seconds(CrmHttpClient.send)).toBe(90);
  // The JSON has 1,000,012 characters, ten full steps of 100,000 at five seconds each: 90 + 50 =
  // 140.
  expect(await seconds(CrmHttpClient.send, { data: { photo: 'x'.repeat(1_000_000) } })).toBe(140);
  expect(await seconds(SharedHttpClient.send)).toBe(15);
  expect(await seconds(CrmHttpClient.send, { untimed: true })).toBe(0);
  expect(await seconds(CrmHttpClient.send, { data: new FormData() })).toBe(0);
});
