import type { LoanApplication } from '../records/application';
import type { LeadFlowData } from '../records/lead';
import { LeadStage, normalizeLeadStage } from '../tables/leadStages';
import { textOf } from '../text/words';

/** An application's stage. None was recorded while the application is still being filled in. */
export const applicationStage = ({ status }: LoanApplication) =>
  normalizeLeadStage(textOf(status) || LeadStage.FULFILLMENT);

/** No lender has the application yet. */
export const isToFillIn = (application: LoanApplication) => applicationStage(application).id === LeadStage.FULFILLMENT;

/** The label of the stage of what is about to be moved. Several applications may stand anywhere. */
export const currentStage = ({ applicationStatus, lead_status }: LeadFlowData, applications: readonly unknown[]) =>
  applications.length > 1 ? undefined : normalizeLeadStage(applicationStatus || textOf(lead_status)).label;
