/*
 * Invents credit reports for leads, with a score, the factors behind it and the details of each
 * factor. Everything but the date is computed from the lead's id by remainders, without storage or
 * chance, so the report and the detail of a factor agree although each computes the history anew.
 * `reportOf` lists all factors in brief, and `factorOf` opens one of them by its name. The bureau
 * changes the score and the control number, but not the history.
 */
import type { BureauReport, FactorDetail } from '../../src/core/records/bureau';
import { type BureauName, ScoreType } from '../../src/core/tables/bureau';
import { formatDate } from '../../src/core/text/dates';
import { formatIndianNumber } from '../../src/core/text/numbers';
import { daysAgo } from '../daysAgo';
import type { Lead } from './leads';

/**
 * Spread whole into the answers, so these keys are field names that the app receives.
 */
const impacts = {
  High: { impacts: 'High Impact', bg_color: '#fdecec', color: '#c62828' },
  Medium: { impacts: 'Medium Impact', bg_color: '#fff3dc', color: '#a65300' },
  Low: { impacts: 'Low Impact', bg_color: '#e6f5e9', color: '#1d7a3a' },
};

/**
 * Each limit belongs to the upper band: 599 is Poor, 600 is Average and 800 is Excellent. Negative
 * scores have to be tested first, or they would count as Poor.
 */
const bandOf = (score: number) => {
  if (score < 0) return 'NH';
  if (score < 600) return 'Poor';
  if (score < 700) return 'Average';
  return score < 800 ? 'Good' : 'Excellent';
};

const banks = ['HDFC Bank', 'State Bank of India', 'Bajaj Finance', 'ICICI Bank', 'Axis Bank'];
/**
 * There are five banks and four kinds, so a pair of both repeats only after 20 accounts, and a
 * customer has nine at most.
 */
const kinds = ['Credit Card', 'Home Loan', 'Consumer Loan', 'Auto Loan'];

/** A customer's history, which follows from the lead's id: every customer has another one, and always the same. */
function historyOf({ id }: Lead) {
  // For id 101: 3 + 3 = 6 accounts, 1 late payment and 6 * 14 = 84 payments, of which 83 were on
  // time, a share of 99%. At most 2 accounts are closed and there are at least 3, so one is always
  // active.
  const total = 3 + (id % 7);
  const late = id % 4;
  const payments = total * 14;
  return {
    total,
    active: total - (id % 3),
    payments,
    onTime: payments - late,
    share: Math.round((100 * (payments - late)) / payments),
    limit: 50_000 * (2 + (id % 9)),
    used: 12 + ((id * 7) % 70),
    years: 2 + (id % 9),
    months: id % 12,
    enquiries: id % 12,
    accounts: Array.from({ length: total }, (_, at) => ({
      bank_name: banks[(id + at) % banks.length],
      accType: kinds[(id + at) % kinds.length],
      card_no: `XXXX${1000 + ((id * 37 + at * 911) % 9000)}`,
      timely_payment: `${100 - ((id + at) % 5)}%`,
      status: at < total - (id % 3) ? 'Yes' : 'No',
    })),
  };
}

type History = ReturnType<typeof historyOf>;

interface DemoFactor {
  name: string;
  label: string;
  impact: keyof typeof impacts;
  /**
   * A function, since the figure depends on the customer while the texts stay the same for
   * everyone.
   */
  value: (history: History) => string;
  text2: string;
  figures: (history: History) => FactorDetail;
}

/**
 * The names do three jobs: they are the key for `factorOf`, the image name and the end of a header
 * such as "Credit Payments". Their order here is the order in the report.
 */
const factors: DemoFactor[] = [
  {
    name: 'Payments',
    label: 'Payments made on time',
    impact: 'High',
    value: ({ share }) => `${share}%`,
    text2: 'Lenders look first at how often payments came late.',
    figures: ({ payments, onTime }) => ({ total_payment: payments, payment_on_time: onTime }),
  },
  {
    name: 'Limits',
    label: 'Credit card limit used',
    impact: 'High',
    value: ({ used }) => `${used}%`,
    text2: 'Less than 30% of the limit speaks for a customer.',
    figures: ({ limit, used }) => ({
      total_credit_limit: `₹ ${formatIndianNumber(limit)}`,
      limit_utilized: `${used}%`,
    }),
  },
  {
    name: 'Age',
    label: 'Age of your accounts',
    impact: 'Medium',
    value: ({ years, months }) => `${years} Yrs ${months} Months`,
    text2: 'A long history shows how a customer handles credit.',
    figures: ({ active, years }) => ({ total_active_account: active, age_of_account: `${years} Yrs` }),
  },
  {
    name: 'Accounts',
    label: 'Active and closed accounts',
    impact: 'Low',
    value: ({ total }) => String(total),
    text2: 'A few accounts of several kinds are best.',
    figures: ({ active }) => ({ total_active_account: active }),
  },
  {
    name: 'Enquiries',
    label: 'Enquiries in the last 12 months',
    impact: 'High',
    value: ({ enquiries }) => String(enquiries),
    text2: 'Many enquiries in a short time look like a need for money.',
    figures: ({ enquiries }) => ({ total_account_enquiry: enquiries }),
  },
  {
    name: 'Profile',
    label: 'Secured and unsecured loans',
    impact: 'Low',
    value: ({ active }) => String(active),
    text2: 'What is secured costs less and weighs less.',
    figures: ({ total, active }) => ({ total_account: total, total_active_account: active }),
  },
];

/**
 * Scores run from 480 to 889. Id 101 gives 13231 % 410 = 111, so 591 for CIBIL and 628 for the
 * other bureau, which lie in different bands.
 */
const scoreOf = ({ id }: Lead, bureau: BureauName) => 480 + ((id * 131 + (bureau === 'CIBIL' ? 0 : 37)) % 410);

/**
 * The age of the report is the id's remainder by 60, and `update` is set from 31 days on: id 101
 * was updated 41 days ago, so it is true.
 */
export function reportOf(lead: Lead, bureau: BureauName): BureauReport {
  const score = scoreOf(lead, bureau);
  const history = historyOf(lead);
  return {
    score,
    scoreText: bandOf(score),
    updateText: `Last updated on ${formatDate(daysAgo(lead.id % 60), 'dd mmmm yyyy')}`,
    update: lead.id % 60 > 30,
    control_number: bureau === 'CIBIL' ? `${lead.id * 9} ${lead.id % 997}` : undefined,
    source: factors.map(({ name, label, impact, value }) => ({
      name,
      label,
      value: value(history),
      header: `Credit ${name}`,
      ...impacts[impact],
    })),
  };
}

/**
 * An unknown name gives undefined before any history is computed. The accounts go along with every
 * factor, whichever was asked for.
 */
export function factorOf(lead: Lead, name: string): FactorDetail | undefined {
  const factor = factors.find(other => other.name === name);
  if (!factor) return undefined;
  const history = historyOf(lead);
  return {
    image_name: name,
    text1: factor.label,
    text2: factor.text2,
    score_perks_text: name,
    score_perks_value: factor.value(history),
    ...impacts[factor.impact],
    ...factor.figures(history),
    accounts: history.accounts,
  };
}

/** The bureau whose reports a user gets for customers without an application. */
export const scopeOf = (userId: number) => ({ 107: ScoreType.EQUIFAX, 108: ScoreType.CBIL })[userId] ?? ScoreType.BOTH;
