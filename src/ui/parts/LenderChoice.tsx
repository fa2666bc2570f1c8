import type { ReactNode } from 'react';
import { textOf } from '../../core/text/words';
import { Tick } from '../kit/fields/Tick';
import { Skeleton } from '../kit/page/Skeleton';
import { Icon } from '../kit/pictures/Icon';
import { Apart } from '../screens/Mishap';
import { LenderChannel, LenderLogo } from './LenderLogo';
import './LenderChoice.css';

interface LenderChoiceProps {
  /** The name by which the logo is found. */
  name?: string;
  /** Stands in the place of the name. */
  title?: string;
  status: string;
  recommended?: boolean;
  chosen: boolean;
  toggle: () => void;
  /** What the lender offers. */
  offer?: ReactNode;
  /** Stands below the tick box's part of the card. */
  children?: ReactNode;
}

/** A lender or an insurer that can be chosen. */
export const LenderChoice = ({ name, title, status, recommended, chosen, toggle, ...more }: LenderChoiceProps) => (
  <li className={chosen ? 'lender-choice chosen' : 'lender-choice'}>
    <label>
      <Tick checked={chosen} onChange={toggle} />
      <LenderLogo name={name} online={status === 'online'} />
      {recommended && <Icon name="crown" size={22} />}
      <b>{textOf(title) || textOf(name)}</b>
      <LenderChannel status={status} />
      {more.offer && <div className="offer">{more.offer}</div>}
    </label>
    {more.children}
  </li>
);

interface LenderChoicesProps {
  /** What the cards are made of. */
  subject: unknown;
  /** A `LenderChoice` each. */
  children: ReactNode;
}

export const LenderChoices = ({ subject, children }: LenderChoicesProps) => (
  <ul className="lender-choices">
    <Apart subject={subject}>{children}</Apart>
  </ul>
);

const places = [1, 2, 3, 4, 5, 6];

/** Stands in for choices that are on their way. */
export const ChoicesWaiting = () => (
  <div className="lender-choices">
    {places.map(place => (
      <Skeleton key={place} height={128} />
    ))}
  </div>
);
