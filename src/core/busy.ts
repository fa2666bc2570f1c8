import { signal } from './signal';

/** A request of the CRM is under way: one on/off state, ended by the first reply. */
export const requestBusy = signal(false);

/** How many replies the screens wait for, also those that come without the loader. */
export const repliesAwaited = signal(0);

/** Set by the screens of a module while they wait for its backend. */
export const InsuranceBusyContext = signal(false);
export const RealEstateBusyContext = signal(false);

/** A screen is to be shown whose code is still under way. */
export const screenAwaited = signal(false);
