import { inShell } from '../../core/device/shell';
import { entry, readRoot } from '../../core/store/snapshot';
import { snapshot, store } from '../../core/store/store';
import { keepPaid, type UsersState } from '../../core/store/users';

function takeOver() {
  const kept = readRoot<UsersState>('users');
  if (kept && snapshot.isOpen() && kept.user_details?.id === store.getState().users.user_details?.id)
    store.dispatch(keepPaid(kept));
}

/** Payments without an answer count in each tab of their user: whoever tries again in another one neither pays nor records twice. */
export function sharePaid() {
  // A phone's shell has no other tab, and its start needs no more deciphering.
  if (inShell()) return;
  takeOver();
  addEventListener('storage', ({ key }) => {
    if (key === entry('users')) takeOver();
  });
}
