/*
 * Two wrappers tie a page to the lead or the application in the store. Each derives an id from the
 * state, or undefined when there is none, and names the page to exit to.
 */
import type { ReactNode } from 'react';
import { paths } from '../core/paths';
import { useAppSelector } from '../core/store/store';
import { InHand } from '../ui/screens/InHand';

interface InHandProps {
  children: ReactNode;
}

/** For the `wrap` of a route. */
export function LeadInHand({ children }: InHandProps) {
  // The turn makes the id, not the lead's own number: turn 3 gives "3".
  const id = useAppSelector(({ lead: { leadFlowData, added_lead, turn } }) =>
    leadFlowData?.leadId || added_lead?.newLoanApplication?.id ? String(turn) : undefined,
  );
  return (
    <InHand id={id} exit={paths.leads}>
      {children}
    </InHand>
  );
}

export function ApplicationInHand({ children }: InHandProps) {
  // Turn 3 with lender 8 gives "3 8", so a change of either one makes another id.
  const id = useAppSelector(({ lead: { selectedLender, turn } }) =>
    selectedLender?.[0] ? `${turn} ${selectedLender[0].id}` : undefined,
  );
  return (
    <InHand id={id} exit={paths.lenderSpecificInfo}>
      {children}
    </InHand>
  );
}
