import { useEffect, useEffectEvent } from 'react';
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

/** Another tab or a colleague has moved an application, or a policy, since its page was opened. */
export const tellMoved = () =>
  showToast({ type: 'info', message: t('This application has already been moved on.'), isDismiss: true });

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
