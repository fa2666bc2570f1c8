/*
 * Lists the demo lenders and selects them by the kind of loan. The category numbers come from the
 * app's own table and are shared with the demo leads, so a lead's `product_category_id` can be
 * matched against a lender's `loans`. `insurers` is worked out once, on loading, from names that
 * end in exactly `Bank`: Axis Bank is in, Bank of Baroda is not.
 */
import { ProductCategory } from '../../src/core/tables/products';

/**
 * Short names for the category numbers. leads.ts also uses them as the keys of its loan purposes,
 * so they must differ from one another.
 */
export const {
  PERSONAL_LOAN: personal,
  BUSINESS_LOAN: business,
  HOME_LOAN: home,
  LOAN_AGAINST_PROPERTY: property,
  LOAN_AGAINST_SECURITIES: securities,
} = ProductCategory;

export interface Lender {
  /**
   * Other demo data refers to lenders by this number: messages.ts looks for an application with
   * 503, HDFC Bank.
   */
  id: number;
  /**
   * Also serves as a key, as in `lenderQuestions` and `blacklisting`, so a new spelling has to be
   * carried over there.
   */
  name: string;
  /** How an application is made: in the app, by a link, or on the lender's site. */
  channel: 'online' | 'redirect' | 'offline';
  /**
   * Product categories as numbers; `lendersFor` compares without converting these, so text in here
   * would not be found.
   */
  loans: number[];
}

/**
 * The loans come last as rest arguments, so a lender can have one or several without brackets.
 */
const lender = (id: number, name: string, channel: Lender['channel'], ...loans: number[]): Lender => ({
  id,
  name,
  channel,
  loans,
});

/** A lender that has a form in the app has the same id and name there, in `core/tables/lenders.ts`. */
export const lenders = [
  lender(503, 'HDFC Bank', 'online', personal, business),
  lender(568, 'Aditya Birla Finance Ltd.', 'online', personal, business),
  lender(580, 'Tata Capital', 'online', personal, business, home, property),
  lender(603, 'Piramal Finance', 'online', personal, home, property),
  lender(1049, 'L&T Finance', 'online', home),
  lender(84, 'Kotak Mahindra Bank Limited', 'online', personal),
  lender(656, 'Bajaj Finance Growth', 'online', personal, business, property),
  lender(657, 'Bajaj Finance Prime', 'online', personal),
  lender(595, 'InCred Financial Services Ltd.', 'online', personal),
  lender(578, 'LendingKart Finance Ltd.', 'online', business),
  lender(596, 'KreditBee', 'online', personal),
  lender(1054, 'Aadhar Housing Finance Ltd', 'online', home),
  lender(1354, 'Prefr', 'online', personal),
  lender(1359, 'DMI Finance', 'online', business),
  lender(1301, 'DMI Housing', 'online', home, property),
  lender(576, 'INDIFI', 'online', business),
  lender(594, 'Hero FinCorp', 'online', personal),
  lender(599, 'Moneyview', 'online', personal),
  lender(1353, 'Bhanix Finance', 'online', personal),
  lender(1283, 'pnb Housing', 'online', home, property),
  lender(1056, 'Fibe', 'online', personal),
  lender(598, 'MoneyTap', 'online', personal),
  lender(1327, 'Motilal Oswal', 'online', home, property),
  lender(2001, 'Aditya Birla Housing Finance', 'online', home, property),
  lender(2009, 'Clix Capital', 'online', business, property),
  lender(1346, 'Unity Small Finance Bank', 'online', personal),
  lender(3001, 'ICICI Bank', 'offline', personal, business, home, property),
  lender(3002, 'Axis Bank', 'redirect', personal, home),
  lender(3003, 'IDFC FIRST Bank', 'redirect', personal, business),
  lender(3004, 'Bank of Baroda', 'offline', home, property),
  lender(3005, 'Mirae Asset Financial Services', 'redirect', securities),
  lender(3006, 'Bajaj Finance Ltd.', 'redirect', securities),
];

/** This lender has all demo customers on its blacklist. */
export const blacklisting = 'MoneyTap';

/** Banks sell policies, too. */
export const insurers = lenders.filter(({ name }) => name.endsWith('Bank'));

/**
 * The category may come as text, for example from a query, and is made a number first because
 * `includes` doesn't convert. Undefined becomes NaN, which no lender has, so the result is an
 * empty list. The order is that of `lenders`.
 */
export const lendersFor = (category?: number | string) =>
  lenders.filter(({ loans }) => loans.includes(Number(category)));
