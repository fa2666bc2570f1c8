/*
 * Answers what the demo knows of lenders, insurers and their products. The product table is
 * flattened into categories once, at load; lists of offerers, product pages and loan overviews
 * then look their category up there or in `rates`. A product number joins offerer and category, so
 * the number handed out in a list by `lendersBy` is what `lenderProduct` later takes apart. The
 * end of the code makes up the consultants from short lists of names, jobs and cities.
 */
import { ProductTypeIds } from '../../src/core/tables/products';
import { lenders, lendersFor } from './lenders';
import { icon } from './pictures';
import { cities } from './places';
import { products } from './products';

interface Offerer {
  id: number;
  name: string;
}

/**
 * The keys are category numbers, and having a key here is what makes a category one of insurers. A
 * name may stand under two keys and then gets two ids: HDFC ERGO is 2204 under 22 and 2303 under
 * 23.
 */
const insurers: Record<number, string[]> = {
  21: ['HDFC Life', 'ICICI Prudential Life', 'Kotak Life', 'Tata AIA Life', 'Aditya Birla Sun Life', 'Bajaj Life'],
  22: ['Niva Bupa Health', 'Care Health', 'Star Health', 'Aditya Birla Health', 'HDFC ERGO'],
  23: ['ICICI Lombard', 'Bajaj General', 'Tata AIG', 'HDFC ERGO', 'Chola MS General'],
};

/**
 * The product's id is spread in last, so `product` holds it even if a row had a field of that
 * name.
 */
const categories = products.flatMap(({ id, category }) => category.map(row => ({ ...row, product: id })));

/**
 * Gives undefined for an unknown number; both callers allow for that.
 */
const categoryOf = (id: number) => categories.find(({ cat_id }) => cat_id === id);

/** Who offers a sub-product: lenders, insurers or nobody yet. */
function offerersOf(category: number): Offerer[] {
  // The type promises a list for any number, but a loan category finds nothing here, and the check
  // below then turns to the lenders.
  const names = insurers[category];
  return names ? names.map((name, at) => ({ id: category * 100 + at, name })) : lendersFor(category);
}

/** A lender's product has a number of its own. */
const productNumber = (lender: number, category: number) => lender * 100 + category;

/**
 * Without a category there is no product to number, so `lender_prod_id` stays undefined and the
 * row stands for the offerer as a whole.
 */
const toRow = ({ id, name }: Offerer, category?: number) => ({
  lender_id: id,
  lender_prod_id: category && productNumber(id, category),
  name,
  bank_name: name,
  status: '1',
});

/**
 * The length of the first list; whatever is found beyond it goes into the second.
 */
const mostAsked = 9;

/**
 * An empty search matches every name, and upper or lower case makes no difference. Without a
 * category the search runs over the lenders alone, not the insurers.
 */
export function lendersBy(category: number | undefined, searched: string) {
  const found = (category ? offerersOf(category) : lenders)
    .filter(({ name }) => name.toLowerCase().includes(searched.toLowerCase()))
    .map(lender => toRow(lender, category));
  // The split keeps the order of the source: of 12 found, the first 9 are top lenders and 3 are
  // left; with 9 or fewer the second list is empty.
  return { top_lenders: found.slice(0, mostAsked), normal_lenders: found.slice(mostAsked) };
}

/**
 * Keyed by category, with the facts in a fixed order, as they are taken apart by position. A
 * category without a row shows 'On request' on the product page and empty texts in
 * `loanCategories`.
 */
const rates: Record<number, [rate: string, amount: string, tenure: string]> = {
  1: ['10.49 %', 'Up to ₹ 40 Lakh', '1 to 6 years'],
  2: ['14 %', 'Up to ₹ 75 Lakh', '1 to 4 years'],
  3: ['8.35 %', 'Up to ₹ 10 Crore', 'Up to 30 years'],
  4: ['9.25 %', 'Up to ₹ 5 Crore', 'Up to 15 years'],
  7: ['10.5 %', 'Up to ₹ 5 Crore', '1 year, renewed'],
};

const calculator = icon('M6 3h12v18H6zM9 7h6M9 12v.1M12 12v.1M15 12v.1M9 16v.1M12 16v.1M15 16v.1');

const list = (...lines: string[]) => `<ul>${lines.map(line => `<li>${line}</li>`).join('')}</ul>`;

