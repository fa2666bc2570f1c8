/*
 * Shows the steps container with three sample steps inside a card of fixed height. `step` picks
 * the visible one by the name `step1` to `step3`, which must match the names given in
 * `stepsComponents`.
 */
import { useState } from 'react';
import { CooldownButton } from '../../../ui/kit/buttons/CooldownButton';
import { Page } from '../../../ui/kit/page/Page';
import { PageHeader } from '../../../ui/kit/page/PageHeader';
import { StepsContainer } from '../../../ui/parts/steps/StepsContainer';

const names = ['Lead Creation Info', 'Lead Basic Info', 'OTP Verification'];
/**
 * The rings fill to about 33, 67 and 100 percent. The 3 here and in `next` is the length of
 * `names`, so a fourth name means changing both.
 */
const progress = names.map((text, at) => ({ percentage: ((at + 1) / 3) * 100, value: String(at + 1), text }));

export default function Steps() {
  const [step, setStep] = useState(2);
  // Goes round: 1 to 2, 2 to 3, and 3 back to 1, as 3 % 3 + 1 is 1.
  const next = <CooldownButton noTimer title="Next" onClick={() => setStep((step % 3) + 1)} />;
  return (
    <div className="card" style={{ display: 'flex', height: 360, padding: 0, overflow: 'hidden' }}>
      <StepsContainer
        currentStep={`step${step}`}
        stepsHeader={<PageHeader name="Add Lead" back={() => setStep(1)} close cancel={() => {}} />}
        displayStepsCounter
        stepsProgressSubHeaderData={progress}
        stepsComponents={names.map((name, at) => ({
          step: `step${at + 1}`,
          component: <Page footer={next}>{name}</Page>,
        }))}
      />
    </div>
  );
}
