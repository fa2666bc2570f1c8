/*
 * Plays the lender's form from the first save to the submitted documents. savePnbForm puts the
 * form into world.lenderForms, and later answers read that object and change its step, payment key
 * and settled flag in place. A payment is started, checked, asked about and checked again, because
 * only the status request settles a pending one. The applicant's documents end the journey by
 * handing the application in.
 */
import type { SavedLenderForm } from '../../../src/core/requests/lenderForms';
import {
  checkPnbPaymentResult,
  downloadPnbEsignDocument,
  downloadPnbForm,
  fetchPnbApplicationDetails,
  fetchPnbEsignStatus,
  getPnbMasterList,
  refreshPnbMasters,
  requestPnbPaymentStatus,
  startPnbPayment,
  submitPnbDocuments,
} from '../../../src/core/requests/lenders/pnbHousing';
import { type Call, ok, on, refuse } from '../../backend';
import { pdf } from '../../pdf';
import { outsidePage } from './outsidePage';
import { formOf, handIn, nextFormId } from './savedForms';

/**
 * The keys are the ids of PNB_CUSTOM_STATE, which come back as stateCode. MH is answered with MH1
 * Mumbai, MH2 Pune and MH3 Nagpur; an unknown state gets an empty list.
 */
const cities: Record<string, string[] | undefined> = {
  MH: ['Mumbai', 'Pune', 'Nagpur'],
  KA: ['Bengaluru', 'Mysuru'],
  DL: ['New Delhi'],
};

/**
 * Ids count from 1 by position, so a name put in the middle shifts the ids after it.
 */
const coded = (names: string[], code: string) => names.map((value, at) => ({ id: `${code}${at + 1}`, value }));

const lists: Record<string, { id: string; value: string }[] | undefined> = {
  PNB_CUSTOM_STATE: [
    { id: 'MH', value: 'Maharashtra' },
    { id: 'KA', value: 'Karnataka' },
    { id: 'DL', value: 'Delhi' },
  ],
  PNB_CUSTOM_LOCATION: coded(['Pune Camp', 'Mumbai Fort', 'Bengaluru MG Road'], 'BR'),
};

/**
 * Without a saved form this is a new empty object: callers can write to it and still answer, but
 * nothing is kept.
 */
const formIn = ({ world, body }: Call) => formOf(world, body.lead_application_id) ?? {};

/** Keeps the answers of applicant and co-applicants apart; with the last save both sides are invited to sign. */
export function savePnbForm(call: Call) {
  const { world, body } = call;
  // Whatever is not named here counts as an answer of the form, so a new technical field must be
  // added to this list.
  const { lead_id, lender_id, lead_application_id, step, coappList, return_url, ...answers } = body;
  const key = String(lead_application_id);
  const last = formOf(world, key);
  // The id is given once and survives later saves. Spreading the last form first keeps its people,
  // answers and payment, while the new step replaces the old one.
  const form: SavedLenderForm = { ...last, id: last?.id ?? nextFormId(world), lead_id, lender_id, step };
  // The list of co-applicants replaces the former one as a whole, whereas the applicant's answers
  // are merged, so that each step adds to those before it.
  if (coappList) form.people = coappList;
  else form.answers = { ...(last?.answers as object), ...answers };
  world.lenderForms.set(key, form);
  if (step !== 'step3') return ok({ data: { id: form.id } });
  const links = ['applicant', 'co-applicant'].map(who => outsidePage(call, `sign-${who}`, return_url));
  // The form is already in the map; the links still reach it because it is the same object.
  form.links = links;
  return ok({ data: { data: links.map(INVITATION_LINK => ({ INVITATION_LINK })) } });
}

export const answers = [
  on(refreshPnbMasters, () => ok()),
  on(getPnbMasterList, ({ tail, query }) =>
    ok({
      data:
        tail.replace('/', '') === 'PNB_CUSTOM_CITY'
          ? coded(cities[query.get('stateCode') ?? ''] ?? [], String(query.get('stateCode')))
          : (lists[tail.replace('/', '')] ?? []),
    }),
  ),
  on(fetchPnbApplicationDetails, ({ world, tail }) => {
    const form = formOf(world, tail.replace('/', ''));
    // Until the last save has made the links, both come out undefined.
    const [link1, link2] = (form?.links ?? []) as string[];
    return ok({
      data: form && {
        step: form.step,
        typeOfEmp: (form.answers as Record<string, unknown> | undefined)?.typeOfEmployment,
        pnb_esign_invitation_link1: link1,
        pnb_esign_invitation_link2: link2,
        paymentResKey: form.payment,
      },
    });
  }),
  on(downloadPnbForm, ({ body }) => ok({ data: pdf(['Application form', `No. ${body.lead_application_id}`]) })),

  // Who comes back from signing does so by this address.
  on(fetchPnbEsignStatus, ({ body }) =>
    String(body.return_url).includes('esign=success')
      ? ok({ data: { status: 'success' } })
      : ok({ data: { status: 'pending' } }),
  ),
  on(downloadPnbEsignDocument, () => ok({ data: { data: { docket_Info: [{ content: pdf(['Signed']) }] } } })),

  on(startPnbPayment, call => {
    const form = formIn(call);
    // A new payment starts unsettled; otherwise a settlement from an earlier try would turn its
    // pending result into a success.
    Object.assign(form, { step: call.body.step ?? form.step, settled: false });
    return ok({ payment_url: outsidePage(call, `pay-${call.body.lead_application_id}`, call.body.return_url) });
  }),
  // The key tells how the payment went; a pending one is paid by the time somebody asks.
  on(checkPnbPaymentResult, call => {
    const form = formIn(call);
    form.payment = call.body.paymentResKey;
    // The outcome stands after the first dot: "k1.Pending" reads Pending until the payment is
    // settled and Success from then on. Other outcomes are passed on unchanged.
    const [, outcome] = String(form.payment).split('.');
    return ok({ paymentStatusMessage: outcome === 'Pending' && form.settled ? 'Success' : outcome });
  }),
  on(requestPnbPaymentStatus, call => {
    formIn(call).settled = true;
    return ok({ message: 'The payment has been checked' });
  }),
  on(submitPnbDocuments, call => {
    const { lead_application_id, lender_documents, typeofdocument, step } = call.body;
    if (!Array.isArray(lender_documents)) return refuse('There are no documents');
    const form = formIn(call);
    form.step = step ?? form.step;
    // Only the applicant's documents sent without a step hand the application in; otherwise the
    // answer ends here. Application 42 is handed in as PNB42.
    if (step || typeofdocument !== 'applicant') return ok({ message: 'Documents saved successfully' });
    const applicationId = `PNB${lead_application_id}`;
    handIn(call, lead_application_id, applicationId);
    return ok({ message: 'Documents submitted successfully', data: { applicationId } });
  }),
];
