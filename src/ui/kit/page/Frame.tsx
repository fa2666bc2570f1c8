import type { ComponentProps } from 'react';
import { isOpenable } from '../../../core/http/url';

interface FrameProps extends ComponentProps<'iframe'> {
  /** What the frame shows, for those who can't see it. */
  title: string;
}

/** A page inside the app: from elsewhere, or a file of the user's own. An address that would run as a script here stays away. */
export const Frame = ({ title, src = '', ...more }: FrameProps) => (
  <iframe {...more} title={title} src={src.startsWith('blob:') || isOpenable(src) ? src : undefined} />
);
