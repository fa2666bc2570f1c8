import { go } from '../address';
import { openInAppBrowser } from '../device/browser';
import { platform } from '../device/shell';
import { paths } from '../paths';
import { getRewardsLink, getTrainingLink } from '../requests/home';
import { store } from '../store/store';

// Sites of others, where the server signs the user in by a link of their own.

export async function openRewards() {
  const reply = await store.dispatch(getRewardsLink()).unwrap();
  if (reply?.status) await openInAppBrowser(reply.url);
}

/** The training page frames the link, which the store keeps; iOS signs nobody in inside a frame. */
export async function openTraining() {
  const reply = await store.dispatch(getTrainingLink()).unwrap();
  if (!reply?.status) return;
  if (platform() === 'ios') location.assign(reply.url);
  else go(paths.trainingSessions);
}
