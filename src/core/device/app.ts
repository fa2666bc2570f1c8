import { inShell } from './shell';

// The app as the phone sees it. A browser has none of this: there the calls do nothing.

export async function exitApp() {
  if (!inShell()) return;
  const { App } = await import('@capacitor/app');
  await App.exitApp();
}

/** Hearing the phone's back button takes its own effect away. */
export async function onBackButton(run: () => void) {
  if (!inShell()) return;
  const { App } = await import('@capacitor/app');
  await App.addListener('backButton', run);
}

/** Hides the screens where the phone lists its open apps. */
export async function setPrivacyScreen(on: boolean) {
  if (!inShell()) return;
  const { PrivacyScreen } = await import('@capacitor/privacy-screen');
  await (on ? PrivacyScreen.enable() : PrivacyScreen.disable());
}

export interface AppShortcut {
  id: string;
  title: string;
  description: string;
  iosIcon?: number;
  androidIcon?: number;
}

/** What a long press on the app's icon offers, in place of what it offered before. */
export async function setAppShortcuts(shortcuts: AppShortcut[], onTap: (id: string) => void) {
  if (!inShell()) return;
  const { AppShortcuts } = await import('@capawesome/capacitor-app-shortcuts');
  await AppShortcuts.clear();
  await AppShortcuts.set({ shortcuts });
  await AppShortcuts.addListener('click', ({ shortcutId }) => onTap(shortcutId));
}
