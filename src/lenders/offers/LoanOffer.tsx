import type { ReactNode } from 'react';
import { formatNumber } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { Slider } from '../../ui/kit/fields/Slider';
import { ReadLine } from '../../ui/kit/page/ReadLine';
import { disbursalOf, instalmentOf, type Terms } from './offerMaths';
import './LoanOffer.css';

interface Wanted {
  /** Missing as long as no amount is chosen. */
  amount?: number;
  /** The least and the most that the lender offers. */
  bounds?: readonly [number, number];
  onAmount: (amount: number) => void;
  /** How the amount reads as a headline. */
  say?: (amount: number) => string;
  /** Where the loan's tenure is chosen. */
  children: ReactNode;
}

interface OfferFrameProps extends Wanted {
  /** Where one of several offers is chosen. */
  kinds?: ReactNode;
  /** What the loan costs a month and a year. */
  cost: ReactNode;
  /** Stands at the end, once an amount is chosen. */
  breakdown?: ReactNode;
}

const rupees = (amount: number) => `₹ ${formatNumber(amount)}`;

/** A lender's offer: how much of it is wanted, and for how long. */
export function OfferFrame({ amount, bounds, onAmount, say = formatNumber, ...parts }: OfferFrameProps) {
  const t = useT();
  const [least, most] = bounds ?? [0, 0];
  return (
    <section className="loan-offer">
      <h2>{t('Loan Offer')}</h2>
      {parts.kinds}
      {amount !== undefined && (
        <div className="loan-offer-amount">
          <span>{t('You have an Offer of')}</span>
          <b>₹ {say(amount)}</b>
          {least < most && (
            <Slider
              label="Loan Amount"
              value={amount}
              min={least}
              max={most}
              step={1000}
              say={rupees}
              onChange={onAmount}
            />
          )}
        </div>
      )}
      <div className="field-list">
        {parts.children}
        {amount !== undefined && <p className="loan-offer-emi">{parts.cost}</p>}
      </div>
      {amount !== undefined && parts.breakdown}
    </section>
  );
}

/** An offer whose terms tell what the loan comes to. */
export function LoanOffer({ terms, ...wanted }: Wanted & { terms: Terms }) {
  const t = useT();
  const { amount = 0 } = wanted;
  const { fee, gst, paid } = disbursalOf(amount, terms);
  return (
    <OfferFrame
      {...wanted}
      cost={
        <>
          <span>
            {t('EMI')} <b>{rupees(instalmentOf(amount, terms))}</b>
          </span>
          <span>
            <b>{terms.rate}%</b> {t('Interest p.a')}
          </span>
        </>
      }
      breakdown={
        <>
          <h3>{t('Disbursal amount breakdown')}</h3>
          <ReadLine label="Loan Amount">{rupees(amount)}</ReadLine>
          <ReadLine label={`${t('Processing Fee')} ${terms.fee}%`}>- {rupees(fee)}</ReadLine>
          {terms.gst > 0 && <ReadLine label={`GST ${terms.gst}%`}>- {rupees(gst)}</ReadLine>}
          <div className="loan-offer-total">
            <ReadLine label="Total Disbursal Amount *">{rupees(paid)}</ReadLine>
          </div>
        </>
      }
    />
  );
}
