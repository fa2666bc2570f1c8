import type { Values } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { mishaps } from '../../core/http/client';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import type { LoanApplication } from '../../core/records/application';
import { findDisbursals, recordDisbursal } from '../../core/requests/applications';
import { patchLeadFlow } from '../../core/store/flows';
import { store } from '../../core/store/store';
import { t } from '../../core/text/text';

/** Sent without a reply: it was recorded if there are more of its amount now than `before`. */
interface Unanswered {
  /** Another one than this is a payment of its own. */
  payment: string;
  amount: number;
  before: number;
}

/** The amounts paid out so far. Nothing when they can't be read. */
async function findPaid({ lead_id, lender_id }: LoanApplication) {
  const reply = await ask(findDisbursals, { param: url`/${lead_id}/${lender_id}`, refusals: true });
  if (!reply) return undefined;
  return rowsIn(reply.data?.time_line).map(payment =>
    Number(payment.disbursement_amount || payment.final_disbursement),
  );
}

const howOften = (amount: number, paid: number[]) => paid.filter(other => other === amount).length;

const keep = (unanswered?: Unanswered) => store.dispatch(patchLeadFlow({ unanswered }));

function isRecorded({ amount, before }: Unanswered, paid: number[]) {
  if (howOften(amount, paid) <= before) return false;
  keep();
  showToast({ type: 'success', message: t('Details saved successfully'), isDismiss: true });
  return true;
}

/** Gives whether the payment is recorded. No screen can take one away, so none is sent again before a look at those there are. */
export async function recordPayment(application: LoanApplication, data: Values) {
  const last = store.getState().lead.leadFlowData?.unanswered as Unanswered | undefined;
  const payment = JSON.stringify([application.id, data]);
  const paid = await findPaid(application);
  if (last?.payment === payment) {
    if (!paid) {
      showToast({ type: 'error', message: t(mishaps.perhapsSaved) });
      return false;
    }
    if (isRecorded(last, paid)) return true;
  }

  const reply = await ask(recordDisbursal, { param: url`${application.lead_id}`, data, refusals: true });
  if (reply || !paid) {
    keep();
    return Boolean(reply?.status);
  }
  const amount = Number(data.disbursement_amount);
  const unanswered = { payment, amount, before: howOften(amount, paid) };
  keep(unanswered);
  const now = await findPaid(application);
  return Boolean(now && isRecorded(unanswered, now));
}
