import { returnTo } from '../core/address';
import { paths } from '../core/paths';
import { InsuranceLeadStatusIds as Status } from '../core/tables/insurance';
import { useRecord } from '../modules/record';
import { useEnter } from '../ui/screens/ScreenStack';
import { applicationInHand } from './applicationInHand';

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
 * more would undo what has happened since, such as the customer's consent.
 */
export function useStretch(stretch: keyof typeof open, isOpen = false) {
  const { statusId } = useRecord(applicationInHand).applicationMaster;
  useEnter(() => {
    if (!isOpen && statusId && !open[stretch].includes(Number(statusId))) returnTo(paths.leads);
  });
}
