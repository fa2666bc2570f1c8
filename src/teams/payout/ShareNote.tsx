import { useT } from '../../core/text/text';
import { Icon } from '../../ui/kit/pictures/Icon';

interface ShareNoteProps {
  children: string;
  isWrong?: boolean;
}

/** What there is to say of a share, below its sub-product. */
export const ShareNote = ({ children, isWrong }: ShareNoteProps) => (
  <small className={isWrong ? 'share-note wrong' : 'share-note'}>
    <Icon name={isWrong ? 'info' : 'alert'} size={16} />
    {useT()(children)}
  </small>
);

export const MostNote = () => <ShareNote>Maximum allowed value is 50%</ShareNote>;
