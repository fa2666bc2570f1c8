import type { LenderSpecificDetails } from '../../core/records/application';
import type { SavedLenderForm } from '../../core/requests/lenderForms';
import { LeadStage } from '../../core/tables/leadStages';
import { textOf, toLower } from '../../core/text/words';

const troubles: Record<string, string | undefined> = {
  [LeadStage.FULFILLMENT]: 'Customer is facing error while doing Journey.',
  [LeadStage.APPLICATION_CLOSED]: 'Lead Closed.',
};

/** The bank's interfaces are asked one after the other; each has its result and its reason in the record. */
const calls = Array.from({ length: 12 }, (_, at) => at + 1);

/** What has stopped the customer: the first call that failed. */
export function troubleIn(form: SavedLenderForm = {}) {
  const title = troubles[textOf(form.lead_application_status)];
  const failed = calls.find(call => toLower(form[`status_api_${call}`]) === 'failed');
  return title && failed ? { title, reason: textOf(form[`error_desc_${failed}`]) } : undefined;
}

/** The bank's own number, once it has the application. At the last step it still wants documents. */
export function applicationIdIn({ lead_application_status, lender_lead_id, step }: LenderSpecificDetails) {
  const status = textOf(lead_application_status);
  const isWithBank = Boolean(status) && !(status in troubles) && /^step[3-8]$/.test(textOf(step));
  return isWithBank ? textOf(lender_lead_id) : '';
}
