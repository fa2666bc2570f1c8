/** Pictures that the firm's servers would hold. */
const picture = (width: number, height: number, content: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" font-family="system-ui,sans-serif">${content}</svg>`,
  )}`;

/** A promotion: a title, a line below it and an icon at the right. */
export const banner = (title: string, line: string, [light, dark]: [string, string], path: string) =>
  picture(
    640,
    280,
    `<defs><linearGradient id="a" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>
<rect width="640" height="280" fill="url(#a)"/><circle cx="545" cy="140" r="150" fill="#fff" opacity=".12"/><circle cx="545" cy="140" r="92" fill="#fff" opacity=".16"/>
<text x="40" y="120" fill="#fff" font-size="36" font-weight="700">${title}</text><text x="40" y="168" fill="#fff" font-size="24">${line}</text>
<path d="${path}" transform="translate(485 80) scale(5)" fill="none" stroke="#fff" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/>`,
  );

/** A line icon on a grid of 24 by 24. */
export const icon = (path: string, colour = '#0165e1') =>
  picture(
    24,
    24,
    `<path d="${path}" fill="none" stroke="${colour}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/>`,
  );

/**
 * SVG paints in the order of its elements, so the order here is what makes the face: background,
 * shoulders, neck, the mass of hair, the face over it and last the fringe over the forehead.
 * Moving the hair's first path behind the ellipse would cover the face. The three colours go into
 * the markup as they are given and have to be valid SVG colours. Their "#" does no harm in the
 * data URL, because picture encodes the whole drawing; a bare "#" would begin the URL's fragment
 * and cut the image off.
 */
export const portrait = (skin: string, hair: string, shirt: string) =>
  picture(
    96,
    96,
    `<rect width="96" height="96" fill="#dfe9fa"/><path d="M12 96a36 30 0 0172 0z" fill="${shirt}"/><path d="M40 56h16v14a8 8 0 01-16 0z" fill="${skin}"/>
<path d="M24 46a24 26 0 0148 0v16a6 6 0 01-6 6H30a6 6 0 01-6-6z" fill="${hair}"/><ellipse cx="48" cy="45" rx="17" ry="20" fill="${skin}"/><path d="M30 42c8-2 16-6 20-14 4 8 10 12 16 14a18 20 0 00-36 0z" fill="${hair}"/>`,
  );
