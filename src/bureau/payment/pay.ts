import { go, type Place, place, whileHere } from '../../core/address';
import { ask, askHere } from '../../core/http/ask';
import { mishaps } from '../../core/http/client';
import { showToast } from '../../core/page/toast';
import { signAgreement } from '../../core/partner/signAgreement';
import { paths } from '../../core/paths';
import { type Payment, prepareCheckout } from '../../core/payments/checkout';
import { keep, keptPayment, type Purpose } from '../../core/payments/keptPayment';
import type { PaidOrder } from '../../core/records/payment';
import { createPaymentOrder, verifyPaymentSignature } from '../../core/requests/payments';
import { settings } from '../../core/settings';
import { patchBureauCustomer } from '../../core/store/flows';
import type { Thunk } from '../../core/store/store';
import { t } from '../../core/text/text';
import type { PaymentDetails } from './charges';

const toOrder = ({ id }: Purpose, payment: Payment): PaidOrder => ({
  lead_id: id,
  order_id: payment.razorpay_order_id,
  payment_id: payment.razorpay_payment_id,
  razorpay_signature: payment.razorpay_signature,
});

/** `page`: where it was paid. The user may have left that by now. A report's payment leads on to the report by itself. */
const confirm =
  (purpose: Purpose, order: PaidOrder, page: Place): Thunk<Promise<void>> =>
  async dispatch => {
    dispatch(keep(purpose, order));
    const reply = await ask(verifyPaymentSignature, { data: order, refusals: true });
    // Half a reply refuses nothing: a second order would be a second payment.
    if (reply?.status === undefined) return;
    if (reply.status && purpose.charged === 'digio') {
      // The payment is kept until the agreement is signed.
      if (place.get() === page && (await whileHere(signAgreement())) === false) go(paths.home, { replace: true });
      return;
    }
    dispatch(keep(purpose));
    // What was skipped before is wanted now.
    if (reply.status) dispatch(patchBureauCustomer({ leadId: purpose.id, cibilSkipped: false, isPaid: true }));
  };

/** On a slow network the checkout comes later than another tap can: for that there must be no second order. */
let opening: Place | undefined;

/** The gateway's checkout; nothing where it can't be had, or isn't wanted any more. */
async function checkoutFor(page: Place) {
  if (opening === page) return undefined;
  opening = page;
  try {
    return await whileHere(prepareCheckout());
  } catch {
    showToast({ type: 'error', message: t(mishaps.noConnection) });
    return undefined;
  } finally {
    if (opening === page) opening = undefined;
  }
}

export const pay =
  (purpose: Purpose, details: PaymentDetails): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const page = place.get();
    const state = getState();
    const paid = keptPayment(purpose, state);
    if (paid) return dispatch(confirm(purpose, paid, page));
    const open = await checkoutFor(page);
    if (!open) return;
    const { user_details, homepage } = state.users;
    const data = { lead_id: user_details?.id ?? purpose.id, ...details, type: purpose.charged };
    const reply = await askHere(createPaymentOrder, { data });
    const order_id = reply?.order?.id;
    if (!order_id) return;
    const { customer_name: name, username: email, customer_mobile: contact, amount } = details;
    open(
      {
        key: homepage?.razorpay_key || settings.PAYMENT_GATEWAY_KEY,
        amount,
        order_id,
        prefill: { name, email, contact },
      },
      {
        paid: payment => dispatch(confirm(purpose, toOrder(purpose, payment), page)),
        refused: payment => ask(verifyPaymentSignature, { data: toOrder(purpose, payment) }),
      },
    );
  };
