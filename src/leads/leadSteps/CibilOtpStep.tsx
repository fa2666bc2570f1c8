/*
 * Takes the code sent to the customer and has the server check it against the lead. A reply to the
 * check opens the bureau report in place of this step; without one the user stays on the form.
 */
import { go } from '../../core/address';
import { askHere } from '../../core/http/ask';
import { sendCibilOtp } from '../../core/lead/toReport';
import { paths } from '../../core/paths';
import { verifyCibilOtp } from '../../core/requests/bureau';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { Page } from '../../ui/kit/page/Page';
import { CibilOtpForm } from '../../ui/parts/otp/CustomerOtpForms';
import { usePageReport } from '../../ui/screens/usePageReport';

/** The code that confirms the customer's consent to a CIBIL report. */
export function CibilOtpStep() {
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  // Once reSendCibilOtp is set, the form gets no handler for resending.
  const { leadId, leadMobile, leadEmail, cbilResponse, reSendCibilOtp } = lead;
  usePageReport('lead_creation_otp_page');

  const verify = async (otp: string) => {
    // The code comes last so that no field of the same name in cbilResponse can replace what was
    // typed.
    const data = { lead_id: leadId, ...cbilResponse, otp };
    if (await askHere(verifyCibilOtp, { data })) go(paths.leadBureauReport, { replace: true });
  };

  return (
    <Page>
      <CibilOtpForm
        mobile={leadMobile}
        email={leadEmail}
        onVerify={verify}
        onResend={reSendCibilOtp ? undefined : () => dispatch(sendCibilOtp(true))}
      />
    </Page>
  );
}
