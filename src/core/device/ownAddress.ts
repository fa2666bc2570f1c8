import { settings } from '../settings';
import { inShell } from './shell';

/** Where an outside page finds the app. A phone's shell keeps the app at an address that no other page can lead to. */
export const ownAddress = (path: string) =>
  new URL(path, inShell() ? new URL(settings.BASE_URL, location.origin) : location.origin).href;
