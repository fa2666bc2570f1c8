/*
 * Accepts a holdings workbook if its first row has a column headed ISIN; its rows are not stored.
 */
import { uploadHoldings } from '../../src/core/requests/holdings';
import { ok, on, refuse } from '../backend';
import { readRows } from '../workbook';

export const answers = [
  on(uploadHoldings, async ({ body: { fileName, fileBase64 } }) => {
    // The default makes an empty workbook end in the refusal instead of an error.
    const [head = []] = await readRows(new File([Buffer.from(fileBase64, 'base64')], fileName));
    return head.includes('ISIN') ? ok({ message: 'Holdings saved' }) : refuse('Please use our template');
  }),
];
