import { registerAppShortcuts } from './appShortcuts';
import { tameBackButton } from './backButton';
import { captureCampaign } from './campaign';
import { stayAboveKeyboard } from './keyboard';
import { sharePaid } from './paidInOtherTabs';
import { hideInProduction } from './privacyScreen';
import { listenForMessages } from './pushMessages';
import { openSavedFiles } from './savedFiles';
import { startWebAnalytics } from './webAnalytics';

/** `opened` is the query that the page was opened with. */
export function startBesideScreens(opened: string) {
  const starts: (() => unknown)[] = [
    registerAppShortcuts,
    hideInProduction,
    () => captureCampaign(opened),
    startWebAnalytics,
    listenForMessages,
    tameBackButton,
    stayAboveKeyboard,
    openSavedFiles,
    sharePaid,
  ];
  // A phone or a network that refuses one of them still allows the others, and nothing of it concerns the user.
  for (const start of starts)
    Promise.resolve()
      .then(start)
      .catch(() => {});
}
