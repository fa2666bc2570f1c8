import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { type ApiResponse, mishaps } from '../../core/http/client';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import type { LoanApplication } from '../../core/records/application';
import type { SentDisbursal } from '../../core/records/payment';
import { findDisbursals, recordDisbursal } from '../../core/requests/applications';
import { snapshot, store } from '../../core/store/store';
import { keepDisbursal } from '../../core/store/users';
import { t } from '../../core/text/text';

/** What the page of an application's payments hands to the form for the next one. */
export interface PaymentsSeen {
  seen?: number;
}

/** Half a reply says neither that something is recorded nor that it was refused. */
const isAnswer = (reply?: Partial<ApiResponse>) => reply?.status !== undefined;

/** The amounts paid out so far. Nothing when they can't be read. */
async function findPaid({ lead_id, lender_id }: LoanApplication) {
  const reply = await ask(findDisbursals, { param: url`/${lead_id}/${lender_id}`, refusals: true });
  if (!isAnswer(reply)) return undefined;
  return rowsIn(reply?.data?.time_line).map(payment =>
    Number(payment.disbursement_amount || payment.final_disbursement),
  );
}

const howOften = (amount: number, paid: number[]) => paid.filter(other => other === amount).length;

const lastOf = ({ id = '' }: LoanApplication) => store.getState().users.disbursals?.[id];

/** Payments are kept beside the leads: a reply may come, or fail to, when another lead is in hand. */
function keep({ id = '' }: LoanApplication, sent?: SentDisbursal) {
  store.dispatch(keepDisbursal({ application: id, sent }));
  // Phones may end the page at any time, and this is money.
  snapshot.flush();
}

function isRecorded(application: LoanApplication, { amount, before }: SentDisbursal, paid: number[]) {
  if (before === undefined || howOften(amount, paid) <= before) return false;
  keep(application);
  showToast({ type: 'success', message: t('Details saved successfully'), isDismiss: true });
  return true;
}

/**
 * Gives whether the payment is recorded. No screen can take one back, so none is sent again before a look at what is there.
 * `seen`: how many payments the user was shown. Of more a colleague may have recorded this very one.
 */
export async function recordPayment(application: LoanApplication, data: Values, seen = 0) {
  const last = lastOf(application);
  const payment = JSON.stringify(data);
  const amount = Number(data.disbursement_amount);
  const paid = await findPaid(application);
  const before = paid && howOften(amount, paid);
  const sent = { payment, amount, before };
  const again = last?.payment === payment ? last : undefined;
  if (again && paid && isRecorded(application, again, paid)) return true;

  // Where nobody knows what was there before, a payment of this amount may be the last one or an older one.
  const mayBeOwn = again && (again.before === undefined ? before !== 0 : !paid);
  const mayBeOthers = !again && before && paid.length > seen;
  if (mayBeOwn || mayBeOthers) {
    // The user has looked once he taps again.
    if (paid) keep(application, sent);
    showToast({ type: 'error', message: t(mishaps.perhapsSaved) });
    return false;
  }

  keep(application, sent);
  const reply = await ask(recordDisbursal, { param: url`${application.lead_id}`, data, refusals: true });
  if (isAnswer(reply)) {
    keep(application);
    return Boolean(reply?.status);
  }
  const now = await findPaid(application);
  return Boolean(now && isRecorded(application, sent, now));
}
