import { checkFields } from '../../core/form/checkFields';
import { type Field, startValues } from '../../core/form/field';
import { insuranceFields } from '../../core/form/moduleFields';
import { uploaded } from '../../core/form/rules';
import { rowsIn } from '../../core/http/rowsIn';
import type { ApplicationDocument } from '../../core/records/applicationDocument';
import type { Id } from '../../core/records/common';
import type { InsuranceApplication } from '../../core/records/insurance';
import { fileTypes } from '../../core/tables/fileTypes';
import { insuranceDocuments, insurancePurpose } from '../../core/tables/insurance';
import { applicationInHand } from '../applicationInHand';

type Documents = readonly Partial<ApplicationDocument>[];

const isSame = (id: unknown, other: unknown) => String(id) === String(other);

/** What was stored or deleted is so in the application in hand, whichever page shows it next. */
function keepDocument(stored: ApplicationDocument) {
  applicationInHand.patch(stored.applicationId ?? undefined, application => {
    const who = isSame(stored.profileId, application.applicationMaster.proposerProfileId) ? 'proposer' : 'assured';
    const person = application[who];
    const others = rowsIn(person?.documentDetails).filter(({ documentId }) => !isSame(documentId, stored.documentId));
    const documentDetails = stored.deletedFlag ? others : [...others, stored];
    return { ...application, [who]: { ...person, documentDetails } };
  });
}

const storing = ({ upload, ...field }: Field): Field => ({
  ...field,
  async upload(document) {
    const stored = await upload?.(document);
    if (stored) keepDocument(stored);
    return stored;
  },
});

export interface DocumentOwner {
  insuranceTypeId?: Id;
  applicationId?: Id;
  profileId?: Id;
}

/** The files that a person hands in for this type of insurance. They begin with the stored `documents` of the person. */
export function documentFields({ insuranceTypeId, ...owner }: DocumentOwner): Field[] {
  const group = insurancePurpose(insuranceTypeId)?.group;
  const fields = insuranceDocuments.flatMap(({ id, name, title, subTitle, groups }): Field[] => {
    const need = group && groups[group];
    if (!need) return [];
    return [
      {
        name,
        kind: 'file',
        label: need === 'needed' ? `${title} *` : title,
        note: subTitle,
        accept: fileTypes('images', 'pdf', 'audio'),
        document: { documentTypeId: id, ...owner },
        rules: need === 'needed' ? [uploaded(`${title} is required`)] : [],
        // The newest of a kind counts.
        start: ({ documents }) =>
          rowsIn(documents as Documents).findLast(
            document =>
              isSame(document.documentTypeId, id) &&
              isSame(document.profileId, owner.profileId) &&
              !document.deletedFlag,
          ),
      },
    ];
  });
  return insuranceFields(fields).map(storing);
}

/** Whether the proposer has handed in all that is needed. His own page sees to that; that of the life assured may come first. */
export function hasProposersDocuments({ applicationMaster, proposer }: InsuranceApplication) {
  const { insuranceTypeId, proposerProfileId: profileId } = applicationMaster;
  const fields = documentFields({ insuranceTypeId, profileId });
  return !Object.keys(checkFields(fields, startValues(fields, { documents: proposer?.documentDetails }))).length;
}
