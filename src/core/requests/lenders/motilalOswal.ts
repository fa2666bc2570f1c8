import { apiGet, apiPost } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import type { Id } from '../../records/common';

/** Some rows have a code, which needn't be an employee's. */
export interface MotilalRow {
  EmployeeCode?: string;
  value: string;
}

/** A branch can come several times, under the same id. */
export const fetchMotilalBranches = createApiThunk<{ data: (MotilalRow & { id?: Id })[] }>(
  'fetchMotilalBranches',
  apiGet,
  'lead/motilal/branches',
);
export const fetchMotilalBranchEmployees = createApiThunk<{
  data: { Result?: { EmployeeCode: string; EmployeeName: string; Email?: string }[] };
}>('fetchMotilalBranchEmployees', apiPost, 'lead/motilal/branch_employees');
/** Purposes, types or schemes, as far as the query narrows the choice. */
export const fetchMotilalLoanOptions = createApiThunk<{ data: MotilalRow[] }>(
  'fetchMotilalLoanOptions',
  apiGet,
  'lead/motilal/loan_options',
);
