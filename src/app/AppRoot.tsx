import { InsuranceBusyContext, RealEstateBusyContext, requestBusy } from '../core/busy';
import { notificationsRefused } from '../core/device/notifications';
import { useSignal } from '../core/signal';
import { BusyCover, BusyLoader } from '../ui/kit/Busy';
import { Toasts } from '../ui/kit/Toasts';
import { Later } from '../ui/screens/Later';
import { ScreenStack } from '../ui/screens/ScreenStack';
import { entries } from './routes';
import { useStartup } from './startup/useStartup';
import '../ui/kit/base.css';

const notificationPermissionPopup = () => import('./NotificationPermissionPopup');

export function AppRoot() {
  useStartup();
  const moduleBusy = [useSignal(RealEstateBusyContext), useSignal(InsuranceBusyContext)].includes(true);
  return (
    <>
      <ScreenStack entries={entries} />
      <Toasts limit={2} />
      {useSignal(requestBusy) && <BusyLoader />}
      {moduleBusy && <BusyCover />}
      {useSignal(notificationsRefused) && <Later load={notificationPermissionPopup} />}
    </>
  );
}
