import { type ComponentType, useEffect, useState } from 'react';
import { screenAwaited } from '../../core/page/busy';
import type { Load } from './route';
import { TryAgain } from './TryAgain';

const loaded = new Map<Load, ComponentType>();

/** Fetches a screen's code ahead of its first visit. */
export const fetchScreen = (load: Load) => load().then(module => void loaded.set(load, module.default));

/** Shows a screen once its code is here. (React's own `lazy` holds every first visit back for 300 ms.) */
export function Later({ load }: { load: Load }) {
  const [state, setState] = useState<'waiting' | 'ready' | 'failed'>(loaded.has(load) ? 'ready' : 'waiting');
  const [failures, setFailures] = useState(0);

  useEffect(() => {
    if (state !== 'waiting') return;
    screenAwaited.set(true);
    fetchScreen(load)
      .then(
        () => setState('ready'),
        () => {
          setFailures(count => count + 1);
          setState('failed');
        },
      )
      .finally(() => screenAwaited.set(false));
  }, [load, state]);

  const tryAgain = () => {
    // The page may be older than the last release: then only a fresh one finds the code.
    if (failures > 1 && navigator.onLine) location.reload();
    setState('waiting');
  };

  const Screen = loaded.get(load);
  if (Screen) return <Screen />;
  return state === 'failed' ? <TryAgain load={tryAgain} isScreen /> : <div className="waiting" />;
}
