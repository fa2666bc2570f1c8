import { useEffect } from 'react';
import { place } from '../../core/address';
import { inShell } from '../../core/device/shell';
import { setAuthHeader } from '../../core/http/client';
import { webView } from '../../core/store/app';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { whenQuiet } from '../../core/whenQuiet';
import { showConnectivity } from './connectivity';
import { endWithOtherTabs } from './otherTabs';

// Read before the launch screen replaces the address.
const opened = place.get().search;

const startOthers = () =>
  import('./besideScreens').then(
    ({ startBesideScreens }) => startBesideScreens(opened),
    () => {},
  );

/** What the app does beside its screens, for as long as the page lives. */
export function useStartup() {
  const dispatch = useAppDispatch();
  const token = useAppSelector(state => state.users.user_details?.access_token);

  useEffect(() => {
    // Signing out clears the header itself.
    if (token) setAuthHeader(token);
  }, [token]);

  useEffect(() => {
    dispatch(webView(window.innerWidth > 768));
    showConnectivity();
    endWithOtherTabs();
    // A phone's shell has the code with it; a browser fetches it when the user no longer waits.
    if (inShell()) startOthers();
    else whenQuiet(startOthers);
  }, [dispatch]);
}
