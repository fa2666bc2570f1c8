import { thenHere, whileHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import {
  checkPnbPaymentResult,
  fetchPnbApplicationDetails,
  startPnbPayment,
} from '../../core/requests/lenders/pnbHousing';
import { t } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { aboutNow } from '../lenderForm';
import { patchLenderForm } from '../saveLenderForm';
import { forgetReturn, visitLender } from '../visit/visitLender';
import { webAddress } from '../visit/webAddress';
import { applicationInHand } from './saving';

export interface Payment {
  status?: string;
  key?: unknown;
}

/** Leads to the page where the customer pays. The documents' steps tell whether he has. `failed`: the key of his last attempt. */
export async function pay({ step, failed }: { step?: 'step4'; failed?: unknown } = {}) {
  const { application } = aboutNow();
  const return_url = await whileHere(webAddress());
  if (!return_url) return;
  const begin = async () => {
    const reply = await ask(startPnbPayment, { data: { ...applicationInHand(), return_url, step } });
    const page = textOf(reply?.payment_url);
    // From now on the lender has the form at this step.
    if (page) patchLenderForm(application, { step: 'step4', failedPayment: failed });
    else if (reply) showToast({ type: 'error', message: t('Please try again later !') });
    return page;
  };
  await thenHere(begin(), async page => {
    // The key of an earlier payment says nothing of this one.
    forgetReturn();
    const how = await visitLender(page, return_url);
    if (how === 'closed') patchLenderForm(application, { paymentClosed: Date.now() });
  });
}

/**
 * The payment's status: "Success", "Pending", "Txn_Failure", or none as long as nobody has paid. Gives nothing where the lender
 * doesn't say, so that nobody is asked to pay twice. The payment's key is in the address when its page has led back here; a
 * phone may have closed it before, and then the lender's record has it.
 */
export async function findPayment(search: string): Promise<Payment | undefined> {
  const data = applicationInHand();
  let paymentResKey: unknown = new URLSearchParams(search).get('paymentResKey');
  if (!paymentResKey) {
    const param = url`${data.lead_application_id}`;
    const record = await ask(fetchPnbApplicationDetails, { param });
    if (!record) return undefined;
    paymentResKey = record.data?.paymentResKey;
  }
  if (!paymentResKey) return {};
  const reply = await ask(checkPnbPaymentResult, { data: { ...data, paymentResKey }, refusals: true });
  const status = reply?.paymentStatusMessage;
  // Another payment has been begun since the failed one, of which the lender may not have heard yet.
  if (status === 'Txn_Failure' && paymentResKey === aboutNow().form.failedPayment) return { key: paymentResKey };
  return status ? { status, key: paymentResKey } : undefined;
}
