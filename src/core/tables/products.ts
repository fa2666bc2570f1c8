import { rowsIn } from '../http/rowsIn';
import type { ProductRow } from '../records/products';
import { textOf } from '../text/words';

export const ProductTypeIds = { LOAN: 1, INSURANCE: 2, REAL_ESTATE: 4 } as const;

/** Names of the product types, as the servers list them. */
export const ProductType = {
  LOAN: 'Loan',
  LOANS: 'Loans',
  INSURANCE: 'Insurance',
  Cards: 'Cards',
  REAL_ESTATE: 'Real Estate',
} as const;

/** The names of the product types by their ids: a server's list may lack one. */
export const productTypeNames: Record<string, string | undefined> = {
  [ProductTypeIds.LOAN]: ProductType.LOAN,
  [ProductTypeIds.INSURANCE]: ProductType.INSURANCE,
  [ProductTypeIds.REAL_ESTATE]: ProductType.REAL_ESTATE,
};

/** The catalogue as a server gave it, with a list wherever the app reads one. */
export const productsIn = (given?: readonly ProductRow[]): ProductRow[] =>
  rowsIn(given).map(product => ({
    ...product,
    category: rowsIn(product.category).map(category => ({ ...category, purpose: [...rowsIn(category.purpose)] })),
  }));

/** A kind of loan or insurance, whichever product it belongs to. */
export const categoryWith = (id: unknown, products: readonly ProductRow[] = []) =>
  products.flatMap(({ category = [] }) => category).find(({ cat_id }) => String(cat_id) === String(id));

export const isLoans = (productType?: string) => ['loan', 'loans'].includes(textOf(productType).toLowerCase());

/** The `product_category_id` of loans. */
export const ProductCategory = {
  PERSONAL_LOAN: 1,
  BUSINESS_LOAN: 2,
  HOME_LOAN: 3,
  LOAN_AGAINST_PROPERTY: 4,
  LOAN_AGAINST_SECURITIES: 7,
} as const;

/** `productFor` and `policyProposedFor` of an insurance whose proposer is also the life assured. */
export const PRODUCT_FOR_SELF = 'self';

export const DisbursalType = { PARTIAL: 'PARTIAL', FULL: 'FULL' } as const;

export type DisbursalType = (typeof DisbursalType)[keyof typeof DisbursalType];

/** How an application is made, from its `app_off_status`. */
export const applicationMode = (status?: string | null) =>
  textOf(status).toLowerCase() === 'online' ? 'Online' : 'Offline';

/** From which side the catalogue is looked up: see `ProductFlowData`. */
export const byProduct = { is_product: 1, is_lender: 0, lender_show: '0' } as const;
export const byLender = { is_product: 0, is_lender: 1, lender_show: '1', from: 'dashboard' } as const;

const featureIcons: Record<string, string | undefined> = {
  1: 'processing_fees',
  2: 'tenure_range',
  3: 'loan_amount',
  4: 'interest_rate',
};

export function subProductFeatureIcon(code: string) {
  const icon = featureIcons[code];
  return icon ? `/images/icons/lender-sub-product-icon/${icon}.svg` : '';
}
