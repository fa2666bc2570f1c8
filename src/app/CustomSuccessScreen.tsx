import { go } from '../core/address';
import { inFrame } from '../core/lead/leadDetailsPath';
import { logoutAndReset } from '../core/session';
import { useAppSelector } from '../core/store/store';
import { SuccessPage } from '../ui/parts/SuccessPage';
import { useHere } from '../ui/screens/ScreenStack';

const animations: Record<string, 'sent' | 'tick' | undefined> = {
  DMAINVITESUCCESS: 'sent',
  KYCSUCCESS: 'tick',
  AAM: 'tick',
};

/** Says what the screen before it wrote into the store, and goes on. */
export default function CustomSuccessScreen() {
  const { type = '', message, redirectTo } = useAppSelector(state => state.users.customSuccessfull) ?? {};
  const isVisitor = useAppSelector(state => inFrame(state) || state.lead.leadFlowData?.from === 'customer');
  const animation = animations[type];
  const revisited = useHere().place.how === 'pop';
  if (!animation && !revisited) return <p>DefaultComponent</p>;
  return (
    <SuccessPage
      animation={animation}
      message={message}
      // Neither the session nor the lead may wait here for whoever signs in next.
      onEnd={isVisitor ? logoutAndReset : undefined}
      next={redirectTo && !isVisitor ? () => go(redirectTo, { replace: true }) : undefined}
    />
  );
}
