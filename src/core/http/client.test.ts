import { afterEach, expect, test, vi } from 'vitest';
import { apiGet, setAuthHeader } from './client';

afterEach(() => vi.unstubAllGlobals());

test('a reply that comes after its session has ended tells nothing', async () => {
  let answer = (_: Response) => {};
  vi.stubGlobal('fetch', () => new Promise<Response>(reply => (answer = reply)));
  setAuthHeader('token');
  const homepage = apiGet('user/homepage');
  setAuthHeader(null);
  answer(Response.json({ status: true, data: { name: 'Asha' } }));
  expect(await homepage).toBeUndefined();

  const languages = apiGet('user/lang');
  answer(Response.json({ status: true }));
  expect(await languages).toEqual({ status: true });
});
