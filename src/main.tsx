import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { AppRoot } from './app/AppRoot';
import { isOfLead, needsSignIn } from './app/routes';
import { startCrashReports } from './app/startup/crashReports';
import { go, place } from './core/address';
import { installHttpInterceptors } from './core/http/interceptors';
import { linkBehind } from './core/lead/leadDetailsPath';
import { store } from './core/store/store';
import { restoreLanguage } from './core/text/text';

startCrashReports();
installHttpInterceptors(() => needsSignIn(place.get().path), isOfLead);

// The frame of an outside system may keep nothing of a session, or somebody else's.
const link = linkBehind(place.get().path, store.getState());
if (link) go(link, { replace: true });

const root = createRoot(document.getElementById('root') as HTMLElement);

/** A network that hangs keeps nobody from the app: until the texts are here, it speaks English. */
const patience = new Promise(end => setTimeout(end, 3000));

Promise.race([restoreLanguage(), patience]).then(() =>
  root.render(
    <Provider store={store}>
      <AppRoot />
    </Provider>,
  ),
);
