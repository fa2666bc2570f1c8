import { createApiThunk } from '../http/createApiThunk';
import { insuranceAtCrm } from '../http/moduleMethods';

/** A spreadsheet of what a customer owns of one kind; a later one takes its place. */
export const uploadHoldings = createApiThunk(
  'las/CustomerISINUpload',
  insuranceAtCrm('POST'),
  'las/CustomerISINUpload',
  { toasts: 'all' },
);
