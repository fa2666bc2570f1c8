import type { Id } from '../../records/common';
import type { InsuranceApplication } from '../../records/insurance';
import { insuranceRow as row, saved } from './rows';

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

type Found = { data?: InsuranceApplication };

export const generateInsuranceLead = row<Found>('generate-lead', 'POST', 'generate_lead', { adds: true });
/** With `applicationId`: the whole application. */
export const getInsuranceApplication = row<Found>('get-application', 'POST', 'getapplicationdetails');
/** With `applicationId`, `statusId` and, where a status asks for them, the addresses as `email`. */
export const updateInsuranceStatus = row('update-status', 'PUT', 'updateapplicationstatus');

// One section of a person, by its own `id` and the person's `profileId`
export const saveInsuranceBasicDetails = row('save-basic-details', 'PUT', 'updatebasicdetailstemp', saved);
export const saveInsuranceFamilyDetails = row('save-family-details', 'PUT', 'updatefamilydetailstemp', saved);
export const saveInsuranceAddress = row('save-address', 'PUT', 'updateaddressdetailstemp', saved);
export const saveInsuranceOccupation = row('save-occupation', 'POST', 'occupationdetailstemp', saved);
export const saveExistingPolicy = row('save-existing-policy', 'PUT', 'updateexistingdetailstemp', saved);
