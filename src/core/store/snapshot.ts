import { decryptText, encryptText } from '../base/cipher';
import { storage } from '../base/storage';
import { whenIdle } from '../base/whenIdle';
import type { LeadState } from './lead';
import { fieldsOf, type Owners } from './owners';
import { tabCopy } from './tabCopy';
import type { UsersState } from './users';

type Roots = Record<string, unknown>;

// Stored on phones: one encrypted entry a root, so that a damaged one takes no other with it.
export const entry = (root: string) => `root.v1.${root}`;

/** Where the device names its session, so that each tab notices when another one has ended it. */
export const sessionMark = 'session';

/** Whoever ends a session leaves a new mark. Where there is none any more, the browser has emptied its storage. */
export function sessionNow() {
  if (storage.get(sessionMark) === null) storage.putBack();
  return storage.get(sessionMark);
}

/** What a stored text holds. Nothing for a damaged one, or what another build's passphrase wrote. */
export function decode<Root>(text: string | null): Root | undefined {
  try {
    return text ? JSON.parse(decryptText(text)) : undefined;
  } catch {
    return undefined;
  }
}

/** A root as the device has it; nothing where none can be read. */
export const readRoot = <Root>(root: string) => decode<Root>(storage.get(entry(root)));

const userIn = (state: Roots) => (state.users as UsersState | undefined)?.user_details?.id;

/** A root as this tab has left it when it was loaded anew, where another tab has written something else since. */
function fromTab(root: string, state: Roots) {
  const shared = storage.get(entry(root));
  const text = tabCopy.get(root, userIn(state));
  // From now on the device's root counts as this tab's, also when nothing changes here.
  if (!text && shared) tabCopy.set(root, shared, userIn(state));
  return text === shared ? undefined : decode<Roots>(text);
}

/** What a tab works on is its own. The user and his device are the same in each. */
const worked = (own: Roots, owners: Owners<Roots>) =>
  Object.fromEntries(fieldsOf(owners, 'lead', 'partner', 'list').map(field => [field, own[field]]));

/** A root that can't be read starts afresh; its next write mends it. */
export function restore<State extends object>(initial: State, owners: Record<string, Owners<Roots>>) {
  const state: Roots = {};
  for (const [root, value] of Object.entries(initial)) state[root] = readRoot(root) ?? value;
  for (const root of Object.keys(initial)) {
    const own = fromTab(root, state);
    const table = owners[root];
    // What screens hand to the next has no table: all of it is the tab's.
    if (own) state[root] = table ? { ...(state[root] as Roots), ...worked(own, table) } : own;
  }
  return state as State;
}

interface Stored {
  text: string | null;
  /** What the text says of the user and his device. */
  all: Roots;
  /** What the tab held of the root then. */
  own: Roots;
}

/** Writes the roots that changed, one an idle moment, so that no keystroke waits for the cipher. */
export function keepSnapshot(getState: () => object, owners: Record<string, Owners<Roots>>) {
  let written = getState() as Roots;
  let waiting = false;
  let closed = false;
  let session = sessionNow();

  const close = () => {
    closed = true;
    storage.letGo();
    tabCopy.clear();
  };

  /** Whether the session goes on. If not, another tab has ended it; its news may still be on its way. */
  const isOpen = () => !closed && sessionNow() === session;

  const changed = () => {
    const state = closed ? {} : (getState() as Roots);
    return Object.keys(state).filter(root => state[root] !== written[root]);
  };

  /** The device's entries by root, as this tab has read or written them last. They need no cipher until another tab writes. */
  const stored: Record<string, Stored> = {};
  for (const [root, value] of Object.entries(written)) {
    const own = value as Roots;
    stored[root] = { own, text: storage.get(entry(root)), all: own };
  }

  /** A root with what another tab has found out of the user since, unless this one knows better: an order is paid once. */
  const withOthers = (root: string, value: Roots) => {
    const text = storage.get(entry(root));
    const { own, ...last } = stored[root] as Stored;
    const all = text === last.text ? last.all : decode<Roots>(text);
    if (!all) return value;
    const same = fieldsOf(owners[root] ?? {}, 'user', 'device').filter(field => value[field] === own[field]);
    return { ...value, ...Object.fromEntries(same.map(field => [field, all[field]])) };
  };

  const write = (root: string) => {
    // Writing would undo the sign-out.
    if (!isOpen()) return close();
    const state = getState() as Roots;
    const value = state[root];
    const json = JSON.stringify(value);
    // Each start brings most replies again as they were: they need no cipher.
    const same = json === JSON.stringify(written[root]);
    written = { ...written, [root]: value };
    if (same) return;
    const all = withOthers(root, value as Roots);
    const text = encryptText(JSON.stringify(all));
    tabCopy.set(root, text, userIn(state));
    // An outside system's lead is this tab's alone.
    if ((value as LeadState).linkToken) return;
    // Without room on the device the state lives on in memory, and the next change tries again.
    if (storage.save(entry(root), text)) stored[root] = { own: value as Roots, text, all };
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
    isOpen,
    /** The session ended elsewhere: nothing is written any more, nor found again. */
    close,
    purge() {
      for (const root of Object.keys(written)) storage.remove(entry(root));
      tabCopy.clear();
      written = {};
      session = String(Date.now());
      storage.set(sessionMark, session);
    },
  };
}
