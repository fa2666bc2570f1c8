/*
 * Checks the OTP that was sent to the number in the navigation state, and starts the session once
 * the server accepts it. The public IP address is fetched once on mount and kept in a ref, from
 * which it is read when the request body is built. A reply with a status leads to the report and
 * the session; the message of any other reply becomes the refusal shown inside the form. Asking
 * for another OTP clears that refusal first.
 */
import { useEffect, useRef, useState } from 'react';
import { go, whileHere } from '../core/address';
import { getPublicIp } from '../core/device/network';
import { askHere } from '../core/http/ask';
import { paths } from '../core/paths';
import { loginUser, verifyLoginOtp } from '../core/requests/session';
import { settings } from '../core/settings';
import { useAppDispatch } from '../core/store/store';
import { maskMobile } from '../core/text/mobile';
import { useT } from '../core/text/text';
import { OtpForm } from '../ui/parts/otp/OtpForm';
import { useGiven } from '../ui/screens/ScreenStack';
import { useExitWithout } from '../ui/screens/useExitWithout';
import { usePageReport } from '../ui/screens/usePageReport';
import { SignInPage } from './SignInPage';
import { reportVerifiedOtp } from './signInReports';
import { startSession } from './startSession';
import { verificationBody } from './verificationBody';

/**
 * The server's message is compared with this as a whole: with another wording the user would see
 * the message itself instead of the helpdesk's number.
 */
const rejected = 'Application of this DMA was Rejected earlier due to negative profile Due Diligence.';

export default function OtpVerificationScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  // The number came with the address: a reload keeps it, and no failed request can take it away.
  const { mobile = '' } = useGiven<{ mobile?: string }>();
  const [refusal, setRefusal] = useState('');
  // A ref, because nothing on the page shows the address. Until it arrives, or if fetching it
  // fails, the body is built with an empty one, so verification never waits for it.
  const ipAddress = useRef('');
  usePageReport('lead_creation_otp_page');

  // Opened without a number the page has nothing to verify, so the login page is given as the way
  // out.
  useExitWithout(mobile, paths.login);

  useEffect(() => {
    getPublicIp().then(
      ip => {
        ipAddress.current = ip;
      },
      failure => console.error('Failed to fetch IP address:', failure),
    );
  }, []);

  const verify = async (otp: string) => {
    // Building the body is asynchronous too, so it is wrapped together with the request: whileHere
    // then covers the whole wait.
    const check = async () => {
      const data = await verificationBody(mobile, otp, ipAddress.current);
      return askHere(verifyLoginOtp, { data, refusals: true });
    };
    // Whoever has stepped back meanwhile, to correct the number, must not be signed in with it.
    const reply = await whileHere(check());
    // No reply at all changes nothing: a refusal shown earlier stays.
    if (reply?.status) {
      reportVerifiedOtp();
      startSession(reply);
    } else if (reply) setRefusal(reply.message ?? '');
  };

  const resend = () => {
    setRefusal('');
    // The result isn't awaited or read here. Unlike the first request from the login page, this
    // one sets reLogin and carries no sms_hc.
    dispatch(loginUser({ data: { mobile: Number(mobile), reLogin: true } }));
  };

  return (
    <SignInPage>
      <div>
        <h2>{t('We have sent you an OTP')}</h2>
        <p>
          {t('Enter OTP sent on')} {maskMobile(mobile)}.{' '}
          <button
            type="button"
            className="plain link"
            onClick={() => go(paths.login, { replace: true, state: { userMobile: mobile } })}
          >
            <b>{t('Change Number')}</b>
          </button>
        </p>
      </div>
      <OtpForm onVerify={verify} onResend={resend}>
        {refusal && (
          <p role="alert" className="sign-in-refusal">
            {t('Note:')}{' '}
            {refusal === rejected
              ? `${t('For Login Access. kindly connect to our helpdesk')} ${settings.HELPDESK_PHONE_NUMBER}.`
              : t(refusal)}
          </p>
        )}
      </OtpForm>
    </SignInPage>
  );
}
