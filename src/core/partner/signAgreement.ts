import { go } from '../address';
import { openEsignPage } from '../device/browser';
import { ask } from '../http/ask';
import { paths } from '../paths';
import { keep } from '../payments/keptPayment';
import { checkEsign, startEsign } from '../requests/agreement';
import { store } from '../store/store';

/** Shows the dashboard anew, without what the signing service wrote into the address. */
export async function confirmSignature() {
  if (!(await ask(checkEsign))) return;
  store.dispatch(keep({ charged: 'digio', id: store.getState().users.user_details?.id }));
  go(paths.dashboard, { replace: true });
}

/** The user signs on the service's own page. False when there is none to be had. */
export async function signAgreement() {
  const { user_details, homepage } = store.getState().users;
  const data = { mobile: Number(user_details?.mobile), username: homepage?.profile?.name, sign_type: 'aadhaar' };
  const reply = await ask(startEsign, { data });
  if (!reply) return false;
  try {
    if (await openEsignPage(reply.redirectionUrl)) await confirmSignature();
    return true;
  } catch {
    return false;
  }
}
