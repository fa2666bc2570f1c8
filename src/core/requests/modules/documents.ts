import { createApiThunk } from '../../http/createApiThunk';
import { insurance, realEstate } from '../../http/moduleMethods';
import type { ApplicationDocument } from '../../records/applicationDocument';

type Stored = { data: Partial<ApplicationDocument> };

/** Adds a document, or replaces or deletes the one with its id. */
export const addInsuranceDocument = createApiThunk<Stored>(
  'insurance/add-document',
  insurance('POST'),
  'insurance/adddocument',
  { adds: true },
);
export const addRealEstateDocument = createApiThunk<Stored>(
  'realestate/add-document',
  realEstate('POST'),
  'insurance/adddocument',
  { adds: true },
);
