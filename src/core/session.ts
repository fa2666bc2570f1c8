import { reloadAt } from './address';
import { storage } from './base/storage';
import { forgetAnswers } from './form/answers';
import { insuranceAuth, realEstateAuth } from './http/moduleAuth';
import { paths } from './paths';
import { logoutUser } from './requests/session';
import { resetAll } from './store/put';
import { sessionMark } from './store/snapshot';
import { snapshot, store } from './store/store';
import { forgetTyped, writeTyped } from './store/typedText';

/** Older versions of the app left their session here. */
export const LEGACY_USER_STORAGE_KEY = 'vtsess';

/** Removes what the device keeps of a session outside the store. */
export function logout() {
  for (const key of [LEGACY_USER_STORAGE_KEY, 'role']) storage.remove(key);
  insuranceAuth.logout();
  realEstateAuth.logout();
}

let ended = 0;

/** How many sessions have ended since the page was loaded. */
export const endedSessions = () => ended;

/**
 * Leaves nothing of the session in memory or on the device; the chosen language and saved page states stay. Whose session
 * `ranOut` was not asked: what he was typing is there when he signs in again.
 */
export function forgetSession(ranOut = false) {
  ended += 1;
  if (ranOut) writeTyped();
  else forgetTyped();
  store.dispatch(resetAll());
  logout();
  forgetAnswers();
  snapshot.purge();
  snapshot.flush();
}

/** Keeps nothing on a customer's own device once his journey is over, and no page to go on from. */
export function forgetDevice() {
  snapshot.close();
  // The mark tells the other tabs, which would put the session back.
  storage.set(sessionMark, String(Date.now()));
  try {
    localStorage.clear();
  } catch {
    // A device that forbids its storage has kept nothing.
  }
  location.replace('about:blank');
}

/** Ends the session on this device. The server is not told. */
export function logoutAndReset() {
  forgetSession();
  reloadAt(paths.login);
}

/** Tells the server, then ends the session whatever it answers, and also when it doesn't. */
export async function signOut({ ranOut = false } = {}) {
  const { users, app } = store.getState();
  const data = { mobile: users.user_details?.mobile, device_id: app.uuid || 'err' };
  await Promise.race([store.dispatch(logoutUser({ data })), new Promise(end => setTimeout(end, 3000))]);
  forgetSession(ranOut);
  reloadAt(paths.login);
}
