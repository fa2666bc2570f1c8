/*
 * Asks before signing out: 'Cancel' calls the caller's `close`, 'Confirm' runs the session's
 * `signOut`.
 */
import { signOut } from '../../../core/session';
import { useT } from '../../../core/text/text';
import { ConfirmDialogContent } from '../../kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../kit/sheets/DialogPopUp';

interface SignOutDialogProps {
  isOpen: boolean;
  close: () => void;
  /**
   * Handed on with the other props; when it is left out, `DialogPopUp` decides.
   */
  backdropDismiss?: boolean;
}

export function SignOutDialog(props: SignOutDialogProps) {
  const t = useT();
  return (
    <DialogPopUp {...props}>
      <ConfirmDialogContent
        title="Sign Out"
        message={`${t('Are you sure you want to sign out')}?`}
        buttons={[
          { label: 'Cancel', onClick: props.close },
          { label: 'Confirm', onClick: signOut },
        ]}
      />
    </DialogPopUp>
  );
}
