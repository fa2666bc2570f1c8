import { url } from '../../src/core/http/url';
import { ProductTypeIds } from '../../src/core/tables/products';
import { products } from './products';
import { managers } from './staff';

export interface Payout {
  id: number;
  owner_id: number;
  commission_type: string;
  shares: { id: number; percentage: number; manager?: number }[];
  approvedBy?: string;
}

/** A partner's payout, and the one that it would replace. */
export interface Payouts {
  now: Payout;
  before?: Payout;
}

const usual = [2, 1, 12, 10, 50];
const thresholds = [3, 2, 12, 10, 50];

/** What partners can earn with. */
export const subProducts = (products.find(({ id }) => id === ProductTypeIds.LOAN)?.category ?? []).map(
  ({ cat_id, name }, at) => ({
    id: cat_id,
    category_name: name,
    icon: url`${name.toLowerCase().replaceAll(' ', '-')}`,
    threshold: thresholds[at],
  }),
);

/** Every third partner was promised more than is usual. */
export const firstPayout = (partner: number): Payout => ({
  id: 7000 + partner,
  owner_id: managers[partner % managers.length]?.id ?? 201,
  commission_type: 'variable',
  shares: subProducts.map(({ id }, at) => ({
    id,
    percentage: (usual[at] ?? 1) + (partner % 3 === 0 && at === 0 ? 4 : 0),
    manager: managers[(partner + at) % managers.length]?.id,
  })),
});
