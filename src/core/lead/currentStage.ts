import type { LoanApplication } from '../records/application';
import type { LeadFlowData } from '../records/lead';
import { LeadStage, normalizeLeadStage } from '../tables/leadStages';
import { textOf } from '../text/words';

/** An application's stage. None was recorded while the application is still being filled in. */
export const applicationStage = ({ status }: LoanApplication) =>
  normalizeLeadStage(textOf(status) || LeadStage.FULFILLMENT);

/** The label of the stage of what is about to be moved. Several applications may stand anywhere. */
export function currentStage(lead: LeadFlowData, applications: readonly unknown[]) {
  const { applicationStatus, leadStatus, lead_status } = lead;
  if (applications.length > 1) return undefined;
  return normalizeLeadStage(applicationStatus || (leadStatus === LeadStage.ALL ? lead_status : leadStatus)).label;
}
