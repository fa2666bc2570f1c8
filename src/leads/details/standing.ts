import type { LeadFlowData, LeadRecord } from '../../core/records/lead';
import { LeadStage, normalizeLeadStage, type StageCode } from '../../core/tables/leadStages';
import { textOf } from '../../core/text/words';

const { RAW, GENERATED, BUREAU, FULFILLMENT, ACTION_PENDING, LOGIN, SANCTIONED, DISBURSED } = LeadStage;
const { PARTIALDISBURSED, UNDERPROCESS, CLOSED, APPLICATION_CLOSED, ALLOCATOR, ALL } = LeadStage;

/** Where the lead itself stands. Servers send codes as numbers, too. */
const ownStage = ({ lead_status }: LeadRecord) => normalizeLeadStage(textOf(lead_status)).id || '';

const isOneOf = (stage: string, ...stages: string[]) => stages.includes(stage);

const closed = [CLOSED, APPLICATION_CLOSED] as const;
const recorded = [LOGIN, SANCTIONED, DISBURSED, PARTIALDISBURSED] as const;

/** Nobody chose this lead from a list: an outside system's link opened it. */
const hasNoList = ({ from, leadStatus }: LeadFlowData) => from === 'corvane' || !leadStatus;

/**
 * The stage of the list from which the lead was opened. It decides what can be done with it: a lead may stand in several
 * lists, once for each of its applications. A lead without a list counts as found in the list of its own stage.
 */
const listOf = (flow: LeadFlowData, record: LeadRecord) => (hasNoList(flow) ? ownStage(record) : flow.leadStatus) || '';

/** The lead's list for the screens behind its page. A lender that wants to know more goes before the list of all leads. */
export const listToKeep = (flow: LeadFlowData, record: LeadRecord) =>
  flow.leadStatus === ALL && ownStage(record) === ACTION_PENDING ? ACTION_PENDING : listOf(flow, record);

/** The stage whose applications the lead's page shows first. */
export function firstShown(flow: LeadFlowData, record: LeadRecord): StageCode | '' {
  const handedOver = flow.showDisbursed ? flow.applicationStatus : flow.isPartial && PARTIALDISBURSED;
  return handedOver || (flow.via === ALL || flow.leadStatus === ALL ? ownStage(record) : listOf(flow, record));
}

/** Before these stages a lead has no applications. */
export const mayHaveApplications = (flow: LeadFlowData, record: LeadRecord) =>
  flow.leadStatus === ALL || isOneOf(firstShown(flow, record), FULFILLMENT, ...recorded, ...closed);

/** Lenders have recorded a stage: there are applications, though they may still be on their way here. */
export const isRecorded = ({ lead_status }: LeadRecord) => isOneOf(textOf(lead_status), ...recorded);

/** What the page of a lead shows and allows. `any`: there are applications. */
export function standingOf(flow: LeadFlowData, record: LeadRecord, any: boolean) {
  const list = listOf(flow, record);
  const own = ownStage(record);
  // Once lenders have the lead, each application has a stage of its own, and the lead none to be changed.
  const isWithLenders = isOneOf(list, ...recorded) || (list === ALL && any);
  const isListed = list === ACTION_PENDING || (isOneOf(list, ...closed) && flow.lead_app_id);
  return {
    stage: isWithLenders ? '' : normalizeLeadStage(isListed ? list : own).label || '-',
    mayChange: own !== CLOSED && !isOneOf(list, ...closed, UNDERPROCESS),
    showsApplications:
      isWithLenders || list === FULFILLMENT || (list === ALL && isOneOf(own, FULFILLMENT, LOGIN, SANCTIONED)),
    /** Lenders' links and offers are of use until the money is paid. */
    showsLinks: isOneOf(list, LOGIN, SANCTIONED),
    hasHub: isOneOf(list, LOGIN, SANCTIONED, DISBURSED) || isRecorded(record),
    hasReport: !isOneOf(firstShown(flow, record), RAW, GENERATED, BUREAU),
  };
}

/** In these lists a lead is nobody's to hand on. */
export const mayHandOn = ({ leadStatus = '' }: LeadFlowData) =>
  !isOneOf(leadStatus, ...closed, UNDERPROCESS, RAW, ALLOCATOR);

/** The lead's beginning or its application stopped half way, and nobody has closed it since. */
export function isUnfinished(flow: LeadFlowData, record: LeadRecord) {
  const list = listOf(flow, record);
  const own = ownStage(record);
  if (isOneOf(list, ...closed, UNDERPROCESS) || isOneOf(own, CLOSED, UNDERPROCESS)) return false;
  if (!flow.lead_app_id) return true;
  return (
    !isOneOf(list, LOGIN, SANCTIONED, DISBURSED) &&
    !isRecorded(record) &&
    textOf(record.application_status) !== APPLICATION_CLOSED
  );
}
