/*
 * Hands out the templates for bulk uploads and judges the files that come back. A template is a
 * list of columns, and the same list makes the sheet to download, checks the head of an upload and
 * tests its cells. Both uploads go through judge, which counts good and bad rows and builds a
 * sheet of the bad ones. Statuses get that sheet in the reply, while leads get a uuid to fetch it
 * with. Rows are judged only: no lead or application changes.
 */
import {
  getBulkLeadErrors,
  getBulkLeadTemplate,
  getBulkStatusTemplate,
  uploadBulkLeads,
  uploadBulkStatuses,
} from '../../src/core/requests/tools';
import { LeadStageLabel } from '../../src/core/tables/leadStages';
import { Regex } from '../../src/core/tables/patterns';
import { ok, on, refuse } from '../backend';
import { readRows, workbook } from '../workbook';
import { products } from './catalogue';

/**
 * Empty cells, words, zero and negative numbers all fail, and so does an amount with commas, which
 * Number reads as NaN.
 */
const isAmount = (text: string) => Number(text) > 0;
const isDay = (text: string) => !Number.isNaN(Date.parse(text));

/**
 * The product names come from the catalogue's first product, so the check of the Product column
 * follows what is listed there.
 */
const loans = products[0]?.category.map(({ name }) => name) ?? [];
const stages: string[] = [LeadStageLabel.LOGIN, LeadStageLabel.SANCTIONED, LeadStageLabel.DISBURSED];

/** The columns of a template, each with an example and what its cells must be. */
type Template = [name: string, example: string, isGood: (cell: string) => boolean][];

/**
 * The order counts: a cell is tested by the column at its own position. Boolean as a test only
 * asks that the cell is not empty.
 */
const statusTemplate: Template = [
  ['Lead ID', '50213', cell => /^\d+$/.test(cell)],
  ['Lender', 'HDFC Bank', Boolean],
  ['Application No.', 'PL2024118873', Boolean],
  ['Status', LeadStageLabel.DISBURSED, cell => stages.includes(cell)],
  ['Amount', '450000', isAmount],
  ['Date', '2024-05-14', isDay],
];

const leadTemplate: Template = [
  ['Customer Name', 'Anil Deshpande', Boolean],
  ['Mobile No.', '9822012345', cell => Regex.INDIAN_MOBILE_NUMBERS.test(cell)],
  ['Product', 'Personal Loan', cell => loans.includes(cell)],
  ['Lender', 'ICICI Bank', Boolean],
  ['Disbursed Amount', '325000', isAmount],
  ['Disbursed On', '2024-05-09', isDay],
];

const headOf = (template: Template) => template.map(([name]) => name);

/**
 * The example row stands below the head, where the data goes.
 */
const emptyTemplate = (template: Template) => workbook([headOf(template), template.map(([, example]) => example)]);

/** Nothing for a file that was not made from the template. */
async function judge(file: unknown, template: Template) {
  // Without a file there is no head, and the next line rejects it just like a file with other
  // columns.
  const [head, ...rows] = file instanceof File ? await readRows(file) : [];
  // Names and order of the columns must match exactly, and there must be at least one row below
  // them.
  if (head?.join() !== headOf(template).join() || !rows.length) return undefined;
  // One list per row with the names of its failing columns, empty for a good row. Missing cells
  // are tested as empty text.
  const faults = rows.map(row => template.filter(([, , isGood], at) => !isGood(row[at] ?? '')).map(([name]) => name));
  // Bad rows are repeated whole with a note at the end. If the second of two rows has a zero
  // Amount, its note is "Check Amount", the errors say "row 3", since the head is row 1, and the
  // counts are one good and one bad.
  const refused = rows.flatMap((row, at) => (faults[at]?.length ? [[...row, `Check ${faults[at].join(', ')}`]] : []));
  return {
    errors: Object.fromEntries(faults.flatMap((names, at) => (names.length ? [[`row ${at + 2}`, names]] : []))),
    errorSheet: workbook([[...headOf(template), 'Error'], ...refused]),
    total: rows.length,
    counts: { total_inserted_row: rows.length - refused.length, total_error_rows: refused.length },
  };
}

const wrongFile = refuse('Please upload the file in the format of the template');

export const bulkUploads = [
  on(getBulkStatusTemplate, () => ok({ data: emptyTemplate(statusTemplate) })),
  on(uploadBulkStatuses, async ({ body }) => {
    const found = await judge(body.statusBulkUpload, statusTemplate);
    if (!found) return wrongFile;
    const { errors, errorSheet, total, counts } = found;
    return ok({
      message: 'File uploaded successfully.',
      ...counts,
      totalReocordsCnt: total,
      errorCount: counts.total_error_rows,
      errorSummary: errors,
      data: errorSheet,
    });
  }),
  on(getBulkLeadTemplate, () => ok({ data: emptyTemplate(leadTemplate) })),
  on(uploadBulkLeads, async ({ world, body }) => {
    const found = await judge(body.bulkUpload, leadTemplate);
    if (!found) return wrongFile;
    const uuid = crypto.randomUUID();
    // Kept under the uuid of the reply, which getBulkLeadErrors expects as its bare tail.
    world.errorSheets.set(uuid, found.errorSheet);
    return ok({ message: 'File uploaded successfully.', ...found.counts, errorData: found.errors, uuid });
  }),
  on(getBulkLeadErrors, ({ world, tail }) => {
    const data = world.errorSheets.get(tail);
    return data ? ok({ data, message: 'Error file downloaded' }) : refuse('No such upload');
  }),
];
