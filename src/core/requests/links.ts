import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Id } from '../records/common';

/** The customers' web link; its query `d` is Base64 text. */
export const getLeadFlowUrl = createApiThunk<{ url: string }>('api/lead-flow-url', apiGet, 'user/get_url');
/** A link that the app extended works only once its new `d` is known to the server. */
export const registerSharedLink = createApiThunk('api/utm_token_data', apiPost, 'lead/utm_token_data');

/** What a customer's link is worth: a token to go on with, and whose lead it makes. */
export const exchangeCustomerLink = createApiThunk<{ access_token?: string; leadId?: Id; insuranceId?: Id }>(
  'api/customer-service',
  apiPost,
  'lead/customer_service',
);
