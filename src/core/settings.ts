import type { SettingName } from '../../vite.config';

declare const __SETTINGS__: Record<SettingName, string>;

/** The settings are fixed when the app is built. The sandbox reads the request catalogue without a build: it needs none. */
export const settings = typeof __SETTINGS__ === 'undefined' ? ({} as Record<SettingName, string>) : __SETTINGS__;

export const isProduction = Boolean(
  settings.PRODUCTION_HOST_MARKER && settings.API_ENDPOINT.includes(settings.PRODUCTION_HOST_MARKER),
);
