/*
 * Counts down a wait, then swaps the countdown for a button that calls onResend and starts the
 * wait again. The time left is derived from a start moment and the seconds passed since.
 */
import { useEffect, useState } from 'react';
import { useT } from '../../../core/text/text';
import './ResendOtpTimer.css';

interface ResendOtpTimerProps {
  minutes?: number;
  seconds?: number;
  text?: string;
  buttonText?: string;
  onResend: () => void;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Offers another one-time password after a wait. It follows the clock, also while the user looks for the SMS. */
export function ResendOtpTimer(props: ResendOtpTimerProps) {
  const { minutes = 0, seconds = 30, text = 'Resend otp in', buttonText = 'Resend', onResend } = props;
  const t = useT();
  const wait = minutes * 60 + seconds;
  const [start, setStart] = useState(Date.now);
  const [passed, setPassed] = useState(0);
  // A late tick can overshoot: 45 seconds passed of a wait of 30 gives 0, not -15.
  const left = Math.max(0, wait - passed);
  const waiting = left > 0;

  // Depends on waiting, not on left, so one interval serves the whole wait and is cleared when it
  // ends.
  useEffect(() => {
    if (!waiting) return;
    const timer = setInterval(() => setPassed(Math.round((Date.now() - start) / 1000)), 1000);
    return () => clearInterval(timer);
  }, [start, waiting]);

  // Setting passed to 0 makes waiting true again, which starts a new interval. The result of
  // onResend is not awaited.
  const resend = () => {
    setStart(Date.now());
    setPassed(0);
    onResend();
  };

  // A wait of 60 seconds begins as 00:60.
  const shownMinutes = Math.min(minutes, Math.floor(left / 60));
  return (
    <span className="resend-timer">
      {waiting ? (
        <span role="timer">
          {t(text)} {twoDigits(shownMinutes)}:{twoDigits(left - shownMinutes * 60)}
        </span>
      ) : (
        <button type="button" className="plain link" onClick={resend}>
          {t(buttonText)}
        </button>
      )}
    </span>
  );
}
