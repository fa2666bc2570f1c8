/*
 * Answers the sandbox requests around lenders' forms: saving steps and reading them back, uploads,
 * questions, branches, status and common fields. A step save first passes reachForm, then goes to
 * the lender's own save or to saveStep, which merges the values into the stored form and decides
 * whether this save hands the application in. State lives on `world`: lenderForms is keyed by
 * application id as a string, commonFields by the digits found in the request's tail. Differences
 * between lenders sit in tables keyed by lender name, and a lender absent from them gets the
 * general behaviour.
 */
import type { Values } from '../../src/core/base/values';
import type { Id } from '../../src/core/records/common';
import {
  fetchLenderLeadStatus,
  fetchLenderMasterList,
  fetchLenderSpecificDetails,
  getCommonFields,
  getLenderFormFields,
  saveCommonFields,
  saveLenderSpecificDetails,
  uploadLenderDocument,
} from '../../src/core/requests/lenderForms';
import { LeadStage } from '../../src/core/tables/leadStages';
import { type Call, ok, on, refuse } from '../backend';
import { clixItems } from '../demo/clixItems';
import { lenderQuestions } from '../demo/lenderQuestions';
import { lenders } from '../demo/lenders';
import { mastersOf } from '../demo/masters';
import { branches, onlineForm } from '../demo/onlineForms';
import { piramalHandOver } from '../demo/piramal';
import { pnbQuestions } from '../demo/pnbQuestions';
import { applicationWith } from '../trade';
import { saveHeroForm } from './lenders/heroFincorp';
import { savePnbForm } from './lenders/pnbHousing';
import { formOf, handIn, nextFormId } from './lenders/savedForms';

const consent = (consentId: number, consentBody: string, hinConsent: string) => ({
  consentId,
  consentBody,
  hinConsent,
});

/** What some lenders add to the reply that opens their next step. */
const nextStepOf: Record<string, object | undefined> = {
  // ABFL takes the application with its offer.
  abfl_bl: {},
  kreditbee: {
    model: [
      consent(
        11,
        '<p>I allow KreditBee to fetch my <b>credit report</b>.</p>',
        '<p>मैं क्रेडिट रिपोर्ट देखने की अनुमति देता हूँ।</p>',
      ),
      consent(
        12,
        '<p>I have read the <a href="https://kreditbee.example/terms">terms of the loan</a>.</p>',
        '<p>मैंने ऋण की शर्तें पढ़ ली हैं।</p>',
      ),
    ],
  },
};

const offer = (TYPE: string, LOAN_AMOUNT: number, LOAN_MAX_TENURE: number, LOAN_RATE: number) => ({
  TYPE,
  LOAN_AMOUNT,
  LOAN_MAX_TENURE,
  LOAN_RATE,
  PROCESSING_FEE: 2.5,
});

/**
 * The parameter names double as the reply's keys, so renaming one changes what the caller
 * receives.
 */
const withOffers = (APPLICATION_ID: string, lead_spf_detail_id: Id) => ({
  data: {
    lead_spf_detail_id,
    offer: { response: { LOAN_OFFERS: [offer('Term Loan', 350000, 36, 16.5), offer('Flexi Loan', 200000, 24, 18)] } },
    events: [{ APPLICATION_ID }],
  },
});

/**
 * The text travels as base64, and btoa throws on characters beyond Latin-1, so Hindi text like the
 * consents above could not be put here as it is.
 */
const nextSteps = btoa('<p>The lender calls the customer within <b>two days</b>.</p>');

const motilalAnswer = (applicationId: string) => ({ applicationId, stepDescription: nextSteps });

/**
 * The unused second parameter keeps `host` in third place, where saveStep passes it. The decision
 * ends in a space, so an exact comparison matches only after trimming. Keys from piramalHandOver
 * come last and win over the two above them.
 */
const piramalAnswer = (number: string, _: Id, host?: string) => ({
  code: 'SUCCESS',
  risk_decision: 'OFFER_APPROVED ',
  ...piramalHandOver(host, number),
});

