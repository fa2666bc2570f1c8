/*
 * Shares whether the side menu is open between header and drawer.
 */
import { signal } from '../../../core/base/signal';

export const sideMenuOpen = signal(false);
