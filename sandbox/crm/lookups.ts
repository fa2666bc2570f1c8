/*
 * Answers searches for cities, banks and employers, and checks IFSC and pin codes, all from fixed
 * lists and demo data. The employer search is exported as companiesLike, so that lenders' answers
 * find the same companies.
 */
import {
  checkIfsc,
  checkPincode,
  getCities,
  getFilterCities,
  searchBanks,
  searchCompanies,
} from '../../src/core/requests/lookups';
import { getInsuranceManagers } from '../../src/core/requests/modules/lookups';
import { Regex } from '../../src/core/tables/patterns';
import { ok, on, refuse } from '../backend';
import { cities, places } from '../demo/places';
import { managers } from '../demo/staff';
import { isFound, pageOf } from '../lists';

const companies = [
  'Infosys Limited',
  'Tata Motors',
  'Wipro Limited',
  'Larsen & Toubro',
  'State Government',
  'Reliance Retail',
];
const banks = ['State Bank of India', 'HDFC Bank', 'ICICI Bank', 'Axis Bank', 'Bank of Baroda', 'Punjab National Bank'];

/**
 * The keys are the first four characters of an IFSC code, which stand for the bank.
 */
const codes: Record<string, string | undefined> = {
  HDFC: 'HDFC Bank',
  ICIC: 'ICICI Bank',
  UTIB: 'Axis Bank',
  BARB: 'Bank of Baroda',
  PUNB: 'Punjab National Bank',
};

/**
 * Case does not matter: "hdfc0001234" gives HDFC Bank. A prefix that is not listed falls back to
 * State Bank of India, so callers have to check the form of the code first, as checkIfsc does.
 */
const bankOf = (ifsc: string) => codes[ifsc.slice(0, 4).toUpperCase()] ?? 'State Bank of India';

/**
 * Each name is wrapped in an object, the shape that the answers carry; the last argument tells
 * pageOf which text belongs to an entry.
 */
const named = (names: string[], query: URLSearchParams) =>
  pageOf(
    names.map(name => ({ name })),
    query,
    ({ name }) => name,
  );

/** The employers that a search finds. */
export const companiesLike = (query: URLSearchParams) => named(companies, query);

export const answers = [
  on(getCities, ({ query }) =>
    ok({ data: cities.filter(({ name }) => isFound(name, query)).map(({ name }) => ({ city: name })) }),
  ),
  on(getInsuranceManagers, () => ok({ data: managers })),
  on(getFilterCities, () => ok({ data: cities })),
  on(searchCompanies, ({ query }) => ok({ companyListData: companiesLike(query) })),
  on(searchBanks, ({ query }) => ok({ bankListData: named(banks, query) })),
  // The bank's name comes as the branch, and the other way round.
  on(checkIfsc, ({ body }) =>
    Regex.IFSC.test(body.ifsc_code)
      ? ok({ ifsc: { bank: 'Pune Main', branch: bankOf(body.ifsc_code) } })
      : refuse('Invalid IFSC code'),
  ),
  on(checkPincode, ({ body }) => {
    // An unknown pin code is not refused: the answer is ok without a list. A known one gives a
    // pair of region and state for each of its places.
    const found = places[String(body.pincode)];
    return ok(found && { list: found.map(([Region, State]) => ({ Region, State })) });
  }),
];
