/*
 * Shows the profile of the lead that was opened last. The lead is read from the openedLead record
 * and turned into sections by profileOf; until it is there, the page shows how its request is
 * going.
 */
import { useMemo } from 'react';
import type { RealEstateLead } from '../../core/records/realEstate';
import { capitalizeWords } from '../../core/text/words';
import { LeadProfile } from '../../modules/LeadProfile';
import { useKnownLead } from '../../modules/moduleLead';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Awaited } from '../../ui/screens/Awaited';
import { type Opened, openedLead, useLead, useSource, WithOpenedLead } from './openedLead';
import { profileOf } from './profile';

export default function RealEstateLeadProfileScreen() {
  return <WithOpenedLead>{opened => <KnownProfile {...opened} />}</WithOpenedLead>;
}

/**
 * The reply isn't drawn from directly: useLead asks for the lead, and useKnownLead reads it from
 * the record. A lead that is already known therefore shows at once.
 */
function KnownProfile(opened: Opened) {
  const answer = useLead(opened);
  const { lead } = useKnownLead(openedLead, opened.id);
  if (lead) return <Profile lead={lead} />;
  return (
    <Page className="ground" header={<PageHeader back />}>
      <Awaited answer={answer}>{() => null}</Awaited>
    </Page>
  );
}

function Profile({ lead }: { lead: RealEstateLead }) {
  const source = useSource(lead);
  const sections = useMemo(() => profileOf(lead, source), [lead, source]);
  return <LeadProfile name={capitalizeWords(lead.basicDetails.firstName)} sections={sections} />;
}
