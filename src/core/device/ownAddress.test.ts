/*
 * Checks that ownAddress builds on the page's origin in a browser, but on BASE_URL in a shell.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { settings } from '../settings';
import { ownAddress } from './ownAddress';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['a browser', false, 'https://staging.example', 'https://staging.example/dashboard/home'],
  ['a phone’s shell', true, 'capacitor://localhost', 'https://crm.example/dashboard/home'],
])('outside pages lead back from %s to a page that they can open', (_, isNativePlatform, origin, address) => {
  settings.BASE_URL = 'https://crm.example/';
  vi.stubGlobal('location', { origin });
  // inShell looks up `window.Capacitor` at each call, so a stub set after the import still counts.
  vi.stubGlobal('Capacitor', { isNativePlatform: () => isNativePlatform });
  expect(ownAddress('/dashboard/home')).toBe(address);
});
