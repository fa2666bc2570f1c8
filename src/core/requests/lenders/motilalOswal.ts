import { apiGet, apiPost } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import type { Option } from '../../records/common';

/** A branch can come several times. */
export const fetchMotilalBranches = createApiThunk<{ data: Option[] }>(
  'fetchMotilalBranches',
  apiGet,
  'lead/motilal/branches',
);
export const fetchMotilalBranchEmployees = createApiThunk<{
  data: { Result?: { EmployeeCode: string; EmployeeName: string; Email?: string }[] };
}>('fetchMotilalBranchEmployees', apiPost, 'lead/motilal/branch_employees');
/** Purposes, types or schemes, as far as the query narrows the choice. Some come with a code, whatever its key says. */
export const fetchMotilalLoanOptions = createApiThunk<{ data: { EmployeeCode?: string; value: string }[] }>(
  'fetchMotilalLoanOptions',
  apiGet,
  'lead/motilal/loan_options',
);
