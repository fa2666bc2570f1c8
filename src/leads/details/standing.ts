import type { LeadFlowData, LeadRecord } from '../../core/records/lead';
import { LeadStage, LeadStageLabel, normalizeLeadStage } from '../../core/tables/leadStages';
import { textOf } from '../../core/text/words';

const labels = LeadStageLabel;

/** Servers send codes as numbers, too. */
const stageOf = (stage: unknown) => normalizeLeadStage(textOf(stage));

const isOneOf = (stage: string, ...stages: string[]) => stages.includes(stage);

const recorded = [LeadStage.LOGIN, LeadStage.SANCTIONED, LeadStage.DISBURSED, LeadStage.PARTIALDISBURSED] as const;

/** Nobody chose this lead from a list: an outside system's link opened it. */
const hasNoList = ({ from, leadStatus }: LeadFlowData) => from === 'corvane' || !leadStatus;

/**
 * The label of the list from which the lead was opened. It decides what can be done with it: a lead may stand in several
 * lists, once for each of its applications. One without a list counts as found in that of its own stage.
 */
const listOf = (flow: LeadFlowData, record: LeadRecord) =>
  stageOf(hasNoList(flow) ? record.lead_status : flow.leadStatus).label;

/** Its lender wants to know more. A look at the stage update leaves the lead with that stage's code, or with no list's. */
const isPending = ({ leadStatus }: LeadFlowData, { lead_status }: LeadRecord) =>
  textOf(lead_status) === LeadStage.ACTION_PENDING && isOneOf(leadStatus ?? '', labels.ALL, LeadStage.ACTION_PENDING);

/** What the screens after this one read as the lead's list. */
export const listToKeep = (flow: LeadFlowData, record: LeadRecord) =>
  hasNoList(flow) || isPending(flow, record) ? stageOf(record.lead_status).label : flow.leadStatus;

/** Of which stage the lead's applications are shown first. */
export function firstShown(flow: LeadFlowData, record: LeadRecord) {
  const isOwn = hasNoList(flow) || flow.leadStatus === labels.ALL || flow.via === labels.ALL;
  const handedOver = flow.showDisbursed ? flow.applicationStatus : flow.isPartial;
  return stageOf(handedOver || (isOwn ? record.lead_status : flow.leadStatus));
}

/** Earlier a lead has none. */
export const mayHaveApplications = (flow: LeadFlowData, record: LeadRecord) =>
  flow.leadStatus === labels.ALL ||
  isOneOf(
    firstShown(flow, record).id ?? '',
    ...[LeadStage.FULFILLMENT, ...recorded, LeadStage.APPLICATION_CLOSED, LeadStage.CLOSED],
  );

/** Lenders have recorded a stage: there are applications, though they may still be on their way here. */
export const isRecorded = ({ lead_status }: LeadRecord) => isOneOf(textOf(lead_status), ...recorded);

/** What the page of a lead shows and allows. `any`: there are applications. */
export function standingOf(flow: LeadFlowData, record: LeadRecord, any: boolean) {
  const list = listOf(flow, record);
  const stage = textOf(record.lead_status);
  const { label } = stageOf(stage);
  // From here on each application has a stage of its own, and the lead none to be changed.
  const isWithLenders =
    isOneOf(list, labels.LOGIN, labels.SANCTIONED, labels.DISBURSED, labels.PARTIALDISBURSED) ||
    (list === labels.ALL && any);
  const isListed = list === labels.ACTION_PENDING || (list === labels.CLOSED && flow.lead_app_id);
  return {
    stage: isWithLenders ? '' : (isListed && list) || label || '-',
    mayChange: stage !== LeadStage.CLOSED && !isOneOf(list, labels.CLOSED, labels.UNDERPROCESS),
    showsApplications:
      isWithLenders ||
      list === labels.FULFILLMENT ||
      (list === labels.ALL && isOneOf(label, labels.FULFILLMENT, labels.LOGIN, labels.SANCTIONED)),
    /** Lenders' links and offers are of use until the money is paid. */
    showsLinks: isOneOf(list, labels.LOGIN, labels.SANCTIONED),
    hasHub: isOneOf(list, labels.LOGIN, labels.SANCTIONED, labels.DISBURSED) || isRecorded(record),
    hasReport: !isOneOf(firstShown(flow, record).id ?? '', LeadStage.RAW, LeadStage.GENERATED, LeadStage.BUREAU),
  };
}

/** In these lists a lead is nobody's to hand on. */
export const mayHandOn = ({ leadStatus = '' }: LeadFlowData) =>
  !isOneOf(leadStatus, labels.CLOSED, labels.UNDERPROCESS, labels.RAW, labels.ALLOCATOR);

/** The lead's beginning or its application stopped half way, and nobody has closed it since. */
export function isUnfinished(flow: LeadFlowData, record: LeadRecord) {
  const list = listOf(flow, record);
  const stage = textOf(record.lead_status);
  if (isOneOf(list, labels.CLOSED, labels.UNDERPROCESS)) return false;
  if (isOneOf(stage, LeadStage.CLOSED, LeadStage.UNDERPROCESS)) return false;
  if (!flow.lead_app_id) return true;
  return (
    !isOneOf(list, labels.LOGIN, labels.SANCTIONED, labels.DISBURSED) &&
    !isRecorded(record) &&
    textOf(record.application_status) !== LeadStage.APPLICATION_CLOSED
  );
}
