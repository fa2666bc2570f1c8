import type { CSSProperties, ReactNode } from 'react';
import { useT } from '../../../core/text/text';
import { withoutStar } from '../../../core/text/words';
import { IconButton } from '../buttons/IconButton';
import { Icon } from '../pictures/Icon';
import { useWide } from '../useWide';
import { Overlay } from './Overlay';
import '../page/PageHeader.css';
import './SheetModal.css';

interface SheetModalProps {
  isOpen: boolean;
  /** Called whenever the sheet begins to close, at times more than once: it clears the open flag. */
  handleClose: () => void;
  modalContent: ReactNode;
  /** Snap points as parts of the screen's height; an empty list gives a centred pop-up. */
  breakpoints?: readonly number[];
  /** Where a phone's sheet opens. */
  initialBreakpoint?: number;
  /** Shown in the top bar, which only `needCross` and `needArrow` bring; always read out by screen readers. */
  modalTitle?: string;
  /** Read out where neither a title nor the content says what it is. */
  label?: string;
  needCross?: boolean;
  needArrow?: boolean;
  /** False: the content lies in the sheet without padding, as dialogs and videos do. */
  needContentWrapper?: boolean;
  scrollY?: boolean;
  backdropDismiss?: boolean;
  /** Look keys: see SheetModal.css. */
  id?: string;
  className?: string;
  modalHeight?: string;
  style?: CSSProperties;
}

const unpadded = ['custommodal', 'bulkUploadmodal'];

/** A bottom sheet with snap points, or a centred pop-up. The caller's flag opens and closes it. */
export function SheetModal(props: SheetModalProps) {
  const { modalContent, modalTitle, needArrow, needContentWrapper = true, scrollY = true } = props;
  const { handleClose, modalHeight, style: { borderRadius, ...style } = {}, id = '', className = '' } = props;
  const { breakpoints = [], initialBreakpoint } = props;
  const t = useT();
  const wide = useWide();
  const title = withoutStar(t(modalTitle));
  // Beside a wide page a sheet has no grip to close it by.
  const needCross = props.needCross || (wide && breakpoints.length > 0 && !needArrow);
  const padded = needContentWrapper && !unpadded.includes(id);
  const corner = typeof borderRadius === 'number' ? `${borderRadius}px` : borderRadius;
  return (
    <Overlay
      isOpen={props.isOpen}
      handleClose={handleClose}
      breakpoints={breakpoints}
      // Beside a wide page a sheet is as high as that.
      initialBreakpoint={wide && breakpoints.length ? 1 : initialBreakpoint}
      backdropDismiss={props.backdropDismiss}
      hasExit={needCross || needArrow}
      id={id || undefined}
      className={`sheet-modal ${id} ${className}`}
      style={{ '--height': modalHeight, '--border-radius': corner, ...style } as CSSProperties}
      label={title || t(props.label)}
    >
      {(needCross || needArrow) && (
        <header className="sheet-header">
          <IconButton title={needCross ? 'Close' : 'Back'} onClick={handleClose}>
            {needCross && <Icon name="cross" />}
            {needArrow && <Icon name="back" />}
          </IconButton>
          {title && <h2>{title}</h2>}
        </header>
      )}
      <div className={`sheet-body ion-content-scroll-host ${padded ? 'padded' : ''} ${scrollY ? '' : 'still'}`}>
        {modalContent}
      </div>
    </Overlay>
  );
}
