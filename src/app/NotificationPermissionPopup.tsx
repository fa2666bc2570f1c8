import { useSignal } from '../core/base/signal';
import { notificationsRefused, openNotificationSettings } from '../core/device/notifications';
import { ConfirmDialogContent } from '../ui/kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../ui/kit/sheets/DialogPopUp';

const close = () => notificationsRefused.set(false);

const openSettings = () => {
  close();
  openNotificationSettings();
};

/** A saved file is opened from its notification: here the user learns where to allow it. */
export default function NotificationPermissionPopup() {
  return (
    <DialogPopUp isOpen={useSignal(notificationsRefused)} close={close}>
      <ConfirmDialogContent
        message="Please enable notification permission from settings."
        buttons={[{ label: 'Ok', onClick: openSettings }]}
      />
    </DialogPopUp>
  );
}
