/*
 * Shows what is to be paid for a CIBIL report or an e-sign, and starts the payment. The outermost
 * component mounts the rest anew for each position in the history; below it the kind of payment
 * and the payer's id are settled, then the details are gathered, then drawn with their buttons.
 * The details are worked out on each render from the store and the registration, so a late reply
 * fills the fields by itself. What Pay Now does is left to pay.
 */
import { useEffect } from 'react';
import { go } from '../../core/address';
import { findError } from '../../core/form/checkFields';
import { url } from '../../core/http/url';
import { confirmSignature } from '../../core/partner/signAgreement';
import { paths } from '../../core/paths';
import { prepareCheckout } from '../../core/payments/checkout';
import { keptPayment, type Purpose } from '../../core/payments/keptPayment';
import { getHomepage } from '../../core/requests/home';
import { getRegistration } from '../../core/requests/registration';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { TextField } from '../../ui/kit/fields/TextField';
import { NoteCard } from '../../ui/kit/page/NoteCard';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { useWide } from '../../ui/kit/useWide';
import { useSigned } from '../../ui/parts/partners/useSigned';
import { useEnter, useHere } from '../../ui/screens/ScreenStack';
import { TryAgain } from '../../ui/screens/TryAgain';
import { useReply } from '../../ui/screens/useReply';
import { checkIn, openReport, withoutCibil } from '../check/bureauCheck';
import { CheckInHand } from '../check/CheckInHand';
import { type PaymentDetails, PaymentDetailsFields, paymentDetails } from './charges';
import { pay } from './pay';
import { useEsignMark } from './useEsignMark';
import '../../ui/form/fields.css';
import './PaymentDetailsScreen.css';

/** What a customer's CIBIL report costs, or the e-sign of the user's own agreement. */
export default function PaymentDetailsScreen() {
  // Opened anew, the page may be for the other payment.
  return <Charged key={useHere().place.position} />;
}

function Charged() {
  const charged = useEsignMark() ? 'digio' : 'cibil';
  const userId = useAppSelector(state => state.users.user_details?.id);
  const leadId = useAppSelector(state => checkIn(state).leadId);
  // The user pays for his own e-sign, so his id goes with it; a report goes by its lead's id.
  // Mixed up, a kept payment would be looked for under the wrong purpose.
  const id = charged === 'digio' ? userId : leadId;
  return (
    <CheckInHand id={id}>
      <Payment purpose={{ charged, id }} />
    </CheckInHand>
  );
}

function Payment({ purpose }: { purpose: Purpose }) {
  const isEsign = purpose.charged === 'digio';
  const users = useAppSelector(state => state.users);
  const lead = useAppSelector(state => state.lead.leadFlowData);
  const check = useAppSelector(state => state.lead.leadBureauCustomerData);

  // Only an e-sign takes its payer from the registration; for a report, false stands in place of
  // the request.
  const registration = useReply(getRegistration, isEsign && { param: url`/${purpose.id}`, loader: false });
  // The charges are read from the store's homepage, not from the reply below: they are NaN until
  // the store has them, and that alone decides whether the homepage is asked for.
  const details = paymentDetails(purpose.charged, { users, check, lead, registration: registration.reply?.user });
  // A customer's own link leads past the Home tab, which brings the charges.
  const homepage = useReply(getHomepage, Number.isNaN(details.cibil_report_charges) && { loader: false });

  // Begins early, so that Pay Now has less to wait for. A failure is passed over here because pay
  // prepares the checkout again, and shows the message itself if that fails too.
  useEffect(() => {
    prepareCheckout().catch(() => {});
  }, []);

  // A user who left before the payment was confirmed goes on, too: nobody pays twice.
  useEnter(() => {
    if (!isEsign && check?.isPaid) openReport({ leadId: purpose.id });
  }, String(check?.isPaid));
  // Hooks can't be called conditionally, so the condition stands inside: a report's page must not
  // confirm a signature.
  useSigned(() => void (isEsign && confirmSignature()));

  // Where both requests have failed, the registration is the one that is loaded again first.
  return (
    <Details
      purpose={purpose}
      details={details}
      ofCustomer={lead?.from === 'customer'}
      waits={isEsign && !registration.reply}
      loadAgain={[registration, homepage].find(({ failed }) => failed)?.load}
    />
  );
}

