import { useEffect, useEffectEvent } from 'react';
import { thenHere } from '../core/address';
import { signal } from '../core/base/signal';
import { cameByLink } from '../core/lead/customerPage';
import { showToast } from '../core/page/toast';
import { store } from '../core/store/store';
import { t } from '../core/text/text';
import { useShown } from '../ui/screens/ScreenStack';

/** What a server says of what it has changed. */
export interface Outcome {
  message?: string;
}

const changesTold = signal(0);

/** Tells an outcome to whoever has left the page that would have shown it. */
export function tellOutcome({ message }: Outcome) {
  showToast({ type: 'success', message: t(message ?? ''), isDismiss: true });
  changesTold.set(changesTold.get() + 1);
}

/**
 * A record as it stands now, for a change that goes by how its page shows it. Another tab or a colleague may have moved it
 * since: the change would take that back. Then its user is told, and led on by `leave` if he is still there.
 */
export async function unlessMoved<Found extends object>(
  loading: Promise<Found | undefined>,
  isStill: (now: Found) => boolean,
  leave?: (now: Found) => void,
) {
  const now = await thenHere(loading, found => isStill(found) || leave?.(found));
  if (!now || isStill(now)) return now;
  showToast({ type: 'info', message: t('This application has already been moved on.'), isDismiss: true });
  return undefined;
}

/** For a page that its user may step back to while he changes what it shows: it loads once more when that is through. */
export function useLateChanges(load: () => void) {
  const shown = useShown();
  const reload = useEffectEvent(load);
  useEffect(() => (shown ? changesTold.subscribe(() => reload()) : undefined), [shown]);
}

/** Tells that a lead was created. A customer goes on with it wherever he is: he has no list in which he would find it. */
export const tellOfLead =
  <Lead>(goOn: (created: Lead) => unknown) =>
  (created: Lead) =>
    cameByLink(store.getState()) ? goOn(created) : tellOutcome({ message: 'Lead created successfully' });
