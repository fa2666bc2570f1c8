import { returnTo, whileHere } from '../../core/address';
import { askHere } from '../../core/http/ask';
import { productOf, sendOtp } from '../../core/lead/toReport';
import { paths } from '../../core/paths';
import { verifyLeadOtp } from '../../core/requests/bureau';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { OtpForm } from '../../ui/parts/otp/OtpForm';
import { OtpSent } from '../../ui/parts/otp/OtpSent';
import { useEnter } from '../../ui/screens/ScreenStack';
import { openNext } from '../hub/openStage';

/** With the code that he got, a customer lets the lender have his data for one application. */
export default function LenderOtpVerificationScreen() {
  const dispatch = useAppDispatch();
  const { leadFlowData: lead = {}, selectedLender } = useAppSelector(state => state.lead);
  const { id: lead_app_id, lender_name: lender } = selectedLender?.[0] ?? {};
  const send = (again: boolean) => dispatch(sendOtp('verifyLenderOtp', again, lender));
  useEnter(() => {
    send(false);
  });

  const verify = async (otp: string) => {
    const data = {
      mobile: lead.leadMobile,
      otp,
      lender,
      lead_app_id,
      source_location: 'lenderIntegrationBureau',
      id: lead.leadId,
      ...productOf(lead),
    };
    const reply = await askHere(verifyLeadOtp, { data, refusals: true });
    // Without an answer the code may well be right.
    if (!reply) return;
    if (reply.code !== 'VERIFICATION_SUCCESSFUL') return 'wrong';
    // The code is used up: what could not be opened now, the hub opens later.
    if ((await whileHere(dispatch(openNext('afterCode')))) === false) returnTo(paths.lenderSpecificInfo);
  };

  return (
    <Page header={<PageHeader name="OTP Verification" back />}>
      <div className="stack">
        <OtpSent mobile={lead.leadMobile} />
        <OtpForm wait={59} onVerify={verify} onResend={() => send(true)} />
      </div>
    </Page>
  );
}
