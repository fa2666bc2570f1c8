import { createApiThunk } from '../../http/createApiThunk';
import { insurance, realEstate } from '../../http/moduleMethods';
import type { Id } from '../records';

/** A file of an insurance or real-estate application, as both backends take and give it. */
export interface ApplicationDocument {
  /** None until the backend has stored it. */
  documentId: Id | null;
  documentTypeId: number | null;
  /** A data URL; none once it is deleted. */
  content: string | null;
  name: string;
  extension: string;
  policyId: Id | null;
  profileId: Id | null;
  applicationId: Id | null;
  deletedFlag: boolean | null;
}

type Stored = { data: Partial<ApplicationDocument> };

/** Adds a document, or replaces or deletes the one with its id. */
export const addInsuranceDocument = createApiThunk<Stored>(
  'insurance/add-document',
  insurance('POST'),
  'insurance/adddocument',
);
export const addRealEstateDocument = createApiThunk<Stored>(
  'realestate/add-document',
  realEstate('POST'),
  'insurance/adddocument',
);
