import { icons } from './icons';

export type IconName = keyof typeof icons;

interface IconProps {
  name: IconName;
  size?: number;
  /** Read out by screen readers; left out where a text stands beside it. */
  title?: string;
}

/** Line icons of one set, drawn in the colour of the text around them. */
export const Icon = ({ name, size = 24, title }: IconProps) => (
  <svg
    width={size}
    height={size}
    viewBox="0 0 24 24"
    className="line-icon"
    role={title ? 'img' : undefined}
    aria-label={title}
    aria-hidden={title ? undefined : true}
  >
    <path d={icons[name]} />
  </svg>
);