/**
 * The prefix is swapped and the id kept: TAT7 gives OPP7. This relies on saveStep taking the first
 * three letters of the lender's name.
 */
const tataNumbers = (number: string) => ({ WEBTOP_ID: number, OpportunityId: number.replace('TAT', 'OPP') });

/** Lenders that take the application with their first save, whichever step it names, and answer in their own way. */
const takenAtOnce: Record<string, ((number: string, id: Id, host?: string) => object) | undefined> = {
  'Piramal Finance': piramalAnswer,
  // Each function gets the application number first; where the parameter has a lender's own word
  // for it, shorthand turns that word into the reply's key.
  abfl_pl: customerID => ({ data: { customerID } }),
  abhfl: applicationNo => ({ code: 'SUCCESS', applicationNo }),
  bajaj: applicationNo => ({ code: 'SUCCESS', applicationNo, stepDescription: nextSteps }),
  bhanix_finance: data => ({ data }),
  // Here `data` is JSON text, not an object, so the caller has to parse it before reading
  // application_id.
  clix_lap: application_id => ({ data: JSON.stringify({ application_id }), stepDescription: nextSteps }),
  dmi_hl_lap: applicationNumber => ({
    body: { lender_spf_details: { applicationNumber, loanOfferAmount: 2400000 } },
  }),
  fibe_pl: customerid => ({
    data: { customerid, status: 'Accepted', sanctionLimit: 184999.5, highestTenure: 24 },
  }),
  hdfc_pl_bl: lender_lead_id => ({ body: { lender_lead_id } }),
  incred: withOffers,
  indifi_bl: application_id => ({ data: { application_id, redirectUrl: 'https://indifi.example/journey' } }),
  lnt_hl: leadId => ({ data: { leadId } }),
  moneytap: customerid => ({ data: { customerid, redirectionUrl: 'https://moneytap.example/journey' } }),
  moneyview: lender_lead_id => ({ data: { lender_lead_id, url: '/sandbox/pages/moneyview-journey' } }),
  motilal_hl: motilalAnswer,
  motilal_lap: motilalAnswer,
  prefr_pl: pelto_id => ({ data: { pelto_id, url: 'https://prefr.example/journey' } }),
  tata_bl: number => ({ data: { response: tataNumbers(number), approve_amount: 1250000 } }),
  tata_hl_lap: number => ({
    data: { response: { ...tataNumbers(number), FinnOne_Application_Number: number.replace('TAT', 'FIN') } },
  }),
  unity_pl: withOffers,
};

/** The step that hands an application in, where the form calls it new before that. "none": another request does it. */
const lastStepOf: Record<string, string | undefined> = { tata_bl: 'step4', tata_pl: 'none' };

