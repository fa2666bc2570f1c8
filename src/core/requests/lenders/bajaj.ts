/*
 * Takes an application to one lender in a chain of posts, from the access token to the finalized
 * application. Each step is a thunk of its own and nothing here enforces their order, so that
 * rests with the caller. The answers differ in shape and spelling, which is why each has its own
 * reply type.
 */
import { apiPost } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import type { Id } from '../../records/common';

export const fetchBajajAccessToken = createApiThunk<{
  data: { access_token?: string };
  lead_lender_specific_id?: Id;
}>('fetchBajajAccessToken', apiPost, 'lead/bajaj/access_token');
export const fetchBajajConstitutions = createApiThunk<{
  data: { value: string }[];
  lead_lender_specific_id?: Id;
}>('fetchBajajConstitutions', apiPost, 'lead/bajaj/constitutions');

// The requests stand in the order in which an application goes through them.

export const createBajajProspect = createApiThunk<{
  data: { Success?: boolean; ProspectId?: string; OfferId?: string; ProductName?: string };
}>('createBajajProspect', apiPost, 'lead/bajaj/create_prospect');
/** `SalesUser` is a JSON text: a list of users, each with `Id`, `OwnerId` and `Name`. */
export const fetchBajajSalesUsers = createApiThunk<{
  /**
   * Has to be parsed before use and may be absent.
   */
  data: { SalesUser?: string; OfferId?: string; productName?: string };
}>('fetchBajajSalesUsers', apiPost, 'lead/bajaj/sales_users');
export const createBajajLoanApplication = createApiThunk<{ data: { Success?: boolean; loanApplicationID?: string } }>(
  'createBajajLoanApplication',
  apiPost,
  'lead/bajaj/create_loan_application',
);
/**
 * The flag is `success` here but `Success` in the neighbouring answers, so a check for one
 * spelling misses the other.
 */
export const uploadBajajDocument = createApiThunk<{ data: { success?: boolean; loanApplicationNumber?: string } }>(
  'uploadBajajDocument',
  apiPost,
  'lead/bajaj/upload_document',
);
/**
 * `data` is a list here, not a single object, so success is read from an entry, as in
 * `data[0]?.Success`; an empty list has none.
 */
export const finalizeBajajApplication = createApiThunk<{ data: { Success?: boolean; ApplicationID?: string }[] }>(
  'finalizeBajajApplication',
  apiPost,
  'lead/bajaj/finalize_application',
);
