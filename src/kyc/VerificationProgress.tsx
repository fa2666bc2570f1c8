import { StepsProgressHeader } from '../ui/parts/steps/StepsProgressHeader';

const steps = [
  { percentage: 50, value: '1', text: 'User Verification' },
  { percentage: 100, value: '2', text: 'E-franking' },
];

const wideNames = ['User Verification', 'E Franking'];

/** A partner's documents are checked, then his agreement is stamped. */
export const VerificationProgress = ({ step }: { step: 1 | 2 }) => (
  <StepsProgressHeader currentStep={`step${step}`} data={steps} names={wideNames} />
);
