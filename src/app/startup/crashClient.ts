import {
  browserTracingIntegration,
  captureException,
  getClient,
  init,
  makeFetchTransport,
  replayIntegration,
} from '@sentry/browser';
import { place } from '../../core/address';
import { cutAddress } from '../../core/reports/cutAddress';
import { settings } from '../../core/settings';
import { withoutSecrets } from './withoutSecrets';

const recording = replayIntegration({
  maskAllText: true,
  maskAllInputs: true,
  blockAllMedia: true,
  // The addresses of links and frames would be recorded: signed files, phone numbers, lenders' journeys.
  block: ['a', 'iframe'],
  beforeAddRecordingEvent: withoutSecrets,
});

/** A recording names the page's address as it stands: none is made where that holds a token. */
function recordCleanPages() {
  if (cutAddress(location.href) !== location.href) return void recording.stop();
  getClient()?.addIntegration(recording);
  recording.startBuffering();
}

export function startCrashClient(failures: unknown[]) {
  init({
    dsn: settings.CRASH_REPORTING_DSN,
    tracesSampleRate: 1,
    tracePropagationTargets: ['localhost'],
    replaysSessionSampleRate: 0.1,
    replaysOnErrorSampleRate: 1,
    integrations: [browserTracingIntegration()],
    dataCollection: {
      userInfo: false,
      cookies: false,
      httpBodies: [],
      httpHeaders: { allow: ['user-agent'] },
      urlQueryParams: false,
    },
    transport: options => {
      const { send, flush } = makeFetchTransport(options);
      return { flush, send: envelope => send(withoutSecrets(envelope)) };
    },
  });
  recordCleanPages();
  place.subscribe(recordCleanPages);
  for (const failure of failures) captureException(failure);
}
