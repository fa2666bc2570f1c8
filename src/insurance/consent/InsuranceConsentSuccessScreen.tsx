/*
 * Ends the customer's consent with a fixed message and offers no button onward. It sends nothing
 * itself, as `InsuranceConsentOtpScreen` opens it once the consent is recorded. The `status` role
 * lets screen readers announce the text.
 */
import { useT } from '../../core/text/text';
import { Page } from '../../ui/kit/page/Page';
import { Animation } from '../../ui/kit/pictures/Animation';
import { CustomerHeader } from '../../ui/parts/CustomerHeader';
import { useNoWayBack } from '../../ui/screens/useNoWayBack';
import './consent.css';

export default function InsuranceConsentSuccessScreen() {
  const t = useT();
  useNoWayBack();
  return (
    <Page header={<CustomerHeader />}>
      <div className="consent-done" role="status">
        <Animation name="tick" size={96} />
        <h1>{t('Application Status updated successfully')}</h1>
        <p>{t('Thank you for submitting your application.')}</p>
      </div>
    </Page>
  );
}
