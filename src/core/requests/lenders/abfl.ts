import { apiPost } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import type { Fields, Id } from '../../records/common';

export const saveAbflConsents = createApiThunk('saveAbflConsents', apiPost, 'lead/abfl/save_consents');

interface Slab {
  tenure: Id;
  minAmount: Id;
  maxAmount: Id;
  interest?: Id;
  processingFee?: Id;
  gst?: Id;
}

/** The lender's own answer lies one level deeper. */
interface Offers {
  data?: {
    data?: {
      referenceID?: Id;
      dataRequired?: { gst?: unknown; banking?: unknown } & Fields;
      offers?: { offerID: Id; slabs: Slab[] }[];
    };
  };
}

export const fetchAbflOffers = createApiThunk<Offers>('fetchAbflOffers', apiPost, 'lead/abfl/offers');
export const runAbflRiskCheck = createApiThunk<Offers>('runAbflRiskCheck', apiPost, 'lead/abfl/risk_check');

interface LenderPage {
  data?: { data?: { url?: string } };
}

export const fetchAbflBankStatementUrl = createApiThunk<LenderPage>(
  'fetchAbflBankStatementUrl',
  apiPost,
  'lead/abfl/bank_statement_url',
);
export const fetchAbflGstUrl = createApiThunk<LenderPage>('fetchAbflGstUrl', apiPost, 'lead/abfl/gst_url');
