/*
 * Shows the activities of the opened lead: AllActivities has them loaded, then renders what the
 * known lead of that id holds.
 */
import { Activities } from '../../modules/LeadHistory';
import { useKnownLead } from '../../modules/moduleLead';
import { type Opened, openedLead, useActivities, WithOpenedLead } from './openedLead';

function AllActivities(opened: Opened) {
  useActivities(opened);
  return <Activities activities={useKnownLead(openedLead, opened.id).activities} />;
}

export default function RealEstateLeadActivitiesScreen() {
  return <WithOpenedLead>{opened => <AllActivities {...opened} />}</WithOpenedLead>;
}
