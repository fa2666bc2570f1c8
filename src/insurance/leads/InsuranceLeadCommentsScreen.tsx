import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import { getInsuranceComments } from '../../core/requests/modules/insuranceLeads';
import { Comments } from '../../modules/LeadHistory';
import { useKept, useKnownLead } from '../../modules/leadInHand';
import { useHere } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';
import { insuranceLead } from './insuranceLeads';

export default function InsuranceLeadCommentsScreen() {
  const { applicationId = '' } = (useHere().place.state ?? {}) as { applicationId?: Id };
  const { reply } = useReply(getInsuranceComments, { data: { applicationId }, loader: false });
  const { comments } = useKnownLead(insuranceLead, applicationId);
  useKept(insuranceLead, applicationId, 'comments', reply, ({ data }) => rowsIn(data));
  // After a reload no lead is in hand.
  return <Comments comments={comments ?? rowsIn(reply?.data)} />;
}
