import { useEffect } from 'react';
import { layOver } from '../../core/page/overlays';
import { useT } from '../../core/text/text';
import { Page } from '../../ui/kit/page/Page';
import { Animation } from '../../ui/kit/pictures/Animation';
import { CustomerHeader } from '../../ui/parts/CustomerHeader';
import { useShown } from '../../ui/screens/ScreenStack';
import './consent.css';

/** The customer has consented. No step back leads from here to what is done. */
export default function InsuranceConsentSuccessScreen() {
  const t = useT();
  const shown = useShown();
  useEffect(() => (shown ? layOver(() => {}) : undefined), [shown]);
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