/** Saves a step of any lender's form: it adds its values; the last one, which names no later step, hands the application in. */
function saveStep(call: Call) {
  const { world, body } = call;
  // Map keys compare by type as well, so 42 and '42' would be two forms without String.
  const key = String(body.lead_application_id);
  const last = formOf(world, key);
  const nextStep = nextStepOf[body.lender_name];
  const answer = takenAtOnce[body.lender_name];
  // A lender in lastStepOf keeps its fixed step, even if it is in takenAtOnce too: tata_bl waits
  // for step4. Other lenders in takenAtOnce finish with whatever step arrives. For the rest, a
  // save is the last when it repeats the stored step: with step3 stored, step4 moves on and step3
  // ends the form. With nothing stored, step1 counts as the last.
  const lastStep = lastStepOf[body.lender_name] ?? (answer ? body.step : (last?.step ?? 'step1'));
  // For a lender in takenAtOnce, continue_later turns the save into a mere draft.
  const isLast = !(answer && body.continue_later) && body.step === lastStep;
  // An entry in nextStepOf blocks the hand-in, even the empty object of abfl_bl, because an object
  // is truthy; another request must finish those applications.
  const isHandedIn = !nextStep && body.isNewLead && isLast;
  // A form keeps its first id through later saves, so the number built from it stays the same: id
  // 7 at tata_bl is TAT7 each time.
  const id = last?.id ?? nextFormId(world);
  const number = `${String(body.lender_name).slice(0, 3).toUpperCase()}${id}`;
  const { step, lender_id, lead_id } = body;
  // The merge is one level deep: a newly sent value replaces the stored one, a nested object is
  // replaced whole, and keys not sent stay.
  const lender_spf_details = { ...last?.lender_spf_details, ...body.lender_spf_details };
  // Spreading `last` first keeps fields that other requests put on the form, such as riskChecks,
  // while this save's step and details win.
  world.lenderForms.set(key, { ...last, id, step, lender_id, lead_id, lender_lead_id: number, lender_spf_details });

  if (isHandedIn) handIn(call, key, number);
  if (isHandedIn && answer)
    return ok({ message: 'Application submitted successfully', ...answer(number, id, call.headers.host) });
  // The one id goes out under two names, and so does the number, as callers read different keys.
  const ids = { id, lead_spf_detail_id: id, lender_lead_id: number, customerID: number };
  // These two keys appear only once the application is handed in, so their absence tells the
  // caller that the form goes on.
  const given = isHandedIn ? { pelto_id: number, application_id: number } : {};
  return ok({ data: { ...nextStep, ...ids, ...given } });
}

/** What lenders say of an application, each in its own words. */
const newsOf: Record<string, object | undefined> = {
  'Bajaj Finance Growth': {
    response1: {
      record: [
        {
          StageName: 'Credit',
          Sales_Disposition_Status_1__c: 'Documents received',
          Sales_Disposition_Status_2__c: 'With credit',
          Sales_User_Remarks__c: 'Bank statement of March is missing',
          Approval_Date_Time__c: '2026-03-05T08:37:09Z',
          Approved_Loan_Amount__c: '4500000',
          Requested_Loan_tenor__c: '179.6',
          Stamped_ROI_In__c: '9.4',
        },
      ],
    },
  },
  'Motilal Oswal': { data: { Result: [{ StatusName: 'Legal check', Remark: 'Title deed asked for' }] } },
  INDIFI: {
    data: {
      data: {
        redirectUrl: '/sandbox/pages/INDIFI-journey',
        highest_offer: { offer_amount: 1450000, offer_duration_in_months: 24, offer_interest_rate: 17.5 },
      },
    },
  },
};

/** A form that the CRM described: with it the lender has all that it wanted. */
function takeOnlineForm(call: Call) {
  const { lead_application_id, lender_name } = call.body;
  // Application 42 becomes ONL42; the number is made from the application id, not from a form id.
  const number = `ONL${lead_application_id}`;
  handIn(call, lead_application_id, number);
  const text = `Your application ${number} was handed in at ${lender_name}.`;
  return ok({ code: 'SUCCESS', message: 'Success', data: number, text });
}

/** The saves of lenders whose record holds more than what was sent. */
const ownSaves: Record<string, typeof saveStep | undefined> = { hfcl_pl: saveHeroForm, pnb_hl_lap: savePnbForm };

/** Behind its first step, a form is opened where it was left. */
function reachForm(call: Call) {
  const application = applicationWith(call, call.body.lead_application_id);
  // The flag only rises: 2 becomes 4, while 6 stays 6, so going back to an earlier step does not
  // lose progress.
  if (application && call.body.step !== 'step1')
    application.lender_form_page_status_flag = Math.max(4, application.lender_form_page_status_flag);
}

/**
 * Takes the first run of digits, so '/57/x' gives '57', and a tail without digits gives an empty
 * string. The result is text, hence the String(id) in the comparisons below.
 */
const leadIn = (tail: string) => /\d+/.exec(tail)?.[0] ?? '';

