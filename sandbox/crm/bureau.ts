/*
 * Leads to a customer's credit report by two roads that keep their state on the lead. For Equifax
 * a code is sent and verified, which lead.otp records. For CIBIL the customer first answers a
 * link, then a code confirms it, and lead.consent holds each step. The report rows look at that
 * state, but also open for leads whose status is past the stages in beforeReport. Skipping CIBIL
 * or beginning the processing ends this part of the road.
 */
import {
  beginProcessing,
  downloadEquifaxReport,
  generateCibilOtp,
  getBalances,
  getBureauAccounts,
  getCibilConsent,
  getCibilFactor,
  getCibilReport,
  getCreditScoreVideo,
  getEquifaxFactor,
  getEquifaxReport,
  getPanDigest,
  requestCibilConsent,
  sendLeadOtp,
  skipCibilReport,
  verifyCibilOtp,
  verifyLeadOtp,
} from '../../src/core/requests/bureau';
import { LeadStage } from '../../src/core/tables/leadStages';
import { ok, on, refuse } from '../backend';
import type { Consent } from '../demo/leads';
import { factorOf, reportOf } from '../demo/reports';
import { isOtp, sendOtp } from '../otp';
import { pdf } from '../pdf';
import { beforeReport, hasBasicDetails, ofLead } from './leads';

/** What the credit report says that the customer owes. */
const accounts = {
  loan: [
    { account: 'HDFC Bank Home Loan', amount: 2840000, status: 'Yes' },
    { account: 'Bajaj Finance Consumer Loan', amount: 18400, status: 'Yes' },
    { account: 'ICICI Bank Auto Loan', amount: 0, status: 'No' },
  ],
  cc: [{ account: 'Axis Bank Credit Card', amount: 42500, status: 'Yes' }],
};

/** The token keeps anybody from answering for another customer by counting up the ids. */
const linkToken = ({ id }: Consent) => Buffer.from(`consent ${id}`).toString('base64url');

/**
 * The loans come to 2,858,400 and the card to 42,500; a settled loan stays in the list with 0.
 */
const owed = (list: { amount: number }[]) => list.reduce((sum, { amount }) => sum + amount, 0);

/**
 * The first piece of the tail names the factor. Both bureaus share this answer.
 */
const ofFactor = ofLead((lead, { tail }) => ok({ data: [factorOf(lead, tail.split('/')[0] ?? '')] }));

