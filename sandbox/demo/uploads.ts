import { daysAgo } from '../daysAgo';
import { workbook } from '../workbook';

export interface Upload {
  uuid: string;
  /** The user who sent the sheet. */
  owner: number;
  date: string;
  taken: number;
  errors: number;
  /** The sheet as it was sent, and its refused rows: workbooks in Base64. Old ones are no longer stored. */
  source?: string;
  errorFile?: string;
}

const head = ['Customer Name', 'Mobile No.', 'Product', 'Lender', 'Disbursed Amount', 'Disbursed On'];
const good = ['Sanjay Wagh', '9822071145', 'Personal Loan', 'HDFC Bank', '275000', '2026-11-18'];
const refused = ['Leena Thomas', '98220', 'Home Loan', 'ICICI Bank', '3850000', '2026-11-20'];

/** The sheets of the first demo partner, and of his manager. */
export const uploads = (): Upload[] =>
  [101, 201].flatMap(owner => [
    {
      uuid: `7d1f0c52-9b3e-4c1a-8f60-${owner}000000b2e`,
      owner,
      date: daysAgo(9),
      taken: 1,
      errors: 1,
      source: workbook([head, good, refused]),
      errorFile: workbook([
        [...head, 'Error'],
        [...refused, 'Please check: Mobile No.'],
      ]),
    },
    {
      uuid: `1c84e7aa-52d6-4f0b-a3c9-${owner}00000091f`,
      owner,
      date: daysAgo(31),
      taken: 1,
      errors: 0,
      source: workbook([head, good]),
    },
    { uuid: `e2b90d17-06c4-47de-b5f1-${owner}0000007a0`, owner, date: daysAgo(190), taken: 42, errors: 0 },
  ]);
