import { useT } from '../../core/text/text';
import { Icon } from '../../ui/kit/pictures/Icon';
import './PayoutCard.css';

/** The way from a partner's page to what he sells and earns. */
export const PayoutCard = ({ title, onClick }: { title: string; onClick: () => void }) => (
  <button type="button" className="card row payout-card" onClick={onClick}>
    <b className="grow">{useT()(title)}</b>
    <Icon name="next" size={20} />
  </button>
);
