/*
 * Plays the lender's loan from the lead to the submitted application. Creating the lead stores a
 * form with its numbers, and an opportunity of type v1 adds the rate that the customer wants.
 * Eligibility and CKYC are decided by that rate, so it has to be saved before them: without one,
 * the comparison fails and the customer is declined. Several later requests name the form alone,
 * and formIn finds it together with its application.
 */
import {
  checkTataPlEligibility,
  checkTataPlSecondEligibility,
  closeLenderApplication,
  createTataPlLead,
  fetchTataPlBankVerificationUrl,
  registerTataPlDocument,
  runTataPlCkyc,
  sendTataPlConsentOtp,
  submitTataPlApplication,
  type Terms,
  updateTataPlOpportunity,
  uploadTataPlDmsDocument,
} from '../../../src/core/requests/lenders/tataCapital';
import { LeadStage } from '../../../src/core/tables/leadStages';
import { type Call, ok, on, refuse } from '../../backend';
import { sendOtp } from '../../otp';
import { applicationWith, moveApplication } from '../../trade';
import { outsidePage } from './outsidePage';
import { formOf, handIn, nextFormId } from './savedForms';

/** The form that a request names, with the application that it belongs to. */
function formIn({ world, body }: Call) {
  // Both sides are compared as text, so the number 31001 matches "31001".
  const named = ([, { id }]: [string, { id?: unknown }]) => String(id) === String(body.lead_spf_detail_id);
  // Entries are searched rather than values because the key is the application's id, which
  // submitting needs. Only stored forms are found; without a match the result is undefined, and
  // callers must check for it.
  const [key = '', form] = [...world.lenderForms].find(named) ?? [];
  return form && { key, form };
}

const unknown = refuse('There is no such application');

/**
 * Approvals differ only in rate and amount; the tenor is 48 in each.
 */
const terms = (roi: number, amount: number): Terms => ({
  DECISION: 'Approved',
  'APPROVED-IRR': roi,
  'APPROVED-LOAN-AMOUNT': amount,
  'APPROVED-LOAN-TENOR': 48,
});
/**
 * There is no rate, amount or tenor here, so readers must look at DECISION first.
 */
const declined: Terms = { DECISION: 'Declined' };

/** The lower the rate that the customer wants, the less the lender likes him. */
const likes = (roi: unknown, least: number) => Number(roi) >= least;

export const answers = [
  on(createTataPlLead, ({ world, body }) => {
    const { lead_application_id, lender_id, lead_id } = body;
    const key = String(lead_application_id);
    const last = formOf(world, key);
    const id = last?.id ?? nextFormId(world);
    // Both numbers follow from the form's id: 31001 gives 731001 and WT31001. Creating the lead
    // again therefore yields the same ones.
    const numbers = { lead_no: 700000 + Number(id), webtop_no: `WT${id}` };
    // The order of the parts matters. The step before last is only a default, so a form that is
    // further on keeps its step, while the id, lead and numbers after it replace what was saved.
    world.lenderForms.set(key, { step: 'step1', ...last, id, lender_id, lead_id, ...numbers });
    return ok({ data: { TataPL_lead_id: numbers.lead_no, webtopNo: numbers.webtop_no, lead_spf_detail_id: id } });
  }),
  on(updateTataPlOpportunity, call => {
    const found = formIn(call);
    if (!found) return unknown;
    const { req_irr, step, type } = call.body;
    const opportunity_id = `OPP${found.form.id}`;
    // Only type v1 changes the form. Other types get the same opportunity_id back, since it
    // follows from the form's id, but leave the rate and step alone.
    if (type === 'v1') Object.assign(found.form, { roi: req_irr, opportunity_id, step });
    return ok({ opportunity_id });
  }),
  on(sendTataPlConsentOtp, ({ world, body }) => {
    // When no lead matches, the message is still stored, addressed to an empty number.
    const mobile = world.leads.find(({ id }) => String(id) === String(body.lead_id))?.mobile_no ?? '';
    const text = 'Tata Capital: please agree to our terms.';
    world.messages.unshift({ to: mobile, text, link: '/sandbox/pages/Tata-Capital-consent' });
    sendOtp(world, mobile, 6);
    return ok({ message: 'OTP sent' });
  }),
  on(checkTataPlEligibility, call => {
    const found = formIn(call);
    if (!found) return unknown;
    const { roi, id } = found.form;
    // One rate is held against two bars. With 13 both offers are approved; with 10 the customer
    // gets 400000 but no pre-approved offer; with 7 both are declined.
    const decision = likes(roi, 8) ? terms(15.5, 400000) : declined;
    // runTataPlCkyc uses the same bar of 12, so the two must change together for a pre-approved
    // customer to be found there.
    const preApproved = likes(roi, 12) ? terms(14.25, 250000) : declined;
    return ok({
      data: {
        HEADER: { 'APPLICATION-ID': `TCL${id}` },
        'APPLICANT-RESPONSE': [{ 'DECISION-RESPONSE': { ...decision, 'OTHER-ELIGIBLITY-DETAILS': [preApproved] } }],
      },
    });
  }),
  on(fetchTataPlBankVerificationUrl, call =>
    ok({
      code: 'SUCCESS',
      data: { redirectUrl: outsidePage(call, 'visit-Tata-Capital', call.body.sourceSystemURL) },
    }),
  ),
  on(checkTataPlSecondEligibility, () =>
    ok({ second_eligibility_data: { 'APPLICANT-RESPONSE': [{ 'DECISION-RESPONSE': terms(15, 350000) }] } }),
  ),
  // The register knows whoever has an offer at once.
  on(runTataPlCkyc, call =>
    likes(formIn(call)?.form.roi, 12) ? ok({ message: 'KYC found' }) : refuse('The customer was not found in CKYC'),
  ),
  on(uploadTataPlDmsDocument, ({ body }) =>
    body.files instanceof File ? ok({ data: { objectID: `DMS-${body.files.name}` } }) : refuse('Please choose a file'),
  ),
  on(registerTataPlDocument, () => ok()),
  on(submitTataPlApplication, call => {
    const found = formIn(call);
    if (!found) return unknown;
    const { id, webtop_no, opportunity_id } = found.form;
    // This is the same number that the eligibility answer gives as APPLICATION-ID, so change both
    // together.
    const application_id = `TCL${id}`;
    // The application's id comes from the form's key, not from the request.
    handIn(call, found.key, application_id);
    return ok({ data: { application_id, response: { WEBTOP_ID: webtop_no, OpportunityId: opportunity_id } } });
  }),
  on(closeLenderApplication, call => {
    const application = applicationWith(call, call.body.lead_application_id);
    // An application that is not found is passed over, and the answer stays the same.
    if (application) moveApplication(call, application, LeadStage.APPLICATION_CLOSED);
    return ok({ message: 'Application closed' });
  }),
];
