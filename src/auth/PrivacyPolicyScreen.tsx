import { paths } from '../core/paths';
import { settings } from '../core/settings';
import { useAppSelector } from '../core/store/store';
import { PolicyPage } from './PolicyPage';

export default function PrivacyPolicyScreen() {
  const needFooter = useAppSelector(state => state.users.needFooter);
  return (
    <PolicyPage
      headerTitle="Privacy Policy"
      termsPara={settings.PRIVACY_POLICY_URL}
      afterAcceptRedirect={paths.partnerSoftCode}
      needFooter={needFooter}
    />
  );
}
