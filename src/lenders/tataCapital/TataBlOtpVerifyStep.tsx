/*
 * Has a code sent to the lead's mobile number and checks the one that the customer types. `send`
 * keeps the promise of the reply, not the reply, so `verify` can wait for a request still under
 * way and take the reference number from it. A code that the lender accepts moves the form to
 * step2.
 */
import { useRef } from 'react';
import { ask } from '../../core/http/ask';
import { sendLenderOtp, verifyLenderOtp } from '../../core/requests/lenders/shared';
import { useAppSelector } from '../../core/store/store';
import { OtpSent } from '../../ui/parts/otp/OtpSent';
import { CodePage } from '../CodePage';
import { aboutNow } from '../lenderForm';
import { moveLenderForm } from '../saveLenderForm';
import { code } from './businessLoan';

async function sendCode() {
  const { application, lead } = aboutNow();
  const data = {
    mobile_no: lead.leadMobile,
    lead_id: lead.leadId,
    lender_id: application.lender_id,
    lead_application_id: application.id,
    lender_name: code,
  };
  return (await ask(sendLenderOtp, { data }))?.data;
}

/** With the lender's code the customer agrees to his application. */
export function TataBlOtpVerifyStep() {
  const mobile = useAppSelector(state => state.lead.leadFlowData?.leadMobile);
  // The code that was sent last: an earlier one is good for nothing.
  const sent = useRef<ReturnType<typeof sendCode>>(undefined);
  const send = () => {
    sent.current = sendCode();
  };

  const verify = async (otp: string) => {
    // Without a reply there is no reference number to check against, so a new code is requested
    // instead.
    const known = await sent.current;
    if (!known) {
      send();
      return 'again';
    }
    // Read before the request: `moveLenderForm` compares this step with the current one once the
    // reply is here.
    const about = aboutNow();
    const { otpRefNo, lead_spf_detail_id } = known;
    const data = { otpRefNo, otp, step: 'step2', lead_spf_detail_id, lender_name: code };
    if (await ask(verifyLenderOtp, { data })) moveLenderForm(about, { step: 'step2', lead_spf_detail_id });
  };

  return (
    <CodePage send={send} verify={verify}>
      <OtpSent mobile={mobile} />
    </CodePage>
  );
}
