import type { Values } from '../../core/base/values';
import type { LeadFlowData } from '../../core/records/lead';

/** Where a customer's link leads, and what the screens there go by. */
export interface Journey {
  path: string;
  /** The link's token: all that the customer has of a session. */
  token: string;
  lead: LeadFlowData;
  /** The lead that the link names. Other links are opened by many. */
  known?: string;
  report?: Values;
  creationType?: number;
}

export type Found = Omit<Journey, 'token'>;

/** Marks a lead that its customer works himself. */
export const ofCustomer = { from: 'customer', via: 'share', utm: 'utm' };
