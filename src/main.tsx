import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { AppRoot } from './app/AppRoot';
import { needsSignIn } from './app/routes';
import { startCrashReports } from './app/startup/crashReports';
import { place } from './core/address';
import { setAuthHeader } from './core/http/client';
import { installHttpInterceptors } from './core/http/interceptors';
import { store } from './core/store/store';
import { restoreLanguage } from './core/text/text';

startCrashReports();

// Before any screen renders: the first requests of a reload inside the app carry the session like all others.
setAuthHeader(store.getState().users.user_details?.access_token);
installHttpInterceptors(() => needsSignIn(place.get().path));

const root = createRoot(document.getElementById('root') as HTMLElement);

restoreLanguage().then(() =>
  root.render(
    <Provider store={store}>
      <AppRoot />
    </Provider>,
  ),
);
