/*
 * Asks the user to verify the firm's or his own email address by OTP, one sheet at a time. The
 * selector names the address that is due, and the prompt decides from the current path whether its
 * sheet opens. Each sheet sends the OTP, and a success is written to the store, from which the
 * selector reads again. Closing a sheet leads to the sign-out dialog instead.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { place } from '../core/address';
import { useSignal } from '../core/base/signal';
import { paths } from '../core/paths';
import { sendEmailOtp } from '../core/requests/registration';
import { useAppDispatch, useAppSelector } from '../core/store/store';
import { updateEmailVerification } from '../core/store/users';
import { useT } from '../core/text/text';
import { TextField } from '../ui/kit/fields/TextField';
import { SignOutDialog } from '../ui/parts/dashboard/SignOutDialog';
import { EmailOtpSheet } from '../ui/parts/otp/EmailOtpSheet';
import { emailToVerify } from './emailToVerify';
import './EmailVerificationPrompt.css';

/** The prompt opens over the Home tab and then stays, wherever the user goes, until he verifies his addresses or signs out. */
export default function EmailVerificationPrompt() {
  const due = useAppSelector(emailToVerify);
  const atHome = useSignal(place).path === paths.home;
  const [open, setOpen] = useState<typeof due>();
  const [leaving, setLeaving] = useState(false);

  // Off the Home tab, only a sheet that is already open stays. If 'firm' is open and 'own' becomes
  // due on another screen, this gives undefined, and the second sheet waits for Home. Setting
  // state while drawing settles after one more pass, since next then equals open.
  const next = atHome || due === open ? due : undefined;
  if (next !== open) {
    setOpen(next);
    setLeaving(false);
  }

  // The sheet stays open beneath the dialog, so cancelling the sign-out brings the user back to
  // it.
  const leave = () => setLeaving(true);
  return (
    <>
      <EmailVerificationSheet whose="firm" isOpen={open === 'firm'} leave={leave} />
      <EmailVerificationSheet whose="own" isOpen={open === 'own'} leave={leave} />
      <SignOutDialog isOpen={leaving} close={() => setLeaving(false)} backdropDismiss={false} />
    </>
  );
}

interface SheetProps {
  whose: 'firm' | 'own';
  isOpen: boolean;
  leave: () => void;
}

function EmailVerificationSheet({ whose, isOpen, leave }: SheetProps) {
  const t = useT();
  const dispatch = useAppDispatch();
  const firm = whose === 'firm';
  const userId = useAppSelector(state => state.users.user_details?.id);
  const record = useAppSelector(state => state.users.homepage?.email_verification) ?? {};
  const stored = (firm ? record.firm_email : record.email) ?? '';
  const [typed, setTyped] = useState<string>();
  const [malformed, setMalformed] = useState(false);
  // An emptied field counts as typed: '' stays '' and does not fall back to the stored address.
  const email = typed ?? stored;
  const owner = { id: userId, userExists: true } as const;

  const send = () => dispatch(sendEmailOtp({ data: { ...owner, email } }));
  // As an effect event it reads the latest email without making it a dependency. The OTP goes out
  // when the sheet opens or the stored address changes, not at each keystroke; a typed address
  // waits for the link below.
  const sendUnasked = useEffectEvent(send);
  useEffect(() => {
    if (isOpen && stored) sendUnasked();
  }, [isOpen, stored]);

  const verified = () =>
    dispatch(updateEmailVerification(firm ? { is_firm_email_verified: true } : { is_email_verified: true }));

  return (
    <EmailOtpSheet
      isOpen={isOpen}
      // Called once the address is verified, too.
      close={() => isOpen && leave()}
      email={email}
      owner={owner}
      verifyAs={firm ? 'firm' : record.type}
      onVerified={verified}
      note={typed === undefined && stored && <p>{t('We have sent an OTP to the email ID provided above.')}</p>}
    >
      <h2>{t(firm ? 'Verify Your Firm Email' : 'Verify Your Email')}</h2>
      <p className="email-verification-reason">
        {t(
          'Check and verify your registered email address to proceed in the Vantisel App. Kindly update the email address if incorrect.',
        )}
        <br />
        {t('Email ID:')} {email}
      </p>
      <TextField
        type="email"
        autoComplete="email"
        placeholder="Enter your email"
        value={email}
        onChange={event => setTyped(event.target.value)}
        onBlur={() => setMalformed(!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email))}
        errors={malformed ? t('Please Enter valid Email ID') : undefined}
      />
      {typed !== undefined && (
        <button type="button" className="plain link email-verification-link" onClick={send}>
          {t('Click here to get an OTP')}
        </button>
      )}
    </EmailOtpSheet>
  );
}
