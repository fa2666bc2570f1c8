import { registerAppShortcuts } from './appShortcuts';
import { blockBackButton } from './backButton';
import { captureCampaign } from './campaign';
import { storeDeviceInformation } from './deviceInformation';
import { hideInProduction } from './privacyScreen';
import { listenForMessages } from './pushMessages';
import { openSavedFiles } from './savedFiles';
import { startWebAnalytics } from './webAnalytics';

/** `opened` is the query that the page was opened with. */
export function startBesideScreens(opened: string) {
  storeDeviceInformation();
  registerAppShortcuts();
  hideInProduction();
  captureCampaign(opened);
  startWebAnalytics();
  listenForMessages();
  blockBackButton();
  openSavedFiles();
}
