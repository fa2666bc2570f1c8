/*
 * Has the customer agree to the terms, then sends a code to the mobile named in his address. The
 * ticked box enables the button, a reply to the request shows a toast and sets `isSent`, and half
 * a second later the page for the code opens.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { askHere } from '../../core/http/ask';
import { pageAddress } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import { sendConsentOtp } from '../../core/requests/modules/insuranceConsent';
import { settings } from '../../core/settings';
import { t as translate, useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { CheckboxField } from '../../ui/kit/fields/CheckboxField';
import { Page } from '../../ui/kit/page/Page';
import { CustomerHeader } from '../../ui/parts/CustomerHeader';
import { OutsideLink } from '../../ui/parts/OutsideLink';
import { useHere } from '../../ui/screens/ScreenStack';
import { useAfter } from '../../ui/screens/useAfter';

/** The customer reads what he consents to, on his own device, and asks for a code. */
export default function InsuranceConsentTermsScreen() {
  const t = useT();
  const { params } = useHere();
  const { applicationId, mobile } = params;
  const [agreed, setAgreed] = useState(false);
  const [isSent, setSent] = useState(false);

  // Without a reply the page stays as it is, with the box still ticked, so the customer can ask
  // again.
  const send = async () => {
    const reply = await askHere(sendConsentOtp, { data: { mobileNumber: mobile, applicationId } });
    if (!reply) return;
    showToast({ type: 'success', message: translate(textOf(reply.message)), isDismiss: true });
    setSent(true);
  };
  // There is time to read that the code was sent.
  useAfter(
    500,
    () => {
      // Cleared before leaving, so that a customer who steps back and asks for another code turns
      // the flag from false to true again. Left at true, the next `setSent(true)` would change
      // nothing and would not start the wait.
      setSent(false);
      // The same params go along because the next page reads `applicationId` and `mobile` from its
      // own address.
      go(pageAddress(paths.insuranceConsentOtp, params));
    },
    isSent,
  );

  return (
    <Page
      header={<CustomerHeader />}
      footer={<CooldownButton expand="block" title="Generate OTP" disabled={!agreed} onClick={send} />}
    >
      <div className="stack">
        <h1>{t('Terms and Conditions')}</h1>
        <CheckboxField isChecked={agreed} onChange={event => setAgreed(event.target.checked)}>
          {t('I have read and agree to')} <OutsideLink href={settings.PRIVACY_POLICY_URL} title="Privacy Policy" />{' '}
          {t('and')} <OutsideLink href={settings.TERMS_OF_USE_URL} title="Terms of Use" />
        </CheckboxField>
        <p>
          {t(
            'By submitting this, I hereby authorize Quillmere to do all of the following in connection with providing me the Services:',
          )}
        </p>
        <ol>
          {authorised.map(line => (
            <li key={line}>{t(line)}</li>
          ))}
        </ol>
      </div>
    </Page>
  );
}

/**
 * Each line serves as the text handed to `t` and as the React key, so no two may be alike, and
 * rewording one also changes what is looked up for its translation.
 */
const authorised = [
  'I authorize Quillmere to receive my credit information from TransUnion CIBIL and Equifax.',
  'I authorize Quillmere or its employees or agents to collect and share my details with its lending partners to the extent necessary or recommended for a proper and effective provision of services by Quillmere.',
];
