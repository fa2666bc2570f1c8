/*
 * Builds the demo's cross-sell alerts from a small table. Each kind of alert holds its product, a
 * sentence and the customers it is about, and `alerts` turns every customer into one alert. The
 * kind's key serves as the tile number and also goes into the ids and mobile numbers, so
 * renumbering a kind changes those of its alerts.
 */
import type { CrossSellAlert } from '../../src/core/requests/crossSell';
import { InsurancePurposeIds } from '../../src/core/tables/insurance';
import { ProductTypeIds } from '../../src/core/tables/products';
import { daysAgo } from '../daysAgo';
import { business, home, personal, property } from './lenders';

export interface Alert extends CrossSellAlert {
  /** The number of the tile that counts the alert. */
  category: number;
}

const { LOAN, INSURANCE } = ProductTypeIds;

/**
 * `product` is read by position when the alerts are built, so its three numbers must keep this
 * order. `text` gets one entry of `customers` at a time; the amounts in the sentence are the same
 * for everyone in the kind.
 */
interface Kind {
  name: string;
  product: [product_id: number, sub_product_id: number, purpose_id: number];
  text: (name: string) => string;
  customers: string[];
}

/** The alerts, by the number of their tile. */
export const alertKinds: Record<number, Kind> = {
  1: {
    name: 'Home Loan Balance Transfer',
    product: [LOAN, home, 23],
    text: name => `${name} pays 9.6 % on a home loan. Another lender offers 8.35 %: a transfer saves ₹ 4,100 a month.`,
    customers: [
      'Kavita Sawant',
      'Santosh Kadam',
      'Mahesh Thorat',
      'Fatima Merchant',
      'Kiran Naik',
      'Lakshmi Iyer',
      'Pallavi Joshi',
      'Suresh Pillai',
      'Zeenat Qureshi',
      'Swati Bendre',
      'Farhan Siddiqui',
      'Sarita Yadav',
    ],
  },
  2: {
    name: 'Personal Loan Balance Transfer',
    product: [LOAN, personal, 5],
    text: name => `${name} has a personal loan at 17 % with 31 months left, and could move it at 10.49 %.`,
    customers: ['Sachin Gokhale', 'Anjali Phadke', 'Deepa Nambiar'],
  },
  3: {
    name: 'Home Loan Top-Up',
    product: [LOAN, home, 24],
    text: name => `${name} has repaid 40 % of a home loan and can take a top-up.`,
    customers: ['Chitra Hegde', 'Meenakshi Sundaram'],
  },
  4: {
    name: 'Business Loan Top-Up',
    product: [LOAN, business, 11],
    text: name => `${name} has paid 18 instalments of a business loan on time and can take a top-up.`,
    customers: ['Vinod Bhosale', 'Hitesh Patel', 'Jignesh Shah'],
  },
  5: {
    name: 'Loan Against Property',
    product: [LOAN, property, 32],
    text: name => `${name} owns a house without a loan on it, and pays three costly ones.`,
    customers: ['Prakash Jagtap'],
  },
  7: {
    name: 'Auto Insurance',
    product: [INSURANCE, 23, InsurancePurposeIds.GENERAL_VEHICLE],
    // The sub-product is a plain number here and not a name from `lenders`: 23, like 21 below, is
    // a key of the insurers in `catalogue.ts`.
    text: name => `${name} took a car loan eleven months ago: the car's insurance ends soon.`,
    customers: ['Rahul Chavan', 'Smita Barve'],
  },
  8: {
    name: 'Life Insurance',
    product: [INSURANCE, 21, InsurancePurposeIds.LIFE_TERM_LIFE_INSURANCE],
    text: name => `${name} has a home loan of ₹ 58 Lakh, and no cover for the family.`,
    customers: ['Anand Kelkar'],
  },
};

/**
 * Keys come back from `Object.entries` as strings, hence `Number`. The third customer of kind 1
 * (`at` = 2) gets id 102, a date 7 days back and mobile 9822300985. Ids stay unique while a kind
 * has at most 100 customers.
 */
export const alerts = (): Alert[] =>
  Object.entries(alertKinds).flatMap(([category, { product, text, customers }]) =>
    customers.map((name, at) => ({
      id: Number(category) * 100 + at,
      category: Number(category),
      alert_template: text(name),
      alert_trigger_date: daysAgo(1 + at * 3),
      mobile: String(9_822_300_000 + Number(category) * 911 + at * 37),
      product_id: product[0],
      sub_product_id: product[1],
      purpose_id: product[2],
      utm: 'alert',
    })),
  );
