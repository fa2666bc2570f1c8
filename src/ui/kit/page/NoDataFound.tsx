import { useSignal } from '../../../core/base/signal';
import { repliesAwaited } from '../../../core/page/busy';
import { useT } from '../../../core/text/text';
import { Icon } from '../pictures/Icon';
import { Skeleton } from './Skeleton';
import './NoDataFound.css';

interface NoDataFoundProps {
  message?: string;
  showImage?: boolean;
  className?: string;
}

export function NoDataFound({ message, showImage = true, className = '' }: NoDataFoundProps) {
  const t = useT();
  // Nobody knows yet whether there is anything.
  if (useSignal(repliesAwaited) && !message)
    return (
      <div className="no-data waiting" aria-busy="true">
        <Skeleton height={44} />
        <Skeleton height={44} />
        <Skeleton height={44} />
      </div>
    );
  return (
    <div className={`no-data ${className}`}>
      {showImage && <Icon name="folder" size={48} />}
      <p>{t(message || 'No Data Found')}</p>
    </div>
  );
}
