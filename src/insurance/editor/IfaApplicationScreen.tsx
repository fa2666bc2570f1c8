import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { useRecord } from '../../modules/record';
import { applicationInHand } from '../applicationInHand';
import { useStretch } from '../useStretch';
import { ApplicationEditor } from './ApplicationEditor';
import { handOn } from './handOn';

const { INSURER_SELECTION, ALLOCATED_TO_DMA, RESENT_TO_IFA } = InsuranceLeadStatusIds;

/** The agent fills in a new application, or mends one that the coordinator has sent back: that one has its insurers. */
export default function IfaApplicationScreen() {
  const isResent = Number(useRecord(applicationInHand).applicationMaster.statusId) === RESENT_TO_IFA;
  useStretch('details');
  const submit = async () => {
    const moved = await handOn(isResent ? ALLOCATED_TO_DMA : INSURER_SELECTION);
    if (moved !== undefined) go(isResent ? paths.insuranceDocumentUpload : paths.insurerSelection);
  };
  return <ApplicationEditor path={paths.ifaApplication} submit={submit} />;
}
