import { useAppSelector } from '../../../core/store/store';
import { stepLabels } from '../../../core/tables/stepLabels';
import { useT } from '../../../core/text/text';
import { useWide } from '../../kit/useWide';
import { StepBand } from './StepBand';
import './StepsProgressHeader.css';

export interface StepProgressEntry {
  /** 0 to 100. */
  percentage: number;
  /** The step's number. */
  value: string;
  /** The step's name. */
  text: string;
}

interface StepsProgressHeaderProps {
  /** "step1", "step2" and so on. */
  currentStep?: string;
  /** What phones show, step by step. Wide screens name the steps that belong to the lead. */
  data?: readonly StepProgressEntry[];
  /** "e-franking-initiate": the steps of e-franking, whatever lead is being worked. */
  headerStep?: string;
}

export function StepsProgressHeader({ currentStep = '', data = [], headerStep }: StepsProgressHeaderProps) {
  const t = useT();
  const wide = useWide();
  const lead = useAppSelector(state => state.lead.leadFlowData);
  const number = Number(currentStep.replace('step', ''));

  if (wide)
    return (
      <ol className="steps-progress wide">
        {stepLabels(lead ?? {}, headerStep).map((name, at) => (
          <li key={name} className={at < number ? 'active' : ''} aria-current={at + 1 === number ? 'step' : undefined}>
            <b>{at + 1}</b>
            <span>{t(name)}</span>
          </li>
        ))}
      </ol>
    );

  const entry = data[number - 1];
  if (!entry) return <div className="steps-progress" />;
  return <StepBand text={entry.text} step={Number(entry.value)} of={data.length} percentage={entry.percentage} />;
}
