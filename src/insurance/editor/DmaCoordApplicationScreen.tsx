import { useInsuranceAuth } from '../../core/http/moduleAuth';
import { paths } from '../../core/paths';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { showAllocated } from '../messages/showMessage';
import { useStretch } from '../useStretch';
import { ApplicationEditor } from './ApplicationEditor';
import { handOn } from './handOn';

/** The coordinator completes an application that was allocated to him. Everybody else may read it. */
export default function DmaCoordApplicationScreen() {
  const { isDMACoord } = useInsuranceAuth();
  useStretch('review');
  const submit = async () => {
    const moved = await handOn(InsuranceLeadStatusIds.ALLOCATED_TO_DMA);
    if (moved !== undefined) showAllocated(moved);
  };
  return <ApplicationEditor path={paths.dmaCoordApplication} hasDocuments readOnly={!isDMACoord} submit={submit} />;
}
