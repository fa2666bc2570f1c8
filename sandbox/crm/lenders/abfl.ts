import {
  fetchAbflBankStatementUrl,
  fetchAbflGstUrl,
  fetchAbflOffers,
  runAbflRiskCheck,
  saveAbflConsents,
} from '../../../src/core/requests/lenders/abfl';
import { submitLenderOffer } from '../../../src/core/requests/lenders/shared';
import { type Call, ok, on, refuse } from '../../backend';
import { handIn } from '../lenderForms';
import { takeHeroOffer } from './heroFincorp';

const slab = (tenure: number, minAmount: number, maxAmount: number, interest: number) => ({
  ...{ tenure, minAmount, maxAmount, interest },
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

const formOf = ({ world, body }: Call) =>
  [...world.lenderForms.values()].find(({ id }) => String(id) === String(body.lead_spf_detail_id));

/** After the first look at an applicant the lender would like to see his accounts; once he has, nothing is missing. */
function answerOf(call: Call) {
  const form = formOf(call);
  if (!form) return refuse('There is no such application');
  const dataRequired = Number(form.riskChecks) > 1 ? {} : { gst: 'optional' };
  return ok({ data: { data: { referenceID: `REF${form.id}`, dataRequired, offers } } });
}

const page = (name: string) =>
  on(name === 'GSTIN' ? fetchAbflGstUrl : fetchAbflBankStatementUrl, ({ body, headers }) =>
    ok({
      data: {
        data: {
          url: `http://${headers.host}/sandbox/pages/connect-${name}?back=${encodeURIComponent(body.redirectURL)}`,
        },
      },
    }),
  );

export const answers = [
  on(saveAbflConsents, () => ok({ message: 'Success' })),
  on(runAbflRiskCheck, call => {
    const form = formOf(call);
    if (form) form.riskChecks = Number(form.riskChecks ?? 0) + 1;
    return answerOf(call);
  }),
  on(fetchAbflOffers, answerOf),
  page('Bank-Statement'),
  page('GSTIN'),
  on(submitLenderOffer, call => {
    const { lead_application_id, lender_name } = call.body;
    if (lender_name === 'hfcl_pl') return takeHeroOffer(call);
    const pelto_id = `${String(lender_name).slice(0, 3).toUpperCase()}${lead_application_id}`;
    handIn(call, lead_application_id, pelto_id);
    return ok({ data: { pelto_id, data: { url: `https://${lender_name}.example/journey/${pelto_id}` } } });
  }),
];
