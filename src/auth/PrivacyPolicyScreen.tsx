/*
 * Shows the privacy policy with an agree button only while the store's needFooter is set; agreeing
 * goes on to the soft code page, and going back leads to the home page.
 */
import { go } from '../core/address';
import { paths } from '../core/paths';
import { settings } from '../core/settings';
import { useAppSelector } from '../core/store/store';
import { PolicyPage } from './PolicyPage';

export default function PrivacyPolicyScreen() {
  const registering = useAppSelector(state => state.users.needFooter);
  const agree = () => go(paths.partnerSoftCode, { state: { direction: 'root' } });
  return (
    <PolicyPage
      headerTitle="Privacy Policy"
      frameTitle="termsPara"
      address={settings.PRIVACY_POLICY_URL}
      back={() => go(paths.home)}
      agree={registering ? agree : undefined}
    />
  );
}
