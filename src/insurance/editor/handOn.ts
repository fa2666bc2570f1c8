import { ask } from '../../core/http/ask';
import { showToast } from '../../core/page/toast';
import { updateInsuranceStatus } from '../../core/requests/modules/insurance';
import { t } from '../../core/text/text';
import { applicationInHand } from '../applicationInHand';

/** Moves the application in hand to its next status. Gives its id when that has worked and the user is still there. */
export async function handOn(statusId: number) {
  const applicationId = applicationInHand.get()?.applicationMaster.applicationId;
  const reply = await ask(updateInsuranceStatus, { data: { applicationId, statusId } });
  if (!reply) return undefined;
  showToast({ type: 'success', message: t(reply.message ?? ''), isDismiss: true });
  return applicationId;
}
