import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';

interface AllocateOrFulfilDialogContentProps {
  onAllocate: () => void;
  onFulfil: () => void;
  /** A lead that came in through the customer's own link is not allocated. */
  origin?: string;
}

/** Whether the firm's own manager goes on with a lead, or the user himself. */
export const AllocateOrFulfilDialogContent = ({ onAllocate, onFulfil, origin }: AllocateOrFulfilDialogContentProps) => (
  <div className="stack">
    {origin !== 'customer' && (
      <CooldownButton expand="block" fill="outline" title="Allocate to Pelto Manager" onClick={onAllocate} />
    )}
    <CooldownButton expand="block" title="Fulfill Application Myself" onClick={onFulfil} />
  </div>
);
