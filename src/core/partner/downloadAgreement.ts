import { openInAppBrowser } from '../device/browser';
import { getOwnAgreement } from '../requests/agreement';
import { store } from '../store/store';

/** Shows the user's own signed agreement. */
export async function downloadAgreement() {
  const reply = await store.dispatch(getOwnAgreement()).unwrap();
  if (reply?.status) await openInAppBrowser(reply.presignedUrl);
}
