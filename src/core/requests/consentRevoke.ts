import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';

// By the customer, from the link that he was sent.
export const checkRevokeLink = createApiThunk<{
  data: { fullName?: string; pan?: string; mobile?: string; email?: string };
}>('lead/check_revoke_link', apiGet, 'lead/check_revoke_link');
export const sendCommonOtp = createApiThunk('user/generateCommonOtp', apiPost, 'user/generateCommonOtp');
export const verifyCommonOtp = createApiThunk('user/verifyCommonOtp', apiPost, 'user/verifyCommonOtp');
export const revokeConsent = createApiThunk('api/revoke_lead', apiPost, 'lead/revoke_lead');

// By a partner on behalf of a customer.
export const raiseConsentRevokeRequest = createApiThunk<{ data: { trackingId: string } }>(
  'raiseConsentRevokeRequest',
  apiPost,
  'lead/raise_revoke_request',
);
export const trackRevokeRequest = createApiThunk<{ data: { trackingId: string; status: string; date: string } }>(
  'api/check_revoke_link_status',
  apiGet,
  'lead/check_revoke_link_status',
);
export const resendRevokeLink = createApiThunk('api/retriggerRevokeLink', apiGet, 'lead/retriggerRevokeLink');
