import type { ComponentProps } from 'react';
import { useT } from '../../../core/text/text';
import { Icon, type IconName } from '../pictures/Icon';
import './IconButton.css';

interface IconButtonProps extends Omit<ComponentProps<'button'>, 'title'> {
  /** What the button does, for screen readers. */
  title: string;
  /** Drawn unless there are `children`. */
  icon?: IconName;
  size?: number;
}

/** A button that is a picture, as large as a finger. Links of the same look take its class. */
export const IconButton = ({ title, icon, size, children, ...button }: IconButtonProps) => (
  <button type="button" {...button} className="icon-button" aria-label={useT()(title)}>
    {children ?? (icon && <Icon name={icon} size={size} />)}
  </button>
);
