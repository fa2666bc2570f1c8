import type { LoanApplication } from '../../core/records/application';
import type { LeadFlowData } from '../../core/records/lead';
import { LeadStage, LeadStageLabel } from '../../core/tables/leadStages';
import { textOf } from '../../core/text/words';

/** Several leads or applications may be moved at once. */
const countOf = (chosen: unknown) => (Array.isArray(chosen) ? chosen.length : 0);

const applicationCount = ({ appsToUpdate }: LeadFlowData, selected: readonly LoanApplication[]) =>
  Math.max(countOf(appsToUpdate), selected.length);

const { FULFILLMENT, LOGIN, SANCTIONED, DISBURSED, CLOSED } = LeadStage;

const offered = [
  { id: LOGIN, name: LeadStageLabel.LOGIN },
  { id: SANCTIONED, name: LeadStageLabel.SANCTIONED },
  { id: DISBURSED, name: LeadStageLabel.DISBURSED },
  { id: CLOSED, name: LeadStageLabel.CLOSED },
];

/** What the lender may report next, by where the application stands. */
const reports: Record<string, readonly string[] | undefined> = {
  [FULFILLMENT]: [LOGIN, SANCTIONED, DISBURSED],
  [LOGIN]: [SANCTIONED, DISBURSED],
  [SANCTIONED]: [DISBURSED],
};

/** Some lenders report a login again before anything else: until then the application can only be closed. */
const isReversed = ([first]: readonly LoanApplication[]) => textOf(first?.reverse_status_flag) === '1';

/**
 * The stages that a lead or an application can be moved to. `onlyClose`: several were chosen, or one that is to be closed.
 * Leads ticked in a list have no application in hand whose progress could be reported, also when the user comes back to them.
 */
export function stageOptions(lead: LeadFlowData, selected: readonly LoanApplication[], onlyClose = false) {
  const stage = lead.applicationStatus ?? '';
  const next = onlyClose || lead.isBulk || (stage === LOGIN && isReversed(selected)) ? [] : (reports[stage] ?? []);
  return offered.map(option => ({ ...option, disabled: option.id !== CLOSED && !next.includes(option.id) }));
}

const withApplications: string[] = [LeadStage.SELECTION, LeadStage.FULFILLMENT, LeadStage.LOGIN, LeadStage.SANCTIONED];

/** A customer is called back about one thing at a time. */
export const mayCallBack = (lead: LeadFlowData, selected: readonly LoanApplication[]) =>
  countOf(lead.getLeadAllSelectedIds) <= 1 &&
  !(withApplications.includes(lead.leadStatus ?? '') && applicationCount(lead, selected) > 1);
