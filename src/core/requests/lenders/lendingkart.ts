/*
 * Gets one lender's list of `Rm` entries, in which the name is the one field that is required.
 */
import { apiGet } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';

export interface Rm {
  name: string;
  emailId?: string;
  referenceCode?: string;
  contactNumber?: string | number;
}

export const fetchLendingkartRmList = createApiThunk<{ data: Rm[] }>(
  'fetchLendingkartRmList',
  apiGet,
  'lead/lendingkart/rm_list',
);
