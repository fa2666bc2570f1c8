/*
 * Checks whose report is opened, and from which bureaus, when the address, the check in hand and
 * the last report each say something different.
 */
import { expect, test } from 'vitest';
import type { BureauCheck } from '../../core/records/bureau';
import type { LeadState } from '../../core/store/lead';
import { type OpenedReport, openedReport } from './openedReport';

const check = { leadId: 7, leadMobile: '9822011223', cibil_id: 70, scoreType: 'both' };
const both = ['Equifax', 'CIBIL'];

const only = (leadBureauCustomerData: BureauCheck) => ({ leadBureauCustomerData });
/**
 * The skip belongs to lead 7. Opening lead 8 ignores it and gives both bureaus, though the score
 * type is still taken from this check.
 */
const skipped = only({ ...check, cibilSkipped: true });

test.each<[words: string, opened: OpenedReport, lead: Partial<LeadState>, says: object]>([
  ['of the check in hand', {}, only(check), { leadId: 7, mobile: '9822011223', cibilId: 70 }],
  [
    'of a list, with nothing of the last check',
    { lead_id: 8 },
    only(check),
    { leadId: 8, mobile: undefined, cibilId: undefined },
  ],
  [
    'as a list opens it',
    { lead_id: 8, mobile: 98 },
    only({ leadId: '', lead_id: 8, cibil_id: 80 }),
    { leadId: 8, mobile: 98, cibilId: 80 },
  ],
  ['of the last report', {}, { fetchBureauCustomerReportData: { lead_id: 9 } }, { leadId: 9, bureaus: both }],
  ['a list tells of a skip', { skip_cibil: '1' }, only(check), { bureaus: ['Equifax'] }],
  ['a skip holds', {}, skipped, { bureaus: ['Equifax'] }],
  ['for one customer', { lead_id: 8 }, skipped, { bureaus: both }],
])('%s', (_, opened, lead, says) => {
  // Only the fields named in a row are compared, so each case states just what it is about.
  expect(openedReport(lead as LeadState, opened)).toMatchObject(says);
});
