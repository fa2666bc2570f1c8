import type { ReactNode } from 'react';
import { SheetFrame } from './SheetFrame';
import './DialogPopUp.css';

interface DialogPopUpProps {
  isOpen: boolean;
  /** Called whenever the pop-up begins to close, at times more than once: it clears the open flag. */
  close: () => void;
  /** Stands above the content, beside a cross. A question needs neither. */
  title?: string;
  /** False: a tap beside the pop-up leaves it open. */
  backdropDismiss?: boolean;
  /** The style of this class says with `--width` and `--height` how large a pop-up is that holds more than a question. */
  className?: string;
  children: ReactNode;
}

/** A pop-up in the middle of the screen, around `ConfirmDialogContent` and its kin. */
export const DialogPopUp = ({ className = '', ...frame }: DialogPopUpProps) => (
  <SheetFrame {...frame} cross={Boolean(frame.title)} className={`dialog-pop-up ${className}`} />
);
