// What the core asks of a browser, for tests that run without one.
const stored = new Map<string, string>();

const stands = {
  localStorage: {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => void stored.set(key, value),
    removeItem: (key: string) => void stored.delete(key),
    clear: () => stored.clear(),
  },
  location: { pathname: '/', search: '', replace: () => {} },
  history: { state: null, pushState: () => {}, replaceState: () => {} },
  document: Object.assign(new EventTarget(), { visibilityState: 'visible', documentElement: {} }),
  window: globalThis,
  addEventListener: () => {},
};

Object.assign(globalThis, stands);
