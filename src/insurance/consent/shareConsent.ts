import { ask } from '../../core/http/ask';
import { insuranceAuth } from '../../core/http/moduleAuth';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import type { InsuranceApplication } from '../../core/records/insurance';
import { sendConsentLink } from '../../core/requests/modules/insuranceConsent';
import { t } from '../../core/text/text';
import { textOf } from '../../core/text/words';

/** The proposer's mobile: his link and his code go there. */
export const consentMobile = ({ proposer }: InsuranceApplication) => textOf(proposer?.basicDetails?.mobile_no);

/** Sends the customer the link by which he consents. He acts with the token of the agent who has sent it. */
export async function shareConsent(application: InsuranceApplication) {
  const { applicationId } = application.applicationMaster;
  const { token, userId } = insuranceAuth.get();
  const data = {
    applicationId,
    mobile: consentMobile(application),
    userId,
    token: textOf(token).replace(/^bearer /i, ''),
  };
  const reply = await ask(sendConsentLink, { param: url`/${applicationId}`, data });
  const { status_code, message } = reply?.data ?? {};
  if (Number(status_code) === 200 && message) showToast({ type: 'success', message: t(message), isDismiss: true });
}
