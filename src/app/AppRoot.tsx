import { useState } from 'react';
import { createPortal } from 'react-dom';
import { useSignal } from '../core/base/signal';
import { notificationsRefused } from '../core/device/notifications';
import { moduleRepliesAwaited, requestBusy } from '../core/page/busy';
import { useAppSelector } from '../core/store/store';
import { BusyCover, BusyLoader } from '../ui/kit/page/Busy';
import { Toasts } from '../ui/kit/page/Toasts';
import { Later } from '../ui/screens/Later';
import { ScreenStack } from '../ui/screens/ScreenStack';
import { emailToVerify } from './emailToVerify';
import { entries } from './routes';
import { useStartup } from './startup/useStartup';
import '../ui/kit/base.css';

const emailVerificationPrompt = () => import('./EmailVerificationPrompt');
const notificationPermissionPopup = () => import('./NotificationPermissionPopup');

/** True from the first time on: what has been shown can close by itself. */
function useEver(now: boolean) {
  const [ever, setEver] = useState(now);
  if (now && !ever) setEver(true);
  return ever;
}

/** Sheets lie in the body, above the whole app: what must be seen over them lies there, too. */
function AboveSheets() {
  const busy = useSignal(requestBusy);
  const covered = useSignal(moduleRepliesAwaited) > 0;
  return createPortal(
    <>
      <Toasts limit={2} />
      {busy && <BusyLoader />}
      {covered && <BusyCover />}
    </>,
    document.body,
  );
}

export function AppRoot() {
  useStartup();
  return (
    <>
      <ScreenStack entries={entries} />
      {useEver(useAppSelector(emailToVerify) !== undefined) && <Later load={emailVerificationPrompt} />}
      <AboveSheets />
      {useSignal(notificationsRefused) && <Later load={notificationPermissionPopup} />}
    </>
  );
}
