/*
 * Builds the fields and request bodies for closing, or for noting a call back. `closes` is the
 * switch in both builders: closing sends the chosen disposition and a closed stage, a call back
 * sends its fixed disposition, the moment to call and the present stage. toLenders speaks for
 * applications and toLeads for whole leads, each reading the stage from its own part of the flow.
 */
import type { Values } from '../../core/base/values';
import { optionsOf } from '../../core/form/blocks/choice';
import {
  callBackMoment,
  closingFieldsOf,
  closingRemark,
  dispositionReason,
  momentOf,
  reasonsOf,
} from '../../core/form/blocks/disposition';
import type { Field } from '../../core/form/field';
import type { LoanApplication } from '../../core/records/application';
import type { Id } from '../../core/records/common';
import type { LeadFlowData } from '../../core/records/lead';
import { getDispositions } from '../../core/requests/activities';
import { LeadStage, normalizeLeadStage } from '../../core/tables/leadStages';
import { escapeHtml, textOf } from '../../core/text/words';

const callBack = LeadStage.CALLBACKFOLLOWUP;

export const closingFields = closingFieldsOf(optionsOf(getDispositions, {}, 'id', 'value'));

/**
 * No disposition is asked for, since callBack itself goes out as disposition_id; the reasons
 * offered are those that belong to it.
 */
export const callBackFields: readonly Field[] = [
  { ...dispositionReason, options: reasonsOf(callBack) },
  callBackMoment,
  closingRemark,
];

/** The stage at which a call back leaves applications, or else the lead. It moves none, so least of all does it close one. */
function stageToKeep(stage: unknown) {
  // '51' stays '51', while '', 'Under review' and the closed '90' give undefined, so no stage is
  // named.
  const { id } = normalizeLeadStage(textOf(stage));
  return id === LeadStage.CLOSED ? undefined : id || undefined;
}

/** What the lenders of these applications are told. */
export const toLenders = (
  values: Values,
  applications: readonly LoanApplication[],
  lead: LeadFlowData,
  closes: boolean,
) => ({
  lender_id: applications.map(({ lender_id }) => lender_id),
  disposition_id: closes ? textOf(values.disposition_id) : callBack,
  disposition_reason: values.disposition_reason,
  call_date: closes ? undefined : momentOf(values),
  status: closes ? LeadStage.APPLICATION_CLOSED : stageToKeep(lead.applicationStatus),
  remark: escapeHtml(textOf(values.remark)),
});

/** What becomes of whole leads, one or many. */
export function toLeads(values: Values, lead: LeadFlowData, closes: boolean) {
  // getLeadAllSelectedIds may be one id or a list: flat() makes [7] of 7 and leaves [7, 8] as it
  // is.
  const { isBulk, leadStatus, lead_status, getLeadAllSelectedIds = [], appsToUpdate = [] } = lead;
  return {
    data: [getLeadAllSelectedIds].flat() as Id[],
    status: closes ? LeadStage.CLOSED : stageToKeep(isBulk ? leadStatus : lead_status),
    appsToUpdate,
    disposition_id: Number(closes ? values.disposition_id : callBack),
    disposition_reason: textOf(values.disposition_reason),
    remark: values.remark,
    date: closes ? undefined : momentOf(values),
  };
}
