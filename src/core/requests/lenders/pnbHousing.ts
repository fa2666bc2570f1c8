/*
 * Serves one lender's application with its saved details, option lists, documents, a payment and
 * the signing. Payment and signing are each followed by asking for their state, while the signing
 * links come with the application's details. Both PDF downloads are sent with `untimed`, unlike
 * the other requests here.
 */
import type { Values } from '../../base/values';
import { apiGet, apiPost } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import type { Id, Option } from '../../records/common';

interface PnbApplication extends Values {
  step?: string;
  pnb_esign_invitation_link1?: string;
  pnb_esign_invitation_link2?: string;
  typeOfEmp?: string;
  paymentResKey?: string;
}

export const fetchPnbApplicationDetails = createApiThunk<{ data: PnbApplication }>(
  'fetchPnbApplicationDetails',
  apiGet,
  'lead/pnb/application_details/',
);
/** The key is always followed by "?stateCode=", which only the list of cities fills. */
export const getPnbMasterList = createApiThunk<{ data: Option[] }>(
  'api/pnb-master-types',
  apiGet,
  'lead/pnb/pnb_master_types/',
);
/**
 * Declares no reply type, so the lists themselves are to be read with `getPnbMasterList`.
 */
export const refreshPnbMasters = createApiThunk('api/pnb-api-master', apiPost, 'lead/pnb/pnb_api_master');

export const submitPnbDocuments = createApiThunk<{ data?: { applicationId?: Id } }>(
  'submitPnbDocuments',
  apiPost,
  'lead/pnb/submit_documents',
);
/** The filled form, a PDF as Base64 text. */
export const downloadPnbForm = createApiThunk<{ data: string }>('downloadPnbForm', apiPost, 'lead/pnb/download_form', {
  untimed: true,
});

/**
 * The address stands at the top level of the answer, not under `data`. It says nothing of the
 * outcome, which `checkPnbPaymentResult` reads.
 */
export const startPnbPayment = createApiThunk<{ payment_url: string }>(
  'startPnbPayment',
  apiPost,
  'lead/pnb/start_payment',
);
/** "Success", "Pending" or "Txn_Failure". */
export const checkPnbPaymentResult = createApiThunk<{ paymentStatusMessage?: string }>(
  'checkPnbPaymentResult',
  apiPost,
  'lead/pnb/payment_result',
);
/**
 * Declares no reply type either, so code that branches on the outcome needs
 * `checkPnbPaymentResult`.
 */
export const requestPnbPaymentStatus = createApiThunk('requestPnbPaymentStatus', apiPost, 'lead/pnb/payment_status');

/**
 * The status may be absent, and a missing one mustn't be taken for a signed document.
 */
export const fetchPnbEsignStatus = createApiThunk<{ data: { status?: string } }>(
  'fetchPnbEsignStatus',
  apiPost,
  'lead/pnb/esign_status',
);
/** The signed document, a PDF as Base64 text, is the first `content`. */
export const downloadPnbEsignDocument = createApiThunk<{ data: { data?: { docket_Info?: { content: string }[] } } }>(
  'downloadPnbEsignDocument',
  apiPost,
  'lead/pnb/esign_document',
  { untimed: true },
);
