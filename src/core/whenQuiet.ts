import { requestBusy, screenAwaited } from './busy';
import { whenIdle } from './whenIdle';

/** Runs once the user waits for nothing: neither for the page, nor for a screen's code, nor for a reply. */
export function whenQuiet(run: () => void) {
  const waited = document.readyState !== 'complete' || screenAwaited.get() || requestBusy.get();
  if (waited) setTimeout(whenQuiet, 300, run);
  else whenIdle(run);
}
