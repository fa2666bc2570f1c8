import { useMemo } from 'react';
import { useSignal } from '../../core/base/signal';
import { getInsuranceApplication } from '../../core/requests/modules/insurance';
import { capitalizeWords } from '../../core/text/words';
import { LeadProfile } from '../../modules/LeadProfile';
import { useReply } from '../../ui/screens/useReply';
import { insuranceLead } from './insuranceLeads';
import { profileOf } from './profile';

/** The lead in hand, with all that its application says of the proposer and the life assured. */
export default function InsuranceLeadProfileScreen() {
  const { id, lead } = useSignal(insuranceLead) ?? {};
  const { reply } = useReply(getInsuranceApplication, { data: { applicationId: lead?.id ?? id }, loader: false });
  const sections = useMemo(() => profileOf(lead ?? {}, reply?.data), [lead, reply]);
  return <LeadProfile name={capitalizeWords(lead?.first_name)} sections={sections} />;
}
