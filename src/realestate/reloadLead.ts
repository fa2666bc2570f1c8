import { ask } from '../core/http/ask';
import type { RequestOptions } from '../core/http/createApiThunk';
import { getRealEstateLead } from '../core/requests/modules/realEstate';
import { applicationInHand } from './inHand';
import { leadIn } from './lead';

/** Takes the lead in hand as the servers have it by now. Gives whether it could be had. */
export async function reloadLead({ loader }: Pick<RequestOptions, 'loader'> = {}) {
  const asked = applicationInHand.get();
  const data = { leadId: null, applicationId: asked?.applicationMaster.applicationId };
  const reply = await ask(getRealEstateLead, { data, loader });
  // What was saved or opened meanwhile is newer.
  if (reply?.data && applicationInHand.get() === asked) applicationInHand.set(leadIn(reply.data));
  return Boolean(reply?.data);
}
