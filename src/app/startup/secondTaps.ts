/** What shows a state may be tapped again at once: it only changes back. */
const turns = '[aria-pressed], [aria-expanded], [aria-current], [role=switch], .carousel-arrow';

const milliseconds = 500;

/** Of a double tap on a button or a link only the first one counts: whatever it sends or opens, it does so once. */
export function dropSecondTaps() {
  let last: { target: Element; at: number } | undefined;

  const hear = (event: MouseEvent) => {
    const target = event.target instanceof Element && event.target.closest('button, a');
    if (target && target === last?.target && event.timeStamp - last.at < milliseconds) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else last = target && !target.matches(turns) ? { target, at: event.timeStamp } : undefined;
  };

  document.addEventListener('click', hear, true);
  // Something was typed in between: that is no double tap.
  document.addEventListener('input', () => (last = undefined), true);
}
