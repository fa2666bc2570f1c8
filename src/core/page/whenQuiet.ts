import { whenIdle } from '../base/whenIdle';
import { repliesAwaited, requestBusy, screenAwaited } from './busy';

const isWaited = () =>
  document.readyState !== 'complete' || screenAwaited.get() || requestBusy.get() || repliesAwaited.get() > 0;

/** Runs once the user waits for nothing: neither for the page, nor for a screen's code, nor for a reply. */
export function whenQuiet(run: () => void) {
  if (isWaited()) setTimeout(whenQuiet, 300, run);
  // By the time of the idle moment the next screen may have been asked for.
  else whenIdle(() => (isWaited() ? whenQuiet(run) : run()));
}
