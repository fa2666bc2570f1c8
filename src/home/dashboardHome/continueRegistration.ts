/*
 * Takes a partner on from the step where his registration stands, which is the `nextScreen` of the
 * homepage data in the store. The agreement is downloaded or signed directly, but a signing that
 * is not paid for goes to the agreement page, and the KYC steps go to the wizard. A step that
 * `leadsOn` does not know does nothing.
 */
import { go, whileHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { downloadAgreement } from '../../core/partner/downloadAgreement';
import { signAgreement } from '../../core/partner/signAgreement';
import { paths } from '../../core/paths';
import { checkDigioPayment } from '../../core/requests/payments';
import { store } from '../../core/store/store';
import { openDma, setDmaAbout, setKycStep } from '../../core/store/users';

const steps = ['KYC1', 'KYC2', 'KYC3', 'KYC4', 'E-SIGNING', 'DOWNLOAD'];

export const leadsOn = (step = '') => steps.includes(step);

async function isSigningPaid() {
  const { digioPaymentCheck, digio_orderIds: order_ids } = store.getState().users.homepage ?? {};
  // The server is asked only if the homepage shows no payment and there are orders to look up.
  // Otherwise its flag decides alone.
  if (digioPaymentCheck || !order_ids?.length) return Boolean(digioPaymentCheck);
  const reply = await ask(checkDigioPayment, { data: { order_ids }, refusals: true });
  return Boolean(reply?.digioPaymentCheck);
}

function open(step: string, path: string) {
  store.dispatch(setKycStep(step));
  go(path, { state: { from: 'dashboard' } });
}

export async function continueRegistration() {
  const { user_details, homepage, dmaFlow } = store.getState().users;
  const step = homepage?.registerationstage?.nextScreen ?? '';
  if (!leadsOn(step)) return;
  if (step === 'DOWNLOAD') return downloadAgreement();
  if (step === 'E-SIGNING') {
    const isPaid = await whileHere(isSigningPaid());
    // Undefined means neither paid nor unpaid, so nothing is opened then.
    if (isPaid === undefined) return;
    return isPaid ? signAgreement() : open(step, paths.agreement);
  }
  // The user goes on with his own KYC, whoever was in hand before: that partner's record is not to get his papers.
  if (dmaFlow?.dmaId) store.dispatch(openDma({}));
  store.dispatch(setDmaAbout({ RegisteredAs: user_details?.entityType }));
  open(step, paths.kycWizard);
}
