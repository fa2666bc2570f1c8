import { useEffect, useEffectEvent, useMemo } from 'react';
import { linkBehind } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import type { LeadFlowData, LeadRecord } from '../../core/records/lead';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { Details } from '../../ui/kit/page/Details';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { HandOnButtons } from '../../ui/parts/leads/HandOnButtons';
import { Awaited } from '../../ui/screens/Awaited';
import { InHand } from '../../ui/screens/InHand';
import { useHere, useShown } from '../../ui/screens/ScreenStack';
import { LeadCards } from './LeadCards';
import { keepLead } from './openedLead';
import { mayHandOn } from './standing';
import { useLeadAnswers } from './useLeadAnswers';

const none: LeadFlowData = {};

/** The lead in hand, with the application that it was opened by. */
function useLead(): LeadFlowData {
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? none;
  return useMemo(() => ({ ...lead, lead_app_id: lead.openedAppId ?? lead.lead_app_id }), [lead]);
}

/** One loan lead: who the customer is, where each application stands, and what comes next. */
export default function LeadDetailsScreen() {
  const { leadId } = useLead();
  const turn = useAppSelector(({ lead }) => lead.turn);
  const { path } = useHere().place;
  // After a step back to an outside system's lead, the app may have another one in hand.
  const link = useAppSelector(state => linkBehind(path, state));
  // Nothing of one lead is left when the next one opens, nor does a late reply find its place.
  return (
    <InHand id={link || leadId === undefined ? undefined : String(turn)} exit={link ?? paths.leads}>
      <LeadPage />
    </InHand>
  );
}

function LeadPage() {
  const dispatch = useAppDispatch();
  const shown = useShown();
  const lead = useLead();
  const { from } = lead;
  const answers = useLeadAnswers(lead);
  const { details } = answers;
  const record = details.reply?.leads;

  const keep = useEffectEvent((found: LeadRecord) => {
    // Once this page is left, the lead in hand is the next screen's.
    if (shown) dispatch(keepLead(found));
  });
  useEffect(() => {
    if (record) keep(record);
  }, [record]);

  return (
    <Page
      className="ground"
      header={
        <PageHeader
          back={from !== 'corvane' && paths.leadList}
          endItem={<HandOnButtons mayAssign={mayHandOn(lead)} mayShare={false} />}
        />
      }
    >
      <Awaited answer={details} waiting={<LeadWaiting />}>
        {({ leads }) => <LeadCards lead={lead} record={leads ?? {}} answers={answers} />}
      </Awaited>
    </Page>
  );
}

const LeadWaiting = () => (
  <Details>
    <Skeleton height={200} />
    <aside>
      <Skeleton height={112} />
      <Skeleton height={180} />
    </aside>
    <Skeleton height={220} />
  </Details>
);
