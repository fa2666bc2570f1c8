/*
 * Posts the consents for one lender; the answer's `data` may carry a `pelto_id`.
 */
import { apiPost } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import type { Id } from '../../records/common';

export const submitKreditbeeConsents = createApiThunk<{ data: { pelto_id?: Id } }>(
  'submitKreditbeeConsents',
  apiPost,
  'lead/kreditbee/submit_consents',
);
