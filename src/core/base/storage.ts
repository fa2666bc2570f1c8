/** What the device has no room for, or may not keep. It lasts as long as the page. */
const unsaved = new Map<string, string>();

/** What the device had, as this page has written or found it last. */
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
  /** Gives whether the device has taken it. */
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
      // Nothing was kept.
    }
  },
  /** For a browser that has emptied its storage while the app is open. */
  putBack() {
    for (const [key, text] of seen) if (storage.get(key) === null) storage.save(key, text);
  },
  /** What is missing from now on has been taken away for good. */
  letGo: () => seen.clear(),
};
