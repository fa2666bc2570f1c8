import { useT } from '../../../core/text/text';
import { CooldownButton } from '../../kit/buttons/CooldownButton';

interface NextCardProps {
  title: string;
  button: string;
  /** Solid is what a page wants most: one of its cards may be. */
  fill?: 'solid' | 'outline';
  disabled?: boolean;
  onClick: () => void;
}

/** What can be done next with a lead. */
export const NextCard = ({ title, button, ...look }: NextCardProps) => (
  <section className="card stack">
    <h3>{useT()(title)}</h3>
    <CooldownButton expand="block" title={button} {...look} />
  </section>
);
