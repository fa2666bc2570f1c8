import { Activities } from '../../modules/LeadHistory';
import { useKnownLead } from '../../modules/leadInHand';
import { type Opened, openedLead, useActivities, WithOpenedLead } from './openedLead';

function AllActivities({ id, leadId }: Opened) {
  useActivities(id, leadId);
  return <Activities activities={useKnownLead(openedLead, id).activities} />;
}

export default function RealEstateLeadActivitiesScreen() {
  return <WithOpenedLead>{opened => <AllActivities {...opened} />}</WithOpenedLead>;
}
