/*
 * Shows the comments of the opened lead: AllComments has them loaded, then reads them from the
 * known lead of that id.
 */
import { Comments } from '../../modules/LeadHistory';
import { useKnownLead } from '../../modules/moduleLead';
import { type Opened, openedLead, useComments, WithOpenedLead } from './openedLead';

function AllComments(opened: Opened) {
  useComments(opened);
  return <Comments comments={useKnownLead(openedLead, opened.id).comments} />;
}

export default function RealEstateLeadCommentsScreen() {
  return <WithOpenedLead>{opened => <AllComments {...opened} />}</WithOpenedLead>;
}
