/*
 * Shows how far a journey in steps has come. Wide screens get a numbered list of the steps, others
 * only the current one as a `StepBand`; both take the position from the number in `currentStep`.
 */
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
  data?: readonly StepProgressEntry[];
  /** What wide screens call the steps, where that differs. */
  names?: readonly string[];
}

export function StepsProgressHeader({ currentStep = '', data = [], names }: StepsProgressHeaderProps) {
  const t = useT();
  const wide = useWide();
  // Counted from 1, while the arrays start at 0: "step2" marks the entries 0 and 1 as active, and
  // the narrow layout reads `data[1]`.
  const number = Number(currentStep.replace('step', ''));

  if (wide)
    return (
      <ol className="steps-progress wide">
        {(names ?? data.map(({ text }) => text)).map((name, at) => (
          <li key={name} className={at < number ? 'active' : ''} aria-current={at + 1 === number ? 'step' : undefined}>
            <b>{at + 1}</b>
            <span>{t(name)}</span>
          </li>
        ))}
      </ol>
    );

  const entry = data[number - 1];
  // A number without an entry leaves an empty band.
  if (!entry) return <div className="steps-progress" />;
  return <StepBand text={entry.text} step={Number(entry.value)} of={data.length} percentage={entry.percentage} />;
}
