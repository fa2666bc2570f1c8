import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { BureauCheck, BureauReport, FactorDetail } from '../records/bureau';
import type { Id } from '../records/common';

export const sendLeadOtp = createApiThunk('api/lead-lead-generate-otp', apiPost, 'lead/generateotp');

interface VerifiedLead {
  lead_id?: Id;
  is_cibil?: boolean;
  cibil_flag_after_30_days?: boolean;
  cibil_flag_after_180_days?: boolean;
}

export const verifyLeadOtp = createApiThunk<VerifiedLead>('api/download-lead-verify-otp', apiPost, 'lead/verifyotp/');
export const getPanDigest = createApiThunk<{ data: { panno_digest?: string } }>(
  'api/encrypt-lead-data',
  apiGet,
  'lead/encrypt_lead_data',
);

interface CibilChallenge {
  ChallengeConfigGUID?: string;
  answerKey?: string;
  questionKey?: string;
  data?: { redirect_to_cibil_report?: boolean };
}

/** A CIBIL code is asked for with all that a credit check has taken of the customer; a loan lead has given that before. */
export const cibilCodeFor = ({ leadId, leadMobile, checkScoreBody }: BureauCheck) => ({
  data: { ...checkScoreBody, lead_id: leadId, mobile_no: leadMobile },
});

/** What names the code that was sent. */
export const challengeIn = ({ ChallengeConfigGUID, answerKey, questionKey }: CibilChallenge) => ({
  ChallengeConfigGUID,
  answerKey,
  questionKey,
});

export const generateCibilOtp = createApiThunk<CibilChallenge>(
  'api/generate-cibil-otp',
  apiPost,
  'lead/cibil/generate_otp',
);
/** Sends the CIBIL code for a credit check without an application. */
export const generateCibilOtpForBureauScreen = generateCibilOtp;
export const verifyCibilOtp = createApiThunk('api/verify-cibil', apiPost, 'lead/cibil/fulfilloffer');

/** `is_otp`: the consent was also confirmed by an OTP; `pccId` names the consent that is waited for. */
export const requestCibilConsent = createApiThunk<{ is_consent?: boolean; is_otp?: boolean; pccId?: Id }>(
  'api/cibil-request-consent-details',
  apiGet,
  'lead/request_consent/',
);
/** Asked again and again while the user waits; its message can be a bare "true". The screen says what it means. */
export const getCibilConsent = createApiThunk<{ is_rejected?: boolean }>(
  'api/cibil-consent-details',
  apiGet,
  'lead/cibil_consent_details/',
  { toasts: 'none' },
);
/** Goes on without a CIBIL report. */
export const skipCibilReport = createApiThunk('api/skip-cibil-report', apiGet, 'lead/skip_cibil_call');

/** What a report that could not be fetched has to say; `text` is meant for the user. */
interface ReportFailure {
  text?: string;
}

export const getCibilReport = createApiThunk<{ cibil_response?: BureauReport } & ReportFailure>(
  'api/fetch-cibil-bureau-report',
  apiGet,
  'lead/cibil/get_assets',
);
export const getEquifaxReport = createApiThunk<{ data?: BureauReport } & ReportFailure>(
  'api/fetch-equifax-bureau-report',
  apiPost,
  'lead/equifax/',
);
export const downloadEquifaxReport = createApiThunk<{ base64String: string }>(
  'api/download-equifax-bureau-report',
  apiGet,
  'lead/download_equifax_report',
  { untimed: true },
);
export const getCibilFactor = createApiThunk<{ data?: FactorDetail[] }>(
  'api/cbil-inner-details',
  apiGet,
  'lead/cibil/cibilDetail/',
);
export const getEquifaxFactor = createApiThunk<{ data?: FactorDetail[] }>(
  'api/equifax-details',
  apiGet,
  'lead/equifaxDetail/',
);

export interface Balances {
  loanBalance?: Id;
  ccBalance?: Id;
  // Misspelt by the server.
  totalAcitveloanAcounts?: number;
  totalActiveccAccounts?: number;
}

export const getBalances = createApiThunk<{ data: Balances }>(
  'api/equifax-additional-info',
  apiGet,
  'lead/equifax_additional_info/',
);
interface BureauAccount {
  account?: string;
  amount?: Id;
  /** "yes" while it is running. */
  status?: string;
}

/** The parameter begins with "cc/" or "loan/". */
export const getBureauAccounts = createApiThunk<{ data?: BureauAccount[] }>(
  'api/equifax-additional-info-detail',
  apiGet,
  'lead/equifax_additional_info_details/',
);

export const beginProcessing = createApiThunk('api/processingBegin', apiPost, 'lead/processingbegin');
export const getCreditScoreVideo = createApiThunk<{ video_link?: string }>(
  'api/check-credit-score-video',
  apiGet,
  'user/check_score',
);
