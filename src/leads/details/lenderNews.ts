import type { Values } from '../../core/base/values';
import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import type { LeadFlowData } from '../../core/records/lead';
import { LeadStage } from '../../core/tables/leadStages';
import { lenderNamed, lenders } from '../../core/tables/lenders';
import { textOf } from '../../core/text/words';

export interface LenderOffer {
  offer_amount?: Id;
  offer_duration_in_months?: Id;
  offer_interest_rate?: Id;
}

/** What a lender's own system says of an application. */
export interface LenderNews {
  /** The lender's page on which the customer goes on. */
  journeyUrl?: string;
  pendingStepsUrl?: string;
  offer?: LenderOffer;
  statusName?: string;
  remark?: string;
  /** The lender's own record, by its own names. */
  record?: Values;
}

/** Each lender's news by its name: what one lender says never stands with another's application. */
export type News = Readonly<Record<string, LenderNews | undefined>>;

export const keyOf = (lender: unknown) => textOf(lender).toLowerCase();

export interface StatusQuestion {
  lender_name?: string;
  lead_application_id?: Id;
  product_category_id?: Id;
}

interface StatusReply {
  response1?: { record?: Values[] };
  data?: {
    Result?: { StatusName?: string; Remark?: string }[];
    data?: { redirectUrl?: string; highest_offer?: LenderOffer };
  };
}

const givesOffer = (lender: unknown, category: unknown) =>
  lenders.some(({ name, offersFor }) => offersFor === Number(category) && keyOf(lender).includes(keyOf(name)));

export function newsIn({ response1, data }: StatusReply, { lender_name, product_category_id }: StatusQuestion) {
  if (lenderNamed(lender_name).tells === 'remark') {
    const [result] = rowsIn(data?.Result);
    return result ? { statusName: result.StatusName, remark: result.Remark } : {};
  }
  const news: LenderNews = { record: response1?.record?.[0] };
  if (givesOffer(lender_name, product_category_id) && data?.data)
    Object.assign(news, { journeyUrl: data.data.redirectUrl, offer: data.data.highest_offer });
  return news;
}

const { LOGIN, SANCTIONED, DISBURSED, ACTION_PENDING } = LeadStage;
const underWay: unknown[] = [LOGIN, SANCTIONED, DISBURSED, ACTION_PENDING];

/** What news the lender has of the application that was opened with the lead. */
export const newsOf = ({ leadStatus, lender_name, bank_app_no }: LeadFlowData) =>
  bank_app_no && underWay.includes(leadStatus) ? lenderNamed(lender_name).news : undefined;
