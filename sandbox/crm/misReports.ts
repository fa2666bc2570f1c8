/*
 * Lists the reports, their filters and the names to filter by, and exports a report as a workbook.
 * The id of a report links the list, its filters and the export. In an export it decides only
 * whether the request is refused: the rows come from the caller's leads, narrowed by dates and
 * city, with the same columns for each report.
 */
import {
  exportMisReport,
  getMisDateTypes,
  getMisFilters,
  getMisReports,
  type MisReport,
  searchMisUsers,
} from '../../src/core/requests/misReports';
import { normalizeLeadStage } from '../../src/core/tables/leadStages';
import { ok, on, refuse } from '../backend';
import { centralOps, managers } from '../demo/staff';
import { isFound } from '../lists';
import { leadsOf } from '../trade';
import { workbook } from '../workbook';

const dates = { from_date: true, to_date: true };

const reports: MisReport[] = [
  {
    id: 1,
    value: 'Lead Report',
    file_name: 'Lead_Report_',
    ...dates,
    date_type_filter: true,
    search_filter: true,
    filter: true,
  },
  { id: 2, value: 'Disbursement Report', file_name: 'Disbursement_', ...dates, filter: true },
  { id: 3, value: 'Payout Report', file_name: 'Payout_', from_date: '2024-04-01' },
  { id: 4, value: 'Leads Open on a Day', file_name: 'Open_Leads_', to_date: true, search_filter: true },
  { id: 5, value: 'DMA Master', file_name: 'DMA_Master_' },
];

/**
 * Keyed by the report's id. A report without an entry here is answered with an empty list.
 */
const filters: Record<number, Record<string, string>> = {
  1: {
    city: 'City',
    buh: 'BUH',
    manager: 'Manager',
    telecaller: 'Telecaller',
    product: 'Product',
    sub_product: 'Sub Product',
    phone_number: 'Phone Number',
    lead_id: 'Lead ID',
  },
  4: { city: 'City', manager: 'Manager' },
};

/**
 * Object keys are text, so an id written as 1 goes out as "1".
 */
const options = (texts: Record<string, string>) => Object.entries(texts).map(([id, value]) => ({ id, value }));

const names: Record<string, string[]> = {
  BUH: ['Vikram Rao'],
  TeleCaller: centralOps.map(({ full_name }) => full_name),
  Product: ['Loans', 'Insurance', 'Real Estate'],
  'Sub Product': ['Personal Loan', 'Business Loan', 'Home Loan', 'Loan Against Property'],
};

/**
 * The order must match that of the cells built in exportMisReport, since nothing else ties a value
 * to its heading.
 */
const head = ['Lead ID', 'Created On', 'Mobile No.', 'City', 'Loan Amount', 'Status'];

/** Writes "14-05-2024" as "2024-05-14". */
const day = (text: string | null) => text?.split('-').reverse().join('-');

export const answers = [
  on(getMisReports, () => ok({ data: reports })),
  on(getMisDateTypes, () => ok({ data: options({ 1: 'Created Date', 2: 'Last Updated Date' }) })),
  on(getMisFilters, ({ tail }) => ok({ data: options(filters[Number(tail.replace('/', ''))] ?? {}) })),
  on(searchMisUsers, ({ query }) => {
    // A type that names does not list, or none at all, searches the managers.
    const all = names[query.get('type') ?? ''] ?? managers.map(({ value }) => value);
    return ok({ data: all.filter(name => isFound(name, query)).map(name => ({ name })) });
  }),
  on(exportMisReport, call => {
    const { tail, query } = call;
    // The tail is compared as it stands, so "1" passes while an id that is not in reports is
    // refused.
    if (!reports.some(({ id }) => String(id) === tail)) return refuse('This report is no longer offered');
    // A missing date comes out of day as undefined and turns into "", which switches off that end
    // of the range below.
    const [from = '', to = ''] = [day(query.get('from_date')), day(query.get('to_date'))];
    const city = query.get('city')?.toUpperCase();
    // Dates written year first sort correctly as text, so plain comparison is enough; day has to
    // turn them round before this. Both ends are included: from and to "2024-05-14" finds the
    // leads of that one day. The city is compared in upper case on both sides, and without one all
    // cities pass.
    const found = leadsOf(call).filter(
      ({ createdAt, details }) =>
        (!from || createdAt.slice(0, 10) >= from) &&
        (!to || createdAt.slice(0, 10) <= to) &&
        (!city || String(details.city).toUpperCase() === city),
    );
    // Each cell becomes text, and a missing city or amount becomes an empty cell instead of
    // "undefined".
    const rows = found.map(({ id, createdAt, mobile_no, details, lead_status }) =>
      [
        id,
        createdAt.slice(0, 10),
        mobile_no,
        details.city,
        details.loan_amount,
        normalizeLeadStage(lead_status).label,
      ].map(cell => String(cell ?? '')),
    );
    return ok({ data: workbook([head, ...rows]) });
  }),
];
