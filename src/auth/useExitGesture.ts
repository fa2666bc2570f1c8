import { useEffect, useEffectEvent } from 'react';
import { useShown } from '../ui/screens/ScreenStack';

/** The code that closes the app is fetched by then: the first script is for what everybody needs. */
const exitApp = async () => (await import('../core/device/app')).exitApp();

/**
 * A long drag to the side closes the app: the phone's own back button is off. `isExit` gets the way as a part of the
 * window's width, positive to the right.
 */
export function useExitGesture(isExit: (part: number) => boolean) {
  const shown = useShown();
  const end = useEffectEvent((distance: number) => {
    if (isExit(distance / window.innerWidth)) exitApp();
  });

  useEffect(() => {
    if (!shown) return;
    let from = 0;
    const begin = (event: TouchEvent) => {
      from = event.changedTouches[0]?.clientX ?? 0;
    };
    const finish = (event: TouchEvent) => end((event.changedTouches[0]?.clientX ?? from) - from);
    addEventListener('touchstart', begin);
    addEventListener('touchend', finish);
    return () => {
      removeEventListener('touchstart', begin);
      removeEventListener('touchend', finish);
    };
  }, [shown]);
}
