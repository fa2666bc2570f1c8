import type { ReactNode } from 'react';
import { IconButton } from '../buttons/IconButton';
import { Overlay } from './Overlay';
import './PlainSheet.css';

interface PlainSheetProps {
  isOpen: boolean;
  close: () => void;
  children: ReactNode;
}

/** A white card in the middle of the dimmed screen, which only its cross closes: for a short step such as an OTP. */
export const PlainSheet = ({ isOpen, close, children }: PlainSheetProps) => (
  <Overlay
    isOpen={isOpen}
    close={close}
    hasExit
    backdropDismiss={false}
    breakpoints={[0.5, 1]}
    handle={false}
    className="plain-sheet"
  >
    <div className="plain-sheet-card">
      <IconButton title="Close" icon="cross" onClick={close} />
      {children}
    </div>
  </Overlay>
);
