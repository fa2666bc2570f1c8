/** Resolves when a script of another site has run. */
export const loadScript = (src: string) =>
  new Promise<void>((done, failed) => {
    const script = Object.assign(document.createElement('script'), { src, onload: () => done(), onerror: failed });
    document.head.append(script);
  });
