import { useT } from '../../core/text/text';
import './partner.css';

/** At the end of a card's title. Without something to do it can't be tapped. */
export const EditButton = ({ onClick }: { onClick?: () => void }) => (
  <button type="button" className="plain link partner-edit" disabled={!onClick} onClick={onClick}>
    {useT()('Edit')}
  </button>
);
