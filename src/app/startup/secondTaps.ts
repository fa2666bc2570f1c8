import { type Place, place } from '../../core/address';

/** What shows a state may be tapped again at once: it only changes back. So may what knows a double tap from a single one. */
const turns = '[aria-pressed], [aria-expanded], [aria-current], [role=switch], .carousel-arrow, [data-double-tap]';

/** Browsers count the taps of a row, but not all of them, and none counts the strokes of a key: there the time tells. */
const countsTaps = !('GestureEvent' in window);
const milliseconds = 500;

/**
 * Of a double tap on a button or a link only the first one counts: whatever it sends or opens, it does so once. Nor does the
 * second one reach what lies in the same place of a screen that the first has opened. A key has no place: there it counts.
 */
export function dropSecondTaps() {
  let last: { target: Element | null; at: number; on: Place } | undefined;

  const follows = ({ detail, timeStamp }: MouseEvent, at: number) =>
    detail && countsTaps ? detail > 1 : timeStamp - at < milliseconds;

  const hear = (event: MouseEvent) => {
    const target = event.target instanceof Element ? event.target.closest('button, a') : null;
    const on = place.get();
    const fallsThrough = event.detail > 0 && on !== last?.on;
    if (last && follows(event, last.at) && (fallsThrough || (target && target === last.target))) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else last = target?.matches(turns) ? undefined : { target, at: event.timeStamp, on };
  };
  document.addEventListener('click', hear, true);
}
