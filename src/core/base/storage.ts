/** Texts that the device has no room for, or may not keep: they last as long as the page. */
const unsaved = new Map<string, string>();

/** The texts that the device had, as this page has written or found them last. */
const seen = new Map<string, string>();

/** Short texts that the device keeps. Never throws: nobody is kept from signing in by a full or forbidden storage. */
export const storage = {
  get(key: string) {
    try {
      const text = unsaved.get(key) ?? localStorage.getItem(key);
      if (text !== null) seen.set(key, text);
      return text;
    } catch {
      return null;
    }
  },
  /** Gives whether the device has taken the text. */
  save(key: string, text: string) {
    try {
      localStorage.setItem(key, text);
      seen.set(key, text);
      return true;
    } catch {
      return false;
    }
  },
  set(key: string, text: string) {
    if (storage.save(key, text)) unsaved.delete(key);
    else unsaved.set(key, text);
  },
  remove(key: string) {
    unsaved.delete(key);
    seen.delete(key);
    try {
      localStorage.removeItem(key);
    } catch {
      // A device that forbids its storage has kept nothing.
    }
  },
  /** Writes the texts again where a browser has emptied its storage while the app is open. */
  putBack() {
    for (const [key, text] of seen) if (storage.get(key) === null) storage.save(key, text);
  },
  /** A text that is missing from now on has been taken away for good. */
  letGo: () => seen.clear(),
};
