/*
 * Shows the step of the insurance lead that the store names in `leadCurrentStep`, under a header
 * with back and share. The steps do not call one another: each patches the flow in the store after
 * its save, and this screen renders again with the next one. Steps 3 and 4 serve either the
 * proposer or the life assured, depending on `productFor`, while 5 and 6 are needed just where
 * those are two people.
 */
import { go } from '../../core/address';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { shareLead } from '../../core/lead/shareLeadLink';
import { useAppSelector } from '../../core/store/store';
import { PRODUCT_FOR_SELF } from '../../core/tables/products';
import { insuranceSteps, stepProgress } from '../../core/tables/stepLabels';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { StepsContainer } from '../../ui/parts/steps/StepsContainer';
import { useExitWithout } from '../../ui/screens/useExitWithout';
import { InsuranceLeadCreateStep } from './InsuranceLeadCreateStep';
import { LifeAssuredBasicStep } from './LifeAssuredBasicStep';
import { OccupationDetailsStep } from './OccupationDetailsStep';
import { ProposerDetailsStep } from './ProposerDetailsStep';

/**
 * The names must match what the steps write into `leadCurrentStep`. Steps 3 and 5 share a
 * component, as do 4 and 6, and the `step` prop tells it whose turn it is.
 */
const steps = [
  { step: 'step1', component: <InsuranceLeadCreateStep /> },
  { step: 'step2', component: <ProposerDetailsStep /> },
  { step: 'step3', component: <LifeAssuredBasicStep step="step3" /> },
  { step: 'step4', component: <OccupationDetailsStep step="step4" /> },
  { step: 'step5', component: <LifeAssuredBasicStep step="step5" /> },
  { step: 'step6', component: <OccupationDetailsStep step="step6" /> },
];

/** Where the proposer is the life assured, his steps are the last. */
const onlyForAnother: Record<string, string | undefined> = { step5: 'step3', step6: 'step4' };

/**
 * An insurance lead that is still kept in the CRM, from the customer's mobile number to the choice of insurers. New leads are
 * begun elsewhere.
 */
export default function InsuranceLeadStepsScreen() {
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const turn = useAppSelector(state => state.lead.turn);
  const exit = useAppSelector(leadExitPath);
  const { leadId, leadCurrentStep = '', productFor } = lead;
  // For oneself a stored `step5` is shown as `step3` and `step6` as `step4`. A step without an
  // entry, such as `step2`, gives undefined there and falls through to itself, as does any step of
  // a lead for somebody else.
  const step = (productFor === PRODUCT_FOR_SELF && onlyForAnother[leadCurrentStep]) || leadCurrentStep;

  useExitWithout(leadCurrentStep, exit);

  // The key remounts the steps when the store's `turn` changes, so component state of one lead is
  // not carried into the next.
  return (
    <StepsContainer
      key={turn}
      stepsComponents={steps}
      currentStep={step}
      displayStepsCounter
      stepsProgressSubHeaderData={stepProgress(insuranceSteps(productFor))}
      stepsHeader={
        <PageHeader
          name={lead.title ?? 'Add Lead'}
          back={() => go(exit, { replace: lead.from !== 'corvane' })}
          endItem={
            lead.via !== 'share' &&
            leadId !== undefined && <IconButton title="Share" icon="share" onClick={() => shareLead(leadId)} />
          }
        />
      }
    />
  );
}
