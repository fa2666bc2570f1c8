import { hasPlugin } from './shell';

interface Hearing {
  onToken: (token: string) => void;
  /** The address that a tapped message names. */
  onTap: (route: string) => void;
}

/** Hears push messages. False where the phone offers none. */
export async function listenForPushes({ onToken, onTap }: Hearing) {
  if (!hasPlugin('PushNotifications')) return false;
  const { PushNotifications } = await import('@capacitor/push-notifications');
  await PushNotifications.addListener('registration', ({ value }) => onToken(value));
  await PushNotifications.addListener('pushNotificationActionPerformed', ({ notification }) => {
    if (notification.data?.route) onTap(notification.data.route);
  });
  await PushNotifications.register();
  return true;
}
