import { apiGet, apiPost, apiPut } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Fields, Id, Option } from '../records/common';

/** A spreadsheet as Base64 text. */
interface Sheet {
  data: string;
}

interface MisReport extends Option {
  file_name?: string;
  from_date?: unknown;
  to_date?: unknown;
  date_type_filter?: unknown;
  search_filter?: unknown;
  filter?: unknown;
}

export const getMisReports = createApiThunk<{ data: MisReport[] }>(
  'api/mis-reports',
  apiGet,
  'mis/list_of_mis_services',
);
export const getMisDateTypes = createApiThunk<{ data: (Option & { date_type_filter?: unknown })[] }>(
  'api/mis-type',
  apiGet,
  'mis/list_date_type',
);
export const getMisFilters = createApiThunk<{ data: Option[] }>('api/mis-filters', apiGet, 'mis/mis_search_filters');
export const searchMisUsers = createApiThunk<{ data: { name: string }[] }>(
  'api/user_data_role_base',
  apiGet,
  'mis/user_data_role_base',
);
export const exportMisReport = createApiThunk<Sheet>('api/mis-export', apiGet, 'mis/report/', { untimed: true });

export const fetchAlertCategoryCounts = createApiThunk<{
  data: { id: Id; alert_name: string; total_count: number }[];
}>('fetchAlertCategoryCounts', apiGet, 'lead/cross_sell_counts', { toasts: 'failures' });
export const fetchAlertsByCategory = createApiThunk<{ data: Fields[] }>(
  'fetchAlertsByCategory',
  apiGet,
  'lead/cross_sell_alerts',
  { toasts: 'failures' },
);
export const dismissAlert = createApiThunk('dismissAlert', apiPut, 'lead/dismiss_cross_sell_alert');

export interface UploadCounts {
  total_inserted_row?: number;
  total_error_rows?: number;
}

export const getBulkLeadTemplate = createApiThunk<Sheet>(
  'api/download-bulk-lead-upload-template',
  apiGet,
  'lead/lead_demo_download',
);
export const uploadBulkLeads = createApiThunk<UploadCounts & { errorData?: Fields; uuid?: string }>(
  'api/upload-new-bulk-lead',
  apiPost,
  'lead/bulk_lead_upload',
  { toasts: 'failures' },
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
  errorSummary?: Fields;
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
  { toasts: 'failures' },
);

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

export const uploadLeadMigrationSheet = createApiThunk<{ url: string }>(
  'uploadLeadMigrationSheet',
  apiPost,
  'lead/lead_migration_upload',
);
