import type { Id } from '../records/common';
import type { PaidOrder } from '../records/payment';
import { type AppDispatch, type RootState, snapshot } from '../store/store';
import { keepPayment } from '../store/users';

/** What is paid for: the CIBIL report of a lead, or a user's own e-sign. */
export interface Purpose {
  charged: 'cibil' | 'digio';
  id?: Id;
}

const nameOf = ({ charged, id }: Purpose) => `${charged} ${id}`;

/** A payment of no use yet: a reply was lost, or the agreement is not signed. Nobody pays a second time then. */
export const keptPayment = (purpose: Purpose, { users }: RootState) => users.payments?.[nameOf(purpose)];

/** Keeps a payment. Without an order it has served its purpose, or was refused. */
export const keep = (purpose: Purpose, order?: PaidOrder) => (dispatch: AppDispatch) => {
  dispatch(keepPayment({ purpose: nameOf(purpose), order }));
  // Phones may end the page at any time, and this is money.
  snapshot.flush();
};
