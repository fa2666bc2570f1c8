/*
 * Plays the payment service: an order gets an id, and a matching signature for it marks the lead
 * as paid.
 */
import { checkDigioPayment, createPaymentOrder, verifyPaymentSignature } from '../../src/core/requests/payments';
import { ok, on, refuse } from '../backend';
import { signatureOf } from '../checkout';

/**
 * Shared by all requests, so that no two orders get the same id while the program runs.
 */
let orders = 0;

export const answers = [
  on(checkDigioPayment, () => ok({ digioPaymentCheck: false })),
  on(createPaymentOrder, ({ body }) => {
    // The negated comparison also refuses text that is no number, which "<= 0" would let through.
    if (!(Number(body.amount) > 0)) return refuse('The amount is missing');
    orders += 1;
    return ok({ order: { id: `order_${orders}` } });
  }),
  on(verifyPaymentSignature, ({ world, body }) => {
    if (body.razorpay_signature !== signatureOf(body.order_id)) return refuse('The payment could not be confirmed');
    const lead = world.leads.find(({ id }) => id === Number(body.lead_id));
    if (lead) lead.cibil = 'paid';
    return ok({ message: 'Payment successful' });
  }),
];
