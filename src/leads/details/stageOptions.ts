import type { LoanApplication } from '../../core/records/application';
import type { LeadFlowData } from '../../core/records/lead';
import { BulkStageOptions, LeadStage, LeadStageLabel, normalizeLeadStage } from '../../core/tables/leadStages';
import { textOf } from '../../core/text/words';

/** Several leads or applications may be moved at once. */
const countOf = (chosen: unknown) => (Array.isArray(chosen) ? chosen.length : 0);

const applicationCount = ({ appsToUpdate }: LeadFlowData, selected: readonly LoanApplication[]) =>
  Math.max(countOf(appsToUpdate), selected.length);

const { FULFILLMENT, LOGIN, SANCTIONED, DISBURSED } = LeadStage;

/** What the lender may report next, by where the application stands. */
const reports: Record<string, readonly string[] | undefined> = {
  [FULFILLMENT]: [LOGIN, SANCTIONED, DISBURSED],
  [LOGIN]: [SANCTIONED, DISBURSED],
  [SANCTIONED]: [DISBURSED],
};

/** Some lenders report a login again before anything else: until then it can only be closed. */
const isReversed = ([first]: readonly LoanApplication[]) => textOf(first?.reverse_status_flag) === '1';

/**
 * The stages that a lead or an application can be moved to. `onlyClose`: several of them, or one that never got further.
 * Leads ticked in a list have no application in hand whose progress could be reported, also when the user comes back to them.
 */
export function stageOptions(lead: LeadFlowData, selected: readonly LoanApplication[], onlyClose = false) {
  const stage = normalizeLeadStage(lead.applicationStatus).id ?? '';
  const next = onlyClose || lead.isBulk || (stage === LOGIN && isReversed(selected)) ? [] : (reports[stage] ?? []);
  return BulkStageOptions.map(option => ({
    ...option,
    disabled: option.id !== LeadStage.CLOSED && !next.includes(option.id),
  }));
}

const withApplications: string[] = [
  LeadStageLabel.SELECTION,
  LeadStageLabel.FULFILLMENT,
  LeadStageLabel.LOGIN,
  LeadStageLabel.SANCTIONED,
];

/** A customer is called back about one thing at a time. */
export const mayCallBack = (lead: LeadFlowData, selected: readonly LoanApplication[]) =>
  countOf(lead.getLeadAllSelectedIds) <= 1 &&
  !(withApplications.includes(normalizeLeadStage(lead.leadStatus).label) && applicationCount(lead, selected) > 1);
