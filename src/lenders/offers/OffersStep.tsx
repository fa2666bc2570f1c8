/*
 * Shows the offers held in the lead's `lenderSpecificDetails` as cards and lets the user end the
 * form. Each offer goes through `linesOf`, which turns it into labelled rows for `OfferCards`.
 * Close reads the application and the form's values afresh and hands them to `endLenderForm`.
 */
import { rowsIn } from '../../core/http/rowsIn';
import { settings } from '../../core/settings';
import { useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { aboutNow } from '../lenderForm';
import { endLenderForm } from '../saveLenderForm';
import { OfferCards } from './OfferCards';

type Offer = Partial<
  Record<'TYPE' | 'PROCESSING_FEE' | 'LOAN_MAX_TENURE' | 'LOAN_AMOUNT' | 'LOAN_RATE', unknown>
> | null;

/** The offers that came with the reply to the first step. A form that is resumed here has none, nor the application's number. */
export function OffersStep() {
  const t = useT();
  const offers = useAppSelector(state => state.lead.lenderSpecificDetails?.offers) as Offer[] | undefined;

  const linesOf = (offer: Offer) => {
    // The unit is added only where there is a text to carry it: a fee of 2 reads "2%", while an
    // empty one stays empty instead of showing a lone "%".
    const line = (label: string, value: unknown, before: string, after: string) => ({
      label,
      value: textOf(value) && `${before}${textOf(value)}${after}`,
    });
    return [
      line('Loan Type', offer?.TYPE, '', ''),
      line('Processing Fee', offer?.PROCESSING_FEE, '', '%'),
      line('Loan Max Tenure', offer?.LOAN_MAX_TENURE, '', ` ${t('Months')}`),
      line('Loan Amount', offer?.LOAN_AMOUNT, 'Upto ', ' *'),
      line('Loan Rate', offer?.LOAN_RATE, '', '%'),
    ];
  };

  const close = () => {
    // Read at the click, not at render. `pelto_id` is the name under which `incredDetails` keeps
    // the first event's `APPLICATION_ID`.
    const { application, form } = aboutNow();
    endLenderForm(application, {
      number: textOf(form.pelto_id),
      text: 'Click on below link to get InCred App',
      link: settings.INCRED_PL,
    });
  };

  return (
    <Page footer={<CooldownButton title="Close" fill="outline" onClick={close} />}>
      <h2>OFFERS</h2>
      <OfferCards offers={rowsIn(offers).map(linesOf)} />
    </Page>
  );
}
