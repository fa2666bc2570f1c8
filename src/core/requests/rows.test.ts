import { expect, test } from 'vitest';

interface Row {
  typePrefix: string;
  method: string;
  path: string;
}

const isRow = (value: unknown): value is Row => typeof value === 'function' && 'typePrefix' in value;

const files = import.meta.glob<object>(['./**/*.ts', '!./**/*.test.ts', '!./modules/**'], { eager: true });
const rows = Object.values(files)
  .flatMap(file => Object.values(file))
  .filter(isRow);

test('every request of the CRM has a row, under a name and at an address that can be sent', () => {
  expect(rows.length).toBeGreaterThan(200);
  for (const { typePrefix, method, path } of rows) {
    expect(['GET', 'POST', 'PUT'], typePrefix).toContain(method);
    expect(path, typePrefix).toMatch(/^(company|las|lead|mis|rmlender|user)\/([\w-]+\/?)*(\?\w+=?)?$/);
  }
});

test('no two rows share a name but those that are two ways to ask for one thing', () => {
  const names = rows.map(row => row.typePrefix);
  const shared = names.filter((name, at) => names.indexOf(name) !== at);
  expect(shared.sort()).toEqual(['api/dma-list', 'api/generate-cibil-otp']);
});

const texts = import.meta.glob<string>('./*.ts', { query: '?raw', import: 'default', eager: true });

test('whoever adds something and gets no reply is told to look first: its row says `adds`', () => {
  const adding = Object.values(texts).flatMap(text => [...text.matchAll(/^export const (add\w+) = .*?;$/gms)]);
  const forgotten = adding.filter(([row]) => !row.includes('adds: true')).map(([, name]) => name);
  // A lender who is there already is not added again.
  expect(forgotten).toEqual(['addLenders']);
});
