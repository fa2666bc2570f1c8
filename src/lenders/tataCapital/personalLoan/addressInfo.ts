/*
 * Opens a lead at the lender's when the step loads, then asks for the wished rate and passes it
 * on. The numbers that createLead stores in the form are what updateOpportunity reads later, so
 * loading has to come before handing over. The opportunity's number that comes back is needed by
 * the consent step to send its code.
 */
import type { Values } from '../../../core/base/values';
import { askHere } from '../../../core/http/ask';
import { offeredRate } from '../../../core/lead/resumeLenderForm';
import { createTataPlLead } from '../../../core/requests/lenders/tataCapital';
import { textOf } from '../../../core/text/words';
import { applicationId, fieldStep, type Known } from '../../lenderForm';
import { endLenderForm, patchLenderForm } from '../../saveLenderForm';
import { percentField } from '../fields';
import { code, numbersOf, updateOpportunity, worded } from './opportunity';

/** Each visit begins with a new lead at the lender's: whoever has left before it was there gets another one. */
async function createLead(about: Known): Promise<Values | undefined> {
  const { application, lead, form } = about;
  const data = {
    mobile_no: lead.leadMobile,
    lead_id: lead.leadId,
    lender_id: application.lender_id,
    lead_application_id: applicationId(about),
  };
  const reply = worded(await askHere(createTataPlLead, { data, refusals: true }));
  // A refusal ends the form with its words, while a missing reply leaves it open; both give
  // undefined instead of a loaded result.
  if (!reply?.status) {
    if (reply) endLenderForm(application, textOf(reply.message));
    return undefined;
  }
  const { lead_spf_detail_id, TataPL_lead_id, webtopNo } = reply.data ?? {};
  // A number missing from the reply keeps its earlier value.
  patchLenderForm(application, {
    lead_spf_detail_id: lead_spf_detail_id ?? form.lead_spf_detail_id,
    tata_lead_id: TataPL_lead_id ?? form.tata_lead_id,
    tata_webtopNo: webtopNo ?? form.tata_webtopNo,
    // The last visit's result is no longer true.
    result: undefined,
  });
  // An empty object means loaded with nothing to add, unlike undefined.
  return {};
}

/** The rate that the customer would like. */
export const addressInfo = fieldStep({
  code,
  load: createLead,
  fields: [percentField('req_irr', 'Requested IRR *', 'Requested IRR')],
  next: 'step2',
  checksOnProceed: true,
  // The typed values come after the stored numbers and win: with 14 stored and 13 typed, the draft
  // carries 13.
  sends: (about, values) => ({
    ...numbersOf(about),
    ...values,
    lender_spf_details: about.saved,
    isNewLead: undefined,
  }),
  handsOver: async (about, { req_irr }) => {
    const { tata_webtopNo } = about.form;
    const reply = await updateOpportunity(about, 'v1', { req_irr, tata_webtopNo, step: offeredRate });
    // The rate is stored only after the lender has accepted it, since the eligibility check reads
    // it from the form.
    if (reply?.status) patchLenderForm(about.application, { req_irr, OpportunityId: reply.opportunity_id });
    return reply;
  },
  refusal: ({ message }) => message,
});
