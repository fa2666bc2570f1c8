import { decryptText, encryptText } from '../base/cipher';
import { storage } from '../base/storage';
import { whenIdle } from '../base/whenIdle';

type Roots = Record<string, unknown>;

// Stored on phones: one encrypted entry a root, so that a damaged one takes no other with it.
export const entry = (root: string) => `root.v1.${root}`;

/** Nothing where the device has none, or one of another build's passphrase, or a damaged one. */
export function readRoot<Root>(root: string): Root | undefined {
  try {
    const stored = localStorage.getItem(entry(root));
    return stored ? JSON.parse(decryptText(stored)) : undefined;
  } catch {
    return undefined;
  }
}

/** A root that can't be read starts afresh; its next write mends it. */
export const restore = <State extends object>(initial: State) =>
  Object.fromEntries(Object.entries(initial).map(([root, value]) => [root, readRoot(root) ?? value])) as State;

/** Writes the roots that changed, one an idle moment, so that no keystroke waits for the cipher. */
export function keepSnapshot(getState: () => object) {
  let written = getState() as Roots;
  let waiting = false;
  let closed = false;

  const changed = () => {
    const state = closed ? {} : (getState() as Roots);
    return Object.keys(state).filter(root => state[root] !== written[root]);
  };

  const write = (root: string) => {
    const value = (getState() as Roots)[root];
    try {
      localStorage.setItem(entry(root), encryptText(JSON.stringify(value)));
    } catch {
      // No room on the device: the state lives on in memory and the next change tries again.
    }
    written = { ...written, [root]: value };
  };

  const writeNext = () => {
    waiting = false;
    const [root] = changed();
    if (root) write(root);
    schedule();
  };

  function schedule() {
    if (waiting || !changed().length) return;
    waiting = true;
    whenIdle(writeNext);
  }

  const flush = () => changed().forEach(write);

  // A phone may end a hidden page without another word.
  addEventListener('pagehide', flush);
  document.addEventListener('visibilitychange', () => document.visibilityState === 'hidden' && flush());

  return {
    schedule,
    flush,
    /** Nothing is written any more. */
    close() {
      closed = true;
    },
    purge() {
      for (const root of Object.keys(written)) storage.remove(entry(root));
      written = {};
    },
  };
}
