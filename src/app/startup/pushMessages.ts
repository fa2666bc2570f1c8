import { go, place } from '../../core/address';
import { onInboxPage, showPushPermissionPrompt } from '../../core/device/inbox';
import { listenForPushes } from '../../core/device/push';
import { paths } from '../../core/paths';
import { appNotification } from '../../core/store/app';
import { store } from '../../core/store/store';

/** What campaigns call their pages, spelt as they spell it. */
const campaignPages: Record<string, string | undefined> = {
  'add lead': paths.addLeads,
  'check bureau': paths.checkCreditScore,
  'view lead': paths.leads,
  products: paths.products,
  teams: paths.teams,
  'knowladge center': paths.trainingSessions,
  'cross sell alert': paths.crossSellInsights,
  dashboard: paths.dashboard,
};

let waiting: string | undefined;

/** A message opens its page from a dashboard tab only: anywhere else it would take the user out of a form. */
function openWaiting() {
  const route = waiting;
  if (!route || !place.get().path.startsWith(paths.dashboard)) return;
  waiting = undefined;
  go(route);
}

function open(route?: string) {
  if (!route) return;
  waiting = route;
  openWaiting();
}

export async function listenForMessages() {
  // The tab itself is shown first, so that the way back leads there.
  place.subscribe(() => void setTimeout(openWaiting));
  onInboxPage(name => open(campaignPages[name]));
  const onToken = (token: string) => store.dispatch(appNotification(token));
  if (await listenForPushes({ onToken, onTap: open })) showPushPermissionPrompt();
}
