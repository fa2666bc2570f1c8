import { useRef } from 'react';
import { go } from '../../core/address';
import { ask } from '../../core/http/ask';
import { paths } from '../../core/paths';
import { recordConsent, sendInsuranceOtp, verifyInsuranceOtp } from '../../core/requests/modules/insuranceConsent';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { useRecord } from '../../modules/record';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { OtpForm } from '../../ui/parts/otp/OtpForm';
import { OtpSent } from '../../ui/parts/otp/OtpSent';
import { useEnter } from '../../ui/screens/ScreenStack';
import { applicationInHand } from '../applicationInHand';
import { reloadApplication } from '../reloadApplication';
import { consentMobile } from './shareConsent';

/** The customer reads his code out to the agent: that is his consent. */
export default function InsurerOtpVerificationScreen() {
  const application = useRecord(applicationInHand);
  const { applicationId } = application.applicationMaster;
  const mobileNumber = consentMobile(application);
  const verified = useRef('');

  const send = () => void ask(sendInsuranceOtp, { data: { mobileNumber, applicationId }, loader: false });
  useEnter(send);

  const verify = async (otp: string) => {
    // Where only a later step failed, the code is used up and still good.
    if (verified.current !== otp && !(await ask(verifyInsuranceOtp, { data: { otp, mobileNumber, applicationId } })))
      return 'wrong';
    verified.current = otp;
    const consent = {
      applicationId,
      statusId: InsuranceLeadStatusIds.APPLICATION_FULFILLMENT,
      veribymoboremail: 'mobile',
    };
    if (!(await ask(recordConsent, { data: consent })) || !(await reloadApplication())) return 'wrong';
    go(paths.insuranceDocumentUpload);
  };

  return (
    <Page header={<PageHeader name="OTP Verification" backButton needArrow needArrowOnClick={() => go(paths.leads)} />}>
      <div className="stack">
        <OtpSent mobile={mobileNumber} />
        <OtpForm onVerify={verify} onResend={send} wait={119} hint="Please Enter OTP" />
      </div>
    </Page>
  );
}
