import { type FormEvent, type ReactNode, useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { nextSmsCode } from '../../../core/device/sms';
import { useT } from '../../../core/text/text';
import { CooldownButton } from '../../kit/buttons/CooldownButton';
import { ResendOtpTimer } from '../../kit/buttons/ResendOtpTimer';
import { OtpBoxes } from '../../kit/fields/OtpBoxes';
import './OtpForm.css';

interface OtpFormProps {
  length?: 4 | 6;
  /**
   * Gets a complete code. The answer "wrong" marks the boxes, "again" empties them; whatever else it leads to is the caller's.
   */
  onVerify: (code: string) => Promise<unknown>;
  /** Left out where no other code can be sent. */
  onResend?: () => void;
  /** The seconds until another code can be sent. */
  wait?: number;
  /** Where the phone lets the app read it, the SMS fills the boxes. */
  readsSms?: true;
  /** Only a whole code can be verified, and a wrong one goes. */
  startsOver?: true;
  /** What the boxes ask for from the start, and again after a wrong code, which stays to be mended. */
  hint?: string;
  /** A right code was given before, and only what follows it has failed: that is tried again without another code. */
  needsNoCode?: boolean;
  /** Stands between the button and the offer of another code. */
  children?: ReactNode;
}

/** Takes the one-time password that an SMS brought. A new `key` starts it anew, for a code that was sent unasked. */
export function OtpForm(props: OtpFormProps) {
  const { length = 4, onVerify, onResend, wait = 60, readsSms, startsOver, hint, needsNoCode, children } = props;
  const t = useT();
  const firstBox = useRef<HTMLInputElement>(null);
  const [code, setCode] = useState('');
  const [error, setError] = useState(hint ?? '');
  const isComplete = needsNoCode || code.length === length;

  useEffect(() => firstBox.current?.focus(), []);

  const change = (next: string) => {
    setCode(next);
    setError('');
  };

  useEffect(() => {
    let here = true;
    if (readsSms) nextSmsCode(length).then(found => found && here && setCode(found));
    return () => {
      here = false;
    };
  }, [readsSms, length]);

  const empty = () => {
    flushSync(() => change(''));
    firstBox.current?.focus();
  };

  const verify = async (event: FormEvent) => {
    event.preventDefault();
    if (!isComplete) {
      setError('Please Enter OTP');
      return firstBox.current?.focus();
    }
    const answer = await onVerify(code);
    if (answer === 'again') return empty();
    if (answer !== 'wrong') return;
    // The focus goes to the first of the empty boxes.
    if (startsOver) flushSync(() => setCode(''));
    setError(hint ?? 'Please Enter Valid OTP');
    firstBox.current?.focus();
  };

  const resend = () => {
    empty();
    onResend?.();
  };

  // A wait of one minute counts in seconds.
  const minutes = Math.ceil(wait / 60) - 1;
  return (
    <form className="otp-form stack" onSubmit={verify} noValidate>
      <OtpBoxes length={length} value={code} onChange={change} errors={error && t(error)} ref={firstBox} />
      <CooldownButton type="submit" expand="block" title="Verify" disabled={startsOver && !isComplete} />
      {children}
      {onResend && (
        // Its own key: the wait would begin anew once something comes to stand above it.
        <p key="resend">
          {t('Didn’t receive OTP?')}{' '}
          <ResendOtpTimer
            minutes={minutes}
            seconds={wait - minutes * 60}
            text="Resend OTP in"
            buttonText="Resend OTP"
            onResend={resend}
          />
        </p>
      )}
    </form>
  );
}
