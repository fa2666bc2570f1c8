/*
 * Lets the customer choose a tenure and an amount within the lender's offer, saves the choice and
 * hands him over to the lender's page. The offer comes from the form or a new request; tenuresOf
 * groups it and firstChoice fills offer_id, amount and slab. These three belong together and are
 * changed together through choose, so that the slab holds the terms of the amount. A full save
 * comes first and the journey after it, which ends the form with the page's address or with a
 * refusal.
 */
import { useMemo } from 'react';
import type { Values } from '../../core/base/values';
import { ownAddress } from '../../core/device/ownAddress';
import { choiceField } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { paths } from '../../core/paths';
import { fetchAbflOffers, type Offer, type Offers } from '../../core/requests/lenders/abfl';
import { submitLenderOffer } from '../../core/requests/lenders/shared';
import { base64Decode } from '../../core/text/base64';
import { formatCompactNumber } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { FieldRow } from '../../ui/form/FieldRow';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { AfterLoad } from '../AfterLoad';
import { LenderPage } from '../LenderPage';
import { aboutNow, type Known, numbersIn } from '../lenderForm';
import { LoanOffer } from '../offers/LoanOffer';
import { endByRefusal, endLenderForm, patchLenderForm, saveLenderForm } from '../saveLenderForm';
import { code } from './businessLoan';
import { askAbfl } from './offers';
import { type Choice, choose, firstChoice, type OfferDetails, type Tenure, tenuresOf } from './tenures';

/**
 * Later offers in the list are ignored. An empty list gives undefined, which leads to no tenures
 * and so to NoDataFound.
 */
const firstIn = (offers?: Offers) => rowsIn(offers?.offers)[0];

/** The offer that the step before has brought, or else a new one. */
async function findOffer({ application, form }: Known): Promise<{ offer?: Offer } | undefined> {
  const known = firstIn(form.offers as Offers | undefined);
  if (known) return { offer: known };
  const offers = await askAbfl(fetchAbflOffers);
  // Kept in the form, so that the next visit finds the offer there and needs no request.
  if (offers) patchLenderForm(application, { offers });
  // A missing answer stays undefined, while an answer without an offer becomes an object with an
  // undefined offer: the page can then say that there is nothing to choose.
  return offers && { offer: firstIn(offers) };
}

/** The lender goes on with the customer on a page of its own. */
async function startJourney({ application, lead, form }: Known, offerDetails: Values, stepDescription = '') {
  const data = {
    customerID: form.lender_lead_id,
    lead_spf_detail_id: form.lead_spf_detail_id,
    lender_name: code,
    lead_id: lead.leadId,
    lender_id: application.lender_id,
    lead_application_id: application.id,
    offerDetails,
    redirectURL: ownAddress(paths.home),
  };
  const reply = await ask(submitLenderOffer, { data, refusals: true });
  // A list in data counts as no journey and ends in the refusal, just as a reply without an
  // address does.
  const journey = reply?.status && !Array.isArray(reply.data) ? reply.data : undefined;
  const page = journey?.data?.url;
  if (page)
    endLenderForm(application, {
      number: numbersIn(['Application ID', journey.pelto_id], ['ABFL Journey URL', page]),
      markup: base64Decode(stepDescription),
    });
  else endByRefusal(application, reply);
  // This becomes the outcome of the save: without a page it is false, although the choice itself
  // has been saved by then.
  return Boolean(page);
}

/** How much of the lender's offer the customer wants, and for how long. */
export const LoanOfferStep = () => (
  <AfterLoad name="offer" load={findOffer}>
    {({ offer }) => <OfferPage offer={offer} />}
  </AfterLoad>
);

function OfferPage({ offer }: { offer?: Offer }) {
  const t = useT();
  // The record names a tenure by its id and a slab by its position, so both must come from the
  // same grouping. The saved choice is read through aboutNow and isn't a dependency: saving it
  // doesn't work out the record again.
  const { tenures, record } = useMemo(() => {
    const found = tenuresOf(offer);
    const { saved } = aboutNow();
    return { tenures: found, record: firstChoice(offer, found, saved.offerDetails as OfferDetails) };
  }, [offer]);

  const fields = useMemo(
    (): Field[] => [
      choiceField(
        'offer_id',
        'Tenure *',
        tenures.map(({ id, months }) => ({ id, value: `${months} ${t('Months')}` })),
        {
          optional: true,
          // A new tenure starts at the most it gives, and its slab is looked up afresh, since the
          // old position belongs to another list. With slabs of 1000 to 5000 and 7000 to 9000 this
          // brings the amount 9000 and slab 1.
          brings: id => {
            const tenure = tenures.find(one => one.id === id);
            return tenure ? choose(tenure, tenure.most) : {};
          },
        },
      ),
      { name: 'amount', kind: 'hidden', label: '', rules: [required('Loan amount is Required')] },
      { name: 'slab', kind: 'hidden', label: '' },
    ],
    [tenures, t],
  );

  const save = async (values: Values, isDraft: boolean) => {
    const { offer_id, amount, slab } = values as Choice;
    // The slab is a position within the chosen tenure only. If either isn't found there are no
    // terms, and empty details are saved.
    const terms = tenures.find(({ id }) => id === offer_id)?.slabs[slab];
    const offerDetails = terms
      ? { offerID: offer?.offerID, amount, tenure: terms.months, interest: terms.rate, processingFee: terms.fee }
      : {};
    // By the time the choice is saved the user may have another application in hand.
    const about = aboutNow();
    const more = { customerID: about.form.lender_lead_id, isNewLead: undefined };
    const reply = await saveLenderForm({ code, values: { offerDetails }, isDraft, more });
    // A draft ends here with its own outcome, and so does a failed save; neither may start the
    // journey with the lender.
    if (!reply?.status || isDraft) return Boolean(reply?.status);
    return startJourney(about, offerDetails, reply.stepDescription);
  };

  return (
    <LenderPage
      // What was typed for other terms is no answer to these.
      name={`offer ${offer?.offerID} ${JSON.stringify(tenures)}`}
      fields={fields}
      record={record}
      save={save}
      body={tenures.length ? <ChosenOffer tenures={tenures} field={fields[0] as Field} /> : <NoDataFound />}
    />
  );
}

/**
 * Gives LoanOffer terms to draw while no tenure is chosen; amount and bounds are undefined then.
 */
const none = { months: 0, rate: 0, fee: 0, gst: 0 };

/**
 * Passes the present slab on with each new amount, because choose falls back on it between two
 * slabs: going from 7000 to 6000, with slabs up to 5000 and from 7000, keeps the terms of the
 * upper one.
 */
function ChosenOffer({ tenures, field }: { tenures: readonly Tenure[]; field: Field }) {
  const { put } = useFormPart();
  const { offer_id, amount, slab } = useFormValue(values => values) as Choice;
  const tenure = tenures.find(({ id }) => id === offer_id);
  return (
    <LoanOffer
      amount={tenure && amount}
      terms={tenure?.slabs[slab] ?? none}
      bounds={tenure && [tenure.least, tenure.most]}
      say={formatCompactNumber}
      onAmount={next => tenure && put(choose(tenure, next, slab))}
    >
      <FieldRow field={field} />
    </LoanOffer>
  );
}
