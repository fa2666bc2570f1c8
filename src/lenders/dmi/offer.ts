import type { Values } from '../../core/base/values';
import { choiceField } from '../../core/form/blocks/choice';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import { disbursalOf, instalmentOf, type Terms } from '../offers/offerMaths';

/** Terms that hold for a range of amounts. Two may share an amount: then the later one holds. */
export interface Band {
  least: number;
  most: number;
  rate: number;
  /** The shortest and the longest, in months. */
  tenures: readonly [number, number];
}

type GivenBand = Partial<
  Record<'min_amount' | 'max_amount' | 'roi' | 'min_tenor' | 'max_tenor' | 'processing_fee_percentage', Id>
>;

export interface Offer {
  bands: readonly Band[];
  /** The lender's fee, in per cent of the amount. */
  fee: number;
}

/** The lender's fee where it names none, in per cent. */
const usualFee = 3;

export function offerIn(given: unknown): Offer {
  const rows = rowsIn(given as GivenBand[] | undefined).filter(row => Number(row?.max_amount) && Number(row.min_tenor));
  const fee = rows.at(-1)?.processing_fee_percentage;
  return {
    bands: rows.map(({ min_amount, max_amount, roi, min_tenor, max_tenor }) => ({
      least: Number(min_amount ?? 0),
      most: Number(max_amount),
      rate: Number(roi ?? 0),
      tenures: [Number(min_tenor), Number(max_tenor || min_tenor)],
    })),
    // A fee of "0" is meant; the number 0 says nothing.
    fee: fee ? Number(fee) : usualFee,
  };
}

/** What the form holds of an offer. */
export interface Choice extends Values {
  selected_offer_amount?: number;
  selected_loan_tenure?: number;
  /** The place of the amount's band in the offer. An amount between two bands keeps the last one. */
  band?: number;
}

export function choose({ bands }: Offer, amount: number, last: Choice): Choice {
  const found = bands.findLastIndex(({ least, most }) => least <= amount && amount <= most);
  const band = found < 0 ? last.band : found;
  const tenures: readonly number[] = bands[band ?? -1]?.tenures ?? [];
  const tenure = Number(last.selected_loan_tenure);
  return {
    selected_offer_amount: amount,
    selected_loan_tenure: tenures.includes(tenure) ? tenure : tenures[0],
    band,
  };
}

/** The amount that was chosen before, if it is still offered; else the most that there is. */
export function firstChoice(offer: Offer, saved: Values): Choice {
  const known = Number(saved.selected_offer_amount) || undefined;
  const { selected_loan_tenure } = saved as Choice;
  const [first] = offer.bands;
  const last = offer.bands.at(-1);
  if (!first || !last) return known ? { selected_offer_amount: known, selected_loan_tenure } : {};
  const amount = known && first.least <= known && known <= last.most ? known : last.most;
  return choose(offer, amount, { selected_loan_tenure, band: offer.bands.length - 1 });
}

/** The terms of a choice. Without an offer the saved ones hold. */
export function termsOf({ bands, fee }: Offer, { band, selected_loan_tenure }: Choice, saved: Values): Terms {
  const months = Number(selected_loan_tenure) || 0;
  const known = bands[band ?? -1];
  const rate = known ? known.rate : Number(saved.req_loan_rate) || 0;
  const asked = known ? fee : Number(saved.processing_fee ?? fee);
  return { months, rate, fee: asked, gst: asked > 0 ? 18 : 0 };
}

/** What the lender gets of the choice. */
export function offerDetailsOf({ is_offer_accepted, offer_rejection_reason, ...choice }: Choice, terms: Terms) {
  if (!is_offer_accepted) return { is_offer_accepted: false, offer_rejection_reason };
  const amount = choice.selected_offer_amount ?? 0;
  return {
    is_offer_accepted: true,
    selected_offer_amount: amount,
    selected_loan_tenure: terms.months,
    processing_fee: terms.fee,
    processing_fee_amount: disbursalOf(amount, terms).kept,
    req_loan_rate: terms.rate,
    emi_amount: instalmentOf(amount, terms),
    offer_rejection_reason: '',
  };
}

const isAccepted = ({ is_offer_accepted }: Values) => is_offer_accepted === true;
const ifAccepted = (message: string) => (values: Values) => (isAccepted(values) ? [required(message)] : []);

export const offerFields = ({ bands }: Offer): Field[] => [
  {
    name: 'selected_offer_amount',
    kind: 'hidden',
    label: 'Offer Amount',
    rules: ifAccepted('Offer Amount is required'),
  },
  { name: 'band', kind: 'hidden', label: '' },
  choiceField(
    'selected_loan_tenure',
    'Tenure',
    [...new Set(bands.flatMap(({ tenures }) => tenures))].map(id => ({ id, value: `${id} Months` })),
    {
      offers: ({ id }, { band }) => Boolean(bands[Number(band ?? -1)]?.tenures.includes(Number(id))),
      rules: ifAccepted('Tenure is required'),
    },
  ),
  {
    name: 'is_offer_accepted',
    kind: 'checkbox',
    label: 'Are you accepting offer?',
    start: ({ is_offer_accepted }) => is_offer_accepted ?? true,
    brings: () => ({ offer_rejection_reason: undefined }),
  },
  textField('offer_rejection_reason', 'Offer Rejection Reason', { when: values => !isAccepted(values) }),
];
