/*
 * Compares what the app asks with what the sandbox answers, mostly by reading source text. The
 * names that files import from the request modules are looked up in those modules, which gives a
 * method and a path. These are then matched with the rows of all backends together. A second test
 * looks for rows that repeat within one backend.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type { Row } from './backend';
import { rows } from './rows';

type Asked = Pick<Row, 'method' | 'path'>;

/**
 * The folder is relative to the working directory, so the tests have to run from the root of the
 * project.
 */
const files = readdirSync('src', { recursive: true })
  .map(file => join('src', String(file)))
  .filter(file => /(?<!\.test)\.tsx?$/.test(file) && !file.startsWith('src/core/requests/'));
const topics = import.meta.glob<Record<string, Asked>>(
  ['../src/core/requests/**/*.ts', '!../src/core/requests/**/*.test.ts'],
  { eager: true },
);

const answers = Object.values(rows).flat();

/** A row whose path ends with "/" goes on with what its sender adds. */
const isAnswered = ({ method, path }: Asked) => {
  // "/leads/12?page=2" is compared as "leads/12".
  const asked = path.replace(/^\/|\?.*/g, '');
  // The slash added on both sides makes whole segments match: a row "lead" answers "lead/12" but
  // not "leads".
  return answers.some(
    row =>
      row.method === method &&
      (`${asked}/`.startsWith(row.path.replace(/\/?$/, '/')) || (asked.endsWith('/') && row.path.startsWith(asked))),
  );
};

/** The requests that a file imports, with their topics. */
const importsOf = (text: string) =>
  [...text.matchAll(/import \{([^}]*)\} from '[^']*\/requests\/([\w/]+)'/g)].flatMap(([, names = '', topic]) =>
    names.split(',').map(name => ({ name: name.trim(), topic })),
  );

test('the sandbox answers every request that the app sends', () => {
  const sent = files.flatMap(file => importsOf(readFileSync(file, 'utf8')).map(row => ({ file, ...row })));
  // Without this a pattern that finds no imports would let the test pass on an empty list.
  expect(sent.length).toBeGreaterThan(60);
  const forgotten = sent.filter(({ name, topic }) => {
    // Imported types and helpers have no path and method, so they are passed over.
    const row = topics[`../src/core/requests/${topic}.ts`]?.[name];
    return row?.path && row.method && !isAnswered(row);
  });
  expect(
    forgotten.map(({ file, name, topic }) => `${name}, asked by ${file}, has no answer in sandbox/crm/${topic}.ts`),
  ).toEqual([]);
});

test('no request is answered twice: the second answer would hide the first', () => {
  const asked = Object.entries(rows).flatMap(([backend, own]) =>
    own.map(row => `${backend} ${row.method} ${row.path}`),
  );
  expect(asked.filter((row, at) => asked.indexOf(row) !== at)).toEqual([]);
});
