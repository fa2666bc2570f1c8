import { returnTo } from '../core/address';
import { paths } from '../core/paths';
import { InsuranceLeadStatusIds as Status } from '../core/tables/insurance';
import { useRecord } from '../modules/record';
import { useEnter } from '../ui/screens/ScreenStack';
import { applicationInHand } from './applicationInHand';

const { AUTHORIZATION_PENDING, APPLICATION_FULFILLMENT, ALLOCATED_TO_DMA, APPROVED, RESENT_TO_IFA } = Status;

/** The statuses at which each stretch of the road to approval lies behind an application. */
const behind = {
  details: [AUTHORIZATION_PENDING, APPLICATION_FULFILLMENT, ALLOCATED_TO_DMA, APPROVED],
  insurers: [AUTHORIZATION_PENDING, APPLICATION_FULFILLMENT, ALLOCATED_TO_DMA, APPROVED, RESENT_TO_IFA],
  consent: [APPLICATION_FULFILLMENT, ALLOCATED_TO_DMA, APPROVED, RESENT_TO_IFA],
  documents: [ALLOCATED_TO_DMA, APPROVED],
  review: [APPROVED, RESENT_TO_IFA],
};

/**
 * For screens that move the application in hand on. Whoever steps back to one later is led to the leads: what it does once
 * more would undo what has happened since, such as the customer's consent.
 */
export function useStretch(stretch: keyof typeof behind, isOpen = false) {
  const { statusId } = useRecord(applicationInHand).applicationMaster;
  useEnter(() => {
    if (!isOpen && behind[stretch].some(status => status === Number(statusId))) returnTo(paths.leads);
  });
}
