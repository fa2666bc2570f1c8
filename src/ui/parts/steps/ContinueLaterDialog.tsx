/*
 * A dialog without state of its own: the caller opens it through `isOpen`. Cancel runs the same
 * `close` as the dialog itself, while Continue Later runs `leave` alone, without `close`.
 */
import { ConfirmDialogContent } from '../../kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../kit/sheets/DialogPopUp';

interface ContinueLaterDialogProps {
  isOpen: boolean;
  close: () => void;
  leave: () => void;
}

/** The question before a journey in steps is left. */
export const ContinueLaterDialog = ({ isOpen, close, leave }: ContinueLaterDialogProps) => (
  <DialogPopUp isOpen={isOpen} close={close}>
    <ConfirmDialogContent
      title="Are You Sure You Want to Exit?"
      message="You can continue later from where you left off."
      buttons={[
        { label: 'Cancel', onClick: close },
        { label: 'Continue Later', onClick: leave },
      ]}
    />
  </DialogPopUp>
);
