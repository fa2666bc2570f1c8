/*
 * Shows one step of a loan lead at a time, picked by `step` in the stored lead, under a header
 * that `stepHeader` chooses. Moving between steps means patching that record, while leaving means
 * changing the address. The header offers either an arrow, handled by `back`, or a cross, which
 * opens a dialog whose confirmation runs `leave`. Customers get fewer ways out than other users.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { choiceStep } from '../../core/lead/toReport';
import { paths } from '../../core/paths';
import { patchLeadFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { loanLeadSteps, stepProgress } from '../../core/tables/stepLabels';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { HandOnButtons } from '../../ui/parts/leads/HandOnButtons';
import { ContinueLaterDialog } from '../../ui/parts/steps/ContinueLaterDialog';
import { StepsContainer } from '../../ui/parts/steps/StepsContainer';
import { useExitWithout } from '../../ui/screens/useExitWithout';
import { ProfessionalForm } from '../professionalInfo/ProfessionalForm';
import { BureauPullChoiceStep } from './BureauPullChoiceStep';
import CibilConsentWaitingScreen from './CibilConsentWaitingScreen';
import { CibilOtpStep } from './CibilOtpStep';
import { LeadBasicInfoStep } from './LeadBasicInfoStep';
import { LeadCreationInfoStep } from './LeadCreationInfoStep';
import { LeadOtpStep } from './LeadOtpStep';
import { stepHeader } from './stepHeader';

/**
 * The elements are made once, when the module loads, so they can't be given anything of the
 * current lead; a step such as `LeadOtpStep` reads the store itself. The names must match the keys
 * in `stepHeader` and the values patched into `step`.
 */
const steps = [
  { step: 'step1', component: <LeadCreationInfoStep /> },
  { step: 'step2', component: <LeadBasicInfoStep /> },
  { step: 'step3', component: <LeadOtpStep /> },
  { step: 'step4', component: <BureauPullChoiceStep /> },
  { step: 'step5', component: <CibilConsentWaitingScreen isFullPage={false} /> },
  { step: 'step6', component: <CibilOtpStep /> },
  { step: 'step7', component: <ProfessionalForm /> },
];

/** The only steps from which something leads a customer back. */
const customersWayBack = ['step1', 'step3', 'step5'];

const progress = stepProgress(loanLeadSteps);

/** A loan lead from the customer's mobile number to the credit report. The lead's record says which step shows. */
export default function LoanLeadInfoStepsScreen() {
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const turn = useAppSelector(state => state.lead.turn);
  const exit = useAppSelector(leadExitPath);
  const [leaving, setLeaving] = useState(false);
  const { step = '', from } = lead;
  const { title, counts, cross } = stepHeader(lead);
  const ofCustomer = from === 'customer';

  // Without a stored lead `step` is the empty string, which matches none of the steps above.
  useExitWithout(step, exit);

  // The order of the checks matters. `step5` returns to the choice and `step1` to the product for
  // everyone; only after them do users other than customers leave the flow. A customer on `step3`
  // goes to `step2`, and on a step not named here nothing happens.
  const back = () => {
    if (step === 'step5') return dispatch(patchLeadFlow(choiceStep));
    if (step === 'step1') return go(paths.selectLeadProduct);
    if (!ofCustomer) return go(exit);
    if (step === 'step3') dispatch(patchLeadFlow({ step: 'step2' }));
  };

  // The exit is asked for before the step is patched; the other way round the store would name
  // `step1` while this screen is still up. From `step4` the lead is set back so that it begins at
  // `step1` when it is opened again.
  const leave = () => {
    setLeaving(false);
    go(exit, { replace: true });
    if (step === 'step4') dispatch(patchLeadFlow({ step: 'step1', reSendCibilOtp: false }));
  };

  // A shared lead can't be handed on, nor can one on `step1` or `step6`.
  const mayHandOn = lead.via !== 'share' && step !== 'step1' && step !== 'step6';

  // A new `turn` changes the key, so the container is mounted afresh and drops its local state.
  // The arrow and the cross exclude each other, and a customer never gets the cross: on `step3`
  // with `isNewLead` false he has neither.
  return (
    <StepsContainer
      key={turn}
      stepsComponents={steps}
      currentStep={step}
      displayStepsCounter={counts}
      stepsProgressSubHeaderData={progress}
      stepsHeader={
        <PageHeader
          name={title}
          back={!cross && (!ofCustomer || customersWayBack.includes(step)) && back}
          close={cross && !ofCustomer && (() => setLeaving(true))}
          endItem={mayHandOn && <HandOnButtons />}
        />
      }
      pageCloseModal={<ContinueLaterDialog isOpen={leaving} close={() => setLeaving(false)} leave={leave} />}
    />
  );
}
