import { useEffect, useEffectEvent } from 'react';
import { go } from '../core/address';
import { checkIntegrity } from '../core/device/integrity';
import { inShell } from '../core/device/shell';
import { paths } from '../core/paths';
import { useAppSelector } from '../core/store/store';
import { LaunchPicture } from './LaunchPicture';

function useFirstPath() {
  const { language, gettingStarted } = useAppSelector(state => state.oneTimeScreen);
  const { step, access_token } = useAppSelector(state => state.users.user_details) ?? {};
  if (!language) return paths.chooseLanguage;
  if (!gettingStarted) return inShell() ? paths.gettingStarted : paths.login;
  if (step === 'register') return paths.registerYourself;
  if (step === 'register_done' || step === 'dashboard' || access_token) return paths.home;
  return paths.login;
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
