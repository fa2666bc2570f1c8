import { place } from '../../core/address';
import { paths } from '../../core/paths';
import { entry } from '../../core/store/snapshot';
import { snapshot } from '../../core/store/store';
import { needsSignIn } from '../routes';

/** Signing out counts for every tab: what another one still holds would come back to the device with its next change. */
export const endWithOtherTabs = () =>
  addEventListener('storage', ({ key, newValue }) => {
    const ended = key === entry('users') && newValue === null;
    if (!ended || !needsSignIn(place.get().path)) return;
    snapshot.close();
    location.replace(paths.splash);
  });
