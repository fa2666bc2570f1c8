/*
 * Describes the fields of the report form and turns what was entered into a downloaded file.
 * Choosing a report puts its whole record into the hidden field `asked`, where `reportOf` finds
 * it; that record decides which of the later fields show. On sending, `exportReport` has
 * `exportQuery` put the values and the applied filters into one query, and delivers the data that
 * comes back.
 */
import type { Values } from '../../core/base/values';
import { deliverFile } from '../../core/device/delivery';
import { choiceField, optionsOf } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { check, type Rule, required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { exportMisReport, getMisDateTypes, getMisReports, type MisReport } from '../../core/requests/misReports';
import { dayInIndia, formatDate } from '../../core/text/dates';

/** Something that the report is narrowed by. */
export interface Applied {
  id: Id;
  label: string;
  text: string;
}

/**
 * Days are compared with this as text, which works because year, month and day stand in this order
 * with leading zeros.
 */
const firstDay = '2023-10-01';
/**
 * A difference between two days, not a count of them: 1 to 31 October differ by 30 and pass, which
 * is 31 days with both ends counted.
 */
const longest = 30;

/**
 * Dates without a time are read as UTC, so a change of the clocks does not make a day shorter or
 * longer. From 2024-02-28 to 2024-03-01 gives 2.
 */
const daysBetween = (from: unknown, to: unknown) => (Date.parse(String(to)) - Date.parse(String(from))) / 86_400_000;

const day = (missing: string, ...more: Rule[]) => [
  // This comes before `required`: a date that was emptied is no date.
  check(value => !Number.isNaN(Date.parse(String(value))), 'Please select valid date'),
  required(missing),
  check(value => String(value) >= firstDay, `Date is too early, pick date onwards ${firstDay} `),
  check(value => String(value) <= (dayInIndia() ?? ''), 'Date cannot be in the future'),
  ...more,
];

/** Where the report asks for no start there is nothing to compare. */
const afterStart = (message: string, ok: (days: number) => boolean) =>
  check((end, { from_date }) => !from_date || ok(daysBetween(from_date, end)), message);

/**
 * One shared object, so that `reportOf` returns the same one each time until a report is chosen.
 * Its fields are all undefined, which hides whatever depends on them.
 */
const none: Partial<MisReport> = {};

/** What the chosen report asks for. */
export const reportOf = ({ asked }: Values) => (asked || none) as Partial<MisReport>;

/** The fields are made for each visit: the servers may have new reports. */
export const misFields = (): Field[] => [
  choiceField('report', 'Select MIS Report*', optionsOf(getMisReports, { loader: false }, 'id', 'value'), {
    missing: 'Please select report from given options',
    // A newly chosen report replaces the record in `asked` and brings its own start day, if it has
    // one as text. The end day is emptied, since it was picked for the report before.
    brings: (_, __, asked) => ({
      asked,
      from_date: typeof asked?.from_date === 'string' ? dayInIndia(asked.from_date) : undefined,
      to_date: undefined,
    }),
  }),
  { name: 'asked', kind: 'hidden', label: '' },
  choiceField('type', 'Select Type', optionsOf(getMisDateTypes, { loader: false }, 'id', 'value'), {
    optional: true,
    when: values => Boolean(reportOf(values).date_type_filter),
    // Both parts are needed later: `exportQuery` sends the id as `type` and the name as
    // `date_type`.
    send: (id, option) => ({ id, name: option?.value }),
  }),
  {
    name: 'from_date',
    kind: 'date',
    label: 'Start Date*',
    min: firstDay,
    // The report's `from_date` has two uses: whatever is truthy makes this field show, and a text
    // also fills it in, through `brings` above.
    when: values => Boolean(reportOf(values).from_date),
    rules: day('Start Date is Required.'),
  },
  {
    name: 'to_date',
    kind: 'date',
    label: 'End Date*',
    min: firstDay,
    when: values => Boolean(reportOf(values).to_date),
    rules: day(
      'End Date is Required.',
      afterStart('End Date should not be earlier than Start Date', days => days >= 0),
      afterStart('End Date must be within 31 days of Start Date', days => days <= longest),
    ),
  },
];

const sentDay = (date: unknown) => formatDate(date as string | undefined, 'dd-mm-yyyy');

/** Only what shows goes out: the form sends no hidden field, and `applied` holds what the report can be narrowed by. */
function exportQuery(sent: Values, applied: readonly Applied[], userId?: Id) {
  const { report, from_date, to_date } = sent;
  const type = sent.type as { id?: Id; name?: string } | undefined;
  return [
    url`${report as Id}?type=${type?.id}&to_date=${sentDay(to_date)}&from_date=${sentDay(from_date)}`,
    ...applied.map(({ id, text }) => url`&${id}=${text}`),
    url`&user_id=${userId}&date_type=${type?.name}`,
  ].join('');
}

export async function exportReport(sent: Values, applied: readonly Applied[], userId?: Id) {
  // The time is taken before the request, so the file's name tells when the report was asked for
  // and not when it arrived.
  const made = formatDate(new Date(), 'yyyy-mm-dd-hMMss');
  const reply = await ask(exportMisReport, { param: exportQuery(sent, applied, userId) });
  // Without data no file is delivered. The time follows `file_name` directly, and stands alone if
  // the report has no such name.
  if (reply?.data) await deliverFile(reply.data, `${reportOf(sent).file_name ?? ''}${made}`);
}
