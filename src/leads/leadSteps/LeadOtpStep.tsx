/*
 * Sends the customer a code, checks it, and leads on to the credit report or to the choice of a
 * report. The lead in the store drives it: `isNewLead` decides whether a first code goes out from
 * here, and `updateLeadProcess` starts the step afresh. A confirmed code goes on to `openReport`,
 * unless the score type is `BOTH`: then the store is patched with `choiceStep` and no address
 * changes.
 */
import { useEffect, useEffectEvent } from 'react';
import { go, whileHere } from '../../core/address';
import { ask, askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { choiceStep, findScoreType, isAgainstSecurities, productOf, sendOtp } from '../../core/lead/toReport';
import { paths } from '../../core/paths';
import { getEquifaxReport, verifyLeadOtp } from '../../core/requests/bureau';
import { patchLeadFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { ScoreType } from '../../core/tables/bureau';
import { Page } from '../../ui/kit/page/Page';
import { EquifaxOtpForm } from '../../ui/parts/otp/CustomerOtpForms';
import { usePageReport } from '../../ui/screens/usePageReport';

/** The customer's consent to an Equifax report. */
export function LeadOtpStep() {
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const { leadId, leadMobile } = lead;
  usePageReport('lead_creation_otp_page');

  const send = (again: boolean) => void dispatch(sendOtp('existingLeadIntegrationBureau', again));

  // A new lead's customer has got his code from the step before.
  const sendFirst = useEffectEvent(() => {
    // Compared with `false` on purpose: while `isNewLead` is undefined no code goes out. As an
    // effect event it reads the latest lead without making the effect run again at each change of
    // it.
    if (lead.isNewLead === false) send(false);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the number rises when the lead is taken up again
  useEffect(() => sendFirst(), [lead.updateLeadProcess]);

  const openReport = async () => {
    dispatch(patchLeadFlow({ reSendCibilOtp: true }));
    // Only a loan against securities has its report fetched here; the others go straight to the
    // report page. `replace` keeps the used OTP step out of the way back.
    if (!isAgainstSecurities(lead)) return go(paths.leadBureauReport, { replace: true });
    const data = { lead_type: 'Lead', lead_id: leadId, mobile_no: leadMobile };
    // Any reply but `SUCCESS`, a missing one included, leads to the report page. If `whileHere`
    // yields nothing, the address stays as it is.
    const next = await whileHere(
      ask(getEquifaxReport, { param: url`${leadId}`, data, refusals: true }).then(reply =>
        reply?.code === 'SUCCESS' ? paths.custodianSelection : paths.leadBureauReport,
      ),
    );
    if (next) go(next, { replace: true });
  };

  const verify = async (otp: string) => {
    // The type is found before the code is sent for checking, so without a type, or with `CBIL`,
    // no verification request is made.
    const type = await dispatch(findScoreType());
    if (!type || type === ScoreType.CBIL) return;
    const data = {
      mobile: leadMobile,
      otp,
      source_location: 'lenderIntegrationBureau',
      id: leadId,
      ...productOf(lead),
    };
    const reply = await askHere(verifyLeadOtp, { data, refusals: true });
    if (!reply) return;
    // Only a reply with another code tells the form `wrong`. A missing reply ends one line earlier
    // and says nothing about the code.
    if (reply.code !== 'VERIFICATION_SUCCESSFUL') return 'wrong';
    if (type !== ScoreType.BOTH) return openReport();
    dispatch(patchLeadFlow(choiceStep));
  };

  // The form's key is the number the effect watches, so a lead taken up again gets a fresh form
  // together with its new code.
  return (
    <Page>
      <EquifaxOtpForm
        key={lead.updateLeadProcess}
        header="Note"
        mobile={leadMobile}
        onVerify={verify}
        onResend={() => send(true)}
      />
    </Page>
  );
}
