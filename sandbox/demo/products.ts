/*
 * Builds the catalogue of products that the demo offers: loans, insurance, real estate and credit
 * cards, each with its categories and, below these, the purposes a customer can pick. Two small
 * helpers turn short argument lists into the purpose rows, one by counting ids up and one by
 * taking them as given. The whole array is built once, when the module loads, so its importers
 * share the same objects. Ids of products, loan categories and policies come mostly from the app's
 * own tables, which keeps both sides in step.
 */
import { InsurancePurposeIds as Policy } from '../../src/core/tables/insurance';
import { ProductCategory, ProductTypeIds } from '../../src/core/tables/products';
import { icon } from './pictures';

/**
 * Ids count up from `first` by position: purposes(11, 'Working Capital', 'Business Expansion')
 * gives 11 and 12. A name put in the middle renumbers those behind it, so a new one goes at the
 * end. The loan lists start ten apart, which leaves room for ten names in each before ids overlap.
 */
const purposes = (first: number, ...names: string[]) => names.map((name, at) => ({ purpose_id: first + at, name }));
/**
 * Takes an id with each name, because the policy ids come from a table and need not follow one
 * another.
 */
const policies = (...rows: [id: number, name: string][]) => rows.map(([purpose_id, name]) => ({ purpose_id, name }));

const { PERSONAL_LOAN, BUSINESS_LOAN, HOME_LOAN, LOAN_AGAINST_PROPERTY, LOAN_AGAINST_SECURITIES } = ProductCategory;

/**
 * Shared by Home Loan, Real Estate and Residential, so a change shows in all three places.
 */
const house = 'M4 11l8-7 8 7v9H4zM10 20v-5h4v5';

/**
 * Credit Cards has an empty `category` rather than none, so code that walks the categories needs
 * no special case. `score_type` stands on the loan categories alone, and `label` is optional.
 */
export const products = [
  {
    id: ProductTypeIds.LOAN,
    name: 'Loans',
    icon: icon('M12 3a9 9 0 100 18 9 9 0 000-18M9 8h6M9 11h6M9 8h2a3 3 0 010 6H9l5 4'),
    label: 'Popular',
    category: [
      {
        cat_id: PERSONAL_LOAN,
        name: 'Personal Loan',
        icon: icon('M5 20a7 7 0 0114 0M12 11.5a4 4 0 100-8 4 4 0 000 8'),
        score_type: 'Both',
        purpose: purposes(1, 'Wedding', 'Medical Emergency', 'Travel', 'Home Renovation', 'Others'),
      },
      {
        cat_id: BUSINESS_LOAN,
        name: 'Business Loan',
        icon: icon('M4 8h16v11H4zM9 8V5h6v3M4 13h16'),
        score_type: 'Equifax',
        purpose: purposes(11, 'Working Capital', 'Business Expansion', 'Machinery Purchase', 'Others'),
      },
      {
        cat_id: HOME_LOAN,
        name: 'Home Loan',
        icon: icon(house),
        score_type: 'Cibil',
        purpose: purposes(21, 'Home Purchase', 'Construction', 'Balance Transfer', 'Others'),
      },
      {
        cat_id: LOAN_AGAINST_PROPERTY,
        name: 'Loan Against Property',
        icon: icon('M4 20V9l5-4 5 4v11zM14 12h6v8h-6M8 12h2M8 16h2'),
        score_type: 'Cibil',
        purpose: purposes(31, 'Business Expansion', 'Debt Consolidation', 'Education', 'Others'),
      },
      {
        cat_id: LOAN_AGAINST_SECURITIES,
        name: 'Loan Against Securities',
        icon: icon('M4 19h16M6 15l4-5 3 3 5-7M18 6h-4M18 6v4'),
        score_type: 'Equifax',
        purpose: purposes(41, 'Mutual Funds'),
      },
    ],
  },
  {
    id: ProductTypeIds.INSURANCE,
    name: 'Insurance',
    icon: icon('M12 3l7 3v5c0 5-3 8-7 10-4-2-7-5-7-10V6zM9 12l2 2 4-4'),
    category: [
      {
        cat_id: 21,
        name: 'Life Insurance',
        icon: icon('M12 20S4 15 4 9a4 4 0 018-2 4 4 0 018 2c0 6-8 11-8 11'),
        purpose: policies(
          [Policy.LIFE_TERM_LIFE_INSURANCE, 'Term Life Insurance'],
          [Policy.LIFE_ENDOWMENT, 'Endowment'],
          [Policy.LIFE_UNIT_LINKED, 'Unit Linked'],
          [Policy.LIFE_MONEYBACK, 'Moneyback'],
          [Policy.LIFE_GUARNTEED_RETURN, 'Guaranteed Return'],
          [Policy.LIFE_PENSION, 'Pension'],
        ),
      },
      {
        cat_id: 22,
        name: 'Health Insurance',
        icon: icon('M4 7h16v12H4zM9 7V4h6v3M12 10v6M9 13h6'),
        purpose: policies([Policy.HEALTH_INDIVIDUAL, 'Individual'], [Policy.HEALTH_FAMILY, 'Family Floater']),
      },
      {
        cat_id: 23,
        name: 'General Insurance',
        icon: icon('M4 16v-4l2-5h12l2 5v4zM4 12h16M7 16v2M17 16v2'),
        purpose: policies([Policy.GENERAL_VEHICLE, 'Vehicle']),
      },
    ],
  },
  {
    id: ProductTypeIds.REAL_ESTATE,
    name: 'Real Estate',
    icon: icon(house),
    label: 'New',
    category: [
      { cat_id: 41, name: 'Residential', icon: icon(house), purpose: purposes(61, 'Buy', 'Rent') },
      {
        cat_id: 42,
        name: 'Commercial',
        icon: icon('M5 20V4h14v16M9 8h2M13 8h2M9 12h2M13 12h2M10 20v-4h4v4'),
        purpose: purposes(71, 'Buy', 'Lease'),
      },
    ],
  },
  { id: 5, name: 'Credit Cards', icon: icon('M3 6h18v12H3zM3 10h18M7 15h4'), label: 'Coming soon', category: [] },
];
