/*
 * Opens the application in hand in the editor, with documents, and lets a DMA coordinator alone
 * change it. When the editor has saved what was pending it calls `submit`, which hands the
 * application on with the allocated status.
 */
import { useInsuranceAuth } from '../../core/http/moduleAuth';
import { paths } from '../../core/paths';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { useRecord } from '../../modules/record';
import { applicationInHand } from '../applicationInHand';
import { showAllocated } from '../messages/showMessage';
import { useStretch } from '../useStretch';
import { ApplicationEditor } from './ApplicationEditor';
import { handOn } from './handOn';

/** The coordinator completes an application that was allocated to him. Everybody else may read it. */
export default function DmaCoordApplicationScreen() {
  const { isDMACoord } = useInsuranceAuth();
  const application = useRecord(applicationInHand);
  useStretch('review');
  // The message is passed as a callback, so `handOn` decides when it appears.
  const submit = () =>
    handOn(application, InsuranceLeadStatusIds.ALLOCATED_TO_DMA, () =>
      showAllocated(application.applicationMaster.applicationId),
    );
  return <ApplicationEditor path={paths.dmaCoordApplication} hasDocuments readOnly={!isDMACoord} submit={submit} />;
}
