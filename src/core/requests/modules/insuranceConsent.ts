import { createApiThunk } from '../../http/createApiThunk';
import { insurance, insuranceAtCrm, insuranceByLink } from '../../http/moduleMethods';

/**
 * Sends the customer a link to his consent pages: "/" and the application's id follow. The CRM makes the link of the body, so
 * that it carries the `token`.
 */
export const sendConsentLink = createApiThunk<{ data?: { status_code?: number | string; message?: string } }>(
  'insurance/send-consent-link',
  insuranceAtCrm('POST'),
  'lead/get_term_and_condition',
  { loader: false },
);

/** The customer's consent to his application: a code goes to his mobile, comes back, and the consent is on record. */
const consentBy = (who: string, method: typeof insurance) =>
  [
    createApiThunk(`insurance/${who}-otp`, method('POST'), 'insurance/generateotp'),
    createApiThunk(`insurance/${who}-verify-otp`, method('POST'), 'insurance/verifyotp'),
    createApiThunk(`insurance/${who}-consent`, method('PUT'), 'insurance/updateverificationstatus'),
  ] as const;

/** The agent types what the customer reads out to him. */
export const [sendInsuranceOtp, verifyInsuranceOtp, recordConsent] = consentBy('agent', insurance);

/** The customer consents by himself, on the pages of his link. */
export const [sendConsentOtp, verifyConsentOtp, giveConsent] = consentBy('customer', insuranceByLink);
