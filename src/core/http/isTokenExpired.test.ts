/*
 * Builds tokens around a payload and checks that live and endless ones pass, while past and
 * unreadable ones count as expired.
 */
import { expect, test, vi } from 'vitest';
import { isTokenExpired } from './isTokenExpired';

test('a token counts as expired when it is over or can not be read', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const token = (payload: object) => `x.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.y`;
  const now = Date.now() / 1000;
  // Wherever they fall, `???` puts a `_` and `>>>` a `-` into the base64url text, which `atob`
  // can't read unconverted.
  expect(isTokenExpired(token({ exp: now + 1, name: '???>>>' }))).toBe(false);
  expect(isTokenExpired(token({}))).toBe(false);
  for (const bad of [token({ exp: now - 1 }), 'no dots', 'x.***.y', '', undefined])
    expect(isTokenExpired(bad)).toBe(true);
});
