/*
 * Shows the opened lead's activities: those already known if there are some, else the server's,
 * which are asked for only when the lead has an id.
 */
import { rowsIn } from '../../core/http/rowsIn';
import { getInsuranceActivities } from '../../core/requests/modules/insuranceLeads';
import { Activities } from '../../modules/LeadHistory';
import { useReply } from '../../ui/screens/useReply';
import { useOpenedLead } from './insuranceLeads';

export default function InsuranceLeadActivitiesScreen() {
  const { id, about, activities: known } = useOpenedLead();
  const found = useReply(getInsuranceActivities, !known && id !== undefined && about).reply;
  return <Activities activities={known ?? rowsIn(found?.data)} />;
}
