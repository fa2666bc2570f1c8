import { useT } from '../../../core/text/text';
import { CooldownButton } from '../../kit/buttons/CooldownButton';
import './NextCard.css';

interface NextCardProps {
  title: string;
  button: string;
  /** Solid is what a page wants most: one of its cards may be. */
  fill?: 'solid' | 'outline';
  disabled?: boolean;
  /** The card stands out from those around it. */
  marked?: boolean;
  onClick: () => void;
}

/** What can be done next with a lead or a partner. */
export const NextCard = ({ title, button, marked, ...look }: NextCardProps) => (
  <section className={marked ? 'card stack next-card' : 'card stack'}>
    <h3>{useT()(title)}</h3>
    <CooldownButton expand="block" title={button} {...look} />
  </section>
);
