import { useMemo } from 'react';
import { isEmpty, type Values } from '../../core/base/values';
import { formatCompactNumber } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { FieldRow } from '../../ui/form/FieldRow';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Awaited } from '../../ui/screens/Awaited';
import { useEnter, useHere } from '../../ui/screens/ScreenStack';
import { TryAgain } from '../../ui/screens/TryAgain';
import { useAnswer } from '../../ui/screens/useReply';
import { LenderPage } from '../LenderPage';
import { aboutNow } from '../lenderForm';
import { OfferFrame } from '../offers/LoanOffer';
import { endByRefusal } from '../saveLenderForm';
import { returnAddress } from '../visit/visitLender';
import { type Found, findOffers, leaveForLeads, saveOffers, showBank, takeOffer, takeReturn } from './journey';
import { boundsOf, firstChoice, offerDetailsOf, offerFields, wantsMore } from './offers';

/** The customer takes one of the lender's offers, or shows his bank account for a higher one. */
export function OfferStep() {
  const isBack = Boolean(new URLSearchParams(useHere().place.search).get('ecres'));
  useEnter(() => {
    if (isBack) takeReturn();
  });
  const answer = useAnswer(!isBack && 'offers', findOffers);
  // A visit to the lender may have changed all that was here.
  if (answer.waiting) return <FormWaiting />;
  return (
    <Awaited answer={answer} waiting={<FormWaiting />}>
      {({ offers }) => <OfferPage offers={offers} reload={answer.load} />}
    </Awaited>
  );
}

function OfferPage({ offers, reload }: Found & { reload: () => void }) {
  const t = useT();
  const { named, fields, record } = useMemo(() => {
    const { saved } = aboutNow();
    const named = offerFields(offers ?? {}, saved, t('Months'));
    return {
      named,
      fields: Object.values(named),
      record: { ...firstChoice(offers ?? {}, saved), is_aa_or_nppl: saved.is_aa_or_nppl },
    };
  }, [offers, t]);

  const save = async (values: Values, isDraft: boolean) => {
    const about = aboutNow();
    const { application, saved } = about;
    const { is_aa_or_nppl } = values;
    const byBank = wantsMore(values);
    const offerDetails = offerDetailsOf(values, saved);
    // Where no offer came, what was chosen of an earlier one stays.
    const choice = byBank ? { is_aa_or_nppl } : values.offer_type ? { offerDetails } : {};
    // A return from the bank that the lender has not heard of is still to be told when the form is resumed.
    const ecres = isDraft && saved.ecres === true;
    const saving = saveOffers(
      offers,
      { ...choice, ecres },
      {
        // A first offer is taken by the request that follows; one that the lender made anew is announced here, too.
        isNewLead: !isDraft && (byBank || !isEmpty(saved.api_current_status)),
        ...(byBank && { redirectionUrl: returnAddress() + (is_aa_or_nppl === 'NPPL' ? '?ecres=success' : '') }),
      },
    );
    if (byBank && !isDraft) showBank(saving, reload);
    const reply = await saving;
    if (reply?.status) return isDraft || byBank || takeOffer(about, offerDetails);
    if (!isDraft) endByRefusal(application, reply);
    return false;
  };

  return (
    <LenderPage
      // What was typed for other offers is no answer to these.
      name={`offer ${JSON.stringify(offers)}`}
      fields={fields}
      record={record}
      save={save}
      leave={leaveForLeads}
      body={
        <>
          <FieldRow field={named.more} />
          <ChosenOffer isKnown={Boolean(offers)} reload={reload} {...named} />
        </>
      }
    />
  );
}

interface ChosenOfferProps extends Pick<ReturnType<typeof offerFields>, 'way' | 'kind' | 'tenure'> {
  isKnown: boolean;
  reload: () => void;
}

function ChosenOffer({ isKnown, reload, way, kind, tenure }: ChosenOfferProps) {
  const t = useT();
  const { put } = useFormPart();
  const values = useFormValue(all => all);
  const { req_loan, emi_amount, req_irr } = values;
  if (wantsMore(values))
    return (
      <div className="loan-offer">
        <FieldRow field={way} />
      </div>
    );
  if (!isKnown) return <TryAgain message="The lender’s offers could not be loaded." load={reload} />;
  if (!values.offer_type) return <NoDataFound />;
  return (
    <OfferFrame
      amount={Number(req_loan) || undefined}
      bounds={boundsOf(values)}
      say={formatCompactNumber}
      onAmount={amount => put({ req_loan: amount })}
      kinds={<FieldRow field={kind} />}
      cost={
        <>
          <span>
            {t('Estimated EMI')} <b>₹ {textOf(emi_amount)}</b>
          </span>
          <span>
            <b>{textOf(req_irr)}%</b> {t('IRR (Interest p.a)')}
          </span>
        </>
      }
    >
      <FieldRow field={tenure} />
    </OfferFrame>
  );
}
