/*
 * Handles work with spreadsheets: templates to download, bulk uploads of new leads and of lead
 * statuses, and the history of what was uploaded. A `Template` serves both directions, as it fills
 * the empty sheet and checks the cells that come back. `judge` splits an upload into good and
 * refused rows, the good ones change the leads, and `keep` stores the sheet with its errors for
 * the user who sent it. From there the history and the downloads are read by uuid.
 */
import {
  getBulkLeadErrors,
  getBulkLeadTemplate,
  getBulkStatusTemplate,
  getUploadedSheet,
  getUploadHistory,
  uploadBulkLeads,
  uploadBulkStatuses,
  uploadLeadMigrationSheet,
} from '../../src/core/requests/tools';
import { LeadStage, LeadStageLabel, normalizeLeadStage } from '../../src/core/tables/leadStages';
import { Regex } from '../../src/core/tables/patterns';
import { type Call, ok, on, refuse } from '../backend';
import { products } from '../demo/products';
import type { Upload } from '../demo/uploads';
import { readRows, workbook } from '../workbook';
import type { World } from '../world';
import { createLead } from './leads';

/**
 * Refuses an empty cell too, since `Number('')` is 0, and any text that is no number, since NaN is
 * not above 0.
 */
const isAmount = (text: string) => Number(text) > 0;
const isDay = (text: string) => !Number.isNaN(Date.parse(text));

/**
 * Without any product this is empty, and each product name in an upload is then refused.
 */
const loans = products[0]?.category ?? [];
const stages: string[] = [LeadStageLabel.LOGIN, LeadStageLabel.SANCTIONED, LeadStageLabel.DISBURSED];

/**
 * Ids are compared as text, because cells are read as text; a missing id finds nothing.
 */
const leadWith = ({ leads }: World, id?: string) => leads.find(lead => String(lead.id) === id);

/** The columns of a template, each with an example and what its cells must be. */
type Template = [name: string, example: string, isGood: (cell: string, world: World) => unknown][];

/**
 * The order of the columns is a contract: it makes the heading that `judge` expects, and
 * `uploadBulkStatuses` takes the id from the first cell and the status from the fourth.
 */
const statusTemplate: Template = [
  ['Lead ID', '5002', (cell, world) => leadWith(world, cell)],
  ['Lender', 'HDFC Bank', Boolean],
  ['Application No.', 'BL2024118873', Boolean],
  ['Status', LeadStageLabel.DISBURSED, cell => stages.includes(cell)],
  ['Amount', '1450000', isAmount],
  ['Date', '2024-05-14', isDay],
];

/**
 * `uploadBulkLeads` reads name, mobile number and product from the first three cells, so these
 * columns have to stay in front.
 */
const leadTemplate: Template = [
  ['Customer Name', 'Anil Deshpande', Boolean],
  ['Mobile No.', '9822012345', cell => Regex.INDIAN_MOBILE_NUMBERS.test(cell)],
  ['Product', 'Personal Loan', cell => loans.some(({ name }) => name === cell)],
  ['Lender', 'ICICI Bank', Boolean],
  ['Disbursed Amount', '325000', isAmount],
  ['Disbursed On', '2024-05-09', isDay],
];

const headOf = (template: Template) => template.map(([name]) => name);

const emptyTemplate = (template: Template) =>
  ok({ data: workbook([headOf(template), template.map(([, example]) => example)]) });

/**
 * Derived from `judge`, so it follows any change there; `NonNullable` drops the case of a file in
 * another form.
 */
type Judged = NonNullable<Awaited<ReturnType<typeof judge>>>;

/** Parts the good rows from the others, which come back in a workbook. Nothing for a file of another form. */
async function judge(file: unknown, template: Template, world: World) {
  // Anything but a file gives no rows at all, and therefore no head, which ends in undefined on
  // the next line.
  const [head, ...rows] = file instanceof File ? await readRows(file) : [];
  // Headings must agree in spelling, number and order. A sheet with headings but no rows counts as
  // another form as well.
  if (head?.join() !== headOf(template).join() || !rows.length) return undefined;
  // Gives the columns whose check fails, not the cells. A row that ends early is read as if its
  // missing cells were empty.
  const wrongCells = (row: string[]) => template.filter(([, , isGood], at) => !isGood(row[at] ?? '', world));
  const good = rows.filter(row => !wrongCells(row).length);
  // `includes` compares the row arrays by identity, so two rows with equal cells are still two
  // rows. A refused row gets one more cell, such as "Please check: Amount, Date".
  const refused = rows
    .filter(row => !good.includes(row))
    .map(row => [...row, `Please check: ${headOf(wrongCells(row)).join(', ')}`]);
  return {
    good,
    errors: Object.fromEntries(refused.map(row => [row[0], row.at(-1)])),
    errorSheet: workbook([[...headOf(template), 'Error'], ...refused]),
    reply: {
      message: 'File uploaded successfully.',
      total_inserted_row: good.length,
      total_error_rows: refused.length,
    },
  };
}

