import { ask } from '../core/http/ask';
import type { LoanApplication } from '../core/records/application';
import { checkLenderPincodeAllowed } from '../core/requests/applications';
import { lenderNamed } from '../core/tables/lenders';
import { textOf } from '../core/text/words';

/** The lender's words for a customer whose pin code it doesn't serve. Without an answer the application goes on. */
export async function refusalByPincode({ id, lender_name }: LoanApplication) {
  const { pincodeRefusal } = lenderNamed(lender_name);
  if (!pincodeRefusal) return '';
  const data = { applicationId: id };
  const reply = await ask(checkLenderPincodeAllowed, { data, refusals: true });
  return textOf(reply?.isAllowed) === '0' ? textOf(reply?.message) || pincodeRefusal : '';
}
