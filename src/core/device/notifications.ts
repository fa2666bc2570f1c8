import { signal } from '../base/signal';
import { t } from '../text/text';
import { hasPlugin, inShell } from './shell';

/** Set when the phone refuses to show a notification: the app then tells the user where to allow them. */
export const notificationsRefused = signal(false);

/** Whether the phone shows notifications. False in a browser, which is sent none. */
export async function notificationsAllowed() {
  if (!hasPlugin('LocalNotifications')) return false;
  const { LocalNotifications } = await import('@capacitor/local-notifications');
  return (await LocalNotifications.checkPermissions()).display === 'granted';
}

async function askForNotifications() {
  if (await notificationsAllowed()) return true;
  const { LocalNotifications } = await import('@capacitor/local-notifications');
  // The phone itself asks, as long as the user has not refused for good.
  return (await LocalNotifications.requestPermissions()).display === 'granted';
}

/** Announces a saved file. False when the phone may not show it. */
export async function announceFile(uri: string) {
  const allowed = await askForNotifications();
  notificationsRefused.set(!allowed);
  if (!allowed) return false;
  const { LocalNotifications } = await import('@capacitor/local-notifications');
  const notification = {
    id: 1,
    title: t('File Downloaded'),
    body: t('Click To Open'),
    schedule: { at: new Date(Date.now() + 1000) },
    actionTypeId: '',
    extra: { route: uri },
  };
  await LocalNotifications.schedule({ notifications: [notification] });
  return true;
}

/** Hears the taps on announced files, also one that started the app. */
export async function onFileTap(open: (uri: string) => void) {
  if (!inShell()) return;
  const { LocalNotifications } = await import('@capacitor/local-notifications');
  await LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) => {
    if (notification.extra?.route) open(notification.extra.route);
  });
}

export async function openNotificationSettings() {
  if (!inShell()) return;
  const { NativeSettings, AndroidSettings, IOSSettings } = await import('capacitor-native-settings');
  await NativeSettings.open({ optionAndroid: AndroidSettings.AppNotification, optionIOS: IOSSettings.AppNotification });
}
