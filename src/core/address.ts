import { signal } from './base/signal';
import { inShell } from './device/shell';
import { closeNewest } from './page/overlays';
import { paths } from './paths';
import { sessionNow } from './store/snapshot';

/** Where the app stands. */
export interface Place {
  path: string;
  search: string;
  state: unknown;
  how: 'push' | 'replace' | 'pop';
  /** The page's place in the browser's history: a step back closes the screens that lie beyond. */
  position: number;
  /** The paths that steps back lead to, the nearest one last. */
  behind: readonly string[];
  /** What the page was last at work on, by its id, then what a part of it was. Nothing for a page that hasn't said so. */
  subjects?: readonly string[];
  /** The page was opened in a session that has ended since, perhaps by somebody else. */
  isOver?: boolean;
  /** The page that the user saw last, where he has stepped back from it. */
  steppedFrom?: string;
}

/** The steps back that are remembered: nobody goes further. */
const mostBehind = 30;

const session = () => sessionNow() ?? '';

/** What the browser's history keeps of a place. */
const entry = (kept: Partial<Place>) => ({ ...kept, session: session() });

function read(how: Place['how']): Place {
  const kept = (history.state ?? {}) as Partial<ReturnType<typeof entry>>;
  const { position = 0, state = null, behind = [], subjects } = kept;
  const isOver = (kept.session ?? session()) !== session();
  const at = { path: location.pathname, search: location.search, how, position, behind };
  return isOver ? { ...at, behind: [], state: null, isOver } : { ...at, state, subjects };
}

export const place = signal<Place>(read('pop'));

// A page that was opened by its address is this session's, too.
if (history.state?.session === undefined) history.replaceState(entry(history.state ?? {}), '');

/** Set while the app itself goes back, as with a header's arrow: what lies over the screen goes with it. */
let leaving = false;

/** Set while a page that the user hasn't seen gives way to the one behind it. */
let seen: string | undefined;

addEventListener('popstate', () => {
  const next = read('pop');
  const { path, search, position, state, behind, subjects } = place.get();
  const steps = position - next.position;
  const meant = leaving;
  const steppedFrom = steps > 0 ? (seen ?? path) : undefined;
  leaving = false;
  seen = undefined;
  if (!steps) {
    // The user is back at the screen that a sheet was closed on. If the app has gone on meanwhile, its address is another one.
    if (next.path !== path) history.replaceState(entry({ position, state, behind, subjects }), '', path + search);
    return;
  }
  if (steps > 0 && !meant && closeNewest()) history.go(steps);
  else place.set({ ...next, steppedFrom });
});

interface Going {
  replace?: boolean;
  /** The browser copies the state: plain data only, no functions. `{ direction: 'root' }` leaves no screen behind. */
  state?: unknown;
}

export function go(to: string, { replace = false, state = null }: Going = {}) {
  const { path, position, behind } = place.get();
  if (replace) history.replaceState(entry({ position, state, behind }), '', to);
  else
    history.pushState(entry({ position: position + 1, state, behind: [...behind, path].slice(-mostBehind) }), '', to);
  place.set(read(replace ? 'replace' : 'push'));
}

/** Notes in the browser's history what the page in sight is about: whoever steps back to it may have something else in hand. */
export function noteSubject(page: Place, subject: string, depth = 0) {
  if (place.get() !== page || page.subjects?.[depth] === subject) return;
  page.subjects = Object.assign([...(page.subjects ?? [])], { [depth]: subject });
  history.replaceState(entry({ ...history.state, subjects: page.subjects }), '');
}

/** Puts this in the place of what the page in sight was given: it finds it there when it is loaded again. */
export function noteGiven(page: Place, state: object) {
  if (place.get() === page) history.replaceState(entry({ ...history.state, state }), '');
}

/** A reply, unless the user went elsewhere while it was awaited: it must not lead them away from there. */
export async function whileHere<Reply>(reply: Promise<Reply>) {
  const asked = place.get();
  const answer = await reply;
  return place.get() === asked ? answer : undefined;
}

type Next<Saved> = (saved: Exclude<Saved, undefined | false>) => unknown;

/**
 * What follows a save: `next` leads on, unless the user went elsewhere meanwhile. There `elsewhere` tells him that it has
 * worked. Gives what the save gave: that counts wherever he is.
 */
export async function thenHere<Saved>(saving: Promise<Saved>, next: Next<Saved>, elsewhere?: Next<Saved>) {
  const asked = place.get();
  const saved = await saving;
  if (saved) await (place.get() === asked ? next : elsewhere)?.(saved as Exclude<Saved, undefined | false>);
  return saved;
}

/** A page that was opened by its address has nothing behind it: then the app begins as usual. */
export function goBack() {
  if (place.get().position === 0) return go(paths.splash, { replace: true });
  leaving = true;
  history.back();
}

/** The one of these pages that the user has come by last, if any. */
export const nearestBehind = (...pages: readonly string[]) => place.get().behind.findLast(path => pages.includes(path));

/**
 * Shows an earlier screen again in place of those that are done with: no step back leads to them any more. Where the user came
 * another way, it takes the place of the last one. What the screen being left goes by may change once this has settled.
 */
export function returnTo(path: string) {
  const { behind } = place.get();
  const at = behind.lastIndexOf(path);
  if (at < 0) return Promise.resolve(go(path, { replace: true }));
  leaving = true;
  history.go(at - behind.length);
  return new Promise<void>(done => {
    const stop = place.subscribe(() => {
      stop();
      done();
    });
  });
}

/**
 * For a page that has nothing to show any more: its exit takes its place. Whoever has just stepped back from that one is led
 * further back instead of seeing it again.
 */
export function giveWayTo(exit: string) {
  const { position, steppedFrom } = place.get();
  if (steppedFrom !== exit || position === 0) return void returnTo(exit);
  seen = steppedFrom;
  goBack();
}

/** Leaves a road that ends here: none of its screens stays open. */
export const leaveFor = (path: string) => go(path, { replace: true, state: { direction: 'root' } });

/**
 * A fresh page load, which drops every screen and what it held. A phone's shell has the page with it, a browser without a
 * network has none to load.
 */
export const reloadAt = (path: string) => (inShell() || navigator.onLine ? location.replace(path) : leaveFor(path));
