import type { ReactNode } from 'react';
import { useWide } from '../useWide';
import { SheetFrame } from './SheetFrame';
import './SheetModal.css';

interface SheetModalProps {
  isOpen: boolean;
  /** Called whenever the sheet begins to close, at times more than once: it clears the open flag. */
  close: () => void;
  /** Stands above the content, beside a cross. */
  title?: string;
  /** Read out where neither a title nor the content says what the sheet is. */
  label?: string;
  /**
   * By default a cross stands beside a title, and always over a wide page, where a sheet has no grip to close it by. False: the
   * content brings its own.
   */
  cross?: boolean;
  /** The part of a phone's screen that the sheet takes when it opens: less than 1 for a few rows or a short form. */
  size?: number;
  /** A list can be pulled down part of the way, to look at the page above it. */
  isList?: boolean;
  children: ReactNode;
}

/** Where a finger can leave a sheet, as parts of a phone's screen. At 0 it closes. */
const stops = [0, 0.35, 0.5, 0.75, 1];

/** A sheet comes from below on a phone, and from the side over a wide page. */
export function SheetModal({ size = 1, isList, ...frame }: SheetModalProps) {
  const wide = useWide();
  const { cross = wide || Boolean(frame.title) } = frame;
  return (
    <SheetFrame
      {...frame}
      cross={cross}
      breakpoints={size < 1 || isList ? stops : [0, 1]}
      initialBreakpoint={wide ? 1 : size}
      className="sheet-modal"
    />
  );
}
