import { expect, test } from 'vitest';
import type { LeadState } from '../../core/store/lead';
import { type OpenedReport, openedReport } from './openedReport';

const check = { leadId: 7, leadMobile: '9822011223', cibil_id: 70, scoreType: 'both' };
const both = ['Equifax', 'CIBIL'];

test.each<[words: string, opened: OpenedReport, lead: Partial<LeadState>, says: object]>([
  ['of the check in hand', {}, { leadBureauCustomerData: check }, { leadId: 7, mobile: '9822011223', cibilId: 70 }],
  ['of the list, with nothing of the last check', { lead_id: 8 }, { leadBureauCustomerData: check }, { leadId: 8 }],
  [
    'as a list opens it',
    { lead_id: 8, mobile: '9890155620' },
    { leadBureauCustomerData: { leadId: '', lead_id: 8, cibil_id: 80 } },
    { leadId: 8, mobile: '9890155620', cibilId: 80 },
  ],
  ['of the last report', {}, { fetchBureauCustomerReportData: { lead_id: 9 } }, { leadId: 9, bureaus: both }],
  ['a list tells of a skip', { skip_cibil: '1' }, { leadBureauCustomerData: check }, { bureaus: ['Equifax'] }],
  ['a skip holds', {}, { leadBureauCustomerData: { ...check, cibilSkipped: true } }, { bureaus: ['Equifax'] }],
  ['for one customer', { lead_id: 8 }, { leadBureauCustomerData: { ...check, cibilSkipped: true } }, { bureaus: both }],
])('%s', (_, opened, lead, says) => {
  const { leadId, bureaus, ...others } = openedReport(lead as LeadState, opened);
  const known = Object.fromEntries(Object.entries(others).filter(([, value]) => value !== undefined));
  expect({ leadId, ...known, ...('bureaus' in says && { bureaus }) }).toEqual({ leadId, ...says });
});
