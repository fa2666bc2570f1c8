/** What the device has no room for, or may not keep. It lasts as long as the page. */
const unsaved = new Map<string, string>();

/** Short texts that the device keeps. Never throws: nobody is kept from signing in by a full or forbidden storage. */
export const storage = {
  get(key: string) {
    try {
      return unsaved.get(key) ?? localStorage.getItem(key);
    } catch {
      return null;
    }
  },
  set(key: string, text: string) {
    try {
      localStorage.setItem(key, text);
      unsaved.delete(key);
    } catch {
      unsaved.set(key, text);
    }
  },
  remove(key: string) {
    unsaved.delete(key);
    try {
      localStorage.removeItem(key);
    } catch {
      // Nothing was kept.
    }
  },
};
