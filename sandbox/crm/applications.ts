/*
 * Carries a lead from the choice of lenders to the payout. Choosing lenders adds one application
 * for each new lender to world.applications, and the later rows find it again by lead and lender
 * or by its own id. Login, sanction and disbursal share one path: record turns the body into
 * changed fields and a stage, writes the fields and leaves the stage to moveApplication. Reading
 * rows flatten the stored application together with its lead and lender. The remaining rows answer
 * for the lenders' own checks, pages and managers.
 */
import {
  addLenders,
  applicationRm,
  checkLenderBlacklist,
  checkLenderPincodeAllowed,
  emailLeadToLender,
  fetchLenderRedirectUrl,
  fetchPendingStepsUrl,
  getApplication,
  getApplications,
  getDisbursals,
  getLenderSite,
  getOfferedLasLenders,
  getOfferedLenders,
  getOtherLenders,
  getRmsByCity,
  getRmsByPincode,
  markPortfolioReady,
  recordCallBack,
  recordDisbursal,
  recordLogin,
  recordSanction,
  refreshMoneyviewStatus,
  removeLender,
} from '../../src/core/requests/applications';
import { LeadStage } from '../../src/core/tables/leadStages';
import { DisbursalType, ProductTypeIds } from '../../src/core/tables/products';
import { type Call, ok, on, refuse } from '../backend';
import type { Application } from '../demo/applications';
import type { Lead } from '../demo/leads';
import { blacklisting, insurers, type Lender, lenders, lendersFor } from '../demo/lenders';
import { rms } from '../demo/managers';
import { places, unserved } from '../demo/places';
import { applicationsOf, applicationWith, moveApplication } from '../trade';
import { ofLead } from './leads';

/**
 * Undefined for an id that is not in lenders, so callers read its fields with a fallback or as
 * optional.
 */
const lenderOf = ({ lender_id }: Application) => lenders.find(({ id }) => id === lender_id);

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/**
 * The app expects one flat record: the manager's fields are spread into it, and the list of
 * disbursals is replaced by its total. A total of 0 becomes undefined, so an application without
 * payouts shows no amount.
 */
const recordOf = (lead: Lead, application: Application) => {
  const { disbursals, rm, ...record } = application;
  const lender = lenderOf(application);
  return {
    ...record,
    ...rm,
    code: `VNT-A${application.id}`,
    icon: lender?.name,
    lender_name: lender?.name,
    app_off_status: lender?.channel,
    lender_portal_url: `/sandbox/pages/${encodeURIComponent(lender?.name ?? '')}`,
    lender_status_login_flag: Boolean(application.bank_app_no),
    lender_status_last_api_hit_flag: Boolean(application.bank_app_no),
    lender_int_comp: application.lender_form_page_status_flag === 5,
    product_id: lead.product_id,
    product_category_id: lead.product_category_id,
    total_disbursal_amount: sum(disbursals.map(({ disbursement_amount }) => disbursement_amount)) || undefined,
  };
};

/** What the rule engine says of a lender: the first that serve the product are recommended. */
const offerOf = ({ id, name, channel }: Lender, at: number, host?: string) => ({
  id,
  name,
  displayCrm: name,
  status: channel,
  recommended: at < 2,
  eligible_loan_amount: 500_000 + at * 125_000,
  roi: `${(10.25 + at * 0.4).toFixed(2)}%`,
  processing_fees: '1% + GST',
  rm_name: 'Ritesh Kulkarni',
  rm_mobile: '9822500123',
  LAS_COUNT_OF_CUSTOMER_PORTFOLIO: 6,
  LAS_COUNT_OF_ACCEPTABLE_PORTFOLIO: 4,
  Document_type: at % 2 ? 'Last two ITRs' : 'Income Proof Not Required',
  co_applicant: 'Co Applicant Not Required',
  file_public_url: `http://${host}/sandbox/scripts/${id}.xlsx`,
});

/**
 * The offers are numbered before the search narrows them, so a lender keeps its figures whatever
 * is typed: the second in the list offers 625,000 at 10.65% even when it is the only match.
 */
const offersFor = (lead: Lead, { query, headers }: Call) =>
  (lead.product_id === ProductTypeIds.INSURANCE ? insurers : lendersFor(lead.product_category_id))
    .map((lender, at) => offerOf(lender, at, headers.host))
    .filter(({ name }) => name.toLowerCase().includes((query.get('searchItem') ?? '').toLowerCase()));

const offered = ofLead((lead, call) => ok({ extractedData: offersFor(lead, call) }));

/** The applications of a lead that settled on its lenders, in the stage asked for; the hub asks for all that are open. */
const listApplications = ofLead((lead, { world, query }) => {
  const asked = query.get('status');
  // An application without a status of its own counts as being in FULFILLMENT.
  const isAsked = ({ status }: Application) =>
    !asked || asked === LeadStage.ALL || (status ?? LeadStage.FULFILLMENT) === asked;
  // The application number next to the list is the first one found among the applications asked
  // for, if there is one.
  const found = applicationsOf(world, lead).filter(isAsked);
  return ok({
    data: found.map(application => recordOf(lead, application)),
    bank_app_no: found.find(({ bank_app_no }) => bank_app_no)?.bank_app_no,
  });
});

