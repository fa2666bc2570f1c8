import { whileHere } from '../core/address';
import { ask } from '../core/http/ask';
import type { Id } from '../core/records/common';
import { getInsuranceApplication } from '../core/requests/modules/insurance';
import { applicationInHand } from './applicationInHand';

/** An application as the servers have it by now. */
export async function fetchApplication(applicationId: Id | undefined) {
  const reply = await ask(getInsuranceApplication, { data: { applicationId }, refusals: true });
  return reply?.data?.applicationMaster && reply.data;
}

/**
 * Takes an application in hand as the servers have it by now: the one that is there already, unless another is named. Gives
 * it, unless that has failed or the user is gone.
 */
export async function loadApplication(applicationId = applicationInHand.get()?.applicationMaster.applicationId) {
  const application = await whileHere(fetchApplication(applicationId));
  if (application) applicationInHand.set(application);
  return application;
}
