import type { Id } from './common';

/** A file of an insurance or real-estate application, as both backends take and give it. */
export interface ApplicationDocument {
  /** No id until the backend has stored the document. */
  documentId: Id | null;
  documentTypeId: number | null;
  /** A data URL; none once the document is deleted. */
  content: string | null;
  name: string;
  extension: string;
  policyId: Id | null;
  profileId: Id | null;
  applicationId: Id | null;
  deletedFlag: boolean | null;
}

/** A backend's row, or a new document, with these keys and no others. */
export const applicationDocument = ({
  documentId = null,
  documentTypeId = null,
  content = null,
  name = '',
  extension = '',
  policyId = null,
  profileId = null,
  applicationId = null,
  deletedFlag = null,
}: Partial<ApplicationDocument>): ApplicationDocument => ({
  documentId,
  documentTypeId,
  content,
  name,
  extension,
  policyId,
  profileId,
  applicationId,
  deletedFlag,
});
