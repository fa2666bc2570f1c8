/*
 * Answers requests to upload, replace and delete documents, for insurance and real estate alike.
 * Both use the same handler and differ in the header check and in the map of the world where they
 * store.
 */
import type { ApplicationDocument } from '../../src/core/records/applicationDocument';
import { addInsuranceDocument, addRealEstateDocument } from '../../src/core/requests/modules/documents';
import { type Call, refuse } from '../backend';
import { accept, onInsurance, onRealEstate } from './common';

type Documents = Map<number, ApplicationDocument>;

const addDocument = (documentsOf: (world: Call['world']) => Documents) => (call: Call) => {
  const documents = documentsOf(call.world);
  const document: ApplicationDocument = call.body;
  const known = documents.has(Number(document.documentId));
  // An id has to be known already. Without one the document is new, so there is nothing to delete.
  if (document.documentId ? !known : document.deletedFlag) return refuse('Document not found');
  if (!document.deletedFlag && !document.content) return refuse('Please choose a file');
  // Deleted documents stay in the map with their flag, so its size doesn't shrink and the next
  // number moves on: with 2 stored, the new one is 4003.
  const documentId = Number(document.documentId ?? 4001 + documents.size);
  const stored = { ...document, documentId };
  documents.set(documentId, stored);
  return accept(document.deletedFlag ? 'Document deleted successfully' : 'Document uploaded successfully', stored);
};

export const insurance = [
  onInsurance(
    addInsuranceDocument,
    addDocument(world => world.documents.insurance),
  ),
];

export const realestate = [
  onRealEstate(
    addRealEstateDocument,
    addDocument(world => world.documents.realEstate),
  ),
];
