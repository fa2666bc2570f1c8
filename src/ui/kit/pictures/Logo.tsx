/**
 * Draws the logo as inline SVG; its height follows from the width in the proportion of the view
 * box, so a width of 90 gives a height of 24.
 */
export const Logo = ({ width }: { width: number }) => (
  <svg width={width} height={(width * 48) / 180} viewBox="0 0 180 48" role="img" aria-label="Vantisel">
    <rect width="48" height="48" rx="12" fill="#0165e1" />
    <path
      d="M12.500 15l11.500 19.500L35.500 15"
      fill="none"
      stroke="#fff"
      strokeWidth="5"
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <circle cx="24" cy="15" r="3.300" fill="#ffb020" />
    <text x="60" y="33" fill="#0165e1" fontSize="27" fontWeight="700" fontFamily="system-ui, sans-serif">
      Vantisel
    </text>
  </svg>
);
