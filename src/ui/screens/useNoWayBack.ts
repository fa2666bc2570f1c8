import { useLayoutEffect } from 'react';
import { layOver } from '../../core/page/overlays';
import { useShown } from './ScreenStack';

/** For the end of a road: no step back leads from here to what is done. Not even while the screen is still being painted. */
export function useNoWayBack() {
  const shown = useShown();
  useLayoutEffect(() => (shown ? layOver(() => {}) : undefined), [shown]);
}
