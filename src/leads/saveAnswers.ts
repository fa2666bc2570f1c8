import type { Values } from '../core/base/values';
import { isSame } from '../core/form/retype';
import { ask } from '../core/http/ask';
import { url } from '../core/http/url';
import { showToast } from '../core/page/toast';
import type { Id } from '../core/records/common';
import { getLeadCustomer, updateLead } from '../core/requests/leads';
import { t } from '../core/text/text';
import type { FieldForm } from '../ui/form/fieldForm';
import { whileUnsettled } from '../ui/parts/leads/useUnsettled';

/**
 * Saves what a page asks of a lead's customer. He may have answered meanwhile himself, by the link that this very page gives him:
 * then the form takes that in, and its user looks at it before he saves. `stored`: what the form has of the customer's record.
 * `body`: what is saved of what the form sends.
 */
export function saveAnswers(
  leadId: Id | undefined,
  form: FieldForm,
  stored: (now: { data?: Values; proinfo?: Values }) => Values | undefined,
  body: (sent: Values) => Values,
) {
  const param = url`${leadId}`;
  // What the user has seen: the page may be read again before the save.
  const data = body(form.sent());
  const asking = ask(getLeadCustomer, { param });
  return whileUnsettled(leadId, async () => {
    const now = await asking;
    if (!now) return undefined;
    form.catchUp(stored(now));
    const isOther = ([name, answer]: [string, unknown]) => !isSame(answer, data[name]);
    if (Object.entries(body(form.sent())).some(isOther)) {
      showToast({ type: 'info', message: t('These answers have changed. Please look again.'), isDismiss: true });
      return undefined;
    }
    form.handOver();
    return ask(updateLead, { param, data, refusals: true });
  });
}
