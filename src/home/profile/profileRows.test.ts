/*
 * Pins down which rows a profile shows, in which order and with which values. `shown` flattens
 * rows to "label: value" strings, so a whole list is compared at once; the `below` flag is left
 * out of the comparison.
 */
import { expect, test } from 'vitest';
import type { Profile } from '../../core/requests/verification';
import type { ReadRow } from '../../ui/kit/page/ReadCard';
import { basicRows, professionalRows, signatoryRows } from './profileRows';

const shown = (rows: ReadRow[]) => rows.map(({ label, value }) => `${label}: ${value}`);

test('partners in finance tell of their volume, others of their trade', () => {
  // Finance is recognised in any letter case, yet 'Non-Finance' must not count as finance although
  // it contains the word. An income of 123456 is expected in whole thousands with Indian grouping,
  // as 1,23,000. Missing products or income give no row, while a missing profession outside
  // finance leaves an empty one.
  const cases: [work: Profile['addressProof'], rows: string[]][] = [
    [
      { CurrentBussines: 'Finance', DSAAssociation: '1', Product: ['Home Loan', 'LAP'], Income: '123456' },
      [
        'Current Business: Finance',
        'Associated with DSA: Yes',
        'Products: Home Loan, LAP',
        'Monthly Business Volume: ₹ 1,23,000',
      ],
    ],
    [
      { CurrentBussines: 'finance', DSAAssociation: '0', BusinessNature: 'Leasing' },
      ['Current Business: finance', 'Associated with DSA: No', 'Nature of Business: Leasing'],
    ],
    [{ CurrentBussines: 'FINANCE' }, ['Current Business: FINANCE', 'Associated with DSA: No']],
    [
      { CurrentBussines: 'Non-Finance', BusinessNature: 'Travel agency' },
      ['Current Business: Non-Finance', 'Nature of Business: Travel agency', 'Profession: '],
    ],
    [{}, ['Current Business: ']],
  ];
  for (const [addressProof, rows] of cases) expect(shown(professionalRows({ addressProof }))).toEqual(rows);
});

test("a proprietor's PAN is the signatory's, any other firm's its own", () => {
  const firm = { entityType: 'firm', mobile: '9876500002', pan: 'AAKFM7719Q' };
  // Only `signaTary` is added to the firm, so it alone accounts for the PAN moving from the basic
  // rows to the signatory's.
  const proprietorship = { basicInfo: { ...firm, signaTary: 'Proprietor' } };
  expect(shown(signatoryRows(proprietorship))).toEqual(['Mobile: 9876500002', 'Authorised Signatory PAN: AAKFM7719Q']);
  expect(shown(basicRows(proprietorship))).not.toContain('Firm PAN: AAKFM7719Q');
  expect(shown(signatoryRows({ basicInfo: firm }))).toEqual(['Mobile: 9876500002']);
  expect(shown(basicRows({ basicInfo: firm }))).toContain('Firm PAN: AAKFM7719Q');
});
