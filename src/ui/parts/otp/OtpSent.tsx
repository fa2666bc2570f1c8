/*
 * Tells the user in a heading and one sentence that an OTP was sent, passing the mobile number
 * through `maskMobile` before it is shown.
 */
import type { Id } from '../../../core/records/common';
import { maskMobile } from '../../../core/text/mobile';
import { useT } from '../../../core/text/text';

/** Says to which mobile the code went. */
export function OtpSent({ mobile }: { mobile?: Id }) {
  const t = useT();
  return (
    <div>
      <h2>{t('We have sent you an OTP')}</h2>
      <p>
        {t('Please enter the OTP sent on your')}
        <br />
        {t('Mobile No.')} {maskMobile(mobile)}.
      </p>
    </div>
  );
}
