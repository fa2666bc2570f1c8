import type { ComponentProps } from 'react';
import './Chip.css';

interface ChipProps extends ComponentProps<'button'> {
  chosen: boolean;
}

/** One of a few choices that are all in sight. */
export const Chip = ({ chosen, ...button }: ChipProps) => (
  <button type="button" {...button} className="chip" aria-pressed={chosen} />
);
