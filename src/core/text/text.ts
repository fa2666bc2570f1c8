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

const look = (texts: Texts) => {
  const endings = Object.entries(texts)
    .filter(([key]) => key.startsWith('…'))
    .map(([key, said]) => [key.slice(1).toLowerCase(), said] as const);

  const find = (key: string): string =>
    !key
      ? ''
      : // The label of a field that must be filled needs no entry of its own.
        (texts[key] ?? english[key] ?? (key.endsWith(' *') ? `${find(key.slice(0, -2))} *` : findMessage(key)));

  /** Nor does what is said of many fields, "… is required", as long as the field's name has one. */
  const findMessage = (key: string) => {
    const message = key.toLowerCase().replace(/\.$/, '');
    const [ending, said] = endings.find(([end]) => message.endsWith(end)) ?? [];
    const name = ending && key.slice(0, message.length - ending.length);
    const known = name && find(name);
    return known && known !== name ? known + said?.slice(1) : key;
  };
  // Many of them come from servers.
  return (key?: string | null) => find(textOf(key));
};

const spoken = signal(look({}));

/** For code outside screens; screens use `useT`, so that they follow a change of language. */
export const t = (key: string) => spoken.get()(key);

export const useT = () => useSignal(spoken);

export const currentLanguage = () => storage.get(cacheKey) ?? 'en';

async function speak(code: string) {
  const table = await tables[code]?.().catch(() => undefined);
  // Another language may have been chosen while this one was fetched.
  if (currentLanguage() !== code) return;
  spoken.set(look(table?.texts ?? {}));
  // For screen readers.
  document.documentElement.lang = table ? code : 'en';
}

/** The language chosen at an earlier visit, for the first screen already. */
export const restoreLanguage = () => speak(currentLanguage());

export function changeLanguage(code: string) {
  storage.set(cacheKey, code);
  return speak(code);
}
