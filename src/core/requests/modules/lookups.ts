import { createApiThunk } from '../../http/createApiThunk';
import { insuranceAtCrm } from '../../http/moduleMethods';
import type { Option } from '../../records/common';
import type { Place } from '../lookups';

const quiet = { toasts: 'none' } as const;

/** Who of the firm may look after a lead, by its insurance type and the partner whose link it came by. */
export const getInsuranceManagers = createApiThunk<{ data: Option[] }>(
  'insurance/managers',
  insuranceAtCrm('GET'),
  'user/insurance_manager_info',
  quiet,
);
export const findInsurancePlaces = createApiThunk<{ list?: Place[] }>(
  'insurance/places',
  insuranceAtCrm('POST'),
  'user/partner/check_pincode',
);
export const searchInsuranceCompanies = createApiThunk<{ companyListData?: { name: string }[] }>(
  'insurance/companies',
  insuranceAtCrm('GET'),
  'company/company_name_list',
  quiet,
);