/**
 * The end of the path decides: with /true the lenders of the body are chosen, with anything else
 * none are. In the second case the lead goes back to FULFILLMENT, but applications made earlier
 * stay.
 */
const chooseLenders = ofLead((lead, { world, tail, body }) => {
  const chosen = tail.endsWith('/true') ? (body.lenders as Lender[]) : [];
  // Lenders that already have an application for this lead are passed over, so choosing again
  // neither doubles them nor loses what they have recorded.
  const known = applicationsOf(world, lead).map(({ lender_id }) => lender_id);
  // The highest id is looked up anew in each round, after the previous push: if it was 70, two new
  // lenders get 71 and 72.
  for (const { id } of chosen.filter(lender => !known.includes(Number(lender.id))))
    world.applications.push({
      id: Math.max(...world.applications.map(other => other.id)) + 1,
      lead_id: lead.id,
      lender_id: Number(id),
      lender_form_page_status_flag: 1,
      disbursals: [],
    });
  lead.isLenderSelected = chosen.length > 0;
  lead.lead_status = chosen.length ? LeadStage.SELECTION : LeadStage.FULFILLMENT;
  return ok({ message: 'Lenders saved successfully' });
});

/** Answers about the application of a lead to the lender of the body. */
const ofApplication = (answer: (application: Application, call: Call) => unknown) =>
  ofLead((lead, call) => {
    // Bodies may carry the lender's id as text, while applications hold a number.
    const application = applicationsOf(call.world, lead).find(
      ({ lender_id }) => lender_id === Number(call.body.lender_id),
    );
    return application ? answer(application, call) : refuse('This lender was not chosen for the lead');
  });

/**
 * Builds the answer for one step of an application. The callback gets the body and the application
 * as it was before the step, which the disbursal needs to extend its list.
 */
const record = (fields: (body: Call['body'], last: Application) => Partial<Application>, message: string) =>
  ofApplication((application, call) => {
    // The stage is split off so that it is not written like an ordinary field but goes through
    // moveApplication. Without one, LOGIN is taken.
    const { status = LeadStage.LOGIN, ...changed } = fields(call.body, application);
    // Written before the move, so that moveApplication meets the application with its new values.
    // Object.assign copies undefined too: a field that the callback names but the body lacks loses
    // its old value.
    Object.assign(application, changed);
    moveApplication(call, application, status);
    return ok({ message });
  });

/** The page where a customer goes on at the lender's. */
const journeyOf = (lender: unknown, about: unknown) => `/sandbox/pages/${encodeURIComponent(`${lender} ${about}`)}`;

