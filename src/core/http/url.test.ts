/*
 * Checks how addresses are joined, encoded and admitted for opening, with the awkward spellings
 * that servers and callers may bring.
 */
import { expect, test } from 'vitest';
import { isOpenable, joinUrl, url } from './url';

test('one slash stands between base, path and parameter, whichever way they are written', () => {
  // Slashes are merged only before the "?", so the address inside `?back=` keeps its own, and a
  // full address is returned untouched.
  const cases: [path: string, param: string | number, joined: string][] = [
    ['lead/product', '', '/crm/lead/product'],
    ['/lead/product', '', '/crm/lead/product'],
    ['user/about/', 17, '/crm/user/about/17'],
    ['user/basic_info_kyc/', '/17', '/crm/user/basic_info_kyc/17'],
    ['user/notification', '?17', '/crm/user/notification?17'],
    ['lead/list', '?back=https://a.b//c', '/crm/lead/list?back=https://a.b//c'],
    ['https://other.example//x', '', 'https://other.example//x'],
  ];
  for (const [path, param, joined] of cases) expect(joinUrl('/crm/', path, param)).toBe(joined);
  expect(joinUrl('https://crm.example/', '/user/lang')).toBe('https://crm.example/user/lang');
});

test('a typed text can add neither a path segment nor a query key', () => {
  expect(url`?searchItem=${'a&size=999#/../x y'}&pageId=${2}`).toBe(
    '?searchItem=a%26size%3D999%23%2F..%2Fx%20y&pageId=2',
  );
});

test('pages, calls and mails may be opened, and nothing that runs', () => {
  const openable = [
    'https://a.example/x',
    'http://a.example',
    '/sandbox/pages',
    'tel:9876543210',
    'mailto:a@b.example',
  ];
  const others = [
    'javascript:alert(1)',
    ' JavaScript:alert(1)',
    'java\nscript:1',
    'data:text/html,x',
    'file:///a',
    'http://',
  ];
  expect([...openable, ...others].filter(isOpenable)).toEqual(openable);
});
