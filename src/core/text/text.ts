import { signal, useSignal } from '../base/signal';
import { storage } from '../base/storage';
import { settings } from '../settings';
import { english } from './english';
import { textOf } from './words';

/** Display texts by the English text that the screens write. A text without an entry shows as written. */
export type Texts = Record<string, string>;

/** Each language's table is fetched when it is chosen. English needs only what differs from its keys. */
const tables: Record<string, () => Promise<{ texts: Texts }>> = {
  hi: () => import('./hindi'),
};

const cacheKey = settings.LANGUAGE_CACHE_KEY || 'language';

/** "… should be # digits" as what finds the name and the number in "Pin Code should be 6 Digits". "A7710" is a number, too. */
const patternOf = (key: string) => {
  const fixed = key.replace(/[.*+?^$()[\]|\\]/g, '\\$&');
  return new RegExp(`^${fixed.replaceAll('…', '(.+?)').replaceAll('#', '(\\S*\\d\\S*)')}\\.?$`, 'i');
};

/** Screens write one text with capitals and a full stop, or without. */
const plain = (key: string) => key.toLowerCase().trim().replace(/\.$/, '');

/** How to say things in a language, by its table. */
export const look = (texts: Texts) => {
  const patterns = Object.entries(texts)
    .filter(([key]) => /[…#]/.test(key))
    // The pattern that says more goes first.
    .sort(([a], [b]) => b.length - a.length)
    .map(([key, said]) => ({ pattern: patternOf(key), signs: key.replace(/[^…#]/g, ''), said }));
  const alike = new Map(Object.entries(texts).map(([key, said]) => [plain(key), said]));
  const entry = (key: string) => texts[key] ?? alike.get(plain(key));

  const found = new Map<string, string>();

  const find = (key: string): string => {
    const said = found.get(key) ?? seek(key);
    found.set(key, said);
    return said;
  };

  const seek = (key: string): string => {
    const known = key && (entry(key) ?? english[key]);
    if (known !== undefined) return known;
    // Each of several lines has an entry of its own. A label needs none for the star of a field that must be filled.
    if (key.includes('<br>')) return key.split('<br>').map(find).join('<br>');
    return key.endsWith(' *') ? `${find(key.slice(0, -2))} *` : findPattern(key);
  };

  /** A name that is part of a text. "GST" reads the same in every language. */
  const findName = (name: string) => {
    const known = find(name);
    return known !== name || entry(name) || /^[^a-z]*[A-Z][^a-z]*$/.test(name) ? known : undefined;
  };

  /** What is said of many fields, "… is required", needs no entry for each, as long as the field's name has one. */
  const findPattern = (key: string) => {
    for (const { pattern, signs, said } of patterns) {
      const [, ...parts] = pattern.exec(key.trim()) ?? [];
      const names = parts.filter((_, at) => signs[at] === '…').map(findName);
      const numbers = parts.filter((_, at) => signs[at] === '#');
      if (!parts.length || names.includes(undefined)) continue;
      return said.replace(/[…#]/g, sign => (sign === '…' ? names : numbers).shift() ?? '');
    }
    return key;
  };

  /** A part of an answer, such as "Male", "35 years" or "₹ 12,133 per month". */
  const readPart = (part: string) => entry(part) ?? (/^(₹ )?[\d,]+ [a-z ]+$/i.test(part) ? find(part) : undefined);

  return Object.assign(
    // Many texts come from servers, which may give something else.
    (key?: string | null) => find(textOf(key)),
    {
      /** One or more answers to be read: "Male" has been chosen from a list, and a firm's name is nobody's to translate. */
      answer: (given: unknown) => {
        const text = textOf(given);
        const parts = text.split(', ').map(readPart);
        return entry(text) ?? (parts.includes(undefined) ? text : parts.join(', '));
      },
    },
  );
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
  // Screen readers go by it.
  document.documentElement.lang = table ? code : 'en';
}

/** The language chosen at an earlier visit, for the first screen already. */
export const restoreLanguage = () => speak(currentLanguage());

export function changeLanguage(code: string) {
  storage.set(cacheKey, code);
  return speak(code);
}
