import type { Values } from '../../../core/base/values';
import { ask } from '../../../core/http/ask';
import type { Reply, RequestRow } from '../../../core/http/createApiThunk';
import { showToast } from '../../../core/page/toast';
import { updateTataPlOpportunity } from '../../../core/requests/lenders/tataCapital';
import { t } from '../../../core/text/text';
import { applicationId, type Known, wentWrong } from '../../lenderForm';

export const code = 'tata_pl';

/** A refusal always has words. Where no reply came, the user has been told so already, and may try again. */
export const worded = <Payload>(reply?: Reply<Payload>) =>
  reply?.status ? reply : reply && { ...reply, message: reply.message || wentWrong };

/** For a request that nothing on the page tells the outcome of: one that fails never does so in silence. */
export async function askAloud<Payload>(row: RequestRow<Payload>, data: Values) {
  const reply = await ask(row, { data, refusals: true });
  if (reply?.status) return reply;
  // The client shows the words that there are.
  if (reply && !reply.message) showToast({ type: 'error', message: t(wentWrong) });
  return undefined;
}

/** The lender's own numbers of the application, which each draft tells to the CRM. */
export function numbersOf({ form }: Known): Values {
  const { tata_lead_id, tata_webtopNo, tataApplicationId, OpportunityId, req_irr, destination } = form;
  return { tata_lead_id, tata_webtopNo, tataApplicationId, OpportunityId, req_irr, destination };
}

/** Tells the lender more of the application. */
export async function updateOpportunity(about: Known, type: 'v1' | 'v2', more: Values) {
  const { lead_spf_detail_id, tata_lead_id } = about.form;
  const data = {
    ...more,
    type,
    lender_name: code,
    lead_spf_detail_id,
    lead_id: Number(tata_lead_id) || tata_lead_id,
    lead_application_id: applicationId(about),
  };
  return worded(await ask(updateTataPlOpportunity, { data, refusals: true }));
}
