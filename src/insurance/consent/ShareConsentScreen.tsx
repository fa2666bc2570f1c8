/*
 * Lets the agent choose between sending the customer a link and typing in a code that he reads
 * out. Each way leads to a screen of its own, and both work on the application in hand.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { useT } from '../../core/text/text';
import { useRecord } from '../../modules/record';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { ExitHeader } from '../../ui/parts/ExitHeader';
import { applicationInHand } from '../applicationInHand';
import { useStretch } from '../useStretch';
import { shareConsent } from './shareConsent';
import './consent.css';

/** How the customer consents to what the insurers get: by himself, or by a code that he reads out. */
export default function ShareConsentScreen() {
  const t = useT();
  const application = useRecord(applicationInHand);
  useStretch('consent');
  const share = () => {
    // Not awaited: the waiting page opens at once, before it is known whether the link went out.
    // That page has a button to send it again.
    shareConsent(application);
    go(paths.customerApprovalWait);
  };
  return (
    <Page header={<ExitHeader name="Share OTP" back={() => go(paths.leads)} />}>
      <div className="consent-ways narrow">
        <h2>{t('ShareOTP')}</h2>
        <CooldownButton expand="block" title="Share Link" onClick={share} />
        <CooldownButton
          expand="block"
          fill="outline"
          title="Enter OTP"
          onClick={() => go(paths.insurerOtpVerification)}
        />
      </div>
    </Page>
  );
}
