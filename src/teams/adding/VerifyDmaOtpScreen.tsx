/*
 * Checks the code that was sent to the partner's phone and chooses the next page from the server's
 * reply. `verify` either opens the registration, asks for the code again, sends a blacklisted
 * partner to the approval page or waits briefly and returns to the teams page. The mobile number
 * ties it all together: it comes from the page before or from the store, and goes into the check,
 * the resend and the way back.
 */
import { useState } from 'react';
import { go, returnTo } from '../../core/address';
import { smsHash } from '../../core/device/sms';
import { ask, askHere } from '../../core/http/ask';
import { paths } from '../../core/paths';
import { sendNewDmaOtp, verifyNewDmaOtp } from '../../core/requests/invitations';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { openDma } from '../../core/store/users';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { maskMobile } from '../../core/text/mobile';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { OtpForm } from '../../ui/parts/otp/OtpForm';
import { useGiven } from '../../ui/screens/ScreenStack';
import { useAfter } from '../../ui/screens/useAfter';
import { useExitWithout } from '../../ui/screens/useExitWithout';
import { usePageReport } from '../../ui/screens/usePageReport';
import './adding.css';

/** The partner reads out the code that he got, and his registration can begin. */
export default function VerifyDmaOtpScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { userMobile } = useGiven<{ userMobile?: string }>();
  const inHand = useAppSelector(state => textOf(state.users.dmaFlow?.dmaMobile));
  // The number handed over wins; the one in the store fills in when the page was opened without
  // it. `inHand` is always a text, so without either the number is empty and `useExitWithout` has
  // its reason to leave for the first step.
  const mobile = userMobile ?? inHand;
  // Once true it stays true: it starts the delay of 500 ms below, after which the page is left.
  const [isWaiting, setWaiting] = useState(false);
  usePageReport('add_DMA_otp_page');
  useExitWithout(mobile, paths.addDma);
  // The user gets the time to read that a business head has to decide first.
  useAfter(500, () => returnTo(paths.teams), isWaiting);

  const verify = async (otp: string) => {
    const { uuid, device_info } = store.getState().app;
    // A device without a `uuid` sends 'err' in its place, so the field is never empty.
    const data = { mobile: Number(mobile), otp, platform: device_info?.platform, device_id: uuid || 'err' };
    const reply = await askHere(verifyNewDmaOtp, { data, refusals: true });
    if (!reply) return;
    const { status, status_code, id, user, Is_blacklisted } = reply;
    // The number in the reply is preferred to the typed one. The same pair is used in both
    // branches that open the partner.
    const partner = { dmaId: id, dmaMobile: reply.mobile ?? mobile };
    if (status) {
      dispatch(openDma({ ...partner, isMobileBlacklisted: false }));
      return go(paths.registerYourself, { replace: true });
    }
    // 'again' is the result handed to `OtpForm` through `onVerify`; the other branches return
    // nothing.
    if (status_code === 400) return 'again';
    if (status_code !== 500) return;
    // Comes before the look at `Is_blacklisted`: a reply with status code 500 that has both ends
    // in the short wait, not on the approval page.
    if (textOf(user?.status) === DmaStatus.BLACKLISTED) return setWaiting(true);
    if (!Is_blacklisted) return;
    // The flags have to be in the store before the move, because the approval page shows its form
    // only where `Is_blacklisted` is set.
    dispatch(openDma({ ...partner, Is_blacklisted, isMobileBlacklisted: Is_blacklisted }));
    go(paths.blacklistedDmaApproval, { replace: true });
  };

  // Sends the same request as the first step, but with `reLogin` true, and asks for the SMS hash
  // afresh. The result goes back to `OtpForm`.
  const resend = async () =>
    ask(sendNewDmaOtp, { data: { mobile: Number(mobile), reLogin: true, sms_hc: (await smsHash()) ?? '' } });

  return (
    <Page header={<PageHeader name="Add DMA" back />}>
      <div className="stack">
        <p className="adding-band">{t("Verify DMA's Mobile Number")}</p>
        <p className="muted">
          {t('Enter the OTP we have sent on your')}
          <br />
          {t('Mobile No.')} {maskMobile(mobile)}.{' '}
          <button
            type="button"
            className="plain link"
            onClick={() => go(paths.addDma, { replace: true, state: { userMobile: mobile } })}
          >
            <b>{t('Change Number')}</b>
          </button>
        </p>
        <OtpForm readsSms wait={59} onVerify={verify} onResend={resend} />
      </div>
    </Page>
  );
}
