import { apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';

/** A spreadsheet of what a customer owns of one kind; a later one takes its place. */
export const uploadHoldings = createApiThunk('las/CustomerISINUpload', apiPost, 'las/CustomerISINUpload');
