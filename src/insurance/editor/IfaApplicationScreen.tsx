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
  const application = useRecord(applicationInHand);
  const isResent = Number(application.applicationMaster.statusId) === RESENT_TO_IFA;
  useStretch('details');
  const submit = () =>
    handOn(application, isResent ? ALLOCATED_TO_DMA : INSURER_SELECTION, () =>
      go(isResent ? paths.insuranceDocumentUpload : paths.insurerSelection),
    );
  return <ApplicationEditor path={paths.ifaApplication} submit={submit} />;
}
