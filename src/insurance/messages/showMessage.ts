import { go, thenHere } from '../../core/address';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { type Outcome, tellOutcome } from '../../modules/outcome';

/**
 * Says on a page of its own what was done, and goes on to the leads. It takes the place of the page that did it: no step back
 * leads to a form that is sent.
 */
export const showMessage = (message?: string, { replace = true } = {}) =>
  go(paths.insuranceMessage, { replace, state: { redirectTo: paths.leads, message } });

export const showAllocated = (applicationId: Id | undefined, onTop?: { replace: false }) =>
  showMessage(`Insurer Selected and Allocated to DMA-Coordinator. Application Id is ${applicationId}`, onTop);

/** The server's words for what it has changed. Gives whether it has, wherever the user is. */
export const showOutcome = async (changing: Promise<Outcome | undefined>) =>
  Boolean(await thenHere(changing, ({ message }) => showMessage(message), tellOutcome));
