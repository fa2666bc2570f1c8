import { place } from '../../core/address';
import { paths } from '../../core/paths';
import { entry, readRoot } from '../../core/store/snapshot';
import { snapshot, store } from '../../core/store/store';
import type { UsersState } from '../../core/store/users';
import { needsSignIn } from '../routes';

const tokenOf = (users?: UsersState) => users?.user_details?.access_token;

/** What this page still holds would come back to the device with its next change. */
function startAfresh() {
  snapshot.close();
  location.replace(paths.splash);
}

/** Ends this page when its session ended in another one. */
export function dropOutlivedSession() {
  // Somebody signed out in another tab.
  addEventListener('storage', ({ key, newValue }) => {
    if (key !== entry('users')) return;
    // Signed in there: a sign-in here would write over it.
    const signingIn = [paths.login, paths.otpVerification].some(path => path === place.get().path);
    if (newValue !== null) return void (signingIn && tokenOf(readRoot('users')) && startAfresh());
    snapshot.close();
    const leave = () => needsSignIn(place.get().path) && startAfresh();
    place.subscribe(leave);
    leave();
  });
  // The browser brings back a page as it was left, and somebody else may have signed in since.
  addEventListener('pageshow', ({ persisted }) => {
    if (persisted && tokenOf(readRoot('users')) !== tokenOf(store.getState().users)) startAfresh();
  });
}
