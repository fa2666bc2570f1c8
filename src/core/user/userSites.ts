import { go } from '../address';
import { leaveApp, openInAppBrowser } from '../device/browser';
import { platform } from '../device/shell';
import { askHere } from '../http/ask';
import { paths } from '../paths';
import { getRewardsLink, getTrainingLink } from '../requests/home';

// Sites of others, where the server signs the user in by a link of their own.

export async function openRewards() {
  const reply = await askHere(getRewardsLink);
  if (reply) await openInAppBrowser(reply.url);
}

/** The training page frames the link, which the store keeps; iOS signs nobody in inside a frame. */
export async function openTraining() {
  const reply = await askHere(getTrainingLink);
  if (!reply) return;
  if (platform() === 'ios') leaveApp(reply.url);
  else go(paths.trainingSessions);
}
