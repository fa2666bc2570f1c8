/*
 * Posts for one lender's sales officers, who are listed at `data.responseObj`; both levels may be
 * absent, so readers need a fallback.
 */
import { apiPost } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import type { Id } from '../../records/common';

interface SalesOfficer {
  empID: Id;
  employeeName: string;
  contact?: Id;
}

export const fetchDmiSalesOfficers = createApiThunk<{ data?: { responseObj?: SalesOfficer[] } }>(
  'fetchDmiSalesOfficers',
  apiPost,
  'lead/dmi/sales_officers',
);
