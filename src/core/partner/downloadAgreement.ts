/*
 * Fetches a presigned address and hands it to the in-app browser; without a reply nothing opens.
 */
import { openInAppBrowser } from '../device/browser';
import { askHere } from '../http/ask';
import { getOwnAgreement } from '../requests/agreement';

/** Shows the user's own signed agreement. */
export async function downloadAgreement() {
  const reply = await askHere(getOwnAgreement);
  if (reply) await openInAppBrowser(reply.presignedUrl);
}