/** On the way to a customer's credit report: codes and consents. Then the report itself. */
export const answers = [
  on(
    sendLeadOtp,
    ofLead((lead, { world }) => {
      if (!hasBasicDetails(lead)) return refuse('Please fill the basic details first');
      // Asking for a new code also takes back an earlier 'verified', so the code must be entered
      // again.
      lead.otp = 'sent';
      sendOtp(world, lead.mobile_no);
      return ok({ code: 'SIGNIN_SUCCESS', message: 'OTP sent successfully' });
    }),
  ),
  on(
    verifyLeadOtp,
    ofLead((lead, { world, body }) => {
      // Without a code sent before, even a right one is refused.
      if (!lead.otp) return refuse('No OTP was sent');
      if (!isOtp(body.otp)) return refuse('Invalid OTP');
      lead.otp = 'verified';
      // To a lender's request the code is the consent to one application.
      const application = world.applications.find(({ id }) => id === body.lead_app_id);
      if (application) application.lender_form_page_status_flag = 3;
      // Tells the app whether the CIBIL report is already paid for.
      const is_cibil = lead.cibil === 'paid';
      return ok({ code: 'VERIFICATION_SUCCESSFUL', message: 'OTP verified successfully', lead_id: lead.id, is_cibil });
    }),
  ),
  on(
    requestCibilConsent,
    ofLead((lead, { world }) => {
      if (!hasBasicDetails(lead)) return refuse('Please fill the basic details first');
      // A consent once given is not asked for again; is_otp tells whether the code after it was
      // confirmed too.
      if (lead.consent?.answer === 'given') return ok({ is_consent: true, is_otp: Boolean(lead.consent.confirmed) });
      // A request still waiting for its answer is used again with the same id, so the earlier link
      // goes on working. After a refusal a new one follows with the next id: lead 50213 starts
      // with 502131 and then gets 502132.
      const asked =
        lead.consent && !lead.consent.answer ? lead.consent : { id: (lead.consent?.id ?? lead.id * 10) + 1 };
      lead.consent = asked;
      // The newest message comes first. It is sent again for a waiting request too.
      world.messages.unshift({
        to: lead.mobile_no,
        text: 'May your loan partner see your CIBIL report? Please answer here:',
        link: `/consent/?pcc_id=${asked.id}&t=${linkToken(asked)}`,
      });
      return ok({ message: 'Consent request sent to the customer', is_consent: false, is_otp: false, pccId: asked.id });
    }),
  ),
  // The answer comes from the page that the customer opens by his link.
  on(
    { method: 'PUT', path: 'lead/cibil_consent_update' },
    ({ world, tail, query }) => {
      // Looks at the current request of each lead, so the link to a refused request finds nothing
      // once a new one has replaced it.
      const consent = world.leads.find(lead => lead.consent?.id === Number(tail.replace('/', '')))?.consent;
      if (!consent || query.get('t') !== linkToken(consent)) return refuse('This link is no longer valid.');
      // The first answer stands; a customer who refused needs a new request.
      if (consent.answer) return refuse('You have already answered this request.');
      // Anything other than 1 counts as a refusal.
      consent.answer = query.get('consentVal') === '1' ? 'given' : 'refused';
      return ok({ message: 'Thank you. Your answer has been recorded.' });
    },
    { open: true },
  ),
  on(
    getCibilConsent,
    ofLead(({ consent }, { tail }) => {
      // An earlier request ended with a refusal, or there would be no later one.
      const isLast = consent?.id === Number(tail.split('/').at(-1));
      if (!isLast || consent.answer === 'refused')
        return refuse('Customer has refused to give consent', { is_rejected: true });
      // While the customer has not answered, the payload is undefined and ok falls back to its
      // plain reply; message: true appears only once consent is given.
      return ok(consent.answer && { message: true });
    }),
  ),
  on(
    generateCibilOtp,
    ofLead(({ consent, mobile_no }, { world }) => {
      // The code comes second: it confirms a consent that the link has already brought.
      if (consent?.answer !== 'given') return refuse('The customer has not given consent');
      // The challenge is stored on the consent and sent to the app, which must return it with the
      // code. A later call overwrites it, and only the stored one is accepted.
      consent.challenge = `${consent.id}-${world.messages.length}`;
      sendOtp(world, mobile_no, 6);
      const keys = { ChallengeConfigGUID: consent.challenge, answerKey: 'answer', questionKey: 'question' };
      return ok({ ...keys, message: 'OTP sent successfully', data: { redirect_to_cibil_report: false } });
    }),
  ),
  on(
    verifyCibilOtp,
    ofLead(({ consent }, { body }) => {
      if (!consent?.challenge || consent.challenge !== body.ChallengeConfigGUID || !isOtp(body.otp))
        return refuse('Invalid OTP');
      // This opens getCibilReport for the lead and turns is_otp to true in requestCibilConsent.
      consent.confirmed = true;
      return ok({ message: 'OTP verified successfully' });
    }),
  ),
  on(getBalances, () =>
    ok({
      data: {
        loanBalance: owed(accounts.loan),
        ccBalance: owed(accounts.cc),
        totalAcitveloanAcounts: 2,
        totalActiveccAccounts: accounts.cc.length,
      },
    }),
  ),
  on(getBureauAccounts, ({ tail }) => ok({ data: tail.includes('cc/') ? accounts.cc : accounts.loan })),
  on(
    downloadEquifaxReport,
    ofLead(({ id, details }) =>
      ok({ base64String: pdf(['Credit report', `Lead L${id}`, `${details.first_name} ${details.last_name}`]) }),
    ),
  ),
  on(
    getEquifaxReport,
    ofLead(lead =>
      lead.otp === 'verified' || !beforeReport.includes(lead.lead_status)
        ? ok({ code: 'SUCCESS', data: reportOf(lead, 'Equifax') })
        : refuse('Verify the OTP first', { code: 'FAILED' }),
    ),
  ),
  on(getCibilReport, call => {
    // The lead may be named in the query instead of the path. ofLead finds it by the tail, so the
    // answer is built here and called at once with a copy of the call that has the tail filled in.
    const tail = call.tail || (call.query.get('new_lead_id') ?? '');
    return ofLead(lead =>
      lead.consent?.confirmed || lead.cibil === 'paid' || !beforeReport.includes(lead.lead_status)
        ? ok({ cibil_response: reportOf(lead, 'CIBIL') })
        : refuse('The customer has not consented', { text: 'There is no CIBIL report yet', retry: true }),
    )({ ...call, tail });
  }),
  on(getEquifaxFactor, ofFactor),
  on(getCibilFactor, ofFactor),
  on(
    getPanDigest,
    ofLead(({ id }) => ok({ data: { panno_digest: `digest-of-${id}` } })),
  ),
  on(
    skipCibilReport,
    ofLead(lead => {
      // Overwrites 'paid' as well; the report then depends on a confirmed consent or the lead's
      // status.
      lead.cibil = 'skipped';
      return ok();
    }),
  ),
  on(
    beginProcessing,
    ofLead((lead, { body }) => {
      lead.lead_status = LeadStage.PROCESSING;
      // Whoever keeps the lead himself leaves its manager unchanged; otherwise the chosen user
      // takes over.
      if (!body.isSelf) lead.pelto_lead_manager = Number(body.user_id);
      return ok({ message: body.isSelf ? undefined : 'Lead allocated successfully' });
    }),
  ),
  on(getCreditScoreVideo, () => ok({ video_link: '/sandbox/pages/how-to-check-a-credit-score' })),
];
