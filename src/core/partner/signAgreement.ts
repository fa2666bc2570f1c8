import { go } from '../address';
import { openEsignPage } from '../device/browser';
import { askHere } from '../http/ask';
import { paths } from '../paths';
import { keep } from '../payments/keptPayment';
import { checkEsign, startEsign } from '../requests/agreement';
import { store } from '../store/store';
import { setUserDetails } from '../store/users';

/** While an agreement is being signed, what is paid is the e-sign: without the mark it is a customer's report. */
export const markEsign = (paymentType?: 'digio') =>
  void store.dispatch(setUserDetails({ ...store.getState().users.user_details, paymentType }));

/** Shows the dashboard anew, without what the signing service wrote into the address. */
export async function confirmSignature() {
  if (!(await askHere(checkEsign))) return;
  store.dispatch(keep({ charged: 'digio', id: store.getState().users.user_details?.id }));
  markEsign();
  go(paths.dashboard, { replace: true });
}

/** The user signs on the service's own page. False when there is none to be had. */
export async function signAgreement() {
  const { user_details, homepage } = store.getState().users;
  const data = { mobile: Number(user_details?.mobile), username: homepage?.profile?.name, sign_type: 'aadhaar' };
  const reply = await askHere(startEsign, { data });
  if (!reply) return false;
  try {
    if (await openEsignPage(reply.redirectionUrl)) await confirmSignature();
    return true;
  } catch {
    return false;
  }
}
