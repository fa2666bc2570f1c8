import type { Id } from './common';

/** A payment as the CRM is asked to confirm it. Stored on phones: add fields, never rename one. */
export interface PaidOrder {
  /** Of the lead whose report is paid, or the user's own for an e-sign. */
  lead_id?: Id;
  order_id: string;
  payment_id: string;
  razorpay_signature: string;
}
