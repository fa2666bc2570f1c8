import { ask } from '../core/http/ask';
import type { LoanApplication } from '../core/records/application';
import { checkLenderPincodeAllowed } from '../core/requests/applications';
import { textOf } from '../core/text/words';

/** HDFC Bank's words for a customer whose pin code it doesn't serve. Without an answer the application goes on. */
export async function refusalOfHdfc({ id, lender_name }: LoanApplication) {
  if (lender_name !== 'HDFC Bank') return '';
  const data = { applicationId: id };
  const reply = await ask(checkLenderPincodeAllowed, { data, refusals: true });
  if (textOf(reply?.isAllowed) !== '0') return '';
  return textOf(reply?.message) || 'HDFC Bank does not serve this pin code';
}
