import { leaveFor, place } from '../../core/address';
import { cameByLink } from '../../core/lead/customerPage';
import { paths } from '../../core/paths';
import { entry, readRoot, sessionMark } from '../../core/store/snapshot';
import { snapshot, store } from '../../core/store/store';
import type { UsersState } from '../../core/store/users';
import { needsSignIn } from '../routes';

const tokenOf = (users?: UsersState) => users?.user_details?.access_token;

const isSignIn = (path: string) => path === paths.login || path === paths.otpVerification;

/** What this page still holds would come back to the device with its next change. */
function startAfresh() {
  snapshot.close();
  // A customer has no sign-in to begin at.
  if (!cameByLink(store.getState())) location.replace(paths.splash);
  else if (place.get().path !== paths.home) leaveFor(paths.home);
}

/** Somebody has signed in in another tab: a sign-in here would write over it. A customer's link is no sign-in. */
function leaveSignIn() {
  if (!isSignIn(place.get().path)) return;
  const users = readRoot<UsersState>('users');
  if (users && tokenOf(users) && !cameByLink({ users })) startAfresh();
}

/** A customer's page goes on, and keeps nothing; whatever is for users begins anew. */
function endHere() {
  snapshot.close();
  const leave = () => {
    const { path } = place.get();
    if (needsSignIn(path) || isSignIn(path)) startAfresh();
  };
  place.subscribe(leave);
  leave();
}

/** Ends this page when its session ended in another one. */
export function dropOutlivedSession() {
  addEventListener('storage', ({ key }) => {
    if (key === sessionMark) endHere();
    if (key === entry('users')) leaveSignIn();
  });
  // Somebody may have signed in before this tab came to its sign-in page.
  place.subscribe(() => {
    if (!tokenOf(store.getState().users)) leaveSignIn();
  });
  // The browser brings back a page as it was left, and somebody else may have signed in since.
  addEventListener('pageshow', ({ persisted }) => {
    if (persisted && tokenOf(readRoot('users')) !== tokenOf(store.getState().users)) startAfresh();
  });
}