/** What a lender says of one of its products. */
export function lenderProduct(number: number) {
  // Undoes `productNumber`: 50301 is category 1 of lender 503, as 50301 % 100 = 1. This works only
  // while category numbers stay below 100. The lender's part is not used, so all lenders say the
  // same of a category.
  const category = categoryOf(number % 100);
  if (!category) return undefined;
  const [rate = 'On request', amount = 'On request', tenure = 'On request'] = rates[category.cat_id] ?? [];
  const forBoth = { is_lender: 1, is_product: 1 };
  // Anything but a loan gets neither facts nor tools, only the tabs of `update_content`.
  const isLoan = category.product === ProductTypeIds.LOAN;
  return {
    lender_content: [
      {
        icon_url: '4',
        label: 'Interest Rate',
        content: `${rate} p.a.`,
        tag: 'Lowest',
        tag_colour: '#1d7a3a',
        ...forBoth,
      },
      { icon_url: '3', label: 'Loan Amount', content: amount, ...forBoth },
      { icon_url: '2', label: 'Tenure', content: tenure, ...forBoth },
      { icon_url: '1', label: 'Processing Fees', content: 'Up to 2 %', tag: 'Offer', is_lender: 0, is_product: 1 },
    ].filter(() => isLoan),
    lender_tool: isLoan
      ? [
          { tool_name: 'EMI Calculator', tool_photo_url: calculator, tool_url: '/sandbox/pages/emi-calculator' },
          { tool_name: 'Eligibility', tool_photo_url: calculator, tool_url: '/sandbox/pages/eligibility' },
        ]
      : [],
    update_content: [
      {
        tabId: 1,
        title: 'Eligibility',
        status: 1,
        body: `<p>For salaried and self-employed customers in <b>${cities.length - 1} cities</b>.</p>${list(
          'Age: 21 to 60 years',
          'Salaried: at least ₹ 25,000 a month, 2 years of work, 1 of them with the present employer',
          'Self-employed: 3 years in business, returns filed for the last 2',
          'Credit score of 700 and more; new to credit by approval',
        )}`,
      },
      {
        tabId: 2,
        title: 'Documents',
        status: 1,
        body: list('PAN and Aadhaar', 'Salary slips of 3 months or returns of 2 years', 'Bank statement of 6 months'),
      },
      { tabId: 3, title: 'Payout', status: 0, body: '<p>From next month.</p>' },
    ],
  };
}

/** The loans that a lender offers, each with its headline facts. */
export const loanCategories = (lender: number) =>
  (lenders.find(({ id }) => id === lender)?.loans ?? []).map(id => {
    const [rate = '', amount = '', tenure = ''] = rates[id] ?? [];
    return {
      category_id: id,
      category_name: categoryOf(id)?.name,
      lender_description: 'Approved by the lender within two working days of a complete application.',
      icon: categoryOf(id)?.name.toLowerCase().replaceAll(' ', '-'),
      content: [
        { id: 1, icon_url: '4', label: 'Interest Rate', content: rate },
        { id: 2, icon_url: '3', label: 'Loan Amount', content: amount },
        { id: 3, icon_url: '2', label: 'Tenure', content: tenure },
      ],
    };
  });

/**
 * There are 11 first names and 5 last names. As 11 and 5 share no factor, stepping through both at
 * once gives 55 different pairs before one repeats, which is just the number of consultants.
 * Adding or removing a name can bring duplicates, and with them equal e-mail addresses.
 */
const firstNames = [
  'Aarti',
  'Bhavesh',
  'Chitra',
  'Dinesh',
  'Esha',
  'Faisal',
  'Girish',
  'Hema',
  'Ishaan',
  'Jyoti',
  'Kiran',
];
const lastNames = ['Pawar', 'Kapoor', 'Rao', 'Fernandes', 'Ghosh'];
export const designations = ['Sales Manager', 'Area Sales Manager', 'Regional Head', 'Credit Manager'];
/**
 * The entry 'Unknown' is a city of the table but no place for a branch.
 */
export const branches = cities.map(({ name }) => name).filter(name => name !== 'Unknown');

/**
 * Starts over at the end of the list: consultant 13 (`at` = 12) takes first name 1 and last name
 * 2, counted from 0, and so is Bhavesh Rao. An empty list gives an empty text.
 */
const pick = (list: readonly string[], at: number) => list[at % list.length] ?? '';

/** The people of a lender who help with its loans. */
export const consultants = Array.from({ length: 55 }, (_, at) => {
  const name = `${pick(firstNames, at)} ${pick(lastNames, at)}`;
  return {
    id: at + 1,
    full_name: name,
    designation: pick(designations, at),
    location: pick(branches, at),
    mobile_number: String(9_820_100_000 + at * 37),
    email: `${name.toLowerCase().replace(' ', '.')}@lender.example`,
  };
});
