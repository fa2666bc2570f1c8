import { askQuietly } from '../core/http/ask';
import type { RequestOptions } from '../core/http/createApiThunk';
import type { Id } from '../core/records/common';
import { getRealEstateLead } from '../core/requests/modules/realEstate';
import { applicationInHand } from './inHand';
import { leadIn } from './lead';

interface Asked extends Pick<RequestOptions, 'loader'> {
  /** Named where no application is in hand. */
  applicationId?: Id;
}

/** Takes the lead in hand as the servers have it by now. Gives whether it could be had. */
export async function reloadLead({ loader, applicationId }: Asked = {}) {
  const asked = applicationInHand.get();
  const data = { leadId: null, applicationId: asked?.applicationMaster.applicationId ?? applicationId };
  const reply = await askQuietly(getRealEstateLead, { data, loader });
  // Half a reply doesn't say whose it is.
  const found = reply?.data?.applicationMaster && reply.data;
  // What was saved or opened meanwhile is newer.
  if (found && applicationInHand.get() === asked) applicationInHand.set(leadIn(found));
  return Boolean(found);
}
