import { ask } from '../core/http/ask';
import { getInsuranceApplication } from '../core/requests/modules/insurance';
import { applicationInHand } from './applicationInHand';

/** Takes the application in hand as the servers have it by now. Gives it, unless that has failed or the user is gone. */
export async function reloadApplication() {
  const { applicationId } = applicationInHand.get()?.applicationMaster ?? {};
  const application = (await ask(getInsuranceApplication, { data: { applicationId } }))?.data;
  if (!application?.applicationMaster) return undefined;
  applicationInHand.set(application);
  return application;
}
