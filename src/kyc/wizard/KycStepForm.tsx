/*
 * Loads a partner's stored record for one KYC step, builds the form from it and saves the result.
 * The record first goes through the signing of its file's address, then becomes sections, which
 * are flattened to fields for the form. Saving is left to the step, which gets both the record and
 * the typed values. The form is mounted only once the record has come.
 */
import { useMemo } from 'react';
import { thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import type { Id } from '../../core/records/common';
import { signFileUrl } from '../../core/requests/files';
import { useAppSelector } from '../../core/store/store';
import { ofPartner } from '../../core/store/typedText';
import { dmaInHand } from '../../core/store/users';
import { FieldSections } from '../../ui/form/FieldSections';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { Awaited } from '../../ui/screens/Awaited';
import { useAnswer, useReply } from '../../ui/screens/useReply';
import { findRecord, type KycStep } from './kycStep';

interface KycStepFormProps {
  step: KycStep;
  proceedTitle: string;
  /** Called after a save that the servers took. */
  next: () => void;
  /** Called after a save for later. */
  leave: () => void;
}

/** One step of a partner's KYC. Without the stored record there is no form: it would wipe that out. */
export function KycStepForm(props: KycStepFormProps) {
  const id = useAppSelector(state => dmaInHand(state.users)) ?? '';
  // The key joins partner and step, so the record of one partner or step isn't taken for that of
  // another.
  const answer = useAnswer(`${id}/${props.step.name}`, () => findRecord(props.step, id));
  return (
    <Awaited answer={answer} waiting={<FormWaiting />}>
      {stored => <Form {...props} id={id} stored={stored} />}
    </Awaited>
  );
}

/** The record with its file's address signed. Until the signed one comes, the stored one stands there. */
function useSignedFile({ file }: KycStep, stored: Values) {
  // A step without a file, or a record without an address, gives nothing here, and then no signing
  // is requested.
  const Url = file?.(stored);
  const { reply } = useReply(signFileUrl, Boolean(Url) && { data: { url: Url, expire_time: 50_000 }, loader: false });
  const signed = reply?.url;
  // Memoized because the sections, and through them the fields, are rebuilt whenever the record is
  // a new object. A plain spread would do that on every render.
  return useMemo(() => (signed ? { ...stored, Url: signed } : stored), [stored, signed]);
}

interface FormProps extends KycStepFormProps {
  id: Id;
  stored: Values;
}

function Form({ step, id, stored, proceedTitle, next, leave }: FormProps) {
  const record = useSignedFile(step, stored);
  const sections = useMemo(() => step.sections(record), [step, record]);
  // Files come before the fields of their section, in the same order as the sections. A section
  // may lack either list, hence the empty defaults.
  const fields = useMemo(
    () => sections.flatMap(section => [...(section.files ?? []), ...(section.fields ?? [])]),
    [sections],
  );
  const form = useKeptForm(ofPartner(`kyc ${step.name}`), fields, record);

  // The record goes along with the values so that a step can keep stored entries that its form
  // doesn't ask for. Both ways of saving meet here and differ only in `continueLater`.
  const save = (values: Values, continueLater: boolean) => step.save({ id, record, values, continueLater });

  const proceed = (values: Values) => thenHere(save(values, false), next);

  const Companion = step.companion;
  return (
    <StepFrame
      form={form}
      fields={fields}
      body={<FieldSections sections={sections} />}
      proceed={proceed}
      proceedTitle={proceedTitle}
      checksOnProceed={step.checksOnProceed?.(record)}
      saveForLater={values => save(values, true)}
      leave={leave}
    >
      {Companion && <Companion />}
    </StepFrame>
  );
}
