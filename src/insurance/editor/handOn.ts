/*
 * Moves an application to a given status, shows the reply's message, and leaves the next step to
 * `thenHere`.
 */
import { thenHere } from '../../core/address';
import { showToast } from '../../core/page/toast';
import type { InsuranceApplication } from '../../core/records/insurance';
import { t } from '../../core/text/text';
import { moveApplication, unmoved } from '../moveOn';

async function move(application: InsuranceApplication, statusId: number) {
  // A falsy `unmoved` skips the move, and without a reply there is no toast.
  const reply = (await unmoved(application, statusId)) && (await moveApplication(application, statusId));
  if (reply) showToast({ type: 'success', message: t(reply.message ?? ''), isDismiss: true });
  return reply;
}

/** Moves the application to its next status, and says so. */
export const handOn = (application: InsuranceApplication, statusId: number, next: () => void) =>
  thenHere(move(application, statusId), next);
