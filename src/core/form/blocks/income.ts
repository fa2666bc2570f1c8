/*
 * Builds fields for amounts of money and for names that are looked up while typing. Amounts get
 * their messages from the label; the two search fields pass the typed text to the server and hand
 * back the matching list.
 */
import { ask } from '../../http/ask';
import { firstMatches, searchBanks, searchCompanies } from '../../requests/lookups';
import { Regex } from '../../tables/patterns';
import { matches } from '../rules';
import { called, type More, textField } from './text';

/**
 * The order decides the message: '0' passes the first rule and fails the second, so "Net Income *"
 * says "Net Income should be greater than zero".
 */
export const wholeRupees = (name: string) => [
  matches(Regex.ALLOWNUMBERS, `${name} should be number`),
  matches(Regex.GREATER_THAN_ZERO, `${name} should be greater than zero`),
];

/**
 * `formats` given in `more` replace these two rules instead of joining them.
 */
export const amountField = (name: string, label: string, more?: More) =>
  textField(name, label, { kind: 'amount', formats: wholeRupees(called(label)), ...more });

/** An employer: found by its name, or typed where nobody knows it. */
export const companyField = (name = 'company_name', label = 'Company Name *', more?: More) =>
  textField(name, label, {
    kind: 'search',
    listTitle: 'Company Names',
    searchHint: 'Search Company by “Name”',
    emptyHint: 'Search by your company name',
    // Without a reply this resolves to undefined rather than throwing on the missing list.
    search: async typed => (await ask(searchCompanies, { param: firstMatches(typed), loader: false }))?.companyListData,
    ...more,
  });

/** A bank: found by its name, or typed where nobody knows it. */
export const bankField = (name: string, label: string, more?: More) =>
  textField(name, label, {
    kind: 'search',
    listTitle: 'Bank Names',
    searchHint: 'Search Bank by “Name”',
    emptyHint: 'Search by Bank Name',
    search: async typed => (await ask(searchBanks, { param: firstMatches(typed), loader: false }))?.bankListData,
    ...more,
  });
