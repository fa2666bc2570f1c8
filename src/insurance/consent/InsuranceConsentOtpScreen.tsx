/*
 * Turns the code that a customer types into a recorded consent. Two requests follow each other:
 * the code is verified, then `giveConsent` sets the application's status, and only after both does
 * the success page open. Application and mobile are taken from the address, where the terms page
 * has put them.
 */
import { useState } from 'react';
import { go, thenHere } from '../../core/address';
import { ask, askHere } from '../../core/http/ask';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import { giveConsent, sendConsentOtp, verifyConsentOtp } from '../../core/requests/modules/insuranceConsent';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { ProductTypeIds } from '../../core/tables/products';
import { t } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Page } from '../../ui/kit/page/Page';
import { CustomerHeader } from '../../ui/parts/CustomerHeader';
import { OtpForm } from '../../ui/parts/otp/OtpForm';
import { OtpSent } from '../../ui/parts/otp/OtpSent';
import { useHere } from '../../ui/screens/ScreenStack';

const tell = (message?: string) => showToast({ type: 'success', message: t(textOf(message)), isDismiss: true });

/** With the code that he got, the customer consents to his application. */
export default function InsuranceConsentOtpScreen() {
  const { applicationId, mobile: mobileNumber } = useHere().params;
  /** What the server said of a right code. It is used up, so the consent alone is still to be put on record. */
  const [verified, setVerified] = useState<{ message?: string }>();

  const resend = async () => {
    if (await askHere(sendConsentOtp, { data: { mobileNumber, applicationId } }))
      tell('An OTP has been sent to your mobile number.');
  };

  const verify = async (otp: string) => {
    // On a second try after `giveConsent` failed, the kept answer is used and no code is sent to
    // the server.
    const proof =
      verified ?? (await askHere(verifyConsentOtp, { data: { ...about, applicationId, mobileNumber, otp } }));
    // Nothing is kept of a wrong code, so the next one is verified afresh.
    if (!proof) return 'again';
    setVerified(proof);
    const consent = {
      applicationId,
      statusId: InsuranceLeadStatusIds.APPLICATION_FULFILLMENT,
      veribymoboremail: 'sms',
    };
    // Replacing this page keeps a step back from returning to a code that is used up.
    const next = () => go(paths.insuranceConsentSuccess, { replace: true });
    if (!(await thenHere(ask(giveConsent, { data: consent }), next))) return 'again';
    // The words are those of the verification, but they are held back until the consent itself is
    // on record.
    tell(proof.message);
  };

  return (
    <Page header={<CustomerHeader />}>
      <div className="stack">
        <OtpSent mobile={mobileNumber} />
        <OtpForm onVerify={verify} onResend={resend} wait={59} readsSms startsOver needsNoCode={Boolean(verified)} />
      </div>
    </Page>
  );
}

const about = { product_id: String(ProductTypeIds.INSURANCE), sub_product_id: 'Insurance', cust_yn: 1 };
