import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Id } from '../records/common';

// Of most replies the screens say themselves what they mean: their messages are no toasts.
const toasts = 'failures';
const readsRefusals = true;

/** The customer whose consent it is. */
export interface ConsentGiver {
  fullName?: string;
  pan?: string;
  mobile?: Id;
  email?: string;
}

// Asked by the customer, from the link that he was sent.
export const checkRevokeLink = createApiThunk<{ data?: ConsentGiver }>(
  'lead/check_revoke_link',
  apiGet,
  'lead/check_revoke_link',
  { toasts, readsRefusals },
);
export const sendCommonOtp = createApiThunk('user/generateCommonOtp', apiPost, 'user/generateCommonOtp', { toasts });
export const verifyCommonOtp = createApiThunk('user/verifyCommonOtp', apiPost, 'user/verifyCommonOtp');
export const revokeConsent = createApiThunk('api/revoke_lead', apiPost, 'lead/revoke_lead');

// Asked by a partner on behalf of a customer.
export const raiseConsentRevokeRequest = createApiThunk<{ data?: { trackingId?: Id } }>(
  'raiseConsentRevokeRequest',
  apiPost,
  'lead/raise_revoke_request',
  { toasts },
);

export interface RevokeRequest {
  trackingId?: Id;
  status?: string;
  date?: string;
}

export const trackRevokeRequest = createApiThunk<{ data?: RevokeRequest }>(
  'api/check_revoke_link_status',
  apiGet,
  'lead/check_revoke_link_status',
  { toasts, readsRefusals },
);
export const resendRevokeLink = createApiThunk('api/retriggerRevokeLink', apiGet, 'lead/retriggerRevokeLink', {
  toasts,
  readsRefusals,
});
