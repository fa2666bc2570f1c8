/*
 * Gets the tokens and addresses for handing a lead over to one lender, and searches a list of
 * employers. Each field of the hand-over is optional, so check those you use.
 */
import { apiGet } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import type { Id } from '../../records/common';

export interface PiramalHandOver {
  token?: string;
  auth_token?: string;
  leadId?: Id;
  client_id?: string;
  base_url?: string;
  redirect_url?: string;
}

export const getPiramalToken = createApiThunk<PiramalHandOver>('api/piramalToken', apiGet, 'lead/piramal_token');
export const searchPiramalEmployers = createApiThunk<{ employer_list: { id: Id; companyName: string }[] }>(
  'api/lead/piramal_search_emp',
  apiGet,
  'lead/piramal_search_emp',
);