export const answers = [
  on(getOfferedLenders, offered),
  on(getOfferedLasLenders, offered),
  on(
    getOtherLenders,
    ofLead((lead, call) => {
      // Only lenders without an application for this lead are offered as further ones.
      const chosen = applicationsOf(call.world, lead).map(({ lender_id }) => lender_id);
      return ok({ lenderDataAdd: offersFor(lead, call).filter(({ id }) => !chosen.includes(id)) });
    }),
  ),
  on(addLenders, chooseLenders),
  on(
    removeLender,
    ofLead((lead, { world, body }) => {
      const removed = (body.lenders as Lender[]).map(({ id }) => Number(id));
      // An application goes only if both the lead and the lender match; other leads keep theirs
      // with the same lender. The lead's own status is left as it is.
      world.applications = world.applications.filter(
        ({ lead_id, lender_id }) => lead_id !== lead.id || !removed.includes(lender_id),
      );
      return ok({ message: 'Lender removed successfully' });
    }),
  ),
  on(getApplications, listApplications),
  on(getApplication, call => {
    // The id may come with a leading slash, as in /17.
    const application = applicationWith(call, call.tail.replace('/', ''));
    const lead = call.world.leads.find(({ id }) => id === application?.lead_id);
    // The record needs both, as the product and the loan amount come from the lead.
    if (!application || !lead) return refuse('Application not found');
    return ok({ data: { ...recordOf(lead, application), loan_amount: lead.details.loan_amount } });
  }),
  on(
    recordLogin,
    record(({ bank_app_no }) => ({ bank_app_no, status: LeadStage.LOGIN }), 'Login recorded'),
  ),
  on(
    recordSanction,
    record(
      ({ bank_app_no, sanction_amount }) => ({ bank_app_no, sanction_amount, status: LeadStage.SANCTIONED }),
      'Sanction recorded',
    ),
  ),
  on(
    recordDisbursal,
    record((body, { disbursals }) => {
      const { bank_app_no, lan, sanction_amount, disbursement_amount, disbursement_date, disbursalType } = body;
      // Only the type FULL ends the payout and moves the application to DISBURSED; any other type
      // leaves it at PARTIALDISBURSED. Each payment is added to the earlier ones, with its amount
      // made a number so that the totals add up instead of joining text.
      const final_disbursement = disbursalType === DisbursalType.FULL;
      const disbursal = { disbursement_type: disbursalType, date: disbursement_date, final_disbursement };
      return {
        bank_app_no,
        lan,
        sanction_amount,
        disbursals: [...disbursals, { ...disbursal, disbursement_amount: Number(disbursement_amount) }],
        status: final_disbursement ? LeadStage.DISBURSED : LeadStage.PARTIALDISBURSED,
      };
    }, 'Disbursement recorded'),
  ),
  on(getDisbursals, ({ world, tail }) => {
    // A tail of /50213/7 gives lead 50213 and lender 7; filter drops the empty piece before the
    // first slash. Without a lender the first application of the lead is taken.
    const [lead_id, lender_id] = tail.split('/').filter(Boolean).map(Number);
    const application = world.applications.find(
      other => other.lead_id === lead_id && (!lender_id || other.lender_id === lender_id),
    );
    if (!application) return refuse('Application not found');
    // In the time line the name final_disbursement changes its meaning from a flag to an amount.
    // After a part of 100,000 and a final 350,000, the first entry has disbursement_amount 100000,
    // the last has final_disbursement 350000, and the total is 450000.
    const { disbursals, bank_app_no, lan, sanction_amount } = application;
    const lender_name = lenderOf(application)?.name;
    return ok({
      data: {
        lender_name,
        lender_icon: lender_name,
        bank_app_no,
        lan,
        sanctioned_amount: sanction_amount,
        total_amount_disbursed: sum(disbursals.map(({ disbursement_amount }) => disbursement_amount)),
        full_disbursement: disbursals.some(({ final_disbursement }) => final_disbursement),
        time_line: disbursals.map(({ final_disbursement, disbursement_amount, ...payment }) =>
          final_disbursement
            ? { ...payment, final_disbursement: disbursement_amount }
            : { ...payment, disbursement_amount },
        ),
      },
    });
  }),
  on(
    recordCallBack,
    ofLead((lead, call) => {
      // One lender or a list may be named. Only APPLICATION_CLOSED moves anything; for other
      // statuses the reply is the same and the applications stay as they are.
      const asked = [call.body.lender_id].flat().map(Number);
      for (const application of applicationsOf(call.world, lead).filter(({ lender_id }) => asked.includes(lender_id)))
        if (call.body.status === LeadStage.APPLICATION_CLOSED)
          moveApplication(call, application, LeadStage.APPLICATION_CLOSED);
      return ok({ message: 'Status updated successfully' });
    }),
  ),
  on(checkLenderBlacklist, ({ body }) => ok({ data: { isBlacklisted: body.lender === blacklisting } })),
  on(checkLenderPincodeAllowed, call => {
    // An application that cannot be found leads to no pin code, which differs from the unserved
    // one and so counts as served. The app gets 1 or 0, not a boolean.
    const lead_id = applicationWith(call, call.body.applicationId)?.lead_id;
    const isServed = call.world.leads.find(({ id }) => id === lead_id)?.details.pincode !== unserved;
    return ok({ isAllowed: Number(isServed), message: isServed ? '' : 'This pin code is not served' });
  }),
  on(fetchLenderRedirectUrl, ({ body }) => ok({ data: { url: journeyOf(body.lender_name, body.customerID) } })),
  on(fetchPendingStepsUrl, ({ body }) =>
    ok({ data: { pendingStepsUrl: journeyOf('MoneyTap', body.lead_application_id) } }),
  ),
  on(refreshMoneyviewStatus, () => ok()),
  on(emailLeadToLender, () => ok({ message: 'Email sent to the lender' })),
  on(
    markPortfolioReady,
    ofLead(() => ok()),
  ),
  on(getLenderSite, () => ok({ url: '/sandbox/pages/site-of-the-lender' })),
  // Each city has other managers.
  on(getRmsByCity, ({ body }) => ok({ data: rms.filter((_, at) => at !== String(body.city).length % rms.length) })),
  on(getRmsByPincode, ({ body }) => {
    // The regions of the pin code are dealt out to the managers in turn: with two regions, the
    // first and third manager get the first one. A pin code that is not in places has no regions,
    // and the answer is then an empty list.
    const regions = (places[String(body.pincode)] ?? []).map(([region]) => region);
    const found = rms.map((rm, at) => ({ ...rm, Region: regions[at % regions.length] }));
    return ok({ data: regions.length && String(body.pincode) !== unserved ? found : [] });
  }),
  on(applicationRm, call => {
    // One row both reads and writes. With rm_name in the body it stores the manager under the
    // names that recordOf spreads later; without it, it only tells whether there is one. The body
    // may be missing altogether.
    const application = applicationWith(call, call.query.get('leadApplicationId'));
    if (!application) return refuse('Application not found');
    const { rm_name, rmId, city } = call.body ?? {};
    if (rm_name) Object.assign(application, { rm: { rm_name, rm_id: rmId, rm_branch: city } });
    // The flag starts at 1 in chooseLenders, and verifying a code for the application sets it to
    // 3. recordOf looks for 5.
    if (rm_name) application.lender_form_page_status_flag = 4;
    return ok({ isRmPresent: Boolean(application.rm), data: application.rm ?? {} });
  }),
];
