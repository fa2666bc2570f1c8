import { useT } from '../../../core/text/text';
import { ProgressRing } from '../../kit/pictures/ProgressRing';
import './StepsProgressHeader.css';

interface StepBandProps {
  /** The step's name. */
  text: string;
  step: number;
  of: number;
  /** How far the ring has come, 0 to 100. Without it, as far as the steps. */
  percentage?: number;
}

/** Where a journey in steps stands. */
export function StepBand({ text, step, of, percentage = (step / of) * 100 }: StepBandProps) {
  const t = useT();
  return (
    <div className="steps-progress">
      <b aria-current="step">{t(text)}</b>
      <ProgressRing sqSize={45} percentage={percentage} value={`${step}/${of}`} />
    </div>
  );
}
