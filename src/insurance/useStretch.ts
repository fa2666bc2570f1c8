import { giveWayTo, returnTo } from '../core/address';
import { cameByLink } from '../core/lead/customerPage';
import { paths } from '../core/paths';
import { store } from '../core/store/store';
import { InsuranceLeadStatusIds as Status } from '../core/tables/insurance';
import { useRecord } from '../modules/record';
import { useEnter } from '../ui/screens/ScreenStack';
import { applicationInHand } from './applicationInHand';
import { pathByStatus } from './routeByApplicationStatus';

const { DRAFT, INSURER_SELECTION, AUTHORIZATION_PENDING, APPLICATION_FULFILLMENT, ALLOCATED_TO_DMA, RESENT_TO_IFA } =
  Status;

/** The statuses at which each stretch of the road to approval is open. At any other the application has left it. */
const open: Record<'details' | 'insurers' | 'consent' | 'documents' | 'review', number[]> = {
  details: [DRAFT, INSURER_SELECTION, RESENT_TO_IFA],
  insurers: [INSURER_SELECTION],
  consent: [AUTHORIZATION_PENDING],
  documents: [APPLICATION_FULFILLMENT, RESENT_TO_IFA],
  review: [ALLOCATED_TO_DMA],
};

/**
 * For screens that move the application in hand on. Whoever steps back to one later is led to the leads: what it does once
 * more would undo what has happened since, such as the customer's consent. Who came by a link has no leads, and goes on where
 * his application stands.
 */
export function useStretch(stretch: keyof typeof open, isOpen = false) {
  const application = useRecord(applicationInHand);
  const { statusId } = application.applicationMaster;
  useEnter(() => {
    if (isOpen || !statusId || open[stretch].includes(Number(statusId))) return;
    if (cameByLink(store.getState())) returnTo(pathByStatus(application));
    else giveWayTo(paths.leads);
  });
}
