/*
 * Pins down where `nextStage` sends an application, with the lender's roads looked up by
 * `lenderNamed`. Each expected text lists five stages, one per kind of loan in the order of
 * `roadsOf`; the category "4" is a text there because categories may come as either.
 */
import { expect, test } from 'vitest';
import { nextStage } from './lenderRoads';
import { lenderNamed } from './lenders';

/** The roads of a personal loan, a business loan, a home loan, a loan against property, and one against securities. */
const roadsOf = (name: string, from: unknown) =>
  [1, 2, 3, '4', 7].map(category => nextStage(lenderNamed(name), category, from)).join(' ');

const all = (stage: string) => Array(5).fill(stage).join(' ');

// Flag 6 is unknown, so it takes the `unknown` road. State Bank of India has no row in `lenders`
// and gets the roads of `outside`.
test('an online application goes on with what is due at its lender', () => {
  const cases: [name: string, from: unknown, roads: string][] = [
    ['Tata Capital', 1, all('commonForm')],
    ['Tata Capital', '2', all('code')],
    ['Tata Capital', 3, all('manager')],
    ['Tata Capital', 4, all('savedForm')],
    ['Tata Capital', 5, all('done')],
    ['Tata Capital', 6, all('nothing')],
    ['HDFC Bank', 5, all('lastStep')],
    ['Aditya Birla Finance Ltd.', 3, 'newForm manager newForm manager newForm'],
    ['Clix Capital', 3, 'newForm manager newForm manager newForm'],
    ['Fibe', 3, all('newForm')],
    ['Piramal Finance', 4, 'savedForm savedForm serverForm serverForm savedForm'],
    ['L&T Finance', 1, 'code code commonForm code code'],
    ['L&T Finance', 4, 'code code savedForm code code'],
    ['L&T Finance', 6, 'code code nothing code code'],
    ['State Bank of India', 4, all('code')],
    ['State Bank of India', undefined, all('code')],
  ];
  for (const [name, from, roads] of cases) expect(roadsOf(name, from), `${name} at ${from}`).toBe(roads);
});

// "HDFC BANK" still finds its row, as case is ignored there, but `exactly` needs the identical
// name: flag 5 therefore stays "done" instead of becoming "lastStep".
test('some of a lender’s roads hold for its very name alone', () => {
  expect(roadsOf('HDFC BANK', 5)).toBe(all('done'));
  expect(roadsOf('FIBE', 3)).toBe(all('manager'));
  expect(roadsOf('FIBE', 'afterCode')).toBe(all('newForm'));
  expect(roadsOf('l&t finance', 1)).toBe(all('code'));
});

// DMI Housing lists four kinds of loan for the manager, so just the fifth, 7, falls to "newForm".
test('after the customer’s code and after the manager each lender has its own form', () => {
  const cases: [name: string, from: string, roads: string][] = [
    ['KreditBee', 'afterCode', all('newForm')],
    ['DMI Housing', 'afterCode', 'manager manager manager manager newForm'],
    ['L&T Finance', 'afterCode', 'manager serverForm manager manager serverForm'],
    ['Clix Capital', 'afterCode', all('manager')],
    ['State Bank of India', 'afterCode', all('serverForm')],
    ['L&T Finance', 'afterManager', all('serverForm')],
    ['Piramal Finance', 'afterManager', 'newForm newForm serverForm serverForm newForm'],
    ['HDFC Bank', 'afterManager', all('newForm')],
  ];
  for (const [name, from, roads] of cases) expect(roadsOf(name, from), `${name} ${from}`).toBe(roads);
});
