import { useEffect, useEffectEvent } from 'react';
import { useShown } from './ScreenStack';

/** Runs when the screen has been shown for so long since it was `ready`, and never once the user has left it. */
export function useAfter(milliseconds: number, run: () => void, ready = true) {
  const waiting = useShown() && ready;
  const act = useEffectEvent(run);
  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(() => act(), milliseconds);
    return () => clearTimeout(timer);
  }, [waiting, milliseconds]);
}
