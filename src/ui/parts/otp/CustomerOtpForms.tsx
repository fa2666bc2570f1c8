/*
 * Two wrappers around `OtpForm` for the codes behind a customer's credit reports. Each tells where
 * the code went, with the contact details masked, and passes the verify and resend callbacks
 * through untouched. Checking the code is left to those callbacks.
 */
import type { ComponentProps } from 'react';
import type { Id } from '../../../core/records/common';
import { maskMobile } from '../../../core/text/mobile';
import { useT } from '../../../core/text/text';
import { maskEmail, textOf } from '../../../core/text/words';
import { NoteCard } from '../../kit/page/NoteCard';
import { PoweredByCibil } from '../leads/PoweredByCibil';
import { OtpForm } from './OtpForm';

/**
 * The callbacks take their types from `OtpForm` itself, so a change of its props shows up here at
 * compile time.
 */
interface CustomerOtpFormProps extends Pick<ComponentProps<typeof OtpForm>, 'onVerify' | 'onResend'> {
  /** The customer's number. */
  mobile?: Id;
}

/** The code that the customer got by SMS, for an Equifax report. */
export function EquifaxOtpForm({ mobile, header, ...form }: CustomerOtpFormProps & { header: string }) {
  const t = useT();
  return (
    <div className="stack">
      <NoteCard header={header} content="With this OTP Verification Equifax Bureau Report will be fetched." />
      <p className="muted">
        {t("Please enter the OTP we have sent to Lead's Mobile No.")} {maskMobile(mobile)}.
      </p>
      <OtpForm {...form} />
    </div>
  );
}

/** The code that confirms the customer's consent to a CIBIL report. */
export function CibilOtpForm({ mobile, email, ...form }: CustomerOtpFormProps & { email: unknown }) {
  // The mobile number keeps its first four digits, and six stars follow whatever its length:
  // 9876543210 reads 9876******. The code has six digits here, while the Equifax form leaves the
  // length to `OtpForm`.
  const t = useT();
  return (
    <div className="stack">
      <p>
        {t('The One Time Password is sent to Mobile Number')} {textOf(mobile).slice(0, 4)}****** {t('and Email ID')}{' '}
        {maskEmail(email)}. {t('Please enter the One Time Password')}
      </p>
      <OtpForm length={6} {...form} />
      <PoweredByCibil />
    </div>
  );
}
