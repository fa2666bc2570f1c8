import { loadScript } from '../base/loadScript';
import { settings } from '../settings';

/** What the gateway tells of a payment: by all three the server makes sure of it. */
export interface Payment {
  razorpay_payment_id: string;
  razorpay_order_id: string;
  razorpay_signature: string;
}

interface CheckoutOptions {
  /** The firm's key at the gateway. */
  key?: string;
  /** In rupees. */
  amount: number;
  order_id: string;
  prefill: { name: string; email: string; contact: string };
}

interface Outcome {
  paid: (payment: Payment) => void;
  /** The user may try again in the checkout; the gateway may have named a payment all the same. */
  refused: (payment: Payment) => void;
}

type Result = Partial<Payment> | undefined;

interface Checkout {
  on(event: 'payment.failed', hear: (result: Result) => void): void;
  open(): void;
}

declare global {
  interface Window {
    Razorpay?: new (options: object) => Checkout;
  }
}

const look = {
  currency: 'INR',
  name: 'Payment Options via Razorpay',
  description: 'Test Transaction',
  image: '/images/icons/rupee_symbol.jpg',
  notes: { address: 'Razorpay Corporate Office' },
  theme: { color: '#3399cc' },
};

/** The payment that a result names; nothing without one of the ids. */
function paymentIn(result: Result): Payment | undefined {
  const { razorpay_payment_id, razorpay_order_id, razorpay_signature } = result ?? {};
  if (!razorpay_payment_id || !razorpay_order_id || !razorpay_signature) return undefined;
  return { razorpay_payment_id, razorpay_order_id, razorpay_signature };
}

let loading: Promise<void> | undefined;

/** Fetches the gateway's script once, after a failure again. */
function loadCheckout() {
  loading ??= loadScript(settings.PAYMENT_CHECKOUT_URL).catch(failure => {
    loading = undefined;
    throw failure;
  });
  return loading;
}

/**
 * Fetches the gateway's checkout, and gives what opens it over the page. Fetched before there is an order: without a network
 * there is none to be left unpaid. A user who closes the checkout is where he was.
 */
export async function prepareCheckout() {
  await loadCheckout();
  const { Razorpay } = window;
  if (!Razorpay) throw new Error('The payment gateway brought no checkout');
  return (options: CheckoutOptions, { paid, refused }: Outcome) => {
    const tell = (hear: (payment: Payment) => void) => (result: Result) => {
      const payment = paymentIn(result);
      if (payment) hear(payment);
    };
    const checkout = new Razorpay({ ...look, ...options, handler: tell(paid) });
    checkout.on('payment.failed', tell(refused));
    checkout.open();
  };
}