export const answers = [
  on(saveLenderSpecificDetails, call => {
    // This runs before the save is chosen, so lenders with their own save get the flag raised too.
    reachForm(call);
    return (ownSaves[call.body.lender_name] ?? saveStep)(call);
  }),
  on(fetchLenderSpecificDetails, call => {
    const { lead_application_id } = call.body;
    const form = formOf(call.world, lead_application_id);
    const lead_application_status = applicationWith(call, lead_application_id)?.status ?? LeadStage.FULFILLMENT;
    // Without a saved form `data` is undefined. The status is added after the spread, so the
    // application's current one wins over a value kept in the form.
    return ok({ data: form && { ...form, lead_application_status } });
  }),
  on(uploadLenderDocument, ({ world, body: { file } }) => {
    // A missing file or plain text in that field is refused before anything is stored.
    if (!(file instanceof File)) return refuse('Please choose a file');
    const key = `Lender/${Date.now()}/${file.name}`;
    world.files.set(key, file);
    return ok({ key, download_link: `https://files.example/${key}` });
  }),
  on(fetchLenderMasterList, ({ tail }) => ok({ data: mastersOf(tail) })),
  on(fetchLenderLeadStatus, ({ body }) =>
    ok(newsOf[String(body.lender_name)] ?? { response1: { record: [] }, data: {} }),
  ),
  on(getCommonFields, ({ world, tail }) => {
    const fields = world.commonFields.get(leadIn(tail)) ?? {};
    // The flag is worked out on each read and placed last, so a saved office_email_flag cannot
    // contradict the email; an empty email gives false.
    return ok({ data: { ...fields, office_email_flag: Boolean(fields.office_email) } });
  }),
  on(getLenderFormFields, ({ world, tail, body }) => {
    const lead = world.leads.find(({ id }) => String(id) === leadIn(tail));
    // This lender's questions depend on what was already answered, so the saved form is read too;
    // with no form yet, both values are undefined.
    if (body.lender_name === 'pnb_hl_lap') {
      const { answers, people } = formOf(world, body.lead_application_id) ?? {};
      return ok(pnbQuestions(lead, answers as Values, people as Values[]));
    }
    if (body.lender_name === 'clix_lap') return ok({ data: clixItems });
    // A lender without questions of its own gets the general online form. The lead may be
    // undefined when the tail matches none.
    return ok({ data: lenderQuestions[body.lender_name]?.(lead, Number(body.product_category_id)) ?? onlineForm });
  }),
  on({ method: 'POST', path: 'lead/lender_branches' }, () =>
    ok({ data: branches.map(({ id, value }) => ({ id, value })) }),
  ),
  on({ method: 'GET', path: 'lead/lender_branch_details' }, ({ query }) =>
    ok({ data: branches.find(({ value }) => value === query.get('rm_name')) ?? {} }),
  ),
  on(saveCommonFields, call => {
    const { world, tail, query, body } = call;
    // One request serves two purposes: without btn_flag it is a finished online form, which is
    // handed in and returns here before any common field is stored.
    if (!query.has('btn_flag')) return takeOnlineForm(call);
    const id = leadIn(tail);
    // Each tab sends its own part, so the new values are laid over the earlier ones instead of
    // replacing the record.
    world.commonFields.set(id, { ...world.commonFields.get(id), ...body });
    const lender = lenders.find(({ name }) => name === body.lender_name);
    // The same lead can have applications at several lenders, so both ids must match; the lead's
    // is compared as text because leadIn returns text.
    const application = world.applications.find(
      ({ lead_id, lender_id }) => String(lead_id) === id && lender_id === lender?.id,
    );
    // The lender's tab is the last one; the customer's code follows.
    if (application && query.get('btn_flag') === 'lender_common_dtls' && !query.has('ctn_btn_flag'))
      application.lender_form_page_status_flag = 2;
    return ok({ code: 'SUCCESS', message: 'Details saved successfully', data: {} });
  }),
];
