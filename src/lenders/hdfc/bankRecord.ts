import type { Values } from '../../core/base/values';
import type { LoanApplication } from '../../core/records/application';
import { aboutNow } from '../lenderForm';
import { endByRefusal, openLenderStep, patchLenderForm, saveLenderForm } from '../saveLenderForm';

export const code = 'hdfc_pl_bl';

type Step = `step${number}`;

/** The ids by which all of the bank's requests know the application. */
export function bankIds() {
  const { lead, application } = aboutNow();
  return {
    lead_id: lead.leadId,
    lead_application_id: application.id,
    lender_id: application.lender_id,
    lender_name: code,
  };
}

/** Adds to the record what the bank has told, for the partner's steps and the customer's. */
export const keepDetails = (application: LoanApplication, details?: Values) =>
  patchLenderForm(application, { lender_spf_details: { ...aboutNow().saved, ...details } });

/** Saves answers. Without a `next` step the form stays where it is, for the partner and the customer. */
export async function saveDetails(values: Values, next?: Step) {
  const { application } = aboutNow();
  // Only the last save makes a lead at the bank.
  const reply = await saveLenderForm({ code, next, values, more: { isNewLead: undefined } });
  if (reply?.status) keepDetails(application, reply.data?.lender_spf_details);
  else endByRefusal(application, reply);
  if (reply?.status && next) openLenderStep(application, next);
  return Boolean(reply?.status);
}
