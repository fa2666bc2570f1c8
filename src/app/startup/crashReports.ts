import { whenQuiet } from '../../core/page/whenQuiet';
import { settings } from '../../core/settings';

const kept: unknown[] = [];
const keep = (event: ErrorEvent | PromiseRejectionEvent) => {
  kept.push('reason' in event ? event.reason : event.error);
};

/** The client comes after the first screen; what fails before it is there is kept and handed over. */
export function startCrashReports() {
  if (!settings.CRASH_REPORTING_DSN) return;
  addEventListener('error', keep);
  addEventListener('unhandledrejection', keep);
  whenQuiet(async () => {
    const { startCrashClient } = await import('./crashClient');
    removeEventListener('error', keep);
    removeEventListener('unhandledrejection', keep);
    startCrashClient(kept);
  });
}
