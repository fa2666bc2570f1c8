/*
 * Asks for occupation, income, health and existing policies in steps 4 and 6. For somebody else
 * step 4 updates the proposer and leads to step 5. Otherwise the answers complete the life
 * assured's record, and the flow leaves these steps for the choice of lender.
 */
import { go } from '../../core/address';
import type { Values } from '../../core/base/values';
import { paths } from '../../core/paths';
import { patchLeadFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { PRODUCT_FOR_SELF } from '../../core/tables/products';
import { completeAssured, idsOfLead, saveProposer } from './crmLead';
import { InsuranceStepForm } from './InsuranceStepForm';
import { assuredBody, assuredWork, proposerBody, proposerWork } from './occupationDetails';

/** What the proposer lives on, then the same of the life assured, with the policies that he has. */
export function OccupationDetailsStep({ step }: { step: 'step4' | 'step6' }) {
  const dispatch = useAppDispatch();
  const isForSelf = useAppSelector(state => state.lead.leadFlowData?.productFor === PRODUCT_FOR_SELF);

  if (step === 'step4' && !isForSelf)
    return (
      <InsuranceStepForm
        step={step}
        sections={proposerWork}
        save={(values: Values) => saveProposer({ ...proposerBody(values), leadId: idsOfLead().leadId })}
        next={() => dispatch(patchLeadFlow({ leadCurrentStep: 'step5' }))}
      />
    );
  // Reached by step 6, and by step 4 where the policy is for oneself. The life assured's record
  // must exist by now: the step before has saved it. The lead's id is read when the save is done
  // and travels in the navigation state.
  return (
    <InsuranceStepForm
      step={step}
      sections={assuredWork}
      save={(values: Values) => completeAssured(assuredBody(values))}
      next={() => go(paths.lenderSelection, { state: { leadID: idsOfLead().leadId } })}
    />
  );
}
