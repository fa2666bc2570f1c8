/** Many browsers lay the on-screen keyboard over the page. The style sheets keep everything above it with `--keyboard`. */
export function stayAboveKeyboard() {
  const seen = window.visualViewport;
  const root = document.documentElement;
  seen?.addEventListener('resize', () => {
    // A page that is zoomed into shows less of itself, too.
    const covered = seen.scale > 1 ? 0 : Math.max(0, root.clientHeight - seen.height);
    root.style.setProperty('--keyboard', `${covered}px`);
    if (!covered) return;
    // iPhones push the whole page up instead.
    scrollTo(0, 0);
    document.activeElement?.scrollIntoView({ block: 'nearest' });
  });
}
