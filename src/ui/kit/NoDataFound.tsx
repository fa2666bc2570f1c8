/*
 * Draws a notice that there is nothing to show, with a folder icon unless showImage is false; an
 * empty message gives the translated default, too.
 */
import { useT } from '../../core/text/text';
import { Icon } from './Icon';
import './NoDataFound.css';

interface NoDataFoundProps {
  /** Shown as given: the caller translates. */
  message?: string;
  showImage?: boolean;
  className?: string;
}

export function NoDataFound({ message, showImage = true, className = '' }: NoDataFoundProps) {
  const t = useT();
  return (
    <div className={`no-data ${className}`}>
      {showImage && <Icon name="folder" size={48} />}
      <p>{message || t('No Data Found')}</p>
    </div>
  );
}
