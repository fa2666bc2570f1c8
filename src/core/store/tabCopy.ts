/**
 * Two tabs may work on two leads, and the device keeps what was written last. So each tab has a copy of its own: a reload
 * never puts the other tab's customer in the place of this one's. Nobody finds there what somebody else worked on.
 */
const key = (root: string, user?: number) => `tab.v1.${user}.${root}`;

export const tabCopy = {
  get(root: string, user?: number) {
    try {
      return sessionStorage.getItem(key(root, user));
    } catch {
      return null;
    }
  },
  set(root: string, text: string, user?: number) {
    try {
      sessionStorage.setItem(key(root, user), text);
    } catch {
      // The device's own entry is what counts.
    }
  },
  clear() {
    try {
      for (const name of Object.keys(sessionStorage)) if (name.startsWith('tab.v1.')) sessionStorage.removeItem(name);
    } catch {
      // A browser that forbids its storage has kept nothing.
    }
  },
};
