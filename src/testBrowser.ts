// What the core asks of a browser, for tests that run without one.
import { setMaxListeners } from 'node:events';

/** A storage whose texts are its own keys, as in a browser. */
class Stored {
  [key: string]: unknown;
  getItem(key: string) {
    return this[key] ?? null;
  }
  setItem(key: string, value: string) {
    this[key] = value;
  }
  removeItem(key: string) {
    delete this[key];
  }
  clear() {
    for (const key of Object.keys(this)) delete this[key];
  }
}

const stands = {
  localStorage: new Stored(),
  sessionStorage: new Stored(),
  location: { pathname: '/', search: '', replace: () => {} },
  history: { state: null, pushState: () => {}, replaceState: () => {} },
  document: Object.assign(new EventTarget(), { visibilityState: 'visible', documentElement: {} }),
  window: globalThis,
  addEventListener: () => {},
  reportError: () => {},
  matchMedia: () => Object.assign(new EventTarget(), { matches: false }),
};

// A test may begin one session after the other.
setMaxListeners(0, stands.document);

Object.assign(globalThis, stands);
