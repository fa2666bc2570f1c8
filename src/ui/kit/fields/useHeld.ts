import { useState } from 'react';

/**
 * Wraps the handler of a field's change. A browser ticks a box and takes a text by itself; drawn again, the field shows
 * what the app holds, also when the app didn't take the change.
 */
export function useHeld<Event>(onChange?: (event: Event) => void) {
  const [, drawAgain] = useState({});
  return (event: Event) => {
    onChange?.(event);
    drawAgain({});
  };
}
