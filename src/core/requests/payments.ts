/*
 * Asks for a payment order, has a payment's signature verified and checks a Digio payment; the
 * order comes first, since the checkout opens with it.
 */
import { apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';

/** The order that the payment gateway's checkout opens with. */
export const createPaymentOrder = createApiThunk<{ order?: { id?: string } }>(
  'createPaymentOrder',
  apiPost,
  'lead/create_payment_order',
);
export const verifyPaymentSignature = createApiThunk(
  'verifyPaymentSignature',
  apiPost,
  'lead/verify_payment_signature',
);
export const checkDigioPayment = createApiThunk<{ digioPaymentCheck?: boolean }>(
  'checkDigioPayment',
  apiPost,
  'user/check_digio_payment',
);
