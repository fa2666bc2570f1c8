import { Page } from '../../ui/kit/page/Page';
import { CentralOpsTeamsPanel } from './CentralOpsTeamsPanel';

/** The panel of central operations alone, for those who have its address. */
export default function CentralOpsTeamsScreen() {
  return (
    <Page className="ground">
      <CentralOpsTeamsPanel />
    </Page>
  );
}
