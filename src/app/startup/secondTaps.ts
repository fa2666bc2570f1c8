/** What shows a state may be tapped again at once: it only changes back. So may what knows a double tap from a single one. */
const turns = '[aria-pressed], [aria-expanded], [aria-current], [role=switch], .carousel-arrow, [data-double-tap]';

/** Browsers count the taps of a row, but not all of them, and none counts the strokes of a key: there the time tells. */
const countsTaps = !('GestureEvent' in window);
const milliseconds = 500;

/** Of a double tap on a button or a link only the first one counts: whatever it sends or opens, it does so once. */
export function dropSecondTaps() {
  let last: { target: Element; at: number } | undefined;

  const follows = ({ detail, timeStamp }: MouseEvent, at: number) =>
    detail && countsTaps ? detail > 1 : timeStamp - at < milliseconds;

  const hear = (event: MouseEvent) => {
    const target = event.target instanceof Element && event.target.closest('button, a');
    if (target && target === last?.target && follows(event, last.at)) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else last = target && !target.matches(turns) ? { target, at: event.timeStamp } : undefined;
  };
  document.addEventListener('click', hear, true);
}
