import type { ReactNode } from 'react';
import { SheetModal } from './SheetModal';

interface DialogPopUpProps {
  isOpen: boolean;
  handleClose: () => void;
  backdropDismiss?: boolean;
  children: ReactNode;
}

/** The pop-up around `ConfirmDialogContent` and its kin. */
export const DialogPopUp = ({ children, ...flags }: DialogPopUpProps) => (
  <SheetModal
    {...flags}
    className="height-auto confirm-popup-middle"
    needContentWrapper={false}
    modalContent={children}
  />
);
