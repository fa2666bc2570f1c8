import { useMemo, useState } from 'react';
import { go, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import { store, useAppSelector } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { FieldSections, type Section } from '../../ui/form/FieldSections';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { ContinueLaterDialog } from '../../ui/parts/steps/ContinueLaterDialog';

interface InsuranceStepFormProps {
  step: string;
  sections: readonly Section[];
  record?: Values;
  /** Gives something once the server has the values. */
  save: (values: Values) => Promise<unknown>;
  /** Leads on after a save, if this page is still in sight. */
  next: (values: Values) => void;
}

/** One step of an insurance lead. It can be left at any time: what was typed stays on the device. */
export function InsuranceStepForm({ step, sections, record, save, next }: InsuranceStepFormProps) {
  const ofCustomer = useAppSelector(state => state.lead.leadFlowData?.from === 'customer');
  const [leaving, setLeaving] = useState(false);
  const fields = useMemo(() => sections.flatMap(section => section.fields ?? []), [sections]);
  const form = useKeptForm(ofLead(`insurance ${step}`), fields, record);

  const proceed = async (values: Values) => Boolean(await thenHere(save(values), () => next(values)));

  const leave = () => {
    setLeaving(false);
    go(leadExitPath(store.getState(), paths.home));
  };

  return (
    <StepFrame
      form={form}
      fields={fields}
      body={<FieldSections sections={sections} />}
      proceed={proceed}
      buttons={!ofCustomer && <CooldownButton fill="outline" title="Continue Later" onClick={() => setLeaving(true)} />}
    >
      <ContinueLaterDialog isOpen={leaving} close={() => setLeaving(false)} leave={leave} />
    </StepFrame>
  );
}
