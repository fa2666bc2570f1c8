import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';
import type { PathName } from '../core/paths';
import { routes } from './routes';

const texts = import.meta.glob<string>('/src/*/**/*.{ts,tsx}', { query: '?raw', import: 'default', eager: true });

const roomOf = (file: string) => file.split('/')[2];

/** A file, with all that it is made of in its own room. */
function wholeOf(file: string, seen = new Set<string>()): string {
  const text = texts[file];
  if (!text || seen.has(file)) return '';
  seen.add(file);
  const parts = [...text.matchAll(/^(?:import|\}) .*from '(\..+)'/gm)].flatMap(([, to = '']) =>
    ['.ts', '.tsx'].map(end => join(dirname(file), to + end)),
  );
  return [text, ...parts.filter(part => roomOf(part) === roomOf(file)).map(part => wholeOf(part, seen))].join('\n');
}

/** The file of a screen. */
const fileOf = (name: PathName) => /"(.+)"/.exec(String(routes[name].screen))?.[1] ?? '';

const names = Object.keys(routes) as PathName[];

const inHand = /leadFlowData|selectedLender|lenderSpecificDetails|dmaFlow|dmaInHand|useDmaId|useRecord\(/;

/** Pages that look at what is in hand, but show a list, begin something new or only say what was done. */
const aboutNoRecord: PathName[] = [
  'customSuccess',
  'home',
  'checkCreditScore',
  'addBureauScore',
  'dmaVerificationList',
  'teamList',
  'verifyDmaOtp',
  'outOfServiceableArea',
  'insuranceManagerSelection',
];

test('a page about the record in hand is never shown for another one: its row says so by `wrap`, or itself by InHand', () => {
  const forgotten = names.filter(name => {
    const { guard, wrap } = routes[name];
    const file = fileOf(name);
    const saysSo = wrap || /<(\w*InHand|Registration(Page|Step))\b/.test(texts[file] ?? '');
    return guard !== 'open' && !saysSo && inHand.test(wholeOf(file));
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
    ...[...wholeOf(fileOf(name)).matchAll(/\bpaths\.(\w+)/g)].map(([, to]) => to as PathName),
  ];
  const forgotten = names
    .filter(name => routes[name].forCustomers)
    .flatMap(name => leadsTo(name).map(to => ({ name, to })))
    .filter(({ to }) => !routes[to].forCustomers && routes[to].guard !== 'open' && !notForCustomers.includes(to))
    .map(({ name, to }) => `${name} leads to ${to}`);
  expect(forgotten).toEqual([]);
});

/** Pages that nothing in the app leads to, and that stay all the same. */
const onlyByAddress: PathName[] = [
  // Opened by the links that customers get, and by a lender's page.
  'customerServiceEntry',
  'insuranceConsentTerms',
  'piramalJourneyForm',
  'revokeConsentForm',
  // Opened by whoever has kept or was told the address.
  'activityMock',
  'addInviteLead',
  'addLeadDisposition',
  'addMobile',
  'applicationPreviewMock',
  'bankDetails',
  'bankSpecificDetails',
  'blacklistedDmaInfo',
  'centralOpsTeamsPanel',
  'disbursementDetailsMock',
  'dmaVerificationList',
  'floaterFamilyList',
  'floaterFamilyMember',
  'grantPermission',
  'insuranceDocumentDetailsForm',
  'leadActivityList',
  'lenderFormNotCreated',
  'lenderOnlineForm',
  'lenderPortalMock',
  'myEarnings',
  'notificationMessage',
  'ocrTest',
  'personDetailsTabs',
  'piramalRmSelection',
  'portfolioStatus',
  'productDetailMock',
  'successRedirect',
  'welcomeStatusCall',
];

test('something leads to each page but those that are there for their address', () => {
  const named = Object.entries(texts)
    .filter(([file]) => !/\.test\.|\/routes\./.test(file))
    .flatMap(([, text]) => [...text.matchAll(/\bpaths\.(\w+)|'(\w+)'/g)].map(([, path, name]) => path ?? name));
  const led = new Set(named);
  expect(names.filter(name => !led.has(name)).sort()).toEqual(onlyByAddress.sort());
});
