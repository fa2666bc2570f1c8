import { go, place } from '../../core/address';
import { showPushPermissionPrompt } from '../../core/device/inbox';
import { listenForPushes } from '../../core/device/push';
import { paths } from '../../core/paths';
import { appNotification } from '../../core/store/app';
import { store } from '../../core/store/store';

let waiting: string | undefined;

/** A tapped message opens its page from a dashboard tab only: anywhere else it would take the user out of a form. */
function openWaiting() {
  const route = waiting;
  if (!route || !place.get().path.startsWith(paths.dashboard)) return;
  waiting = undefined;
  go(route);
}

export async function listenForMessages() {
  // The tab itself is shown first, so that the way back leads there.
  place.subscribe(() => void setTimeout(openWaiting));
  const available = await listenForPushes({
    onToken: token => store.dispatch(appNotification(token)),
    onTap(route) {
      waiting = route;
      openWaiting();
    },
  });
  if (available) showPushPermissionPrompt();
}
