import { createApiThunk } from '../../http/createApiThunk';
import { insurance } from '../../http/moduleMethods';
import type { InsurancePolicy, OfferedInsurer } from '../../records/insurance';

/** Those that may take the application whose `applicationId` the body holds. */
export const getInsurers = createApiThunk<{ data?: OfferedInsurer[] }>(
  'insurance/offered-insurers',
  insurance('POST'),
  'insurance/allinsurancelenderlist',
);

/** A list of new ones, one for each chosen insurer. */
export const addPolicies = createApiThunk<{ data?: InsurancePolicy[] }>(
  'insurance/add-policies',
  insurance('POST'),
  'insurance/addpolicy',
);

/** An application as its coordinator reads it. */
export interface Proposal {
  /** One label with its value each. */
  fields?: Record<string, unknown>[];
  attachments?: {
    header?: string;
    /** An address or a data URL. */
    content?: string;
    file_name?: string;
    name?: string;
  }[];
}

export const getProposal = createApiThunk<{ data?: Proposal }>(
  'insurance/proposal',
  insurance('POST'),
  'insurance/displayApplicationDetails',
);
