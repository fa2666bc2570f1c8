import { askHere } from '../core/http/ask';
import type { Id } from '../core/records/common';
import { getInsuranceApplication } from '../core/requests/modules/insurance';
import { applicationInHand } from './applicationInHand';

/**
 * Takes an application in hand as the servers have it by now: the one that is there already, unless another is named. Gives
 * it, unless that has failed or the user is gone.
 */
export async function loadApplication(
  applicationId: Id | undefined = applicationInHand.get()?.applicationMaster.applicationId,
) {
  const reply = await askHere(getInsuranceApplication, { data: { applicationId }, refusals: true });
  const application = reply?.data;
  if (!application?.applicationMaster) return undefined;
  applicationInHand.set(application);
  return application;
}
