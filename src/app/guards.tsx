import { type ReactNode, useEffect } from 'react';
import { go, reloadAt } from '../core/address';
import { storage } from '../core/base/storage';
import { paths } from '../core/paths';
import { LEGACY_USER_STORAGE_KEY, logout } from '../core/session';
import { useAppSelector } from '../core/store/store';
import { useT } from '../core/text/text';
import { CenteredMessage } from '../ui/kit/page/CenteredMessage';
import { useHere, useShown } from '../ui/screens/ScreenStack';

const visitOver = 'Your visit ends here. For questions, please reach out to the Pelto support team.';

/**
 * Where the journey of a lead ends, and in place of any page that isn't on it: his token would open them all to a customer.
 * A partner who has only looked at his customer's link comes here, too, by a bookmark of his own pages. Whoever comes from an
 * application can still step back to it: the sign-in page would begin another lead.
 */
export function VisitOver() {
  const t = useT();
  const { behind } = useHere().place;
  return (
    <CenteredMessage message={visitOver}>
      {behind.length === 0 && (
        <button type="button" className="button clear small" onClick={() => reloadAt(paths.login)}>
          {t('Sign in as a partner')}
        </button>
      )}
    </CenteredMessage>
  );
}

interface GuardProps {
  children: ReactNode;
}

export function AuthGuard({ children }: GuardProps) {
  const signedIn = useAppSelector(state => Boolean(state.users.user_details?.access_token));
  const shown = useShown();
  useEffect(() => {
    if (signedIn || !shown) return;
    logout();
    reloadAt(paths.login);
  }, [signedIn, shown]);
  return signedIn ? children : null;
}

function legacyStep() {
  try {
    return JSON.parse(atob(storage.get(LEGACY_USER_STORAGE_KEY) ?? '')).onboarding_step;
  } catch {
    return undefined;
  }
}

/** An empty token, as signing out leaves it, counts as signed in here. */
export function GuestGuard({ children }: GuardProps) {
  const guest = useAppSelector(state => state.users.user_details?.access_token === undefined);
  const shown = useShown();
  useEffect(() => {
    if (!guest && shown) go(legacyStep() === 'register' ? paths.registerYourself : paths.home, { replace: true });
  }, [guest, shown]);
  return guest ? children : null;
}
