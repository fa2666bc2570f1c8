import { checkDigioPayment } from '../../src/core/requests/payments';
import { ok, on } from '../backend';

export const answers = [on(checkDigioPayment, () => ok({ digioPaymentCheck: false }))];
