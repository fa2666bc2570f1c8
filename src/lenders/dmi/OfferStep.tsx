/*
 * Shows the lender's offer, lets the user choose an amount and a tenure within it and say whether
 * it is accepted, and saves this as `offerDetails`. `findOffer` gets the offer, `OfferPage` makes
 * the fields and the starting record from it and from what was saved, and `ChosenOffer` puts a
 * changed amount back into the form. A final save ends the form with a number or a refusal; a
 * draft leaves it open.
 */
import { useMemo } from 'react';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { fetchLenderOffers } from '../../core/requests/lenders/shared';
import { settings } from '../../core/settings';
import { FieldList } from '../../ui/form/FieldList';
import { FieldRow } from '../../ui/form/FieldRow';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { AfterLoad } from '../AfterLoad';
import { LenderPage } from '../LenderPage';
import { aboutNow, type Known, numbersIn } from '../lenderForm';
import { LoanOffer } from '../offers/LoanOffer';
import { endByRefusal, endLenderForm, saveLenderForm } from '../saveLenderForm';
import { type Choice, choose, firstChoice, type Offer, offerDetailsOf, offerFields, offerIn, termsOf } from './offer';

/** A lender that makes no offer has said so: then it can only be refused. */
async function findOffer({ application }: Known) {
  const data = { lead_application_id: application.id };
  const reply = await ask(fetchLenderOffers, { data, refusals: true });
  // Without any reply nothing is given back, so a failed request isn't taken for a lender without
  // an offer. A reply that refuses still goes on, with undefined in place of the offer.
  return reply && { offer: offerIn(reply.status ? reply.data?.offer_details?.offer : undefined) };
}

/** How much of the lender's offer the business takes, or why it takes none. */
export const OfferStep = () => (
  <AfterLoad name="offer" load={findOffer}>
    {({ offer }) => <OfferPage offer={offer} />}
  </AfterLoad>
);

function OfferPage({ offer }: { offer: Offer }) {
  // Fields and record are made anew only for another offer, not on every render. `firstChoice` is
  // spread last, so it wins over saved details of the same name.
  const { saved, fields, record } = useMemo(() => {
    const saved = (aboutNow().saved.offerDetails ?? {}) as Values;
    return { saved, fields: offerFields(offer), record: { ...saved, ...firstChoice(offer, saved) } };
  }, [offer]);

  const save = async (values: Values, isDraft: boolean) => {
    const { application } = aboutNow();
    // The terms are worked out again from the values being saved, by the same `termsOf` that shows
    // them.
    const offerDetails = offerDetailsOf(values, termsOf(offer, values, saved));
    const reply = await saveLenderForm({ code: 'dmi_bl', values: { offerDetails }, isDraft });
    if (!isDraft && reply?.status) {
      const number = reply.data?.application_id;
      endLenderForm(application, {
        number: numbersIn(['Application No', number], ['DMI Journey URL', settings.DMI_BL]),
      });
    } else if (!isDraft) endByRefusal(application, reply);
    // A draft that fails only reports false here; it doesn't end the form as a refusal does.
    return Boolean(reply?.status);
  };

  // This goes by position: the visible fields of `offerFields` must be tenure, acceptance and
  // reason, in this order. Hidden ones are skipped here but still belong to the page's fields.
  const [tenure, accepted, reason] = fields.filter(({ kind }) => kind !== 'hidden') as [Field, Field, Field];
  return (
    <LenderPage
      // What was typed for other terms is no answer to these.
      name={`offer ${JSON.stringify(offer)}`}
      fields={fields}
      record={record}
      save={save}
      body={
        <>
          <ChosenOffer offer={offer} saved={saved} tenure={tenure} />
          <FieldList fields={[accepted, reason]} />
        </>
      }
    />
  );
}

function ChosenOffer({ offer, saved, tenure }: { offer: Offer; saved: Values; tenure: Field }) {
  const { put } = useFormPart();
  // Takes all the values, since `termsOf` and `choose` work on the whole choice.
  const choice: Choice = useFormValue(values => values);
  // The bounds run from the least of the first band to the most of the last, which relies on
  // ascending bands: 1 to 5 and 5 to 9 give 1 to 9. Without a least there are no bounds.
  const [first] = offer.bands;
  return (
    <LoanOffer
      amount={choice.selected_offer_amount}
      terms={termsOf(offer, choice, saved)}
      bounds={first?.least ? [first.least, offer.bands.at(-1)?.most ?? 0] : undefined}
      onAmount={amount => put(choose(offer, amount, choice))}
    >
      <FieldRow field={tenure} />
    </LoanOffer>
  );
}
