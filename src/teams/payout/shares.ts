import { isEmpty, type Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { check, required } from '../../core/form/rules';
import type { Id } from '../../core/records/common';
import type { PayoutSubProduct, ProductPayout } from '../../core/requests/payouts';

/** A partner's part of what the firm earns with a sub-product. */
export interface Share {
  sub_product_id: Id;
  percentage?: Id;
  reporting_manager?: Id;
  reporting_name?: string;
}

/** What the forms for payouts hold. */
export interface Shares {
  /** One percentage for all sub-products, or one for each, in the servers' words. */
  mode: 'fixed' | 'variable';
  flat: string;
  shares: readonly Share[];
}

export const sharesIn = ({ mode, flat, shares }: Values): Shares => ({
  mode: mode === 'variable' ? 'variable' : 'fixed',
  flat: String(flat ?? ''),
  shares: (shares ?? []) as Share[],
});

export const isOf = (id: Id) => (share: Share) => String(share.sub_product_id) === String(id);

const securities = 7;
const most = 50;

/** With loans against securities a partner gets half at most. */
export const isAboveMost = ({ sub_product_id, percentage }: Share) =>
  String(sub_product_id) === String(securities) && Number(percentage) > most;

/** What is shown and sent of a typed share. One that was `stored` above the limit stays as it is. */
export const limited = (share: Share, stored?: Id) =>
  isAboveMost(share) && String(share.percentage) !== String(stored) ? most : share.percentage;

export const noProducts = 'Please select Products First To Enter Payout Percentage';

const everyShare = (holds: (share: Share) => boolean) =>
  check(shares => (shares as readonly Share[]).every(holds), 'Payout is required');

export const isShared = ({ percentage }: Share) => !isEmpty(percentage);
export const isManaged = ({ reporting_manager }: Share) => Boolean(Number(reporting_manager));

/**
 * How much a partner gets of each sub-product. `spread` makes the shares for another mode or flat percentage; `holds` tells
 * whether a share has all that it needs.
 */
export const shareFields = (spread: (next: Shares) => readonly Share[], holds: (share: Share) => boolean): Field[] => [
  {
    name: 'mode',
    kind: 'radio',
    label: 'Payout',
    options: [
      { id: 'fixed', value: 'Set flat payout % for all sub-products' },
      { id: 'variable', value: 'Set payout % per sub-product' },
    ],
    start: ({ mode }) => mode ?? 'fixed',
    brings: (_, values) => ({ flat: '', shares: spread(sharesIn({ ...values, flat: '' })) }),
  },
  { name: 'flat', kind: 'hidden', label: 'Enter Flat payout' },
  {
    name: 'shares',
    kind: 'hidden',
    label: 'Sub Product',
    start: ({ shares }) => shares ?? [],
    rules: [required(noProducts), everyShare(holds)],
  },
];

/** The shares of a proposal: what was chosen keeps being chosen. */
export const spreadEvenly = ({ flat, shares }: Shares): Share[] =>
  shares.map(share => ({ ...share, percentage: flat }));

/** The shares that an active partner's managers change: each change of the whole begins with what is stored. */
export const spreadStored =
  (stored: readonly PayoutSubProduct[]) =>
  ({ mode, flat }: Pick<Shares, 'mode' | 'flat'>): Share[] =>
    stored.map(({ id, percentage, reporting_s_id, reporting_s_name }) => ({
      sub_product_id: id,
      percentage: mode === 'fixed' ? flat : percentage,
      reporting_manager: reporting_s_id,
      reporting_name: reporting_s_name,
    }));

/** A proposal names every sub-product: those that weren't chosen without a share. */
export const proposal = (values: Values, products: readonly { id: Id }[]) => {
  const { mode, shares } = sharesIn(values);
  const others = products.filter(({ id }) => !shares.some(isOf(id)));
  return {
    subproduct: [
      ...shares.map(share => ({ sub_product_id: share.sub_product_id, percentage: Number(limited(share)) })),
      ...others.map(({ id }) => ({ sub_product_id: id, percentage: 0 })),
    ],
    owner_id: Number(values.owner),
    commission_type: mode,
  };
};

export const managedPayout = (values: Values, { owner_id }: ProductPayout) => {
  const { mode, shares } = sharesIn(values);
  return {
    subproduct: shares.map(({ percentage, reporting_manager, ...share }) => ({
      ...share,
      percentage: Number(percentage),
      reporting_manager: Number(reporting_manager),
    })),
    owner_id,
    commission_type: mode,
  };
};
