/*
 * Draws the frame of a lender's form around the step that the stored record names. Moving forward,
 * back or to a corrected step means changing `step` in that record, and this page follows. A
 * result that is a text takes the step's place, while any other result opens a dialog over it.
 */
import { useEffect } from 'react';
import { returnTo } from '../core/address';
import { useSignal } from '../core/base/signal';
import { onCustomerPage } from '../core/lead/customerPage';
import { loanCategory } from '../core/lead/loanCategory';
import { paths } from '../core/paths';
import type { LenderSpecificDetails } from '../core/records/application';
import { patchLenderDetails } from '../core/store/flows';
import { setLenderSpecificDetails } from '../core/store/lead';
import { useAppDispatch, useAppSelector } from '../core/store/store';
import { SaveUnderWay } from '../ui/form/FormPage';
import { PageHeader } from '../ui/kit/page/PageHeader';
import { CustomerHeader } from '../ui/parts/CustomerHeader';
import { LenderFieldStep } from './LenderFieldStep';
import LenderFormNotCreated from './LenderFormNotCreated';
import type { LenderForm, Steps } from './lenderForm';
import { PeopleForm } from './people/PeopleForm';
import { ResultPanel } from './ResultPanel';
import { SubmittedDialog } from './SubmittedDialog';
import { beingSaved } from './saveLenderForm';
import './LenderFormPage.css';

const empty: LenderSpecificDetails = {};

/**
 * A component is told first, by being a function. Of the described steps, those with `fields` are
 * field steps, and the rest go to `PeopleForm`.
 */
function StepOf({ name, step: Step }: { name: string; step: Steps[number] }) {
  if (typeof Step === 'function') return <Step />;
  if ('fields' in Step) return <LenderFieldStep name={name} step={Step} />;
  return <PeopleForm name={name} step={Step} />;
}

/** The frame of every lender's form. The record tells which step shows, and how the form has ended. */
export function LenderFormPage({ form }: { form: LenderForm }) {
  const dispatch = useAppDispatch();
  const category = useAppSelector(loanCategory);
  const application = useAppSelector(state => state.lead.selectedLender?.[0]);
  const record = useAppSelector(state => state.lead.lenderSpecificDetails) ?? empty;
  const { step = '', result } = record;

  const isSaving = useSignal(beingSaved).includes(application?.id);

  const isCustomer = onCustomerPage();
  const known = (isCustomer ? form.customerSteps : form.steps) ?? [];
  const steps = typeof known === 'function' ? known(category) : known;
  // Steps count from 1 and the list from 0: "step3" gives 3 and so `steps[2]`. A record without a
  // step gives 0, which finds nothing, and no step is drawn.
  const number = Number(step.replace('step', ''));
  const Step = steps[number - 1];

  // Some lenders' saves name a step that they don't have, or one that lives by the reply to the step before.
  const isLost = Step ? 'fields' in Step && Step.needs?.(record) === false : Boolean(step && steps.length);
  // The correction changes the store, so it waits for an effect instead of happening during the
  // render.
  useEffect(() => {
    if (isLost) dispatch(patchLenderDetails({ step: 'step1' }));
  }, [isLost, dispatch]);

  // Stands after the hooks, since React needs them to run in the same order on every render.
  if (!steps.length) return <LenderFormNotCreated />;

  // An earlier step is opened with the result cleared, as a text left there would keep that step
  // hidden. Without an earlier step the form is left first and its record emptied afterwards, so
  // the page doesn't lose its step while still on show.
  const back = async () => {
    const before = form.back?.(number, category);
    if (before) return dispatch(patchLenderDetails({ step: `step${before}`, result: undefined }));
    await returnTo(paths.lenderSpecificInfo);
    dispatch(setLenderSpecificDetails({}));
  };

  // The key mounts a step afresh for another application or step. Under a text result the step is
  // only hidden, so its state is still there when the result is cleared.
  return (
    <div className="page">
      {isCustomer ? <CustomerHeader lender={application?.lender_name} /> : <PageHeader name={form.title} back={back} />}
      <div key={`${application?.id} ${step}`} className="lender-step" hidden={typeof result === 'string'}>
        {Step && <StepOf name={step} step={Step} />}
        <SaveUnderWay isBusy={isSaving} />
      </div>
      {typeof result === 'string' ? <ResultPanel message={result} /> : result && <SubmittedDialog {...result} />}
    </div>
  );
}
