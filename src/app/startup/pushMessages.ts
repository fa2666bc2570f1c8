import { go, place } from '../../core/address';
import { onInboxPage, showPushPermissionPrompt } from '../../core/device/inbox';
import { listenForPushes } from '../../core/device/push';
import { paths } from '../../core/paths';
import { appNotification } from '../../core/store/app';
import { store } from '../../core/store/store';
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

let waiting: { route: string; opensFrom: (path: string) => boolean } | undefined;

function openWaiting() {
  if (!waiting?.opensFrom(place.get().path)) return;
  const { route } = waiting;
  waiting = undefined;
  go(route);
}

function open(route: string | undefined, opensFrom: (path: string) => boolean) {
  // A path of the app, not an address of elsewhere.
  if (!route?.startsWith('/')) return;
  waiting = { route, opensFrom };
  openWaiting();
}

/** Nobody asked for it: it must not take the user out of a form. */
const openArrived = (name: string) => open(campaignPages[name], path => path.startsWith(paths.dashboard));

/** Opens over any screen of a signed-in user; a tap that started the app waits for the first of them. */
const openTapped = (route: string) => open(route, needsSignIn);

export async function listenForMessages() {
  // The screen itself is shown first, so that the way back leads there.
  place.subscribe(() => void setTimeout(openWaiting));
  onInboxPage(openArrived);
  const onToken = (token: string) => store.dispatch(appNotification(token));
  if (await listenForPushes({ onToken, onTap: openTapped })) showPushPermissionPrompt();
}
