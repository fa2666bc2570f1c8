/*
 * Shows a tick with a closing message, either the caller's or the default one about the revoked
 * consent. Both the partner's and the customer's way end here, and the navigation state decides on
 * the wording and on whether the page moves on by itself.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { useT } from '../../core/text/text';
import { Page } from '../../ui/kit/page/Page';
import { Animation } from '../../ui/kit/pictures/Animation';
import { CustomerHeader } from '../../ui/parts/CustomerHeader';
import { useGiven } from '../../ui/screens/ScreenStack';
import { useAfter } from '../../ui/screens/useAfter';
import { useNoWayBack } from '../../ui/screens/useNoWayBack';
import './revoke.css';

/**
 * Both are optional: the OTP screen passes neither, so the customer stays here and reads the
 * default text. A message that is passed appears as it stands, without translation.
 */
interface Given {
  redirectToDashboard?: boolean;
  message?: string;
}

/** A request that was raised, or a consent that was revoked. */
export default function RevokeSuccessScreen() {
  const { redirectToDashboard = false, message } = useGiven<Given>();
  const t = useT();
  useNoWayBack();
  // Five seconds, counted in milliseconds, and only where the redirect was asked for.
  useAfter(5000, () => go(paths.home, { replace: true }), redirectToDashboard);

  return (
    <Page header={<CustomerHeader />}>
      <div className="revoke-message" role="status">
        <Animation name="tick" size={96} />
        <h1>{message ?? t('Your Bureau consent has been successfully revoked.')}</h1>
      </div>
    </Page>
  );
}
