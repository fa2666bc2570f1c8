import { go, type Place, place } from '../../core/address';
import { ask } from '../../core/http/ask';
import { mishaps } from '../../core/http/client';
import { showToast } from '../../core/page/toast';
import { signAgreement } from '../../core/partner/signAgreement';
import { paths } from '../../core/paths';
import { type Payment, prepareCheckout } from '../../core/payments/checkout';
import type { Id } from '../../core/records/common';
import type { PaidOrder } from '../../core/records/payment';
import { createPaymentOrder, verifyPaymentSignature } from '../../core/requests/payments';
import { settings } from '../../core/settings';
import { type AppDispatch, type RootState, snapshot } from '../../core/store/store';
import { keepPayment } from '../../core/store/users';
import { t } from '../../core/text/text';
import type { Charged, PaymentDetails } from './charges';

/** Whose report or e-sign is paid. */
export interface Purpose {
  charged: Charged;
  id?: Id;
}

const nameOf = ({ charged, id }: Purpose) => `${charged} ${id}`;

/** Paid already, only the CRM has not said so yet. */
export const unconfirmed = (purpose: Purpose, { users }: RootState) => users.payments?.[nameOf(purpose)];

const toOrder = ({ id }: Purpose, payment: Payment): PaidOrder => ({
  lead_id: id,
  order_id: payment.razorpay_order_id,
  payment_id: payment.razorpay_payment_id,
  razorpay_signature: payment.razorpay_signature,
});

/** Without a reply the payment is kept, for another attempt to confirm it. `page`: where it was made, and what it leads on from. */
const confirm = (purpose: Purpose, order: PaidOrder, page: Place) => async (dispatch: AppDispatch) => {
  const keep = (kept?: PaidOrder) => {
    dispatch(keepPayment({ purpose: nameOf(purpose), order: kept }));
    // Phones may end the page at any time: this is money.
    snapshot.flush();
  };
  keep(order);
  const reply = await ask(verifyPaymentSignature, { data: order, refusals: true, anywhere: true });
  if (!reply) return;
  keep(undefined);
  if (!reply.status || place.get() !== page) return;
  if (purpose.charged === 'cibil') go(paths.creditReport, { replace: true, state: { lead_id: purpose.id } });
  else if (!(await signAgreement())) go(paths.home, { replace: true });
};

export const pay =
  (purpose: Purpose, details: PaymentDetails) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const page = place.get();
    const state = getState();
    const paid = unconfirmed(purpose, state);
    if (paid) return dispatch(confirm(purpose, paid, page));
    const open = await prepareCheckout().catch(() => undefined);
    if (!open) return showToast({ type: 'error', message: t(mishaps.noConnection) });
    const { user_details, homepage } = state.users;
    const data = { lead_id: user_details?.id ?? purpose.id, ...details, type: purpose.charged };
    const reply = await ask(createPaymentOrder, { data });
    if (!reply) return;
    const { customer_name: name, username: email, customer_mobile: contact, amount } = details;
    open(
      {
        key: homepage?.razorpay_key || settings.PAYMENT_GATEWAY_KEY,
        amount,
        order_id: reply.order.id,
        prefill: { name, email, contact },
      },
      {
        paid: payment => dispatch(confirm(purpose, toOrder(purpose, payment), page)),
        refused: payment => ask(verifyPaymentSignature, { data: toOrder(purpose, payment), anywhere: true }),
      },
    );
  };
