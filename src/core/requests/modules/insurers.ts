import type { InsurancePolicy, OfferedInsurer } from '../../records/insurance';
import { insuranceRow as row } from './rows';

/** The insurers that may take the application whose `applicationId` the body holds. */
export const getInsurers = row<{ data?: OfferedInsurer[] }>('offered-insurers', 'POST', 'allinsurancelenderlist');

/** Takes a list of new policies, one for each chosen insurer. */
export const addPolicies = row<{ data?: InsurancePolicy[] }>('add-policies', 'POST', 'addpolicy');

/** An application as its coordinator reads it. */
export interface Proposal {
  /** Each has one label with its value. */
  fields?: Record<string, unknown>[];
  attachments?: {
    header?: string;
    /** An address or a data URL. */
    content?: string;
    file_name?: string;
    name?: string;
  }[];
}

export const getProposal = row<{ data?: Proposal }>('proposal', 'POST', 'displayApplicationDetails');
