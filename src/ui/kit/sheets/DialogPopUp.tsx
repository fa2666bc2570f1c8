import type { ReactNode } from 'react';
import { SheetFrame } from './SheetFrame';
import './DialogPopUp.css';

interface DialogPopUpProps {
  isOpen: boolean;
  /** Called whenever it begins to close, at times more than once: it clears the open flag. */
  close: () => void;
  /** Stands above the content, beside a cross. A question needs neither. */
  title?: string;
  /** False: a tap beside it leaves it open. */
  backdropDismiss?: boolean;
  /** Its style says with `--width` and `--height` how large it is, if it holds more than a question. */
  className?: string;
  children: ReactNode;
}

/** Lies in the middle of the screen, around `ConfirmDialogContent` and its kin. */
export const DialogPopUp = ({ className = '', ...frame }: DialogPopUpProps) => (
  <SheetFrame {...frame} cross={Boolean(frame.title)} className={`dialog-pop-up ${className}`} />
);
