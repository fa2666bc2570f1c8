import { useEffect } from 'react';
import { place } from '../../core/address';
import { inShell } from '../../core/device/shell';
import { whenQuiet } from '../../core/page/whenQuiet';
import { showConnectivity } from './connectivity';
import { dropOutlivedSession } from './outlivedSession';
import { dropSecondTaps } from './secondTaps';

// The query is read before the launch screen replaces the address.
const opened = place.get().search;

const startOthers = () =>
  import('./besideScreens').then(
    ({ startBesideScreens }) => startBesideScreens(opened),
    () => {},
  );

/** What the app does beside its screens, for as long as the page lives. */
export function useStartup() {
  useEffect(() => {
    showConnectivity();
    dropOutlivedSession();
    dropSecondTaps();
    // A phone's shell has the code with it; a browser fetches it when the user no longer waits.
    if (inShell()) startOthers();
    else whenQuiet(startOthers);
  }, []);
}
