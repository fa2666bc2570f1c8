import { hasPlugin } from './shell';

/** Where an Android installation came from, as the store tells it; `referrerUrl` is a query string. Empty elsewhere. */
export async function installReferrer(): Promise<{ referrerUrl?: string; referrer?: string }> {
  if (!hasPlugin('InstallReferrer')) return {};
  const { InstallReferrer } = await import('./ownPlugins');
  return InstallReferrer.getReferrerDetails();
}
