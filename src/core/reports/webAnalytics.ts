import { settings } from '../settings';

declare global {
  interface Window {
    dataLayer?: unknown[];
  }
}

/** A command for the web analytics client, which is fetched after the first screen and then reads them all. */
export function tellWebAnalytics(..._command: unknown[]) {
  if (!settings.ANALYTICS_MEASUREMENT_ID) return;
  window.dataLayer ??= [];
  // biome-ignore lint/complexity/noArguments: the client takes nothing else for a command
  window.dataLayer.push(arguments);
}

interface Hit {
  hitType: 'event' | 'pageview' | 'screenview';
  [detail: string]: string | undefined;
}

export const reportHit = ({ hitType, ...details }: Hit) => tellWebAnalytics('event', hitType, details);
