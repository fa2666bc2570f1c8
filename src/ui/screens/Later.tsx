import { type ComponentType, useEffect, useState } from 'react';
import { screenAwaited } from '../../core/page/busy';
import { BusyLoader } from '../kit/page/Busy';
import type { Load } from './route';
import { TryAgain } from './TryAgain';

const loaded = new Map<Load, ComponentType>();

/** Fetches a screen's code ahead of its first visit. */
export const fetchScreen = (load: Load) => load().then(module => void loaded.set(load, module.default));

/** Shows a screen once its code is here. (React's own `lazy` holds every first visit back for 300 ms.) */
export function Later({ load }: { load: Load }) {
  const [state, setState] = useState<'waiting' | 'ready' | 'failed'>(loaded.has(load) ? 'ready' : 'waiting');

  useEffect(() => {
    if (state !== 'waiting') return;
    screenAwaited.set(true);
    fetchScreen(load)
      .then(
        () => setState('ready'),
        () => setState('failed'),
      )
      .finally(() => screenAwaited.set(false));
  }, [load, state]);

  const tryAgain = async () => {
    const answer = await fetch('/', { method: 'HEAD' }).catch(() => undefined);
    // This page is older than the last release, then: only a fresh one finds the code.
    if (answer?.ok) location.reload();
    else setState('waiting');
  };

  const Screen = loaded.get(load);
  if (Screen) return <Screen />;
  if (state !== 'failed') return <Waiting />;
  // No toast tells why it failed.
  return <TryAgain message="This page could not be loaded. Please check your connection." load={tryAgain} isScreen />;
}

/** Most code is here in a moment: a loader would only flash. */
function Waiting() {
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), 300);
    return () => clearTimeout(timer);
  }, []);
  return late ? <BusyLoader /> : <div className="waiting" />;
}
