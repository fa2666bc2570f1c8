import { leaveFor, reloadAt } from '../core/address';
import { insuranceAuth, realEstateAuth } from '../core/http/moduleAuth';
import { paths } from '../core/paths';
import type { UserDetails } from '../core/records/user';
import { saveUtmData } from '../core/requests/session';
import { forgetSession } from '../core/session';
import { setDeviceInfo, setUuid } from '../core/store/app';
import { ownPages } from '../core/store/pageState';
import { store } from '../core/store/store';
import { leaveTypedTo } from '../core/store/typedText';
import { setDmaFlow, setUserDetails, setUserStatus } from '../core/store/users';
import { onboardingPaths } from '../core/tables/onboarding';
import { shortcutPaths } from '../core/tables/shortcuts';

/** Business operations have no registration to finish. */
function firstPath({ step = '', roleType = [] }: UserDetails) {
  const unfinished = roleType[0] === 'Business Ops' ? undefined : onboardingPaths[step];
  const tapped = store.getState().users.shortcutData?.shortcutId ?? '';
  return unfinished ?? shortcutPaths[tapped] ?? paths.home;
}

/** Somebody in the middle of a registration may sign in with another number without signing out first. */
function forgetOther({ id }: UserDetails) {
  const { app, users } = store.getState();
  const { access_token, id: last } = users.user_details ?? {};
  if (!access_token || last === id) return false;
  // What he typed himself in a session before stays his: see `leaveTypedTo`.
  forgetSession(true);
  store.dispatch(setUuid(app.uuid));
  store.dispatch(setDeviceInfo(app.device_info));
  return true;
}

/** Makes the verified user the one who uses the app, with all three backends, and opens their first screen. */
export function startSession(user: UserDetails) {
  const { access_token, userId = '', mobile = '', roleType = [] } = user;
  const path = firstPath(user);
  const campaign = store.getState().users.utmParamData;
  const afresh = forgetOther(user);

  store.dispatch(ownPages(user.id));
  leaveTypedTo(user.id);
  store.dispatch(setUserStatus(user.user_status));
  store.dispatch(setUserDetails(user));
  // What a campaign's link left in this record has been sent, and names no partner.
  store.dispatch(setDmaFlow(user.isContinue ? { isAssited: 'isAssited', id: user.id } : undefined));
  for (const module of [insuranceAuth, realEstateAuth])
    module.login(`bearer ${access_token}`, userId, String(mobile), roleType);
  if (campaign) store.dispatch(saveUtmData({ data: campaign }));
  // Screens of another user may still be open.
  if (afresh) reloadAt(path);
  else leaveFor(path);
}
