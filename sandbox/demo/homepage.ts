/*
 * Supplies the content of the homepage: banners, tools, testimonials and notifications. Pictures
 * are drawn by helpers from titles, colours and SVG paths, at load. The entries are uneven on
 * purpose of variety in shape: some lack a picture, a link or a label, so code that shows them has
 * to treat these fields as optional.
 */
import { daysAgo } from '../daysAgo';
import { banner, icon, portrait } from './pictures';

/**
 * The array is not in order of `priority`: the banner with 1 stands second. Whoever needs that
 * order has to sort.
 */
export const banners = [
  {
    priority: 2,
    photo_url: banner(
      'Home loans from 8.35%',
      'Fifteen lenders, one form',
      ['#0b8a5f', '#045c3f'],
      'M4 11l8-7 8 7v9H4zM10 20v-5h4v5',
    ),
  },
  {
    priority: 1,
    photo_url: banner(
      'Festive bonus week',
      '₹500 more for each disbursed loan',
      ['#2f7df0', '#0148a8'],
      'M4 9h16v3H4zM6 12h12v8H6zM12 9v11M12 9C8 9 7 4 10 4c2 0 2 5 2 5s0-5 2-5c3 0 2 5-2 5',
    ),
  },
  {
    priority: 3,
    photo_url: banner(
      'Health cover for families',
      'Earn up to 20% commission',
      ['#d9632a', '#a33c0d'],
      'M12 20S4 15 4 9a4 4 0 018-2 4 4 0 018 2c0 6-8 11-8 11',
    ),
  },
];

/**
 * `url` and `label` are optional. The last tool has a label but no `url`, so there is no page to
 * open for it.
 */
export const tools = [
  {
    name: 'Loan EMI Calculator',
    description: 'Easily calculate monthly EMIs for loans',
    photo_url: icon('M6 3h12v18H6zM9 7h6M9 12h.1M12 12h.1M15 12h.1M9 16h.1M12 16h.1M15 16h.1'),
    url: '/sandbox/pages/emi-calculator',
  },
  {
    name: 'Eligibility Check',
    description: 'How much can your customer borrow?',
    photo_url: icon('M12 3a9 9 0 100 18 9 9 0 000-18M8 12.5l2.8 2.8L16 9.5'),
    url: '/sandbox/pages/eligibility-check',
    label: 'New',
  },
  {
    name: 'Balance Transfer',
    description: 'Show what a transfer saves',
    photo_url: icon('M4 8h15M15 4l4 4-4 4M20 16H5M9 12l-4 4 4 4'),
    url: '/sandbox/pages/balance-transfer',
  },
  {
    name: 'Payout Calculator',
    description: 'Know your earnings in advance',
    photo_url: icon('M4 19h16M7 19v-6M12 19V6M17 19v-9'),
    label: 'Coming soon',
  },
];

/**
 * `status` comes as the string '1' as well as the number 1, so a strict comparison with one of
 * them would miss entries. The last entry has 0 and is a draft. Names differ in their use of
 * capitals, and one person has no photo.
 */
export const testimonials = [
  {
    name: 'SUNITA DESHMUKH',
    status: '1',
    photo_url: portrait('#c98d63', '#2c1d16', '#8a3f8f'),
    message: 'From Nashik I serve customers in three districts. Leads, documents and payouts are all in my phone.',
  },
  {
    name: 'rajesh patil',
    status: 1,
    message:
      'I sold insurance for twelve years. Loans doubled my income in the first year, and my manager helps with every difficult file.',
  },
  {
    name: 'Harpreet Kaur',
    status: 1,
    photo_url: portrait('#d9a47c', '#3a241a', '#1d7a6a'),
    message: 'The credit report shows at once which lender fits. My customers trust that.',
  },
  {
    name: 'Mohammed Ansari',
    status: 1,
    photo_url: portrait('#b97a50', '#1d1613', '#2f5fae'),
    message: 'Payouts arrive on time, every month.',
  },
  {
    name: 'Lakshmi Narayanan',
    status: 1,
    photo_url: portrait('#a86f45', '#17100d', '#d9632a'),
    message: 'I add a lead at the customer’s table, and both of us see where it stands.',
  },
  { name: 'Not released yet', status: 0, message: 'A draft.' },
];

/**
 * Each pair is a message and its age in days, where fractions count: 0.1 is about 2.4 hours. The
 * pairs are inferred as arrays of strings or numbers, so `Number` is there to give `daysAgo` a
 * plain number. The ages count from when the module loads.
 */
export const notifications = [
  ['Payout of ₹18,450 for September was sent to your bank account', 0.1],
  ['Lead of Ramesh Pawar (Home Loan, ₹42,00,000) was sanctioned', 1],
  ['Two documents are missing for the lead of Kavita Sawant', 2.3],
  ['New training session: how to read a credit report', 6],
  ['Festive bonus week: ₹500 more for each disbursed loan', 9],
].map(([message, days]) => ({ message, createdAt: daysAgo(Number(days)) }));
