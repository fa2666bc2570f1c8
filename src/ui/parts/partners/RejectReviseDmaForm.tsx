import { type FormEvent, useState } from 'react';
import { ask } from '../../../core/http/ask';
import { leaveRegistration } from '../../../core/partner/leaveRegistration';
import { rejectOrReviseDma } from '../../../core/requests/registration';
import { patchDmaFlow } from '../../../core/store/flows';
import { store, useAppSelector } from '../../../core/store/store';
import { dmaInHand, isInHand } from '../../../core/store/users';
import { DmaStatus } from '../../../core/tables/dmaStatus';
import { Role } from '../../../core/tables/roles';
import { useT } from '../../../core/text/text';
import { escapeHtml } from '../../../core/text/words';
import { CooldownButton } from '../../kit/buttons/CooldownButton';
import { TextArea } from '../../kit/fields/TextArea';
import { ConfirmDialogContent } from '../../kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../kit/sheets/DialogPopUp';
import { SheetModal } from '../../kit/sheets/SheetModal';

/** A business head sends a partner back for revision, everybody else turns him down. */
const decisions = {
  revised: {
    title: 'Request Revision',
    question: 'Would you like to initiate a revision request for this?',
    status: DmaStatus.REVISED,
  },
  rejected: {
    title: 'Reason for Rejection',
    question: 'Are you sure you want to reject ?',
    status: DmaStatus.REJECTED,
  },
};

async function decide(status: keyof typeof decisions, comment: string) {
  const id = dmaInHand(store.getState().users);
  const data = { remark: escapeHtml(comment), status };
  if (!(await ask(rejectOrReviseDma, { param: id, data, anywhere: true }))) return;
  // Whoever steps back finds his registration closed.
  if (isInHand(id, store.getState().users)) store.dispatch(patchDmaFlow({ dmaStatus: decisions[status].status }));
  leaveRegistration(id);
}

interface RejectReviseDmaFormProps {
  isOpen: boolean;
  handleClose: () => void;
  /** Above the question whether to do it. */
  line?: string;
}

/** Ends the onboarding of the partner in hand, or asks him to revise it. */
export function RejectReviseDmaForm({ isOpen, handleClose, line }: RejectReviseDmaFormProps) {
  return (
    <SheetModal
      isOpen={isOpen}
      handleClose={handleClose}
      id="rejectionmodal"
      breakpoints={[0, 0.4, 0.6, 0.75, 1]}
      initialBreakpoint={0.4}
      modalContent={<Decision close={handleClose} line={line} />}
    />
  );
}

function Decision({ close, line }: { close: () => void; line?: string }) {
  const t = useT();
  const status = useAppSelector(state =>
    state.users.user_details?.roleType?.[0] === Role.BUH ? 'revised' : 'rejected',
  );
  const { title, question } = decisions[status];
  const [comment, setComment] = useState('');
  const [left, setLeft] = useState(false);
  const empty = !comment.trim();
  const [asking, setAsking] = useState(false);

  const submit = (event: FormEvent) => {
    event.preventDefault();
    setAsking(true);
  };

  const confirm = () => {
    close();
    decide(status, comment);
  };

  return (
    <form className="stack" onSubmit={submit}>
      <h2>{t(title)}</h2>
      <TextArea
        label={`${t('Add Comment')} *`}
        maxLength={150}
        value={comment}
        onChange={event => setComment(event.target.value)}
        onBlur={() => setLeft(true)}
        errors={left && empty ? t('Comment is required') : undefined}
      />
      <div className="dialog-buttons">
        <CooldownButton fill="outline" title="Cancel" onClick={close} noTimer />
        <CooldownButton type="submit" title="Submit" disabled={empty} noTimer />
      </div>
      <DialogPopUp isOpen={asking} handleClose={() => setAsking(false)}>
        <ConfirmDialogContent
          title={question}
          message={line}
          buttons={[
            { label: 'Yes', onClick: confirm },
            { label: 'No', onClick: () => setAsking(false) },
          ]}
        />
      </DialogPopUp>
    </form>
  );
}
