/*
 * Puts one choice to the user, who goes on with a lead, and passes the answer to one of two
 * callbacks. It keeps no state and sends nothing itself, so closing the dialog and acting on the
 * choice are up to its caller.
 */
import { useT } from '../../../core/text/text';
import { CooldownButton } from '../../kit/buttons/CooldownButton';
import '../../kit/sheets/ConfirmDialogContent.css';

interface AllocateOrFulfilDialogContentProps {
  onAllocate: () => void;
  /**
   * Offered whatever the origin, so the dialog has a button even for a customer's own lead.
   */
  onFulfil: () => void;
  /** A lead that came in through the customer's own link is not allocated. */
  origin?: string;
  showQuestion?: boolean;
}

export function AllocateOrFulfilDialogContent(props: AllocateOrFulfilDialogContentProps) {
  // Leaving `showQuestion` out shows the question; a caller has to pass false to drop it.
  const { onAllocate, onFulfil, origin, showQuestion = true } = props;
  const t = useT();
  return (
    <div className="dialog">
      {showQuestion && (
        <h2>{t('Do you want to allocate this lead to Pelto Manager or fulfill loan application journey?')}</h2>
      )}
      {origin !== 'customer' && (
        <CooldownButton
          id="id19"
          expand="block"
          fill="outline"
          title="Allocate to Pelto Manager"
          onClick={onAllocate}
        />
      )}
      <CooldownButton id="id20" expand="block" title="Fulfill Application Myself" onClick={onFulfil} />
    </div>
  );
}
