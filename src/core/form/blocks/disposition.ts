/*
 * Fields for closing a lead with a disposition, a reason and a remark, and for choosing when to
 * call back. The reasons depend on the chosen disposition: `closingFieldsOf` adds that link to the
 * bare reason field, and `reasonsOf` fetches them. `momentOf` turns the chosen moment into the
 * text that is sent.
 */
import type { Values } from '../../base/values';
import { url } from '../../http/url';
import { getDispositionReasons } from '../../requests/activities';
import { formatDate } from '../../text/dates';
import { textOf } from '../../text/words';
import type { Field } from '../field';
import { check, required } from '../rules';
import { optionsOf } from './choice';

export const dispositionReason: Field = {
  name: 'disposition_reason',
  kind: 'select',
  label: 'Select Disposition Reason',
  rules: [required('Please select disposition reason')],
};

/**
 * Gives back a loader, not a list: the request goes out when the loader is called with the form's
 * values. A reply without a list resolves to undefined.
 */
export const reasonsOf = (id: unknown) =>
  optionsOf(getDispositionReasons, () => ({ param: url`${textOf(id)}` }), 'id', 'value');

export const closingRemark: Field = {
  name: 'remark',
  kind: 'textarea',
  label: 'Add Comment *',
  maxLength: 300,
  trim: true,
  rules: [required('Please enter comment')],
};

/** Why a lead, an application or a partner is closed. */
export const closingFieldsOf = (dispositions: Field['options']): Field[] => [
  {
    name: 'disposition_id',
    kind: 'select',
    label: 'Select Disposition',
    options: dispositions,
    rules: [required('Please select disposition')],
  },
  { ...dispositionReason, optionsBy: ['disposition_id'], options: by => reasonsOf(by.disposition_id)(by) },
  closingRemark,
];

const isMoment = (value: unknown) => /^\d{4}-/.test(textOf(value)) && Boolean(formatDate(textOf(value), 'yyyy'));

/**
 * An untouched date is reported as required although the format rule stands first, because
 * `findError` prefers the required rule for undefined.
 */
export const callBackMoment: Field = {
  name: 'date',
  kind: 'moment',
  label: 'Date',
  rules: [check(isMoment, 'Please enter valid date'), required('Date is a required field')],
};

/** The moment to call back, as the servers want it. */
export const momentOf = ({ date }: Values) => formatDate(textOf(date), 'mm/dd/yyyy HH:MM:ss');
