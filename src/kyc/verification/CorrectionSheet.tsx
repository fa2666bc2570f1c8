/*
 * Opens a sheet in which one part of a partner's record can be corrected. Control runs inwards:
 * `CorrectionSheet` supplies the frame, `Stored` finds the values to start from, and `Form` draws
 * and saves them. The `Correction` object brings the finding, the fields and the saving, so a new
 * kind needs no change here.
 */
import { useMemo } from 'react';
import type { Values } from '../../core/base/values';
import type { Id } from '../../core/records/common';
import type { VerificationRecord } from '../../core/requests/verification';
import { ofPartner } from '../../core/store/typedText';
import { SheetForm } from '../../ui/form/SheetForm';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { Awaited } from '../../ui/screens/Awaited';
import { useAnswer } from '../../ui/screens/useReply';
import { type Correction, obstacleIn } from './corrections';

interface CorrectionProps {
  correction: Correction;
  id: Id;
  record: VerificationRecord;
  /** Called once the servers have taken the correction. */
  done: () => void;
}

interface CorrectionSheetProps extends CorrectionProps {
  isOpen: boolean;
  close: () => void;
  /** The sheet's title, where the correction's own says too little. */
  title?: string;
}

export const CorrectionSheet = ({ isOpen, close, title, ...form }: CorrectionSheetProps) => (
  <SheetModal isOpen={isOpen} close={close} title={title ?? form.correction.title}>
    <Stored {...form} />
  </SheetModal>
);

function Stored({ correction, id, record, done }: CorrectionProps) {
  // The key holds the id and the title but not the record: a new `record` alone leaves it
  // unchanged, and two corrections with one title would share it.
  const answer = useAnswer(`${id} ${correction.title}`, () => correction.find(record, id));
  return (
    <Awaited answer={answer}>{stored => <Form correction={correction} id={id} stored={stored} done={done} />}</Awaited>
  );
}

function Form({ correction, id, stored, done }: Omit<CorrectionProps, 'record'> & { stored: Values }) {
  const { title, companion: Companion, save } = correction;
  // Keeps the same fields from render to render until the correction or the stored values change.
  const fields = useMemo(() => correction.fields(stored), [correction, stored]);
  const form = useKeptForm(ofPartner(`correct ${title}`), fields, stored);

  const submit = async (values: Values) => {
    // `save` gets the stored values beside the new ones. Only a truthy result calls `done`, and
    // the form gets the result either way.
    const saved = await save(id, values, stored);
    if (saved) done();
    return saved;
  };
  return (
    <SheetForm form={form} fields={fields} submit={submit} title="Update" obstacle={obstacleIn(correction, stored)}>
      {Companion && <Companion />}
    </SheetForm>
  );
}
