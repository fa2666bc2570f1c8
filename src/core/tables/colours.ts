/** What the settings offer: the colour of headers, and the lighter one of the home banner. */
export const ThemeColourPairs = [
  { name: 'White', header: '#FFFFFF', banner: '#F3F3F3' },
  { name: 'Light blue', header: '#A1C0EF', banner: '#D4E2F8' },
  { name: 'Light green', header: '#D0E9C8', banner: '#E7FCE5' },
  { name: 'Light amber', header: '#FFE0A7', banner: '#FFF4DB' },
  { name: 'Light teal', header: '#C0DBD5', banner: '#DEFFF8' },
] as const;

const cardColours = ['222 242 219', '251 233 196', '208 223 247', '250 194 194'];

/** Background of the product card at this position of a list. */
export const cardGradient = (position: number) =>
  `linear-gradient(rgb(${cardColours[position % cardColours.length]}), rgb(255 255 255 / 0.95))`;

const statusColours: Record<number, string | undefined> = { 1: '#66CC66', 3: '#EC0A0A', 4: '#FFA403', 5: '#0AC1EC' };

/** Avatars and the modules' chips take their colour from here. */
export const statusColour = (status: number) => statusColours[status] ?? '#0165E1';
