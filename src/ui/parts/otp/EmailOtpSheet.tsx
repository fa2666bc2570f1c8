import { type FormEvent, type ReactNode, useRef, useState } from 'react';
import { askHere } from '../../../core/http/ask';
import { sendEmailOtp, verifyEmailOtp } from '../../../core/requests/registration';
import { useAppDispatch } from '../../../core/store/store';
import { useT } from '../../../core/text/text';
import { CooldownButton } from '../../kit/buttons/CooldownButton';
import { ResendOtpTimer } from '../../kit/buttons/ResendOtpTimer';
import { OtpBoxes } from '../../kit/fields/OtpBoxes';
import { PlainSheet } from '../../kit/sheets/PlainSheet';

interface EmailOtpSheetProps {
  isOpen: boolean;
  /** The cross, and whatever else begins to close the sheet. */
  close: () => void;
  email: string;
  /** Whose address it is: goes with every request. */
  owner: { id?: number | string; pan?: string; type?: string; userExists?: true };
  /** The kind of the address, where only the verification names it. */
  verifyAs?: string;
  onVerified: () => void;
  /** Stands above the boxes: by default, where the code was sent. */
  children?: ReactNode;
  /** Stands below the button. */
  note?: ReactNode;
}

/** Verifies an e-mail address by the code that was sent to it. */
export function EmailOtpSheet({ isOpen, close, ...code }: EmailOtpSheetProps) {
  return (
    <PlainSheet isOpen={isOpen} close={close}>
      <EmailOtp {...code} />
    </PlainSheet>
  );
}

function EmailOtp({
  email,
  owner,
  verifyAs,
  onVerified,
  children,
  note,
}: Omit<EmailOtpSheetProps, 'isOpen' | 'close'>) {
  const t = useT();
  const dispatch = useAppDispatch();
  const firstBox = useRef<HTMLInputElement>(null);
  const [otp, setOtp] = useState('');
  const [wrong, setWrong] = useState(false);

  const change = (next: string) => {
    setOtp(next);
    setWrong(false);
  };

  const verify = async (event: FormEvent) => {
    event.preventDefault();
    const data = { ...owner, email, otp, type: verifyAs ?? owner.type };
    const reply = await askHere(verifyEmailOtp, { data, refusals: true });
    // Without an answer the code may well be right.
    if (!reply) return;
    setOtp('');
    setWrong(!reply.status);
    if (reply.status) onVerified();
    else firstBox.current?.focus();
  };

  return (
    <form className="stack" onSubmit={verify} noValidate>
      {children ?? (
        <>
          <h2>{t('We have sent you an OTP')}</h2>
          <p>
            {t('Please enter the OTP sent on your')}
            <br />
            {t('Email ID :')} {email}
          </p>
        </>
      )}
      <OtpBoxes
        value={otp}
        onChange={change}
        errors={wrong ? t('Please Enter Valid OTP') : undefined}
        firstFocus={!children}
        ref={firstBox}
      />
      <CooldownButton type="submit" expand="block" title={t('Verify')} disabled={otp.length < 4} />
      {note}
      <p>
        {t('Didn’t receive OTP?')}{' '}
        <ResendOtpTimer
          seconds={59}
          text="Resend OTP in"
          buttonText="Resend OTP"
          onResend={() => dispatch(sendEmailOtp({ data: { ...owner, email, retry: true } }))}
        />
      </p>
    </form>
  );
}
