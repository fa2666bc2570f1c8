import { type ReactNode, useEffect } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { registrationInHand } from '../../core/store/flows';
import { useAppSelector } from '../../core/store/store';
import { dmaInHand, type UsersState } from '../../core/store/users';
import { isRegistering } from '../../core/tables/dmaStatus';
import { onboardingPaths } from '../../core/tables/onboarding';
import { InHand } from '../../ui/screens/InHand';
import { useShown } from '../../ui/screens/ScreenStack';

/** Where a registration ends. Whoever was blacklisted before waits for a decision first, wherever he lives. */
export const lastPath = ({ dmaFlow }: UsersState) =>
  dmaFlow?.isOgl && !dmaFlow.Is_blacklisted ? paths.outOfServiceableArea : paths.partnerSoftCode;

/**
 * Where to go instead of to a registration's page: no registration is sent twice, a partner who has come further would be
 * thrown back by a save, and a manager without a partner would register himself.
 */
function wayOut(users: UsersState) {
  if (registrationInHand(users)?.finalSoftcode) return lastPath(users);
  const { dmaFlow, user_details } = users;
  if (dmaFlow?.dmaId) return isRegistering(dmaFlow.dmaStatus) ? undefined : paths.teams;
  return onboardingPaths[user_details?.step ?? ''] ? undefined : paths.home;
}

/** A page of the registration of the partner in hand. Another partner gets one on which nothing was typed. */
export function RegistrationPage({ children }: { children: ReactNode }) {
  const id = useAppSelector(state => dmaInHand(state.users));
  const elsewhere = useAppSelector(state => wayOut(state.users));
  const shown = useShown();
  useEffect(() => {
    if (elsewhere && shown) go(elsewhere, { replace: true });
  }, [elsewhere, shown]);
  if (elsewhere) return null;
  return (
    <InHand id={id} exit={paths.teams}>
      {children}
    </InHand>
  );
}
