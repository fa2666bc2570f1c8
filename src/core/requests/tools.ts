/*
 * Moves spreadsheets of leads and statuses between the user and the CRM. A template is fetched and
 * a filled sheet uploaded; the reply then counts the rows taken and refused, and the refused ones
 * can be had as a sheet. Past uploads are listed apart from their files, which take a request of
 * their own.
 */
import type { Values } from '../base/values';
import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';

/** A spreadsheet as Base64 text. */
interface Sheet {
  data: string;
}

export interface UploadCounts {
  total_inserted_row?: number;
  total_error_rows?: number;
}

export const getBulkLeadTemplate = createApiThunk<Sheet>(
  'api/download-bulk-lead-upload-template',
  apiGet,
  'lead/lead_demo_download',
);
/**
 * `adds` marks an upload that may add its rows twice when sent again, so a user who gets no reply
 * is told to look first.
 */
export const uploadBulkLeads = createApiThunk<UploadCounts & { errorData?: Values; uuid?: string }>(
  'api/upload-new-bulk-lead',
  apiPost,
  'lead/bulk_lead_upload',
  { toasts: 'failures', adds: true },
);
export const getBulkLeadErrors = createApiThunk<Sheet>(
  'api/bulk-upload-new-lead-disbursed',
  apiGet,
  'lead/bulkUpload_error_sheet/',
);

interface StatusUpload extends UploadCounts {
  // Misspelt by the server.
  totalReocordsCnt?: number;
  errorCount?: number;
  errorSummary?: Values;
  /** The sheet of the refused rows. */
  data?: string;
}

export const getBulkStatusTemplate = createApiThunk<Sheet>(
  'api/downloadLeadStatusfile',
  apiGet,
  'lead/downloadLeadStatusfile',
);
export const uploadBulkStatuses = createApiThunk<StatusUpload>(
  'api/status_bulk_upload',
  apiPost,
  'lead/status_bulk_upload',
  { toasts: 'failures', adds: true },
);

/**
 * Only `uuid` and `date` are sure to be there; the counts and file keys may be missing.
 */
export interface PastUpload {
  uuid: string;
  date: string;
  total_rows?: number;
  total_inserted_rows?: number;
  total_error_rows?: number;
  type1?: string;
  type2?: string;
  encrypted_s3key?: string;
  error_s3_key?: string;
}

export const getUploadHistory = createApiThunk<{ data: PastUpload[] }>(
  'api/get-upload-history',
  apiGet,
  'lead/bulk_lead_history',
);
export const getUploadedSheet = createApiThunk<Sheet>('api/get-download-history', apiGet, 'lead/download_file', {
  untimed: true,
});

/**
 * Answers with a `url` instead of row counts, and sets no `toasts`, so the default applies here.
 */
export const uploadLeadMigrationSheet = createApiThunk<{ url: string }>(
  'uploadLeadMigrationSheet',
  apiPost,
  'lead/lead_migration_upload',
  { adds: true },
);
