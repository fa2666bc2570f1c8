import { signal } from '../base/signal';

/** A request of the CRM is under way: one on/off state, ended by the first reply. */
export const requestBusy = signal(false);

/** How many replies the screens wait for, also those that come without the loader. */
export const repliesAwaited = signal(0);

/** How many replies of the insurance and real-estate backends keep the screen covered. */
export const moduleRepliesAwaited = signal(0);

/** A screen is to be shown whose code is still under way. */
export const screenAwaited = signal(false);

/** A loader lies over the screen. */
export const isCovered = () => requestBusy.get() || moduleRepliesAwaited.get() > 0;
