import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { textOf } from '../../core/text/words';
import { StageForm } from '../../modules/StageForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';

interface RejectSheetProps {
  isOpen: boolean;
  close: () => void;
  /** Gives whether the proposal was sent back: else the remark stays, to be sent again. */
  reject: (remark: string) => Promise<boolean>;
}

const fields: readonly Field[] = [
  {
    name: 'rejectionReason',
    kind: 'textarea',
    label: 'Remarks',
    trim: true,
    maxLength: 300,
    rules: [required('Rejection reason is required.')],
  },
];

/** No proposal is sent back without a reason. */
export function RejectSheet({ isOpen, close, reject }: RejectSheetProps) {
  return (
    <SheetModal isOpen={isOpen} close={close} size={0.5} title="Reject Proposal">
      <StageForm
        fields={fields}
        buttons={<CooldownButton fill="outline" title="Cancel" onClick={close} noTimer />}
        update={({ rejectionReason }) => reject(textOf(rejectionReason))}
      />
    </SheetModal>
  );
}
