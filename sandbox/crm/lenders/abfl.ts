/*
 * Plays ABFL's risk check, offers and account connection for a form that was saved earlier. Risk
 * checks are counted on that form, and both the check and the offers request build their reply
 * from the count through answerOf.
 */
import {
  fetchAbflBankStatementUrl,
  fetchAbflGstUrl,
  fetchAbflOffers,
  runAbflRiskCheck,
  saveAbflConsents,
} from '../../../src/core/requests/lenders/abfl';
import { type Call, ok, on, refuse } from '../../backend';
import { outsidePage } from './outsidePage';
import { formById } from './savedForms';

const slab = (tenure: number, minAmount: number, maxAmount: number, interest: number) => ({
  tenure,
  minAmount,
  maxAmount,
  interest,
  processingFee: 2,
  gst: 18,
});

const offers = [
  {
    offerID: 'ABFL-OFFER-1',
    slabs: [
      slab(12, 100000, 300000, 18),
      slab(24, 100000, 300000, 19),
      slab(12, 300001, 600000, 17.25),
      slab(36, 150000, 839025, 19.5),
    ],
  },
];

/** After the first look at an applicant the lender would like to see his accounts; once it has, nothing is missing. */
function answerOf(call: Call) {
  const form = formById(call);
  if (!form) return refuse('There is no such application');
  // After one check GST is still listed as optional; from the second on the list is empty.
  const dataRequired = Number(form.riskChecks) > 1 ? {} : { gst: 'optional' };
  return ok({ data: { data: { referenceID: `REF${form.id}`, dataRequired, offers } } });
}

/**
 * Both connections differ only in the page's name; the customer's way back comes from redirectURL.
 */
const connect = (row: typeof fetchAbflGstUrl, name: string) =>
  on(row, call => ok({ data: { data: { url: outsidePage(call, `connect-${name}`, call.body.redirectURL) } } }));

export const answers = [
  on(saveAbflConsents, () => ok({ message: 'Success' })),
  on(runAbflRiskCheck, call => {
    const form = formById(call);
    // The count changes the stored form in place and must rise before answerOf reads it.
    if (form) form.riskChecks = Number(form.riskChecks ?? 0) + 1;
    return answerOf(call);
  }),
  on(fetchAbflOffers, answerOf),
  connect(fetchAbflBankStatementUrl, 'Bank-Statement'),
  connect(fetchAbflGstUrl, 'GSTIN'),
];
