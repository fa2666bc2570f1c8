import { Comments } from '../../modules/LeadHistory';
import { useKnownLead } from '../../modules/leadInHand';
import { type Opened, openedLead, useComments, WithOpenedLead } from './openedLead';

function AllComments({ id, leadId }: Opened) {
  useComments(id, leadId);
  return <Comments comments={useKnownLead(openedLead, id).comments} />;
}

export default function RealEstateLeadCommentsScreen() {
  return <WithOpenedLead>{opened => <AllComments {...opened} />}</WithOpenedLead>;
}
