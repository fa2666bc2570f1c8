import type { ReactNode } from 'react';
import './Chip.css';

interface ChipProps {
  chosen: boolean;
  onClick: () => void;
  children: ReactNode;
}

/** One of a few choices that are all in sight. */
export const Chip = ({ chosen, onClick, children }: ChipProps) => (
  <button type="button" className="chip" aria-pressed={chosen} onClick={onClick}>
    {children}
  </button>
);
