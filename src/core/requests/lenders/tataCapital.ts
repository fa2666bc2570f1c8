/*
 * Holds one lender's requests for personal loans, business loans, and home loans or loans against
 * property. Personal loans have the longest path: a lead, an opportunity, eligibility checks,
 * consent, bank verification, CKYC, documents and the submission. Both eligibility checks give an
 * `Eligibility`, but under different keys, so the caller picks it out before common code reads the
 * terms. Ids in the answers are mostly optional, so check them before a later request relies on
 * them.
 */
import { apiPost } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import type { Id } from '../../records/common';
import type { SaveReply } from '../lenderForms';

// Personal loans

export const createTataPlLead = createApiThunk<{
  data: { TataPL_lead_id?: Id; lead_spf_detail_id?: Id; webtopNo?: Id };
}>('createTataPlLead', apiPost, 'lead/tata_pl/create_lead');
export const updateTataPlOpportunity = createApiThunk<SaveReply & { opportunity_id?: Id }>(
  'updateTataPlOpportunity',
  apiPost,
  'lead/tata_pl/update_opportunity',
);

/**
 * The hyphens in the keys call for brackets, as in `terms['APPROVED-IRR']`.
 */
export interface Terms {
  DECISION?: string;
  'APPROVED-IRR'?: Id;
  'APPROVED-LOAN-AMOUNT'?: Id;
  'APPROVED-LOAN-TENOR'?: Id;
}

/**
 * Terms stand on the decision itself and again in the list nested in it. The keys must match the
 * answer letter for letter, since a changed spelling would read as undefined.
 */
export interface Eligibility {
  HEADER?: { 'APPLICATION-ID'?: Id };
  'APPLICANT-RESPONSE'?: { 'DECISION-RESPONSE'?: Terms & { 'OTHER-ELIGIBLITY-DETAILS'?: Terms[] } }[];
}

export const checkTataPlEligibility = createApiThunk<{ data?: Eligibility; error?: { message?: string } }>(
  'checkTataPlEligibility',
  apiPost,
  'lead/tata_pl/check_eligibility',
);
/**
 * The result lies under `second_eligibility_data`, where the first check has it under `data`.
 */
export const checkTataPlSecondEligibility = createApiThunk<{ second_eligibility_data?: Eligibility }>(
  'checkTataPlSecondEligibility',
  apiPost,
  'lead/tata_pl/check_second_eligibility',
);
export const sendTataPlConsentOtp = createApiThunk('sendTataPlConsentOtp', apiPost, 'lead/tata_pl/send_consent_otp');
export const fetchTataPlBankVerificationUrl = createApiThunk<{ data?: { redirectUrl?: string } }>(
  'fetchTataPlBankVerificationUrl',
  apiPost,
  'lead/tata_pl/bank_verification_url',
);
export const runTataPlCkyc = createApiThunk('runTataPlCkyc', apiPost, 'lead/tata_pl/ckyc');
/**
 * Uploading and `registerTataPlDocument` are separate requests, so one can succeed while the other
 * fails.
 */
export const uploadTataPlDmsDocument = createApiThunk<{ data?: { objectID?: Id } }>(
  'uploadTataPlDmsDocument',
  apiPost,
  'lead/tata_pl/upload_document',
);
export const registerTataPlDocument = createApiThunk(
  'registerTataPlDocument',
  apiPost,
  'lead/tata_pl/register_document',
);
export const submitTataPlApplication = createApiThunk<SaveReply>(
  'submitTataPlApplication',
  apiPost,
  'lead/tata_pl/submit_application',
);
/**
 * The path lies outside `tata_pl` and doesn't tell which lender is meant.
 */
export const closeLenderApplication = createApiThunk(
  'closeLenderApplication',
  apiPost,
  'lead/close_lender_application',
);

// Business loans

export const fetchTataBlBankStatementUrl = createApiThunk<{ data: { redirectUrl?: string } }>(
  'fetchTataBlBankStatementUrl',
  apiPost,
  'lead/tata_bl/bank_statement_url',
);
/**
 * `isValid` may be false or missing, and a plain truth test treats the two alike.
 */
export const fetchTataBlBankStatementStatus = createApiThunk<{ data: { application_id?: Id; isValid?: boolean } }>(
  'fetchTataBlBankStatementStatus',
  apiPost,
  'lead/tata_bl/bank_statement_status',
);

// Home loans and loans against property

export const fetchTataBranches = createApiThunk<{ data: { branch_code: string; branch_name: string }[] }>(
  'fetchTataBranches',
  apiPost,
  'lead/tata_hl_lap/branches',
);
