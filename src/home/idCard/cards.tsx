/*
 * Draws the ID card and the QR card as SVG, 320 units wide and 410 high. Both build on `Card`,
 * which takes the caller's ref, and put coloured areas, a `Photo` and centred `Line`s at fixed
 * heights into it. SVG paints in the order of the elements, so the areas must come before what
 * lies on them.
 */
import encodeQR from 'qr';
import type { ReactNode, Ref } from 'react';
import type { IdCard } from '../../core/requests/home';
import { useT } from '../../core/text/text';
import { fullName, textOf } from '../../core/text/words';
import { Logo } from '../../ui/kit/pictures/Logo';

// What is shown is what is saved as a picture, and style sheets don't reach there: looks stand in attributes.

const width = 320;
const blue = '#0165e1';
const pale = '#e9f0fb';

interface CardProps {
  user: IdCard;
  photo?: string;
  ref: Ref<SVGSVGElement>;
}

/**
 * The pale band ends at 130 and the photo is centred there, so it lies half on the band and half
 * on the white.
 */
export function UserCard({ user, photo, ref, codeLabel }: CardProps & { codeLabel: string }) {
  const t = useT();
  return (
    <Card ref={ref} height={410}>
      <rect width={width} height="130" fill={pale} />
      <g transform={`translate(${(width - 130) / 2} 20)`}>
        <Logo width={130} />
      </g>
      <Photo src={photo} y={130} size={108} />
      <Line y={216} size={20} bold text={fullName(user)} above />
      <Line y={240} text={user.name} />
      <Line y={276} text={user.mobile} />
      <Line y={297} text={user.email} />
      <rect y="324" width={width} height="86" fill={blue} />
      <Line y={355} size={13} colour={pale} text={t(codeLabel)} />
      <Line y={386} size={24} bold colour="#fff" text={user.soft_code} />
    </Card>
  );
}

export function QrCard({ user, photo, ref, link }: CardProps & { link?: string }) {
  const t = useT();
  // The white plate reaches 16 beyond the code on each side: the code starts at 77.5 and is 165
  // wide, the plate starts at 61.5 and is 197 wide. Until the link comes the plate stays empty.
  const size = 165;
  return (
    <Card ref={ref} height={410}>
      <rect width={width} height="410" fill={blue} />
      <Photo src={photo} y={60} size={72} />
      <Line y={124} size={18} bold colour="#fff" text={fullName(user)} above />
      <Line y={146} size={13} colour={pale} text={t('Vantisel Code')} />
      <Line y={168} size={18} bold colour="#fff" text={user.soft_code} />
      <rect x={(width - size) / 2 - 16} y="186" width={size + 32} height={size + 32} rx="12" fill="#fff" />
      {link && <QrCode text={link} x={(width - size) / 2} y={202} size={size} />}
    </Card>
  );
}

/**
 * `svgToPng` takes the size of the picture from this `viewBox`. The white ground is part of the
 * drawing, as the saved picture would be transparent without it.
 */
const Card = ({ ref, height, children }: { ref: Ref<SVGSVGElement>; height: number; children: ReactNode }) => (
  // biome-ignore lint/a11y/noSvgWithoutTitle: the texts in it are read out themselves
  <svg
    ref={ref}
    className="id-card"
    viewBox={`0 0 ${width} ${height}`}
    fontFamily="system-ui, 'Noto Sans', 'Noto Sans Devanagari', sans-serif"
  >
    <rect width={width} height={height} fill="#fff" />
    {children}
  </svg>
);

/**
 * The disc's radius is 4 larger than the photo's, which leaves a white rim; without `src` the disc
 * shows alone. `svgToPng` reads `x`, `y` and `width` from the `image` to paint the photo itself,
 * so they have to stay attributes.
 */
const Photo = ({ src, y, size }: { src?: string; y: number; size: number }) => (
  <>
    <circle cx={width / 2} cy={y} r={size / 2 + 4} fill="#fff" />
    {src && (
      <image
        href={src}
        x={(width - size) / 2}
        y={y - size / 2}
        width={size}
        height={size}
        preserveAspectRatio="xMidYMid slice"
        clipPath="circle()"
      />
    )}
  </>
);

interface LineProps {
  text?: string | number;
  y: number;
  size?: number;
  bold?: boolean;
  colour?: string;
  /** A text of two lines ends at `y`; without this it begins there. */
  above?: boolean;
}

/** The size in which a text fills the card: letters are about two thirds as wide as they are high. */
const fittingSize = (text: string) => (width - 32) / text.length / 0.65;

/** A long text is written smaller, and one that nobody could read then in two lines. */
function Line({ text = '', y, size = 14, bold, colour = '#1b2230', above }: LineProps) {
  const whole = textOf(text);
  // The first blank from six letters before the middle onwards: in a text of 40 letters the search
  // starts at 14. In a short text the start is negative, which `indexOf` takes as 0.
  const blank = whole.indexOf(' ', whole.length / 2 - 6);
  // A text is cut from 37 letters on, where the fitting size is 288 / 37 / 0.65, or 11.98; with 36
  // it is still 12.3. If no blank is found, an e-mail address breaks before its `@`. Without that
  // too, `cut` is -1 and the text stays whole.
  const cut = fittingSize(whole) < 12 ? (blank < 0 ? whole.indexOf('@') : blank) : -1;
  const lines = cut < 0 ? [whole] : [whole.slice(0, cut), whole.slice(cut).trim()];
  // Both lines get the size that the longer one needs, but no more than `size`. An empty text
  // divides by zero, which gives Infinity, so `size` wins.
  const fontSize = Math.min(size, ...lines.map(fittingSize));
  // Two lines of size 20 at `y` 216 stand at 192 and 216 with `above`, and at 216 and 240 without
  // it.
  return lines.map((line, at) => (
    <text
      key={line}
      x={width / 2}
      y={y + (above ? at - lines.length + 1 : at) * fontSize * 1.2}
      textAnchor="middle"
      fontSize={fontSize}
      fontWeight={bold ? 700 : 400}
      fill={colour}
    >
      {line}
    </text>
  ));
}

function QrCode({ text, size, ...place }: { text: string; x: number; y: number; size: number }) {
  const t = useT();
  const rows = encodeQR(text, 'raw', { border: 1 });
  // Each dark module becomes a square of one unit in a single path: column 2 of row 3 gives `M2
  // 3h1v1h-1z`. The `viewBox` counts in modules too, so a longer link makes finer squares and not
  // a larger code.
  const dark = rows.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')));
  return (
    <svg
      {...place}
      width={size}
      height={size}
      viewBox={`0 0 ${rows.length} ${rows.length}`}
      shapeRendering="crispEdges"
    >
      <title>{t('QR Code')}</title>
      <path d={dark.join('')} />
    </svg>
  );
}