interface DetailsProps {
  purpose: Purpose;
  details: PaymentDetails;
  ofCustomer: boolean;
  /** The user's registration is on its way: nothing is missing yet. */
  waits: boolean;
  /** Asks again for details that could not be had. */
  loadAgain?: () => void;
}

/**
 * Charges that nobody has told are NaN and show as an empty field; a charge of 0 still shows as 0.
 */
const inRupees = (amount: number) => (Number.isNaN(amount) ? '' : String(amount));

function Details({ purpose, details, ofCustomer, waits, loadAgain }: DetailsProps) {
  const t = useT();
  const dispatch = useAppDispatch();
  const wide = useWide();
  // confirm keeps the order until the server has answered, and an e-sign's even after a yes. With
  // such an order, pay confirms it and makes no new one.
  const isPaid = useAppSelector(state => Boolean(keptPayment(purpose, state)));
  const isReport = purpose.charged === 'cibil';
  // Who came by a link is no user, and has no such number.
  const fields = PaymentDetailsFields.filter(({ name }) => name !== 'user_contact_no' || !ofCustomer);
  const isRight = fields.every(field => !findError(field, details));
  // A payment already made needs no correct details, as it is only confirmed. A new one needs each
  // shown field right and an amount that is known; the amount is checked apart because the charges
  // field is optional.
  const mayPay = isPaid || (isRight && !Number.isNaN(details.amount));

  // Made once and placed by width: in the footer on a narrow screen, below the fields on a wide
  // one. Going on without payment keeps this page in the history, so the user can step back and
  // pay after all.
  const buttons = (
    <>
      <CooldownButton title="Pay Now" disabled={!mayPay} onClick={() => dispatch(pay(purpose, details))} />
      {isReport && (
        <>
          <CooldownButton
            fill="outline"
            title="Continue Without Payment"
            onClick={() => dispatch(withoutCibil({ replace: false }))}
          />
          <CooldownButton
            fill="outline"
            title="Continue Later"
            disabled={!wide && !isRight}
            onClick={() => go(paths.home)}
          />
        </>
      )}
    </>
  );

  return (
    <Page
      className="stacked"
      header={<PageHeader name="Payment Details" back={!ofCustomer} />}
      footer={!wide && buttons}
    >
      <div className="stack">
        {isPaid && (
          <NoteCard
            header="Note"
            content="Your payment was made, but not confirmed yet. Pay Now will confirm it: you will not pay again."
          />
        )}
        {loadAgain && <TryAgain load={loadAgain} />}
        <div className="field-list">
          {fields.map(field => {
            // The cast holds as long as each name in PaymentDetailsFields is also a key of
            // paymentDetails. The compiler won't notice one that isn't.
            const value = details[field.name as keyof PaymentDetails];
            // Until the registration is there, empty fields show no error, though isRight already
            // counts them and holds Pay Now back.
            const error = waits ? undefined : findError(field, details);
            return (
              <TextField
                key={field.name}
                label={field.label}
                value={typeof value === 'number' ? inRupees(value) : value}
                errors={error && t(error.message)}
                readOnly
              />
            );
          })}
          {isReport && (
            <div>
              <TextField label="Amount *" value={inRupees(details.amount)} readOnly />
              <p className="muted small">{t('Amount Including GST')}</p>
            </div>
          )}
        </div>
        {wide && <div className="button-row payment-buttons">{buttons}</div>}
      </div>
    </Page>
  );
}
