import type { Id } from '../../core/records/common';
import { aboutLead } from '../../core/store/flows';
import type { LeadState } from '../../core/store/lead';
import { bureausOf, ScoreType } from '../../core/tables/bureau';
import { checkIn } from '../check/bureauCheck';

/** The state of the address, as a list of leads and the check itself give it. */
export interface OpenedReport {
  lead_id?: Id;
  mobile?: Id;
  full_name?: string;
  /** The lead goes without a CIBIL report. */
  skip_cibil?: unknown;
  /** The list that the report was opened from. */
  pathname?: string;
}

/** What servers may write for a yes. */
const isYes = (flag: unknown) => ['true', '1', 'yes'].includes(String(flag).toLowerCase());

/** Whose report is shown: one answer for the report itself, its factors and the file. */
export function openedReport(lead: LeadState, opened: OpenedReport) {
  const inHand = checkIn({ lead });
  const last = lead.fetchBureauCustomerReportData as { lead_id?: Id } | undefined;
  const leadId = opened.lead_id || inHand.leadId || last?.lead_id;
  const check = aboutLead(inHand, leadId);
  const bureaus = bureausOf(check?.cibilSkipped ? ScoreType.EQUIFAX : inHand.scoreType);
  return {
    leadId,
    mobile: opened.mobile || check?.leadMobile,
    cibilId: check?.cibil_id,
    bureaus: isYes(opened.skip_cibil) && bureaus.length > 1 ? bureaus.slice(0, 1) : bureaus,
  };
}
