/*
 * Draws the app's mark and name in one element whose CSS animation sets the length of the show:
 * its end calls onEnd.
 */
import './LaunchPicture.css';

/** The picture that the page itself shows before its scripts run, moving. */
export function LaunchPicture({ onEnd }: { onEnd: () => void }) {
  // The animationend event bubbles, so an animation added to a child would call onEnd, too.
  return (
    <div className="launch moving" onAnimationEnd={onEnd}>
      <svg width="88" height="88" viewBox="0 0 88 88" aria-hidden="true">
        <rect width="88" height="88" rx="22" fill="#0165e1" />
        <path
          d="M23 27l21 36 21-36"
          fill="none"
          stroke="#fff"
          strokeWidth="9"
          strokeLinecap="round"
          strokeLinejoin="round"
        />
        <circle cx="44" cy="27" r="6" fill="#ffb020" />
      </svg>
      <b>Vantisel</b>
    </div>
  );
}
