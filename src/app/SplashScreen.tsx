import { useEffect, useEffectEvent } from 'react';
import { go } from '../core/address';
import { checkIntegrity } from '../core/device/integrity';
import { inShell } from '../core/device/shell';
import { cameByLink } from '../core/lead/customerPage';
import { paths } from '../core/paths';
import { useAppSelector } from '../core/store/store';
import { signedInPaths } from '../core/tables/onboarding';
import { useHere } from '../ui/screens/ScreenStack';
import { LaunchPicture } from './LaunchPicture';

function useFirstPath() {
  const { language, gettingStarted } = useAppSelector(state => state.oneTimeScreen);
  const { step, access_token } = useAppSelector(state => state.users.user_details) ?? {};
  const isCustomer = useAppSelector(cameByLink);
  const { place } = useHere();
  const onward = signedInPaths[step ?? ''];
  // A step back has led the customer here. Whoever starts the app may be a partner who has only looked at his customer's link.
  if (isCustomer && place.how !== 'pop') return paths.home;
  if (!language) return paths.chooseLanguage;
  if (inShell() && !gettingStarted) return paths.gettingStarted;
  // The way by the sign-in page, which would only send them on, takes a phone half a second more.
  if (onward && (gettingStarted || access_token)) return onward;
  return gettingStarted && access_token && !isCustomer ? paths.home : paths.login;
}

/** Goes on to the first real screen: at once in a browser, after the launch picture in a phone's shell. */
export function SplashScreen() {
  const first = useFirstPath();
  const leave = useEffectEvent(() => go(first, { replace: true }));
  useEffect(() => {
    if (inShell()) checkIntegrity().catch(() => {});
    else leave();
  }, []);
  return inShell() ? <LaunchPicture onEnd={() => setTimeout(leave, 500)} /> : null;
}
