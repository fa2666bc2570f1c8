import { useT } from '../../../core/text/text';
import { Icon } from '../pictures/Icon';
import './EditLink.css';

/** A link in the upper corner of a `ReadCard`. Without something to do it can't be tapped. */
export function EditLink({ onClick }: { onClick?: () => void }) {
  const t = useT();
  return (
    <button type="button" className="plain link row edit-link" disabled={!onClick} onClick={onClick}>
      <Icon name="pencil" size={16} /> {t('Edit')}
    </button>
  );
}
