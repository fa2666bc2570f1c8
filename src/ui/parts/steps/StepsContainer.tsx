import { Fragment, type ReactNode } from 'react';
import { type StepProgressEntry, StepsProgressHeader } from './StepsProgressHeader';

interface StepEntry {
  /** "step1", "step2" and so on. */
  step: string;
  /** A `Page` without a header, so that each step brings its own footer. */
  component: ReactNode;
}

interface StepsContainerProps {
  stepsComponents?: readonly StepEntry[];
  currentStep?: string;
  stepsHeader?: ReactNode;
  displayStepsCounter?: boolean;
  stepsProgressSubHeaderData?: readonly StepProgressEntry[];
  /** The question before leaving. */
  pageCloseModal?: ReactNode;
}

/** The frame of a screen in steps: which one shows is up to the screen. */
export function StepsContainer(props: StepsContainerProps) {
  const { stepsComponents = [], currentStep, displayStepsCounter } = props;
  if (!stepsComponents.length) return null;
  return (
    <div className="page">
      {props.stepsHeader}
      {displayStepsCounter && <StepsProgressHeader currentStep={currentStep} data={props.stepsProgressSubHeaderData} />}
      {stepsComponents.map(({ step, component }, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an entry is its place
        <Fragment key={at}>{step === currentStep && component}</Fragment>
      ))}
      {props.pageCloseModal}
    </div>
  );
}
