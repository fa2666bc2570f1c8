import { useState } from 'react';
import { go } from '../core/address';
import { paths } from '../core/paths';
import { logoutAndReset } from '../core/session';
import { useAppSelector } from '../core/store/store';
import { Animation } from '../ui/kit/pictures/Animation';
import { useEnter, useHere } from '../ui/screens/ScreenStack';
import { useAfter } from '../ui/screens/useAfter';
import './CustomSuccessScreen.css';

const animations: Record<string, 'sent' | 'tick' | undefined> = {
  DMAINVITESUCCESS: 'sent',
  KYCSUCCESS: 'tick',
  AAM: 'tick',
};

/** Says that something is done, as the screen before it wrote into the store, and goes on. */
export default function CustomSuccessScreen() {
  const { type = '', message, redirectTo } = useAppSelector(state => state.users.customSuccessfull) ?? {};
  const from = useAppSelector(state => state.lead.leadFlowData?.from);
  const isVisitor = from === 'corvane' || from === 'customer';
  const revisited = useHere().place.how === 'pop';
  const [played, setPlayed] = useState(false);

  useEnter(() => {
    if (revisited) go(paths.login, { replace: true });
  });
  useAfter(500, () => redirectTo && go(redirectTo, { replace: true }), played && !isVisitor);

  const end = () => {
    setPlayed(true);
    // Neither the session nor the lead may wait here for whoever signs in next.
    if (isVisitor) logoutAndReset();
  };

  if (revisited) return null;
  const animation = animations[type];
  if (!animation) return <p>DefaultComponent</p>;
  return (
    <main className="custom-success">
      <div className="custom-success-card">
        <Animation name={animation} size={72} onEnd={end} />
        <h1>{message}</h1>
      </div>
    </main>
  );
}