/** Puts a sheet into the user's history; gives its id. */
async function keep({ world, user }: Call, sheet: File, { reply, errorSheet }: Judged) {
  const { total_inserted_row: taken, total_error_rows: errors } = reply;
  const uuid = crypto.randomUUID();
  // The sheet is kept as base64 text, the form in which `sheet` sends it back.
  const source = Buffer.from(await sheet.arrayBuffer()).toString('base64');
  // Kept only if rows were refused; without it the history shows no key for errors, and asking for
  // the error file is refused.
  const errorFile = errors ? errorSheet : undefined;
  // Put in front, so that the history starts with the latest upload.
  world.uploads.unshift({ uuid, owner: user.id, date: new Date().toISOString(), taken, errors, source, errorFile });
  return uuid;
}

/**
 * The total is not stored but added up: 8 rows taken and 2 refused make 10.
 */
const recordOf = ({ uuid, date, taken, errors, source, errorFile }: Upload) => ({
  uuid,
  date,
  total_rows: taken + errors,
  total_inserted_rows: taken,
  total_error_rows: errors,
  type1: 'source',
  type2: 'error',
  encrypted_s3key: source ? `BulkUpload/${uuid}.xlsx` : null,
  error_s3_key: errorFile ? `BulkUpload/${uuid}-errors.xlsx` : null,
});

const sheet = (data?: string) => (data ? ok({ data }) : refuse('This file is no longer stored'));

const wrongFile = refuse('Please use our template');

export const answers = [
  on(getBulkStatusTemplate, () => emptyTemplate(statusTemplate)),
  on(uploadBulkStatuses, async call => {
    const { world, body } = call;
    const found = await judge(body.statusBulkUpload, statusTemplate, world);
    if (!found) return wrongFile;
    const { good, errors, errorSheet, reply } = found;
    await keep(call, body.statusBulkUpload, found);
    // Good rows change the status alone; lender, application number, amount and date are checked
    // but not written to the lead.
    for (const [id, , , status] of good) {
      const lead = leadWith(world, id);
      // The cell holds a label, which is turned into the id of its stage. If none is found, the
      // lead keeps its stage.
      if (lead) lead.lead_status = normalizeLeadStage(status).id ?? lead.lead_status;
    }
    const counts = { totalReocordsCnt: good.length + reply.total_error_rows, errorCount: reply.total_error_rows };
    return ok({ ...reply, ...counts, errorSummary: errors, data: errorSheet });
  }),
  on(getBulkLeadTemplate, () => emptyTemplate(leadTemplate)),
  on(uploadBulkLeads, async call => {
    const { world, body } = call;
    const found = await judge(body.bulkUpload, leadTemplate, world);
    if (!found) return wrongFile;
    for (const [name, mobile_no = '', product] of found.good)
      createLead(call, {
        mobile_no,
        lead_status: LeadStage.DISBURSED,
        product_id: products[0]?.id,
        product_category_id: loans.find(loan => loan.name === product)?.cat_id,
        details: { first_name: name },
      });
    // The uuid goes back to the app, and `getBulkLeadErrors` finds the refused rows by it.
    const uuid = await keep(call, body.bulkUpload, found);
    return ok({ ...found.reply, errorData: found.errors, uuid });
  }),
  on(getBulkLeadErrors, ({ world, tail }) => sheet(world.uploads.find(({ uuid }) => uuid === tail)?.errorFile)),
  on(uploadLeadMigrationSheet, ({ world, body: { lead_file: file } }) => {
    if (!(file instanceof File)) return refuse('Please choose a file');
    // The time in front keeps apart files of the same name that are uploaded at different moments.
    const url = `LeadMigration/${Date.now()}-${file.name}`;
    world.files.set(url, file);
    return ok({ url, message: 'File uploaded successfully.' });
  }),
  on(getUploadHistory, ({ world, user }) =>
    ok({ data: world.uploads.filter(({ owner }) => owner === user.id).map(recordOf) }),
  ),
  on(getUploadedSheet, ({ world, query }) => {
    const upload = world.uploads.find(({ uuid }) => uuid === query.get('uuid'));
    // Any type other than 'error' gives the sheet as it was uploaded.
    return sheet(query.get('file_type') === 'error' ? upload?.errorFile : upload?.source);
  }),
];
