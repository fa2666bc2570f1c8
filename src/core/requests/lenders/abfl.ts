/*
 * Posts an application's consents, asks for offers, and fetches the addresses of a bank statement
 * page and a GST page. The offers request and the risk check answer in the same shape, so one
 * reader can serve both. All but the consents come wrapped twice, as `data.data`, and either level
 * may be absent.
 */
import type { Values } from '../../base/values';
import { apiPost } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import type { Id } from '../../records/common';
import type { SaveReply } from '../lenderForms';

export const saveAbflConsents = createApiThunk<SaveReply>('saveAbflConsents', apiPost, 'lead/abfl/save_consents');

export interface Slab {
  tenure: Id;
  minAmount: Id;
  maxAmount: Id;
  interest?: Id;
  processingFee?: Id;
  gst?: Id;
}

export interface Offer {
  offerID: Id;
  slabs: Slab[];
}

export interface Offers {
  referenceID?: Id;
  /** "mandatory", or another text for what the customer may leave out. */
  dataRequired?: { gst?: unknown; banking?: unknown } & Values;
  /**
   * Optional, unlike the `slabs` of an offer, so an answer without offers has to be handled before
   * the list is walked.
   */
  offers?: Offer[];
}

/** The lender's own answer lies one level deeper. */
interface OffersReply {
  data?: { data?: Offers };
}

export const fetchAbflOffers = createApiThunk<OffersReply>('fetchAbflOffers', apiPost, 'lead/abfl/offers');
export const runAbflRiskCheck = createApiThunk<OffersReply>('runAbflRiskCheck', apiPost, 'lead/abfl/risk_check');

interface LenderPage {
  data?: { data?: { url?: string } };
}

export const fetchAbflBankStatementUrl = createApiThunk<LenderPage>(
  'fetchAbflBankStatementUrl',
  apiPost,
  'lead/abfl/bank_statement_url',
);
export const fetchAbflGstUrl = createApiThunk<LenderPage>('fetchAbflGstUrl', apiPost, 'lead/abfl/gst_url');
