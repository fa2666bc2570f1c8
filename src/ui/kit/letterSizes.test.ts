/*
 * Searches the stylesheets under `src` for each `font-size` that neither starts with `var(--size-`
 * nor has a `picture` comment right after its semicolon.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

test('letters have the sizes that base.css names; what is drawn with letters says so with "picture"', () => {
  const sheets = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(file => file.endsWith('.css'));
  const others = sheets.flatMap(file =>
    [...readFileSync(join('src', file), 'utf8').matchAll(/font-size: (?!var\(--size-)[^;]*;(?! \/\* picture)/g)].map(
      ([found]) => `${file}: ${found}`,
    ),
  );
  // Comparing the list itself makes a failure name file and declaration.
  expect(others).toEqual([]);
});
