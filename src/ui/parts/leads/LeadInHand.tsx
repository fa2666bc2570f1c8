import type { ReactNode } from 'react';
import { applicationStage } from '../../../core/lead/currentStage';
import { leadDetailsPath, leadExitPath } from '../../../core/lead/leadDetailsPath';
import { isLeadKnown } from '../../../core/store/lead';
import { type RootState, useAppSelector } from '../../../core/store/store';
import { LeadStageLabel } from '../../../core/tables/leadStages';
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
LeadInHand.ofLead = true;

/** For a page on which a lead begins, or several are worked at once. It says itself what it can't do without. */
export const LeadsBegun = ({ children }: WrapProps) => <Lead isKnown>{children}</Lead>;
LeadsBegun.ofLead = true;

/** What is moved to another stage: applications that are still open, or else whole leads. */
function idsToMove({ lead: { leadFlowData: lead = {}, selectedLender = [] } }: RootState) {
  if (!selectedLender.length) return String(lead.getLeadAllSelectedIds ?? '') || lead.leadId;
  const open = selectedLender.filter(application => applicationStage(application).label !== LeadStageLabel.CLOSED);
  return open.length ? `applications ${open.map(({ id }) => id)}` : undefined;
}

/** For a page that moves to another stage what was chosen for it. */
export function StagesInHand({ children }: WrapProps) {
  const chosen = useAppSelector(idsToMove);
  const exit = useAppSelector(leadDetailsPath);
  return (
    <LeadsBegun>
      <InHand id={chosen} exit={exit}>
        {children}
      </InHand>
    </LeadsBegun>
  );
}
StagesInHand.ofLead = true;
