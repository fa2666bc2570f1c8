import type { ReactNode } from 'react';
import { useT } from '../../core/text/text';
import { Icon } from './Icon';
import { Overlay, type OverlayProps } from './Overlay';
import './PageHeader.css';
import './PlainSheet.css';

interface PlainSheetProps extends Omit<OverlayProps, 'children' | 'handle'> {
  modalContent: ReactNode;
  needCross?: boolean;
}

/** A white card in the middle of the dimmed screen: for a short step such as an OTP. */
export function PlainSheet({ modalContent, needCross, className = '', ...overlay }: PlainSheetProps) {
  const t = useT();
  return (
    <Overlay {...overlay} handle={false} className={`plain-sheet ${className}`}>
      <div className="plain-sheet-card">
        {needCross && (
          <button type="button" className="header-icon" aria-label={t('Close')} onClick={overlay.handleClose}>
            <Icon name="cross" />
          </button>
        )}
        {modalContent}
      </div>
    </Overlay>
  );
}
