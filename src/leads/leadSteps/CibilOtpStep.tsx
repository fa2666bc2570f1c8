import { go } from '../../core/address';
import { ask } from '../../core/http/ask';
import { sendCibilOtp } from '../../core/lead/toReport';
import { paths } from '../../core/paths';
import { verifyCibilOtp } from '../../core/requests/bureau';
import { patchLeadFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { maskEmail } from '../../core/text/words';
import { Page } from '../../ui/kit/page/Page';
import { PoweredByCibil } from '../../ui/parts/leads/PoweredByCibil';
import { OtpForm } from '../../ui/parts/otp/OtpForm';

/** The code that confirms the customer's consent to a CIBIL report. */
export function CibilOtpStep() {
  const t = useT();
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const { leadId, leadMobile = '', leadEmail = '', cbilResponse, reSendCibilOtp } = lead;

  const verify = async (otp: string) => {
    const data = { lead_id: leadId, ...cbilResponse, otp };
    if (!(await ask(verifyCibilOtp, { data }))) return;
    go(paths.leadBureauReport, { replace: true });
    dispatch(patchLeadFlow({ needCibil: true }));
  };

  return (
    <Page>
      <div className="stack">
        <p>
          {t('The One Time Password is sent to Mobile Number')} {String(leadMobile).slice(0, 4)}******{' '}
          {t('and Email ID')} {maskEmail(leadEmail)}. {t('Please enter the One Time Password')}
        </p>
        <OtpForm
          length={6}
          onVerify={verify}
          onResend={reSendCibilOtp ? undefined : () => dispatch(sendCibilOtp(true))}
        />
        <PoweredByCibil />
      </div>
    </Page>
  );
}
