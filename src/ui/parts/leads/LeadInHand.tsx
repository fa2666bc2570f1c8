import type { ReactNode } from 'react';
import { paths } from '../../../core/paths';
import { useAppSelector } from '../../../core/store/store';
import { InHand } from '../../screens/InHand';

/** For the `wrap` of a route. */
export function LeadInHand({ children }: { children: ReactNode }) {
  const id = useAppSelector(({ lead: { leadFlowData, added_lead, turn } }) =>
    leadFlowData?.leadId || added_lead?.newLoanApplication?.id ? String(turn) : undefined,
  );
  return (
    <InHand id={id} exit={paths.leads}>
      {children}
    </InHand>
  );
}
