import { isOpenable } from '../http/url';
import { t } from '../text/text';
import { showFile } from './delivery';
import { fileNameFromUri } from './files';
import { inShell, platform } from './shell';

async function openOverApp(url: string) {
  const { InAppBrowser, DefaultWebViewOptions } = await import('@capacitor/inappbrowser');
  const options = {
    ...DefaultWebViewOptions,
    showURL: false,
    showNavigationButtons: false,
    closeButtonText: t('Close'),
  };
  await InAppBrowser.openInWebView({ url, options });
}

function openTab(url: string) {
  const tab = window.open(url, '_blank');
  if (tab) tab.opener = null;
  // Browsers refuse a new tab when the tap was long ago, as after a slow request.
  else leaveApp(url);
}

/** Opens an address in the app's place. */
export const leaveApp = (url?: string) => url && isOpenable(url) && location.assign(url);

/** Leaves the app for the system's browser, or for the app that the address belongs to. */
export async function openOutside(url: string) {
  if (!isOpenable(url)) return;
  if (!inShell()) return openTab(url);
  const { InAppBrowser } = await import('@capacitor/inappbrowser');
  await InAppBrowser.openInExternalBrowser({ url });
}

/** Shows a page over the app on a phone, in a new tab elsewhere. */
export async function openInAppBrowser(url?: string) {
  const isPdf = /\.[^.]*pdf/i.test(fileNameFromUri(url));
  if (isPdf && inShell() && url?.startsWith('file:')) return showFile(url);
  if (!url || !isOpenable(url)) return console.warn('inappbrowser error url is not a valid string');
  if (!inShell()) return openTab(url);
  if (isPdf) return openOutside(url);
  await openOverApp(url);
}

/**
 * Sends the user to an outside page that ends by itself, at an address which `isEnd` knows. Over the app on a phone;
 * elsewhere it takes the app's place ("left"), and the way back is the page's own.
 */
export async function visitPage(
  url: string,
  isEnd: (address: string) => boolean,
): Promise<'ended' | 'closed' | 'left'> {
  if (!isOpenable(url)) return 'closed';
  if (!inShell()) {
    leaveApp(url);
    return 'left';
  }
  const { InAppBrowser } = await import('@capacitor/inappbrowser');
  const listeners: Promise<{ remove: () => Promise<void> }>[] = [];
  const how = await new Promise<'ended' | 'closed'>((end, fail) => {
    listeners.push(
      InAppBrowser.addListener('browserPageNavigationCompleted', page => isEnd(page.url ?? '') && end('ended')),
      InAppBrowser.addListener('browserClosed', () => end('closed')),
    );
    openOverApp(url).catch(fail);
  });
  for (const listener of listeners) (await listener).remove();
  if (how === 'ended') await InAppBrowser.close();
  return how;
}

/**
 * Opens the signing service's page. True once the user may have signed: the server knows. In a browser the service returns to
 * this page instead. `closingEnds`: on iOS, which does not tell every address, closing the page may mean the end as well.
 */
export async function openEsignPage(url: string, { closingEnds = true } = {}) {
  const address = inShell() ? url : `${url}?redirect_url=${location.href}`;
  const how = await visitPage(address, page => page.includes('type=success'));
  return how === 'ended' || (closingEnds && how === 'closed' && platform() === 'ios');
}
