import { rowsIn } from '../../core/http/rowsIn';
import type { Fields, Id } from '../../core/records/common';
import type { LeadFlowData } from '../../core/records/lead';
import { LeadStageLabel } from '../../core/tables/leadStages';
import { textOf } from '../../core/text/words';

export interface LenderOffer {
  offer_amount?: Id;
  offer_duration_in_months?: Id;
  offer_interest_rate?: Id;
}

/** What a lender's own system says of an application. */
export interface LenderNews {
  /** Where the customer goes on. */
  journeyUrl?: string;
  pendingStepsUrl?: string;
  offer?: LenderOffer;
  statusName?: string;
  remark?: string;
  /** The lender's own record, by its own names. */
  record?: Fields;
}

/** By the lender's name: what one lender says never stands with another's application. */
export type News = Readonly<Record<string, LenderNews | undefined>>;

export const keyOf = (lender: unknown) => textOf(lender).toLowerCase();

export interface StatusQuestion {
  lender_name?: string;
  lead_application_id?: Id;
  product_category_id?: Id;
}

interface StatusReply {
  response1?: { record?: Fields[] };
  data?: {
    Result?: { StatusName?: string; Remark?: string }[];
    data?: { redirectUrl?: string; highest_offer?: LenderOffer };
  };
}

const businessLoan = 2;

export function newsIn({ response1, data }: StatusReply, { lender_name, product_category_id }: StatusQuestion) {
  if (lender_name === 'Motilal Oswal') {
    const [result] = rowsIn(data?.Result);
    return result ? { statusName: result.StatusName, remark: result.Remark } : {};
  }
  const news: LenderNews = { record: response1?.record?.[0] };
  if (keyOf(lender_name).includes('indifi') && Number(product_category_id) === businessLoan && data?.data)
    Object.assign(news, { journeyUrl: data.data.redirectUrl, offer: data.data.highest_offer });
  return news;
}

/** These lenders are asked for news when their application is opened. */
const asked = [
  'aditya birla finance ltd.',
  'aditya birla housing finance',
  'bajaj finance growth',
  'bajaj finance prime',
  'bhanix finance',
  'clix capital',
  'dmi finance',
  'dmi housing',
  'hdfc bank',
  'hero fincorp',
  'incred financial services ltd.',
  'indifi',
  'kotak mahindra bank limited',
  'lendingkart finance ltd.',
  'moneyview',
  'motilal oswal',
  'pnb housing finance limited',
  'tata capital',
];

const { LOGIN, SANCTIONED, DISBURSED, ACTION_PENDING } = LeadStageLabel;
const underWay: unknown[] = [LOGIN, SANCTIONED, DISBURSED, ACTION_PENDING];

/** The lender whose application was opened with the lead, if it has news to give. */
export const lenderToAsk = ({ leadStatus, lender_name, bank_app_no }: LeadFlowData) =>
  bank_app_no && underWay.includes(leadStatus) && asked.includes(keyOf(lender_name)) ? keyOf(lender_name) : undefined;
