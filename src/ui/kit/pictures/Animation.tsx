/*
 * Draws one of a fixed set of small SVG pictures and tells its caller when the time for the
 * movement is over. The name picks the drawing from a table built once as the module loads, and is
 * also a class on the svg, so the style sheet can move each picture in its own way. The end comes
 * from a timer, not from an animation event.
 */
import { type CSSProperties, type ReactNode, useEffect, useEffectEvent } from 'react';
import './Animation.css';

/**
 * Spreads 18 bits evenly around a circle, 20 degrees apart, at three distances in turn: 26, 35 and
 * 44. Bit 4 sits at 80 degrees and distance 35, so about x 6 and y 34 from the middle, in the
 * second colour.
 */
const bits = Array.from({ length: 18 }, (_, at) => {
  const angle = (at / 18) * 2 * Math.PI;
  const reach = 26 + (at % 3) * 9;
  return { x: Math.cos(angle) * reach, y: Math.sin(angle) * reach, colour: ['#0165e1', '#ffb020', '#1d9a4a'][at % 3] };
});

/** Drawn on a grid of 100 by 100. What moves is told in the style sheet; every picture ends complete. */
const pictures = {
  bell: (
    <g className="line">
      <path d="M26 68c6-6 6-14 6-24a18 18 0 0136 0c0 10 0 18 6 24z" />
      <path d="M43 78a8 8 0 0014 0" />
    </g>
  ),
  support: (
    <g className="line">
      <path d="M22 58V48a28 28 0 0156 0v10M78 66c0 12-10 16-20 16" />
      <rect x="16" y="52" width="14" height="20" rx="6" />
      <rect x="70" y="52" width="14" height="20" rx="6" />
    </g>
  ),
  tick: (
    <>
      <circle className="pop" cx="50" cy="50" r="44" fill="#1d9a4a" />
      <path className="draw" d="M30 52l14 14 27-31" pathLength="1" />
    </>
  ),
  confetti: bits.map(({ x, y, colour }) => (
    <rect
      key={`${x} ${y}`}
      className="fly"
      x={48 + x}
      y={47 + y}
      width="4"
      height="7"
      rx="1"
      fill={colour}
      style={{ '--x': `${-x}px`, '--y': `${-y}px` } as CSSProperties}
    />
  )),
  sent: (
    <g className="glide">
      <path d="M14 48l72-30-20 66-20-24z" fill="#0165e1" />
      <path d="M86 18L46 60v22l10-12z" fill="#004fb3" />
    </g>
  ),
  coin: (
    <>
      <circle cx="50" cy="50" r="42" fill="#ffb020" stroke="#d98a00" strokeWidth="5" />
      <path className="rupee" d="M36 30h28M36 42h28M36 30h8a12 12 0 010 24h-8l20 20" />
    </>
  ),
  speedometer: (
    <>
      <g className="dial">
        <path d="M12 72a38 38 0 0114-30" stroke="#e5484d" />
        <path d="M32 38a38 38 0 0136 0" stroke="#ffb020" />
        <path d="M74 42a38 38 0 0114 30" stroke="#1d9a4a" />
      </g>
      <path className="needle" d="M50 30l5 42a5 5 0 01-10 0z" fill="#1b2230" />
    </>
  ),
  newLead: (
    <>
      <circle cx="42" cy="34" r="17" fill="#0165e1" />
      <path d="M10 86a32 30 0 0164 0z" fill="#0165e1" />
      <g className="pop">
        <circle cx="76" cy="66" r="18" fill="#ffb020" stroke="#fff" strokeWidth="5" />
        <path d="M76 58v16M68 66h16" stroke="#fff" strokeWidth="5" strokeLinecap="round" />
      </g>
    </>
  ),
} satisfies Record<string, ReactNode>;

interface AnimationProps {
  name: keyof typeof pictures;
  size: number;
  /**
   * Only adds a class: onEnd is still called once, not after each round.
   */
  loop?: boolean;
  /** Called after the same time for those who asked their phone for less motion, too. */
  onEnd?: () => void;
}

const duration = 1500;

export function Animation({ name, size, loop = false, onEnd }: AnimationProps) {
  // Reads the newest onEnd when the timer fires, so a caller may pass a new function on each
  // render without starting the wait again.
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    const timer = setTimeout(end, duration);
    // Without this, onEnd would still be called after the picture has been taken away.
    return () => clearTimeout(timer);
  }, []);
  return (
    <svg
      className={`animation ${name} ${loop ? 'loop' : ''}`}
      width={size}
      height={size}
      viewBox="0 0 100 100"
      aria-hidden="true"
    >
      {pictures[name]}
    </svg>
  );
}
