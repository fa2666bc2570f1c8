import { go, thenHere } from '../../core/address';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';

/** Says on a page of its own what was done, and goes on to the leads. */
export const showMessage = (message?: string) =>
  go(paths.insuranceMessage, { state: { redirectTo: paths.leads, message } });

export const showAllocated = (applicationId: Id | undefined) =>
  showMessage(`Insurer Selected and Allocated to DMA-Coordinator. Application Id is ${applicationId}`);

/** The server's words for what it has changed, if the user still waits for them. Gives whether it has, wherever he is. */
export const showOutcome = async (changing: Promise<{ message?: string } | undefined>) =>
  Boolean(await thenHere(changing, ({ message }) => showMessage(message)));
