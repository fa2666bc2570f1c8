/*
 * Asks before a report is left, and decides nothing itself. Cancel and the pop-up share `close`;
 * the other button calls only `leave`, so the caller's `leave` has to take the user off the
 * screen.
 */
import { ConfirmDialogContent } from '../../ui/kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../ui/kit/sheets/DialogPopUp';

interface ExitQuestionProps {
  isOpen: boolean;
  close: () => void;
  leave: () => void;
  message?: string;
  /** What the button says that leaves. */
  label: string;
}

/** The question before a report is closed. */
export const ExitQuestion = ({ isOpen, close, leave, message, label }: ExitQuestionProps) => (
  <DialogPopUp isOpen={isOpen} close={close}>
    <ConfirmDialogContent
      title="Are you sure you want to exit ?"
      message={message}
      buttons={[
        { label: 'Cancel', onClick: close },
        { label, onClick: leave },
      ]}
    />
  </DialogPopUp>
);
