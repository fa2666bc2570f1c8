/*
 * Declares the requests of the KYC wizard: one reads a saved step back, the others save basic
 * info, business proof, address, bank and documents, or fetch choices for the forms. Each save has
 * an address of its own, except that first-time and reworked documents share one.
 */
import type { Values } from '../base/values';
import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Id, Option } from '../records/common';

/** One saved step of the wizard: the id, then "/step1" to "/step4". */
export const getKycStep = createApiThunk<{ data: Values[]; is_email_verified?: boolean }>(
  'api/kyc-basic-info',
  apiGet,
  'user/partner/basic_info/',
);

export const saveKycBasicInfo = createApiThunk('api/set-kyc-basic-info', apiPost, 'user/partner/basic_info_kyc/');
export const saveKycBusinessProof = createApiThunk('api/kyc-documnet-upload-step-two', apiPost, 'user/update_gst');
export const saveKycAddress = createApiThunk(
  'api/kyc-documnet-upload-professional_detail',
  apiPost,
  'user/partner/update_address',
);
export const saveKycBank = createApiThunk('api/kyc-documnet-upload-bank', apiPost, 'user/partner/update_bank');

/**
 * One address for two requests, so a change here reaches both the first upload and the rework.
 */
const documents = 'user/partner/kyc_documents';
export const saveKycDocuments = createApiThunk('api/kyc-documnet-upload', apiPost, documents);
/** Saves one document that was sent back for rework. */
export const reworkKycDocument = createApiThunk('api/upload/kyc-document', apiPost, documents);

/**
 * A read, though it goes out by POST; its rows carry `description` and are not typed as `Option`.
 */
export const getFirmProofTypes = createApiThunk<{ data: { id: Id; description: string }[] }>(
  'api/firm_details',
  apiPost,
  'user/firm_details',
);
/**
 * Asks the same address as `getLeadProductTypes` in `leads.ts`, under another name and without
 * typing the icon.
 */
export const getKycProducts = createApiThunk<{ data: Option[] }>('api/kyc-lead-product', apiGet, 'lead/product');
