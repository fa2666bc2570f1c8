/*
 * Shows the message it was opened with; going on puts redirectTo in this page's place, and without
 * a redirectTo no next step is passed.
 */
import { go } from '../../core/address';
import { SuccessPage } from '../../ui/parts/SuccessPage';
import { useGiven } from '../../ui/screens/ScreenStack';

interface Given {
  message?: string;
  redirectTo?: string;
}

/** Says what the screen before has done. */
export default function InsuranceMessageScreen() {
  const { message, redirectTo } = useGiven<Given>();
  return <SuccessPage message={message} next={redirectTo ? () => go(redirectTo, { replace: true }) : undefined} />;
}
