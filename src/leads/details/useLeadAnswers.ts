import { url } from '../../core/http/url';
import type { LeadFlowData } from '../../core/records/lead';
import { getLeadActivities, getLeadComments } from '../../core/requests/activities';
import { getLeadCustomer, getLeadDetails } from '../../core/requests/leads';
import { useReply } from '../../ui/screens/useReply';

/** All that the servers know of a lead, asked for at once. Its applications follow: they depend on its stage. */
export function useLeadAnswers({ leadId, lead_app_id }: LeadFlowData) {
  const about = leadId !== undefined && ({ param: url`${leadId}`, loader: false } as const);
  const application = lead_app_id ? url`?lead_application_id=${lead_app_id}` : '';
  return {
    details: useReply(getLeadDetails, about && { ...about, param: about.param + application }),
    customer: useReply(getLeadCustomer, about),
    activities: useReply(getLeadActivities, about),
    comments: useReply(getLeadComments, about),
  };
}

export type LeadAnswers = ReturnType<typeof useLeadAnswers>;
