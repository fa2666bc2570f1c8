import { useT } from '../../core/text/text';
import { Icon, type IconName } from '../../ui/kit/pictures/Icon';
import './PartnerFacts.css';

/** What tells one partner from another, in the head of his page. */
export function PartnerFacts({ facts }: { facts: readonly (readonly [icon: IconName, text: string])[] }) {
  const t = useT();
  return (
    <div className="partner-facts">
      {facts.map(([icon, text]) => (
        <div key={icon}>
          <Icon name={icon} size={20} /> {t.answer(text)}
        </div>
      ))}
    </div>
  );
}
