import type { Id } from './common';

/** A payment as the CRM is asked to confirm it. Stored on phones: add fields, never rename one. */
export interface PaidOrder {
  /** The id of the lead whose report is paid, or the user's own for an e-sign. */
  lead_id?: Id;
  order_id: string;
  payment_id: string;
  razorpay_signature: string;
}

/**
 * What a lender paid out, as it was sent to be recorded: it was if there are more payments of its amount now than `before`.
 * Stored on phones: add fields, never rename one.
 */
export interface SentDisbursal {
  /** All that the payment says: another text is a payment of its own. */
  payment: string;
  amount: number;
  /** How many payments of this amount there were before; nothing where they couldn't be read. */
  before?: number;
}
