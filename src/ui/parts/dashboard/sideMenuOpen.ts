import { signal } from '../../../core/base/signal';

/** The dashboard's header turns it, the dashboard's menu follows it. */
export const sideMenuOpen = signal(false);
