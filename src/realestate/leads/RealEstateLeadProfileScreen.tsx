import { useMemo } from 'react';
import { useSignal } from '../../core/base/signal';
import { capitalizeWords } from '../../core/text/words';
import { LeadProfile } from '../../modules/LeadProfile';
import { leadIn } from '../lead';
import { openedLead, useSource } from './openedLead';
import { profileOf } from './profile';

export default function RealEstateLeadProfileScreen() {
  const { lead } = useSignal(openedLead) ?? {};
  const source = useSource(lead);
  const sections = useMemo(() => profileOf(lead ?? leadIn(), source), [lead, source]);
  return <LeadProfile name={capitalizeWords(lead?.basicDetails.firstName)} sections={sections} />;
}
