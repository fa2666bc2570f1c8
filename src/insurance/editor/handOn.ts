import { thenHere } from '../../core/address';
import { showToast } from '../../core/page/toast';
import type { InsuranceApplication } from '../../core/records/insurance';
import { t } from '../../core/text/text';
import { moveApplication } from '../moveOn';

/** Moves the application to its next status, and says so. */
export const handOn = (application: InsuranceApplication, statusId: number, next: () => void) => {
  const moving = moveApplication(application, statusId).then(reply => {
    if (reply) showToast({ type: 'success', message: t(reply.message ?? ''), isDismiss: true });
    return reply;
  });
  return thenHere(moving, next);
};
