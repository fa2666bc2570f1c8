/*
 * Runs the sample loan step by step in one component's state. Each step builds its form from its
 * fields, sends its values, and on proceeding hands them to done only when the request brings a
 * truthy reply; done merges them into the record and moves to the next step.
 */
import { useState } from 'react';
import type { Values } from '../../core/base/values';
import { askHere } from '../../core/http/ask';
import { saveLenderSpecificDetails } from '../../core/requests/lenderForms';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { CenteredMessage } from '../../ui/kit/page/CenteredMessage';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { sampleLoan } from './sampleLoan';

interface StepProps {
  at: number;
  /** What both steps hold so far. */
  record: Values;
  done: (values: Values) => void;
}

function Step({ at, record, done }: StepProps) {
  const { title, fields } = sampleLoan[at] as (typeof sampleLoan)[number];
  const form = useFieldForm(fields, record);
  const save = async (values: Values, continueLater: boolean) => {
    // The array counts from 0 and the request from 1: at 0 is sent as step1.
    const data = { step: `step${at + 1}`, lender_spf_details: values, continue_later: continueLater };
    return Boolean(await askHere(saveLenderSpecificDetails, { data }));
  };
  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name={title} back />}
      proceed={async values => (await save(values, false)) && done(values)}
      saveForLater={values => save(values, true)}
      leave={() => done({ ...record, left: true })}
      asksBeforeLeaving
    />
  );
}

/** The form that a lender's data makes, without a lender. */
export default function LoanForm() {
  const [record, setRecord] = useState<Values>({});
  const [at, setAt] = useState(0);
  // Has to come before the next test: leaving the second step also raises at to 2, which would
  // read as submitted.
  if (record.left) return <CenteredMessage message="Saved for later" />;
  if (at === sampleLoan.length) return <CenteredMessage message="Submitted" />;
  const done = (values: Values) => {
    setRecord({ ...record, ...values });
    setAt(at + 1);
  };
  // A new key remounts the step, so its form starts from the next step's fields.
  return <Step key={at} at={at} record={record} done={done} />;
}
