import type { ReactNode } from 'react';
import { IconButton } from '../buttons/IconButton';
import { Overlay, type OverlayProps } from './Overlay';
import '../page/PageHeader.css';
import './PlainSheet.css';

interface PlainSheetProps extends Omit<OverlayProps, 'children' | 'handle' | 'hasExit'> {
  modalContent: ReactNode;
  needCross?: boolean;
}

/** A white card in the middle of the dimmed screen: for a short step such as an OTP. */
export function PlainSheet({ modalContent, needCross, className = '', ...overlay }: PlainSheetProps) {
  return (
    <Overlay {...overlay} hasExit={needCross} handle={false} className={`plain-sheet ${className}`}>
      <div className="plain-sheet-card">
        {needCross && <IconButton title="Close" icon="cross" onClick={overlay.handleClose} />}
        {modalContent}
      </div>
    </Overlay>
  );
}
