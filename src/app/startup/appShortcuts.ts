/*
 * Hands the device five shortcuts and answers a tap on any of them. Each tap leaves its id in the
 * store, and two of the ids also run a function from a small table straight away.
 */
import { type AppShortcut, setAppShortcuts } from '../../core/device/app';
import { openOutside } from '../../core/device/browser';
import { settings } from '../../core/settings';
import { store } from '../../core/store/store';
import { setShortcut } from '../../core/store/users';
import { shareApp } from '../../core/user/shareApp';

const shortcuts: AppShortcut[] = [
  { id: 'rate_us', title: 'Rate us', description: 'you can Rate us on app store', iosIcon: 11, androidIcon: 17301516 },
  { id: 'add_lead', title: 'Add Lead ', description: 'Add a Lead', iosIcon: 8, androidIcon: 17301547 },
  {
    id: 'credit_score',
    title: 'Check Credit Score',
    description: 'Check Credit Score',
    iosIcon: 0,
    androidIcon: 17301599,
  },
  {
    id: 'helpdesk',
    title: 'Contact Help Desk',
    description: 'Contact Help Desk',
    iosIcon: 17,
    androidIcon: 17301558,
  },
  { id: 'share_app', title: 'Share App', description: 'Share App' },
];

/** Shortcuts that work at once. The other three open their pages with the dashboard, or once the user has signed in. */
const atOnce: Record<string, () => void> = {
  share_app: shareApp,
  rate_us: () => openOutside(settings.RATE_US_URL),
};

export const registerAppShortcuts = () =>
  setAppShortcuts(shortcuts, id => {
    // The id is stored for all shortcuts, before anything runs, so a tap is on record even where
    // the table has no function for it.
    store.dispatch(setShortcut({ shortcutId: id }));
    // `add_lead`, for example, finds no entry here and ends with the stored id.
    atOnce[id]?.();
  });
