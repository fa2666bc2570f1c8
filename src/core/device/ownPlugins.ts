import { type PluginListenerHandle, registerPlugin } from '@capacitor/core';

// Services that no published plugin offers: the phones' shells bring them under these names.

interface DeviceIntegrityPlugin {
  check(): Promise<void>;
}

interface InstallReferrerPlugin {
  /** `referrerUrl` is a query string. */
  getReferrerDetails(): Promise<{ referrerUrl?: string; referrer?: string }>;
}

interface SmsRetrieverPlugin {
  getAppHash(): Promise<{ hash: string }>;
  /** Resolves with the next SMS that names the app's hash. */
  startWatching(): Promise<{ Message: string }>;
}

interface PushInboxPlugin {
  event(event: object): Promise<void>;
  user(user: object): Promise<void>;
  /** The messages that a campaign shows over the page which `customRules` name. */
  show(options: { tokens: object; customRules: object }): Promise<void>;
  permissionPrompt(texts: object): Promise<void>;
  getInboxCount(options: object): Promise<{ count?: number }>;
  showInbox(options: object): Promise<void>;
  addListener(
    name: 'notificationReceived',
    listener: (notification: { nv_notification?: string }) => void,
  ): Promise<PluginListenerHandle>;
}

export const DeviceIntegrity = registerPlugin<DeviceIntegrityPlugin>('DeviceIntegrity');
export const InstallReferrer = registerPlugin<InstallReferrerPlugin>('InstallReferrer');
export const SmsRetriever = registerPlugin<SmsRetrieverPlugin>('SmsRetriever');
export const PushInbox = registerPlugin<PushInboxPlugin>('PushInbox');
