import { optionsOf } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { check, required, type Values } from '../../core/form/rules';
import { url } from '../../core/http/url';
import type { LoanApplication } from '../../core/records/application';
import type { Id } from '../../core/records/common';
import type { LeadFlowData } from '../../core/records/lead';
import { getDispositionReasons, getDispositions } from '../../core/requests/activities';
import { LeadStage, normalizeLeadStage } from '../../core/tables/leadStages';
import { formatDate } from '../../core/text/dates';
import { escapeHtml, textOf } from '../../core/text/words';

const callBack = LeadStage.CALLBACKFOLLOWUP;

const reason: Field = {
  name: 'disposition_reason',
  kind: 'select',
  label: 'Select Disposition Reason',
  rules: [required('Please select disposition reason')],
};

const remark: Field = {
  name: 'remark',
  kind: 'textarea',
  label: 'Add Comment *',
  maxLength: 300,
  rules: [check(value => Boolean(textOf(value).trim()), 'Please enter comment'), required('Please enter comment')],
};

const reasonsOf = (id: unknown) =>
  optionsOf(getDispositionReasons, () => ({ param: url`${textOf(id)}` }), 'id', 'value');

export const closingFields: readonly Field[] = [
  {
    name: 'disposition_id',
    kind: 'select',
    label: 'Select Disposition',
    options: optionsOf(getDispositions, () => ({}), 'id', 'value'),
    rules: [required('Please select disposition')],
  },
  { ...reason, optionsBy: ['disposition_id'], options: by => reasonsOf(by.disposition_id)(by) },
  remark,
];

const isMoment = (value: unknown) => /^\d{4}-/.test(textOf(value)) && Boolean(formatDate(textOf(value), 'yyyy'));

export const callBackFields: readonly Field[] = [
  { ...reason, options: reasonsOf(callBack) },
  {
    name: 'date',
    kind: 'moment',
    label: 'Date',
    rules: [check(isMoment, 'Please enter valid date'), required('Date is a required field')],
  },
  remark,
];

/** Of the applications, or else of the lead. A call back moves no stage, so least of all does it close one. */
const stageToKeep = (...stages: unknown[]) =>
  stages.map(stage => normalizeLeadStage(textOf(stage)).id).find(code => code && code !== LeadStage.CLOSED);

const moment = (values: Values) => formatDate(textOf(values.date), 'mm/dd/yyyy HH:MM:ss');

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
  call_date: closes ? undefined : moment(values),
  status: closes ? LeadStage.APPLICATION_CLOSED : stageToKeep(lead.applicationStatus),
  remark: escapeHtml(textOf(values.remark)),
});

/** What becomes of whole leads, one or many. */
export function toLeads(values: Values, lead: LeadFlowData, closes: boolean) {
  const { leadStatus, lead_status, getLeadAllSelectedIds = [], appsToUpdate = [] } = lead;
  const known = leadStatus === LeadStage.ALL ? [lead_status] : [leadStatus, lead_status];
  return {
    data: [getLeadAllSelectedIds].flat() as Id[],
    status: closes ? LeadStage.CLOSED : stageToKeep(...known),
    appsToUpdate,
    disposition_id: Number(closes ? values.disposition_id : callBack),
    disposition_reason: textOf(values.disposition_reason),
    remark: values.remark,
    date: closes ? undefined : moment(values),
  };
}
