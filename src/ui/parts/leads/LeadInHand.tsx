import type { ReactNode } from 'react';
import { leadDetailsPath, leadExitPath } from '../../../core/lead/leadDetailsPath';
import { isLeadKnown } from '../../../core/store/lead';
import { useAppSelector } from '../../../core/store/store';
import { InHand } from '../../screens/InHand';

interface WrapProps {
  children: ReactNode;
}

function Lead({ isKnown, children }: WrapProps & { isKnown: boolean }) {
  const turn = useAppSelector(({ lead }) => lead.turn);
  const exit = useAppSelector(state => leadExitPath(state));
  return (
    <InHand id={isKnown ? String(turn) : undefined} exit={exit}>
      {children}
    </InHand>
  );
}

/** For the `wrap` of a route: its page is about a lead that the server knows. */
export function LeadInHand({ children }: WrapProps) {
  const isKnown = useAppSelector(({ lead }) => isLeadKnown(lead));
  return <Lead isKnown={isKnown}>{children}</Lead>;
}

/** For a page on which a lead begins, or several are worked at once. It says itself what it can't do without. */
export const LeadsBegun = ({ children }: WrapProps) => <Lead isKnown>{children}</Lead>;

/** For a page that moves applications to another stage, or else whole leads: those that were chosen for it. */
export function StagesInHand({ children }: WrapProps) {
  const chosen = useAppSelector(({ lead: { leadFlowData: lead = {}, selectedLender = [] } }) =>
    selectedLender.length
      ? `applications ${selectedLender.map(({ id }) => id)}`
      : String(lead.getLeadAllSelectedIds ?? '') || lead.leadId,
  );
  const exit = useAppSelector(leadDetailsPath);
  return (
    <LeadsBegun>
      <InHand id={chosen} exit={exit}>
        {children}
      </InHand>
    </LeadsBegun>
  );
}
