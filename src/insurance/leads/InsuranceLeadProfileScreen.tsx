/*
 * Joins what is known of the opened lead with its application and lets profileOf make the sections
 * to show.
 */
import { useMemo } from 'react';
import { getInsuranceApplication } from '../../core/requests/modules/insurance';
import { getInsuranceLead } from '../../core/requests/modules/insuranceLeads';
import { capitalizeWords } from '../../core/text/words';
import { LeadProfile } from '../../modules/LeadProfile';
import { useReply } from '../../ui/screens/useReply';
import { useOpenedLead } from './insuranceLeads';
import { profileOf } from './profile';

/** The lead in hand, with all that its application says of the proposer and the life assured. */
export default function InsuranceLeadProfileScreen() {
  const { id, about, lead: known } = useOpenedLead();
  // The lead is asked for just where it is not at hand but its id is, as after a reload; otherwise
  // false takes the request's place.
  const found = useReply(getInsuranceLead, !known && id !== undefined && about).reply;
  const { reply } = useReply(getInsuranceApplication, about);
  const lead = known ?? found?.data;
  const sections = useMemo(() => profileOf(lead ?? {}, reply?.data), [lead, reply]);
  return <LeadProfile name={capitalizeWords(lead?.first_name)} sections={sections} />;
}
