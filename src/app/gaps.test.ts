/*
 * Fails while a screen whose component file exists is still listed in the gaps table, matched by
 * file name.
 */
import { expect, test } from 'vitest';
import { gaps } from './gaps';

const files = Object.keys(import.meta.glob('../*/**/*.tsx'));

test('a screen that is built stands in the routes of its room', () => {
  const names = Object.values(gaps).map(([screen]) => `/${screen}.tsx`);
  expect(files.filter(file => names.some(name => file.endsWith(name)))).toEqual([]);
});
