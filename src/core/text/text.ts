import { signal, useSignal } from '../base/signal';
import { storage } from '../base/storage';
import { settings } from '../settings';
import { english } from './english';
import { textOf } from './words';

/** Display texts by the English text that the screens write. A text without an entry shows as written. */
export type Texts = Record<string, string>;

/** Each is fetched when it is chosen. English needs only what differs from its keys. */
const tables: Record<string, () => Promise<{ texts: Texts }>> = {
  hi: () => import('./hindi'),
};

const cacheKey = settings.LANGUAGE_CACHE_KEY || 'language';

const spoken = signal<Texts>({});

const look = (texts: Texts) => {
  const find = (key: string): string =>
    !key
      ? ''
      : // The label of a field that must be filled needs no entry of its own.
        (texts[key] ?? english[key] ?? (key.endsWith(' *') ? `${find(key.slice(0, -2))} *` : key));
  // Many of them come from servers.
  return (key?: string | null) => find(textOf(key));
};

/** For code outside screens; screens use `useT`, so that they follow a change of language. */
export const t = (key: string) => look(spoken.get())(key);

export const useT = () => look(useSignal(spoken));

export const currentLanguage = () => storage.get(cacheKey) ?? 'en';

async function speak(code: string) {
  const table = await tables[code]?.().catch(() => undefined);
  // Another language may have been chosen while this one was fetched.
  if (currentLanguage() !== code) return;
  spoken.set(table?.texts ?? {});
  // For screen readers.
  document.documentElement.lang = table ? code : 'en';
}

/** The language chosen at an earlier visit, for the first screen already. */
export const restoreLanguage = () => speak(currentLanguage());

export function changeLanguage(code: string) {
  storage.set(cacheKey, code);
  return speak(code);
}
