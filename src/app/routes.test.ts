import { expect, test } from 'vitest';
import type { PathName } from '../core/paths';
import { routes } from './routes';

const texts = import.meta.glob<string>('/src/*/**/*.tsx', { query: '?raw', import: 'default', eager: true });

/** A screen's own file. */
const codeOf = (name: PathName) => texts[/"(.+)"/.exec(String(routes[name].screen))?.[1] ?? ''] ?? '';

const names = Object.keys(routes) as PathName[];

const inHand = /leadFlowData|selectedLender|lenderSpecificDetails|dmaFlow|dmaInHand|useDmaId|useRecord\(/;

/** Pages that look at what is in hand, but show a list, begin something new or only say what was done. */
const aboutNoRecord: PathName[] = [
  'customSuccess',
  'checkCreditScore',
  'addBureauScore',
  'dmaVerificationList',
  'teamList',
  'verifyDmaOtp',
];

test('a page about the record in hand is never shown for another one: its row says so by `wrap`, or itself by InHand', () => {
  const forgotten = names.filter(name => {
    const text = codeOf(name);
    return (
      inHand.test(text) && routes[name].guard !== 'open' && !routes[name].wrap && !/InHand|RegistrationStep/.test(text)
    );
  });
  expect(forgotten.sort()).toEqual(aboutNoRecord.sort());
});

/** Pages where a customer reads that his visit is over, and what only partners are offered on his. */
const notForCustomers: PathName[] = [
  'home',
  'dashboard',
  'leads',
  'leadList',
  'checkCreditScore',
  'updateLeadStage',
  'sanctionDisbursement',
];

test('a customer’s page leads to others that are `forCustomers`', () => {
  const leadsTo = (name: PathName) => [
    ...(routes[name].next ?? []),
    ...[...codeOf(name).matchAll(/\bpaths\.(\w+)/g)].map(([, to]) => to as PathName),
  ];
  const forgotten = names
    .filter(name => routes[name].forCustomers)
    .flatMap(leadsTo)
    .filter(to => !routes[to].forCustomers && routes[to].guard !== 'open' && !notForCustomers.includes(to));
  expect(forgotten).toEqual([]);
});
