/*
 * Takes the customer through the codes of a credit check on a single page. The `type` of the check
 * in the store picks the form, and the forms dispatch actions from `bureauCheck` for verifying,
 * resending or choosing CIBIL. Since the type is read through a selector, a change of it swaps the
 * form in place, without navigation. `CheckInHand` wraps them all and gets the lead's id, or
 * undefined once the report is paid.
 */
import { go } from '../../core/address';
import { askHere } from '../../core/http/ask';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import type { BureauCheck } from '../../core/records/bureau';
import { loginUser } from '../../core/requests/session';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { useWide } from '../../ui/kit/useWide';
import { CibilQuestion } from '../../ui/parts/leads/CibilQuestion';
import { CibilOtpForm, EquifaxOtpForm } from '../../ui/parts/otp/CustomerOtpForms';
import { OtpForm } from '../../ui/parts/otp/OtpForm';
import {
  checkIn,
  resendCibilCode,
  resendLeadCode,
  verifyCibil,
  verifyLead,
  withCibil,
  withoutCibil,
} from './bureauCheck';
import { CheckInHand, checkStart } from './CheckInHand';

const title = 'OTP Verification';

/** The codes of a credit check: first for the Equifax report, then for CIBIL's. The check says what is asked for. */
export default function BureauOtpScreen() {
  const type = useAppSelector(state => checkIn(state).type);
  // The code of a paid report is used up: whoever steps back from there is led to the check's beginning.
  const leadId = useAppSelector(state => (checkIn(state).isPaid ? undefined : checkIn(state).leadId));
  return (
    <CheckInHand id={leadId}>
      <Code type={type} />
    </CheckInHand>
  );
}

/**
 * Any type not named here, a missing one included, ends in `OtherCode`.
 */
function Code({ type }: Pick<BureauCheck, 'type'>) {
  if (type === 'VERIFY_LEAD') return <LeadCode />;
  if (type === 'CHOOSE_CIBIL') return <CibilChoice />;
  return type === 'VERIFY_CIBIL_OTP' ? <CibilCode /> : <OtherCode />;
}

/**
 * One element serves both the lead's code and the CIBIL choice. It is built when the module loads,
 * so the store has to be read inside the click handler: read outside, it would fix the starting
 * page of whatever check was in hand at load time.
 */
const leadHeader = <PageHeader name={title} back={() => go(checkStart(store.getState()))} />;

function LeadCode() {
  const dispatch = useAppDispatch();
  const mobile = useAppSelector(state => checkIn(state).leadMobile);
  return (
    <Page header={leadHeader}>
      <EquifaxOtpForm
        header="Important"
        mobile={mobile}
        onVerify={otp => dispatch(verifyLead(otp))}
        onResend={() => dispatch(resendLeadCode())}
      />
    </Page>
  );
}

/**
 * Neither button is tied to a code: one dispatches `withoutCibil`, the other `withCibil`.
 */
function CibilChoice() {
  const dispatch = useAppDispatch();
  const wide = useWide();
  const buttons = (
    <>
      <CooldownButton fill="outline" title="Skip CIBIL" onClick={() => dispatch(withoutCibil())} />
      <CooldownButton title="Request Consent For CIBIL" onClick={() => dispatch(withCibil())} />
    </>
  );
  // The same buttons are placed once: inside the question on a wide window, in the page's footer
  // on a narrow one. The other place gets false, which renders nothing.
  return (
    <Page header={leadHeader} footer={!wide && buttons}>
      <CibilQuestion>{wide && buttons}</CibilQuestion>
    </Page>
  );
}

/**
 * The header offers close where the other steps offer back. Closing replaces the history entry, so
 * the browser's back button does not return to this form.
 */
function CibilCode() {
  const dispatch = useAppDispatch();
  // The fallback object keeps the page rendering when no check is in the store: all three values
  // are then undefined. `reSendCibilOtp` works as a mark that a resend has been used: once it is
  // truthy, `onResend` is undefined and the form has no resend to call.
  const { leadMobile, checkScoreBody, reSendCibilOtp } =
    useAppSelector(state => state.lead.leadBureauCustomerData) ?? {};
  return (
    <Page header={<PageHeader name={title} close={() => go(paths.addBureauScore, { replace: true })} />}>
      <CibilOtpForm
        mobile={leadMobile}
        email={checkScoreBody?.email}
        onVerify={otp => dispatch(verifyCibil(otp))}
        onResend={reSendCibilOtp ? undefined : () => dispatch(resendCibilCode())}
      />
    </Page>
  );
}

/** A check that says nothing of its code: none can be verified. */
function OtherCode() {
  const t = useT();
  const mobile = useAppSelector(state => checkIn(state).leadMobile);
  // Asks for a new code through the login request, with the customer's number in place of a
  // user's. The toast depends on the code `SIGNIN_SUCCESS`; with any other reply this function
  // shows nothing itself.
  const resend = async () => {
    const reply = await askHere(loginUser, { data: { mobile: Number(mobile) }, refusals: true });
    if (reply?.code === 'SIGNIN_SUCCESS') showToast({ type: 'success', message: t('OTP Resent') });
  };
  // `onVerify` resolves without sending anything, so a typed code changes nothing in the store.
  // Resending needs a mobile number: without one, `Number(undefined)` would put NaN in the
  // request, so the handler is left out.
  return (
    <Page header={<PageHeader name={title} />}>
      <div className="stack">
        <p className="muted">
          {t(
            'Please enter the OTP on the request screen to complete the authententication, We have sent on mobile no.',
          )}
        </p>
        <OtpForm onVerify={async () => undefined} onResend={mobile ? resend : undefined} />
      </div>
    </Page>
  );
}
