/*
 * Asks for the personal details in steps 3 and 5 and sends them to the record of the right person.
 * Both steps use the same fields and the same body; they differ in the title, in the step that
 * follows and in the request that saves them.
 */
import type { Values } from '../../core/base/values';
import { patchLeadFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { PRODUCT_FOR_SELF } from '../../core/tables/products';
import { idsOfLead, saveAssured, saveProposer } from './crmLead';
import { InsuranceStepForm } from './InsuranceStepForm';
import { basicBody, basicSections } from './lifeAssuredBasic';

const parts = {
  step3: { sections: basicSections('Name of Proposer'), next: 'step4' },
  step5: { sections: basicSections('Name of Life Assured'), next: 'step6' },
};

/** Who the proposer is, then who the life assured is, unless they are one. */
export function LifeAssuredBasicStep({ step }: { step: keyof typeof parts }) {
  const dispatch = useAppDispatch();
  const isForSelf = useAppSelector(state => state.lead.leadFlowData?.productFor === PRODUCT_FOR_SELF);
  const { sections, next } = parts[step];

  // Step 3 for a spouse updates the proposer; step 3 for oneself and step 5 both write the life
  // assured. `saveAssured` adds the lead's id to the body itself, but `saveProposer` puts it just
  // in the address, so here it is added by hand.
  const save = (values: Values) =>
    step === 'step3' && !isForSelf
      ? saveProposer({ ...basicBody(values), leadId: idsOfLead().leadId })
      : saveAssured(basicBody(values));

  return (
    <InsuranceStepForm
      step={step}
      sections={sections}
      save={save}
      next={() => dispatch(patchLeadFlow({ leadCurrentStep: next }))}
    />
  );
}
