import { ask } from '../../core/http/ask';
import { type fetchAbflOffers, type Offers, runAbflRiskCheck } from '../../core/requests/lenders/abfl';
import { aboutNow } from '../lenderForm';
import { endByRefusal } from '../saveLenderForm';
import { code } from './businessLoan';

/**
 * What ABFL says of the applicant: what it still wants to see, and what it offers. A refusal is shown in the place of the
 * step, if that is still there.
 */
export async function askAbfl(row: typeof fetchAbflOffers): Promise<Offers | undefined> {
  const { application, form } = aboutNow();
  const { lead_spf_detail_id, lender_lead_id, step } = form;
  const more = row === runAbflRiskCheck && { customerID: lender_lead_id, riskVariables: {} };
  const reply = await ask(row, { data: { lead_spf_detail_id, lender_name: code, ...more }, refusals: true });
  if (aboutNow().form.step !== step) return undefined;
  if (reply?.status) return reply.data?.data ?? {};
  endByRefusal(application, reply);
  return undefined;
}
