/**
 * Draws a ring filled clockwise from the top by a percentage, with a text in its middle. The
 * filled part is a second circle laid over a full one.
 */
interface ProgressRingProps {
  /** 0 to 100. */
  percentage: number;
  /** Shown in the middle. */
  value: string;
  sqSize?: number;
  strokeWidth?: number;
  ringColor?: string;
  ringBgColor?: string;
  textColor?: string;
}

export function ProgressRing(props: ProgressRingProps) {
  const { percentage, value, sqSize = 40, strokeWidth = 4 } = props;
  const { ringColor = '#0165e1', ringBgColor = '#dfdfdf', textColor = '#000' } = props;
  const middle = sqSize / 2;
  // Half of a stroke lies outside its radius, so that half is taken off: 40 and 4 give a radius of
  // 18, and the ring just fits the box.
  const ring = { cx: middle, cy: middle, r: middle - strokeWidth / 2, fill: 'none', strokeWidth };
  return (
    <svg width={sqSize} height={sqSize} role="img" aria-label={value}>
      <circle {...ring} stroke={ringBgColor} />
      <circle
        {...ring}
        stroke={ringColor}
        pathLength={100}
        strokeDasharray={`${percentage} 100`}
        transform={`rotate(-90 ${middle} ${middle})`}
      />
      <text
        x="50%"
        y="50%"
        dy="0.35em"
        textAnchor="middle"
        fill={textColor}
        fontSize={sqSize * (value.length > 3 ? 0.24 : 0.3)}
        fontWeight="600"
      >
        {value}
      </text>
    </svg>
  );
}
