import type { Values } from '../../core/base/values';
import { rowsIn } from '../../core/http/rowsIn';
import type { Offer } from '../../core/requests/lenders/abfl';
import type { Terms } from '../offers/offerMaths';

/** The terms of a loan between two amounts. */
interface Slab extends Terms {
  least: number;
  most: number;
}

export interface Tenure {
  id: number;
  months: number;
  least: number;
  most: number;
  slabs: Slab[];
}

/** What the form holds of an offer: a tenure, an amount, and which of the tenure's slabs has the terms. */
export interface Choice extends Values {
  offer_id: number;
  amount: number;
  slab: number;
}

/** How the choice is saved. */
export interface OfferDetails {
  offerID?: unknown;
  amount?: unknown;
  tenure?: unknown;
  interest?: unknown;
}

/** The tenures of an offer, in the order in which it names them. */
export function tenuresOf(offer?: Offer): Tenure[] {
  const slabs = rowsIn(offer?.slabs)
    .map(slab => ({
      months: Number(slab?.tenure),
      least: Number(slab?.minAmount),
      most: Number(slab?.maxAmount),
      rate: Number(slab?.interest),
      fee: Number(slab?.processingFee) || 0,
      gst: Number(slab?.gst) || 0,
    }))
    // Half a slab doesn't tell what a loan costs.
    .filter(({ months, least, most, rate }) => months > 0 && least <= most && rate >= 0);
  return [...new Set(slabs.map(({ months }) => months))].map((months, at) => {
    const own = slabs.filter(slab => slab.months === months);
    const least = Math.min(...own.map(slab => slab.least));
    return { id: at + 1, months, least, most: Math.max(...own.map(slab => slab.most)), slabs: own };
  });
}

/** An amount that lies between two slabs keeps the terms it comes from. */
export function choose({ id, slabs }: Tenure, amount: number, former = 0): Choice {
  const at = slabs.findLastIndex(({ least, most }) => least <= amount && amount <= most);
  return { offer_id: id, amount, slab: at < 0 ? former : at };
}

/** The choice that was saved, if this is still the same offer; else the most that the last tenure gives. */
export function firstChoice(offer: Offer | undefined, tenures: Tenure[], saved: OfferDetails = {}) {
  const known = saved.offerID === offer?.offerID && tenures.find(({ months }) => months === Number(saved.tenure));
  const amount = Number(saved.amount);
  if (known && known.least <= amount && amount <= known.most) {
    const former = known.slabs.findIndex(({ rate }) => rate === Number(saved.interest));
    return choose(known, amount, Math.max(0, former));
  }
  const last = tenures.at(-1);
  return last && choose(last, last.most);
}
