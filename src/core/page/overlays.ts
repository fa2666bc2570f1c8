/** What lies open over the screen, the newest last. */
const open: (() => void)[] = [];

/** The next step back calls `close`, and leads nowhere. Gives what ends that. */
export function layOver(close: () => void) {
  open.push(close);
  return () => void open.splice(open.lastIndexOf(close), 1);
}

/** Closes the newest one; false where nothing lies open. */
export function closeNewest() {
  const newest = open.at(-1);
  newest?.();
  return Boolean(newest);
}
