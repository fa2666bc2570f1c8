import { deviceId, deviceInfo } from '../core/device/info';
import { notificationsAllowed } from '../core/device/notifications';
import { settings } from '../core/settings';
import { setDeviceInfo as keepDeviceInfo, setUuid } from '../core/store/app';
import { store } from '../core/store/store';

const unknown = () => undefined;

/** A phone that keeps something back signs in all the same. */
async function aboutDevice() {
  const [id, info, allowed] = await Promise.all([
    deviceId().catch(unknown),
    deviceInfo().catch(unknown),
    notificationsAllowed().catch(unknown),
  ]);
  if (id) store.dispatch(setUuid(id));
  if (info) store.dispatch(keepDeviceInfo(info));
  return { platform: info?.platform, device_model: info?.model, allow_notification: allowed ?? false };
}

/** What goes with a login OTP. */
export async function verificationBody(mobile: string, otp: string, ipAddress: string) {
  const device = await aboutDevice();
  const { app, users, oneTimeScreen } = store.getState();
  return {
    ...device,
    mobile: Number(mobile),
    otp,
    device_id: app.uuid || 'err',
    notification_token: app.notification_token ?? '',
    language: oneTimeScreen.language?.id ?? 1,
    tokenduration: 30,
    // What a campaign's link brought; later the same record holds the partner being handled.
    utm_data: users.user_details?.access_token ? {} : { ...users.dmaFlow },
    IP_address: ipAddress,
    app_version: settings.APP_VERSION,
  };
}
