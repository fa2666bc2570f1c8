import { go } from '../../core/address';
import { useEnter } from './ScreenStack';

/**
 * For a screen that is nothing without what is `needed`: opened by its bare address, or again when that is over, it gives way
 * to `exit`.
 */
export const useExitWithout = (needed: unknown, exit: string) =>
  useEnter(() => {
    if (!needed) go(exit, { replace: true });
  });
