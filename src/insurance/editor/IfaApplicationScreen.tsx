import { useState } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { useRecord } from '../../modules/record';
import { applicationInHand } from '../applicationInHand';
import { ApplicationEditor } from './ApplicationEditor';
import { handOn } from './handOn';

const { DRAFT, INSURER_SELECTION, ALLOCATED_TO_DMA } = InsuranceLeadStatusIds;

/** The agent fills in a new application, or mends one that the coordinator has sent back: that one has its insurers. */
export default function IfaApplicationScreen() {
  const { statusId = DRAFT } = useRecord(applicationInHand).applicationMaster;
  const [isDraft] = useState(Number(statusId) === DRAFT);
  const submit = async () => {
    const moved = await handOn(isDraft ? INSURER_SELECTION : ALLOCATED_TO_DMA);
    if (moved !== undefined) go(isDraft ? paths.insurerSelection : paths.insuranceDocumentUpload);
  };
  return <ApplicationEditor path={paths.ifaApplication} submit={submit} />;
}
