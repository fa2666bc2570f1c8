import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';

/** Says on a page of its own what was done, and goes on to the leads. */
export const showMessage = (message?: string) =>
  go(paths.insuranceMessage, { state: { redirectTo: paths.leads, message } });

export const showAllocated = (applicationId: Id | undefined) =>
  showMessage(`Insurer Selected and Allocated to DMA-Coordinator. Application Id is ${applicationId}`);

/** The server's own words for what it has changed. Gives whether it has. */
export function showOutcome(reply?: { message?: string }) {
  if (reply) showMessage(reply.message);
  return Boolean(reply);
}
