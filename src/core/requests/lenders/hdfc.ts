/*
 * Covers the steps of one lender that need requests of their own: consent notices, a PAN and GST
 * check, eKYC, income verification, an email OTP and pending documents. The two requests that
 * start something answer with an address to open, and how the eKYC went is asked for separately.
 * The PAN and GST check and the eKYC status share a reply type, with the details under `body`
 * instead of `data`, so one reader can take over both.
 */
import type { Values } from '../../base/values';
import { apiGet, apiPost } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import type { Id } from '../../records/common';

/** One notice for each language; `description` is markup. */
export const fetchLenderConsentNotices = createApiThunk<{ data: { value: string; description?: string }[] }>(
  'fetchLenderConsentNotices',
  apiGet,
  'lead/lender_consent_notices/',
);

interface SavedDetails {
  body?: { lender_spf_details?: Values };
}

export const verifyHdfcPanGst = createApiThunk<SavedDetails>('verifyHdfcPanGst', apiPost, 'lead/hdfc/verify_pan_gst');

export const startHdfcEkyc = createApiThunk<{ data: { responseString?: { url?: string } } }>(
  'startHdfcEkyc',
  apiPost,
  'lead/hdfc/start_ekyc',
);
export const checkHdfcEkycStatus = createApiThunk<SavedDetails>(
  'checkHdfcEkycStatus',
  apiPost,
  'lead/hdfc/ekyc_status',
);
/**
 * The address is called `perfiosURL` here and `url` in the answer of `startHdfcEkyc`, so the two
 * can't be read by one key.
 */
export const startHdfcIncomeVerification = createApiThunk<{ data: { responseString?: { perfiosURL?: string } } }>(
  'startHdfcIncomeVerification',
  apiPost,
  'lead/hdfc/start_income_verification',
);

export const sendHdfcEmailOtp = createApiThunk('sendHdfcEmailOtp', apiPost, 'lead/hdfc/send_email_otp');
export const verifyHdfcEmailOtp = createApiThunk('verifyHdfcEmailOtp', apiPost, 'lead/hdfc/verify_email_otp');

export interface PendingDocument {
  Parent_Doc_Id: Id;
  Child_Doc_Id: Id;
  Parent_Doc_Desc?: string;
  Child_Doc_Desc?: string;
  Status?: string;
  key?: string;
  Remarks?: string;
}

export const getPendingDocuments = createApiThunk<{ data: PendingDocument[] }>(
  'api/lender_pending_documents_display',
  apiPost,
  'lead/lender_pending_documents_display',
);
export const submitPendingDocuments = createApiThunk<{ data: { applicationId?: Id } }>(
  'api/lender_hold_document_process',
  apiPost,
  'lead/lender_hold_document_process',
);
