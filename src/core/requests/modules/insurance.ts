import { createApiThunk } from '../../http/createApiThunk';
import { insurance } from '../../http/moduleMethods';
import type { Id } from '../../records/common';
import type { InsuranceApplication } from '../../records/insurance';

export interface NewInsuranceLead {
  insuranceTypeId: Id;
  managerId: Id;
  ifaId?: Id;
  mobileNumber: string;
  loanApplicationNumber?: string;
  policyProposedFor?: string;
  /** "true" for a lead that came by a partner's link, which names the next three. */
  utm: 'true' | 'false';
  agent_id?: Id;
  source?: string;
  subSource?: string;
}

export const generateInsuranceLead = createApiThunk<{ data?: InsuranceApplication }>(
  'insurance/generate-lead',
  insurance('POST'),
  'insurance/generate_lead',
);
/** With `applicationId`: the whole application. */
export const getInsuranceApplication = createApiThunk<{ data?: InsuranceApplication }>(
  'insurance/get-application',
  insurance('POST'),
  'insurance/getapplicationdetails',
);
/** With `applicationId`, `statusId` and, where a status asks for them, the addresses as `email`. */
export const updateInsuranceStatus = createApiThunk(
  'insurance/update-status',
  insurance('PUT'),
  'insurance/updateapplicationstatus',
);

/** One section of a person, by its own `id` and the person's `profileId`. */
const saved = { toasts: 'all' } as const;

export const saveInsuranceBasicDetails = createApiThunk(
  'insurance/save-basic-details',
  insurance('PUT'),
  'insurance/updatebasicdetailstemp',
  saved,
);
export const saveInsuranceFamilyDetails = createApiThunk(
  'insurance/save-family-details',
  insurance('PUT'),
  'insurance/updatefamilydetailstemp',
  saved,
);
export const saveInsuranceAddress = createApiThunk(
  'insurance/save-address',
  insurance('PUT'),
  'insurance/updateaddressdetailstemp',
  saved,
);
export const saveInsuranceOccupation = createApiThunk(
  'insurance/save-occupation',
  insurance('POST'),
  'insurance/occupationdetailstemp',
  saved,
);
export const saveExistingPolicy = createApiThunk(
  'insurance/save-existing-policy',
  insurance('PUT'),
  'insurance/updateexistingdetailstemp',
  saved,
);
