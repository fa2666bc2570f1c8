import { go, place } from '../../core/address';
import { onInboxPage, showPushPermissionPrompt } from '../../core/device/inbox';
import { listenForPushes } from '../../core/device/push';
import { paths } from '../../core/paths';
import { setNotificationToken } from '../../core/store/app';
import { store } from '../../core/store/store';
import { isSignedIn } from '../../core/store/users';
import { needsSignIn } from '../routes';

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

/** The launch screen leads on by itself. A signed-in user may also look at a page for everybody, such as the privacy policy. */
function mayOpen() {
  const { path } = place.get();
  if (path === '/' || path === paths.splash) return false;
  return needsSignIn(path) || isSignedIn(store.getState().users);
}

let tapped: string | undefined;

function openWaiting() {
  if (!tapped || !mayOpen()) return;
  const route = tapped;
  tapped = undefined;
  go(route);
}

/** Nobody asked for a message that arrives: it must not take the user out of a form, nor away from where he goes after it. */
function openArrived(name: string) {
  const route = campaignPages[name];
  if (route && place.get().path.startsWith(paths.dashboard)) go(route);
}

/** A tapped message opens over any screen of a signed-in user; a tap that started the app waits for the first of them. */
function openTapped(route: string) {
  // A path of the app, not an address of elsewhere.
  if (!route.startsWith('/')) return;
  tapped = route;
  openWaiting();
}

export async function listenForMessages() {
  // The screen itself is shown first, so that the way back leads there.
  place.subscribe(() => void setTimeout(openWaiting));
  onInboxPage(openArrived);
  const onToken = (token: string) => store.dispatch(setNotificationToken(token));
  if (await listenForPushes({ onToken, onTap: openTapped })) showPushPermissionPrompt();
}
