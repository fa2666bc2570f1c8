import { signal } from './base/signal';
import { closeNewest } from './page/overlays';
import { paths } from './paths';

/** Where the app stands. */
export interface Place {
  path: string;
  search: string;
  state: unknown;
  how: 'push' | 'replace' | 'pop';
  /** In the browser's history: a step back closes the screens that lie beyond. */
  position: number;
  /** The paths that steps back lead to, the nearest one last. */
  behind: readonly string[];
}

/** Nobody goes back further than that. */
const mostBehind = 30;

function read(how: Place['how']): Place {
  const { position = 0, state = null, behind = [] } = (history.state ?? {}) as Partial<Place>;
  return { path: location.pathname, search: location.search, state, how, position, behind };
}

export const place = signal<Place>(read('pop'));

/** The app itself goes back, as with a header's arrow: what lies over the screen goes with it. */
let leaving = false;

addEventListener('popstate', () => {
  const next = read('pop');
  const { path, search, position, state, behind } = place.get();
  const steps = position - next.position;
  const meant = leaving;
  leaving = false;
  if (!steps) {
    // Back at the screen that a sheet was closed on. If the app has gone on from it meanwhile, its address is another one.
    if (next.path !== path) history.replaceState({ position, state, behind }, '', path + search);
    return;
  }
  if (steps > 0 && !meant && closeNewest()) history.go(steps);
  else place.set(next);
});

interface Going {
  replace?: boolean;
  /** Copied by the browser: plain data only, no functions. `{ direction: 'root' }` leaves no screen behind. */
  state?: unknown;
}

export function go(to: string, { replace = false, state = null }: Going = {}) {
  const { path, position, behind } = place.get();
  if (replace) history.replaceState({ position, state, behind }, '', to);
  else history.pushState({ position: position + 1, state, behind: [...behind, path].slice(-mostBehind) }, '', to);
  place.set(read(replace ? 'replace' : 'push'));
}

/** A reply, unless the user went elsewhere while it was awaited: it must not lead them away from there. */
export async function whileHere<Reply>(reply: Promise<Reply>) {
  const asked = place.get();
  const answer = await reply;
  return place.get() === asked ? answer : undefined;
}

/** What follows a save, unless the user went elsewhere meanwhile. Gives what the save gave: that counts wherever he is. */
export async function thenHere<Saved>(
  saving: Promise<Saved>,
  next: (saved: Exclude<Saved, undefined | false>) => void,
) {
  const asked = place.get();
  const saved = await saving;
  if (saved && place.get() === asked) next(saved as Exclude<Saved, undefined | false>);
  return saved;
}

/** A page that was opened by its address has nothing behind it: then the app begins as usual. */
export function goBack() {
  if (place.get().position === 0) return go(paths.splash, { replace: true });
  leaving = true;
  history.back();
}

/**
 * For screens that are done with: an earlier one shows again, and no step back leads to them any more. Where the user came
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

/** For a road that ends here: none of its screens stays open. */
export const leaveFor = (path: string) => go(path, { replace: true, state: { direction: 'root' } });

/** A fresh page load, which drops every screen and what it held. A browser without a network has no page to load. */
export const reloadAt = (path: string) => (navigator.onLine ? location.replace(path) : leaveFor(path));
