/*
 * Shows two rows of OTP boxes, one empty and one partly filled, and a resend timer whose button
 * raises the count of codes sent.
 */
import { useState } from 'react';
import { ResendOtpTimer } from '../../../ui/kit/buttons/ResendOtpTimer';
import { OtpBoxes } from '../../../ui/kit/fields/OtpBoxes';

export default function OneTimePassword() {
  const [code, setCode] = useState('');
  // Five of six digits, so the error shows from the start and goes with the sixth.
  const [long, setLong] = useState('12345');
  // Starts at 1, counting the code sent before any resend.
  const [sent, setSent] = useState(1);
  return (
    <>
      <OtpBoxes value={code} onChange={setCode} />
      <p>
        Code: {code} {code.length === 4 && '(complete)'}
      </p>
      <OtpBoxes length={6} value={long} onChange={setLong} errors={long.length < 6 ? 'Please Enter OTP' : ''} />
      <p>
        Didn’t receive OTP?{' '}
        <ResendOtpTimer seconds={60} text="Resend OTP in" buttonText="Resend OTP" onResend={() => setSent(sent + 1)} />
      </p>
      <p>Sent: {sent}</p>
    </>
  );
}
