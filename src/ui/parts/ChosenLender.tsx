import { type ReactNode, useId } from 'react';
import { textOf } from '../../core/text/words';
import { IconButton } from '../kit/buttons/IconButton';
import { Apart } from '../screens/Mishap';
import { LenderChannel, LenderLogo } from './LenderLogo';
import './ChosenLender.css';

interface ChosenLenderProps {
  name?: string;
  status?: string;
  remove: () => void;
}

/** A lender or an insurer that an application goes to. */
export function ChosenLender({ name, status, remove }: ChosenLenderProps) {
  const nameId = useId();
  return (
    <li>
      <div className="application-card">
        <LenderLogo name={name} />
        <h3 id={nameId}>{textOf(name)}</h3>
        <LenderChannel status={status} />
        <IconButton title="Remove" aria-describedby={nameId} icon="cross" size={20} onClick={remove} />
      </div>
    </li>
  );
}

interface ChosenLendersProps {
  /** What the cards are made of. */
  subject: unknown;
  /** A `ChosenLender` each, or a card of the same look. */
  children: ReactNode;
}

export const ChosenLenders = ({ subject, children }: ChosenLendersProps) => (
  <ul className="applications">
    <Apart subject={subject}>{children}</Apart>
  </ul>
);
