import { askHere } from '../http/ask';
import type { LenderSpecificDetails } from '../records/application';
import type { Id } from '../records/common';
import { fetchLenderSpecificDetails } from '../requests/lenderForms';
import { lenderWith } from '../tables/lenders';
import { textOf } from '../text/words';

interface Resumed {
  lead_id?: Id;
  lead_application_id?: Id;
  lender_id?: Id;
}

/**
 * The record that a lender's own form goes on with: for `setLenderSpecificDetails`, before the form opens. A form that was
 * never saved begins at its first step. Nothing when no reply came: the form would write over what it has not read.
 */
export async function resumeLenderForm(ids: Resumed): Promise<LenderSpecificDetails | undefined> {
  const reply = await askHere(fetchLenderSpecificDetails, { data: ids, refusals: true });
  if (!reply) return undefined;
  const { step, id, lender_spf_details, lender_lead_id, lead_application_status, ...own } =
    (reply.status && reply.data) || {};
  const { savedAs = {} } = lenderWith(ids.lender_id) ?? {};
  return {
    lead_application_id: ids.lead_application_id,
    step: textOf(step) || 'step1',
    lead_spf_detail_id: id,
    lender_spf_details,
    lender_lead_id,
    lead_application_status,
    ...Object.fromEntries(Object.entries(savedAs).map(([name, key]) => [name, own[key]])),
    ...(step === offeredRate && { step: 'step2' }),
  };
}

/** Where Tata Capital's server leaves a form as soon as it has the rate. The customer's consent comes next. */
export const offeredRate = ' step3';
