import type { ReactNode } from 'react';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { useWide } from '../../ui/kit/useWide';
import { StepsProgressHeader } from '../../ui/parts/steps/StepsProgressHeader';
import './agreement.css';

const EFrankingSteps = [
  { percentage: 50, value: '1', text: 'E-franking' },
  { percentage: 100, value: '2', text: 'E-franking' },
];

/** The second half of a verification: the agreement gets its stamp and goes out. */
export function EFrankingPage({ button, children }: { button: ReactNode; children: ReactNode }) {
  const wide = useWide();
  return (
    <Page
      header={
        <>
          <PageHeader backButton needArrow />
          <StepsProgressHeader currentStep="step2" data={EFrankingSteps} headerStep="e-franking-initiate" />
        </>
      }
      footer={!wide && button}
    >
      <div className="agreement-state narrow">
        {children}
        {wide && button}
      </div>
    </Page>
  );
}
