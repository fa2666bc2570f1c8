/*
 * Shows all comments on one application. The request keeps its rows with the lead, and the screen
 * prefers that copy.
 */
import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import { getInsuranceComments } from '../../core/requests/modules/insuranceLeads';
import { Comments } from '../../modules/LeadHistory';
import { useKnownLead, useLeadPart } from '../../modules/moduleLead';
import { useGiven } from '../../ui/screens/ScreenStack';
import { insuranceLead } from './insuranceLeads';

export default function InsuranceLeadCommentsScreen() {
  const { applicationId = '' } = useGiven<{ applicationId?: Id }>();
  const { reply } = useLeadPart(
    insuranceLead,
    applicationId,
    'comments',
    getInsuranceComments,
    { applicationId },
    ({ data }) => rowsIn(data),
  );
  // The copy kept with the lead comes first; the reply itself fills in when there is none, and an
  // empty list until it arrives.
  const { comments } = useKnownLead(insuranceLead, applicationId);
  // After a reload no lead is in hand.
  return <Comments comments={comments ?? rowsIn(reply?.data)} />;
}
