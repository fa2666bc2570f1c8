import { apiGet } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Option } from '../records/common';

/** A report, and what it asks for. */
export interface MisReport extends Option {
  file_name?: string;
  /** True, or the day that the report begins with unless the user says otherwise. */
  from_date?: boolean | string;
  to_date?: boolean;
  date_type_filter?: boolean;
  search_filter?: boolean;
  /** A line stands above its button. */
  filter?: boolean;
}

export const getMisReports = createApiThunk<{ data: MisReport[] }>(
  'api/mis-reports',
  apiGet,
  'mis/list_of_mis_services',
);
export const getMisDateTypes = createApiThunk<{ data: Option[] }>('api/mis-type', apiGet, 'mis/list_date_type');
export const getMisFilters = createApiThunk<{ data: Option[] }>('api/mis-filters', apiGet, 'mis/mis_search_filters');
export const searchMisUsers = createApiThunk<{ data: { name: string }[] }>(
  'api/user_data_role_base',
  apiGet,
  'mis/user_data_role_base',
);
/** Gives a spreadsheet as Base64. */
export const exportMisReport = createApiThunk<{ data: string }>('api/mis-export', apiGet, 'mis/report/', {
  untimed: true,
});
