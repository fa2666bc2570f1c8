/*
 * A sheet with one required comment, by which a partner is rejected or asked for a revision; the
 * user's role decides which. Submitting the form only opens a question. Its "Yes" closes the sheet
 * and saves through `decide`, which sends the request and, once that has succeeded, updates the
 * store and closes the registration. The way then leads to the teams page.
 */
import { useState } from 'react';
import { leaveFor, thenHere } from '../../../core/address';
import type { Field } from '../../../core/form/field';
import { required } from '../../../core/form/rules';
import { ask } from '../../../core/http/ask';
import { closeRegistration } from '../../../core/partner/leaveRegistration';
import { paths } from '../../../core/paths';
import { rejectOrReviseDma } from '../../../core/requests/registration';
import { patchDmaFlow } from '../../../core/store/flows';
import { store, useRole } from '../../../core/store/store';
import { ofPartner } from '../../../core/store/typedText';
import { dmaInHand, isInHand } from '../../../core/store/users';
import { DmaStatus } from '../../../core/tables/dmaStatus';
import { Role } from '../../../core/tables/roles';
import { useT } from '../../../core/text/text';
import { escapeHtml, textOf } from '../../../core/text/words';
import { SheetForm } from '../../form/SheetForm';
import { useKeptForm } from '../../form/useFieldForm';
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

/**
 * One list serves both the form's state and the inputs drawn from it, so the two can't differ. The
 * limit counts what is typed: `decide` escapes the comment later, so the remark sent can be
 * longer.
 */
const fields: readonly Field[] = [
  {
    name: 'remark',
    kind: 'textarea',
    label: 'Add Comment *',
    trim: true,
    maxLength: 150,
    rules: [required('Comment is required')],
  },
];

async function decide(status: keyof typeof decisions, comment: string) {
  // Read once, before the request: another partner may be in hand when the answer comes. The check
  // after it then keeps this decision's status from being written to that other partner.
  const id = dmaInHand(store.getState().users);
  // The request carries the key itself, "revised" or "rejected", while the store gets the matching
  // `DmaStatus`.
  const data = { remark: escapeHtml(comment), status };
  if (!(await ask(rejectOrReviseDma, { param: id, data }))) return false;
  // Whoever steps back finds his registration closed.
  if (isInHand(id, store.getState().users)) store.dispatch(patchDmaFlow({ dmaStatus: decisions[status].status }));
  // Goes by the id that was decided on, so it runs even if another partner is in hand by now.
  // After a failed request it is not reached.
  closeRegistration(id);
  return true;
}

interface RejectReviseDmaFormProps {
  isOpen: boolean;
  close: () => void;
}

/** Ends the onboarding of the partner in hand, or asks him to revise it. */
export function RejectReviseDmaForm({ isOpen, close }: RejectReviseDmaFormProps) {
  return (
    <SheetModal isOpen={isOpen} close={close} size={0.4}>
      <Decision close={close} />
    </SheetModal>
  );
}

function Decision({ close }: { close: () => void }) {
  const t = useT();
  const status = useRole() === Role.BUH ? 'revised' : 'rejected';
  const { title, question } = decisions[status];
  const form = useKeptForm(ofPartner('refusal'), fields);
  // True while the question stands over the form. "No" clears it and leaves the sheet open with
  // its comment; nothing is sent before "Yes".
  const [asking, setAsking] = useState(false);

  // The sheet is gone by the time of an answer. A refusal leaves the comment for the next attempt.
  const confirm = () => {
    close();
    const saving = form.save(({ remark }) => decide(status, textOf(remark)));
    thenHere(saving, () => leaveFor(paths.teams));
  };

  return (
    <div className="stack">
      <h2>{t(title)}</h2>
      <SheetForm form={form} fields={fields} submit={() => setAsking(true)} cancel={close} />
      <DialogPopUp isOpen={asking} close={() => setAsking(false)}>
        <ConfirmDialogContent
          title={question}
          buttons={[
            { label: 'Yes', onClick: confirm },
            { label: 'No', onClick: () => setAsking(false) },
          ]}
        />
      </DialogPopUp>
    </div>
  );
}
