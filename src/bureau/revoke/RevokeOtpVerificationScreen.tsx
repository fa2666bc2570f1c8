/*
 * Sends a code to the customer's mobile on entering, verifies what he types, and then revokes the
 * consent. The id and form values come from the form screen before it. Verifying and revoking are
 * two requests, and a ref remembers the code that passed the first, so that a failure of the
 * second can be retried alone.
 */
import { useRef } from 'react';
import { go, thenHere } from '../../core/address';
import { ask, askHere } from '../../core/http/ask';
import { mishaps } from '../../core/http/client';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { revokeConsent, sendCommonOtp, verifyCommonOtp } from '../../core/requests/consentRevoke';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { NoteCard } from '../../ui/kit/page/NoteCard';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { OtpForm } from '../../ui/parts/otp/OtpForm';
import { OtpSent } from '../../ui/parts/otp/OtpSent';
import { useEnter, useGiven } from '../../ui/screens/ScreenStack';
import { RevokeMessagePanel } from './RevokeMessagePanel';
import { useRevokeLink } from './useRevokeLink';

interface Given {
  id?: string;
  data?: { mobile_no?: Id; pan_no?: string };
}

/** With the code that he got, the customer confirms that his consent is revoked. */
export default function RevokeOtpVerificationScreen() {
  const { id, data } = useGiven<Given>();
  // Both halves are needed: the id names the consent to revoke, and the data holds the mobile for
  // the code and the PAN for the last request. This check sits outside the inner component, so no
  // code is sent without them.
  if (!id || !data) return <RevokeMessagePanel message="Please open the link that we have sent you once more." />;
  return <Verification id={id} mobile={data.mobile_no} pan={data.pan_no} />;
}

function Verification({ id, mobile, pan }: { id: string; mobile?: Id; pan?: string }) {
  const t = useT();
  // Only the refusal is used here. It is undefined until a reply is in, so the page is already
  // shown while the check runs.
  const { refusal } = useRevokeLink(id);
  // A ref, since remembering the code needs no redraw and must outlast the single call.
  const verified = useRef('');

  const send = async () => {
    // No reply at all shows neither message below; a refusal shows the server's text, or a general
    // one if it sent none.
    const reply = await askHere(sendCommonOtp, { data: { mobile }, refusals: true });
    if (reply?.status) showToast({ type: 'success', message: t('An OTP has been sent to your mobile number.') });
    else if (reply) showToast({ type: 'error', message: t(textOf(reply.message) || mishaps.refused) });
  };
  useEnter(() => void send());

  // Say 1234 is accepted but revoking fails: entering 1234 again skips straight to revoking, while
  // 5678 would be verified first.
  const verify = async (otp: string) => {
    // Where only the last step failed, the code is used up and still good.
    if (verified.current !== otp) {
      const reply = await askHere(verifyCommonOtp, { data: { otp, mobile }, refusals: true });
      // A refused code gives 'wrong'; a missing reply is passed on as it is, so a failed
      // connection isn't reported as a wrong code.
      if (!reply?.status) return reply && 'wrong';
      verified.current = otp;
    }
    // The link's id goes into the path and the PAN into the body. Success replaces this page in
    // the history, so that going back doesn't return to a used code.
    const revoking = ask(revokeConsent, { param: url`/${id}`, data: { pan } });
    await thenHere(revoking, () => go(paths.revokeSuccess, { replace: true }));
  };

  // Stands below the hooks, which React needs to run in the same order on each render.
  if (refusal) return <RevokeMessagePanel message={refusal} />;
  return (
    <Page header={<PageHeader name="OTP Verification" />}>
      <div className="stack">
        <NoteCard header="Important Note">
          <b>{t('Please note that upon successful OTP verification:')}</b>
          <ul>
            <li>{t('Your consent provided for both CIBIL and Equifax will be revoked.')}</li>
            <li>
              {t(
                'In case you wish to apply for any product in the future, the entire process, including Bureau checks, will need to be repeated.',
              )}
            </li>
          </ul>
        </NoteCard>
        <OtpSent mobile={mobile} />
        <OtpForm onVerify={verify} onResend={send} wait={59} readsSms startsOver />
      </div>
    </Page>
  );
}
