/*
 * Picks the panel of the Teams tab by the user's role and empties the partner filter on entering.
 * The panels bring their own page frame, except that of central operations, which is wrapped here
 * because CentralOpsTeamsScreen shows it in another frame.
 */
import type { ComponentType } from 'react';
import { setDmaFilter } from '../../core/store/dma';
import { useAppDispatch, useRole } from '../../core/store/store';
import { Role } from '../../core/tables/roles';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { DashboardPage } from '../../ui/parts/dashboard/DashboardPage';
import { useEnter } from '../../ui/screens/ScreenStack';
import { CentralOpsTeamsPanel } from './CentralOpsTeamsPanel';
import { DmaTeamsPanel } from './DmaTeamsPanel';
import { StaffTeamsPanel } from './StaffTeamsPanel';

const CentralOps = () => (
  <DashboardPage title="Teams" className="ground">
    <CentralOpsTeamsPanel />
  </DashboardPage>
);

const NoAccess = () => (
  <DashboardPage title="Teams" className="ground">
    <NoDataFound message="No Access" />
  </DashboardPage>
);

/**
 * The type admits undefined, so the compiler insists on a fallback for roles that are not listed.
 */
const panels: Record<string, ComponentType | undefined> = {
  [Role.DMA]: DmaTeamsPanel,
  [Role.BM]: StaffTeamsPanel,
  [Role.BUSINESSOPS]: StaffTeamsPanel,
  [Role.BUHOD]: StaffTeamsPanel,
  [Role.BUH]: StaffTeamsPanel,
  [Role.TC]: StaffTeamsPanel,
  [Role.CENTRALOPS]: CentralOps,
  [Role.CENTRALOPSJR]: CentralOps,
};

/** Where the work with partners begins. Who sees what depends on the role. */
export default function TeamsScreen() {
  const dispatch = useAppDispatch();
  const role = useRole();
  // What narrowed the last list hides nobody in the next one.
  useEnter(() => void dispatch(setDmaFilter({})));
  // A role without a panel, also one not known yet, gets the No Access page.
  const Panel = panels[role] ?? NoAccess;
  return <Panel />;
}
