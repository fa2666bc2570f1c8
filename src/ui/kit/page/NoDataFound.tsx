/*
 * Says that there is nothing to show. While replies are awaited, three placeholder bars stand
 * there instead.
 */
import { useSignal } from '../../../core/base/signal';
import { repliesAwaited } from '../../../core/page/busy';
import { useT } from '../../../core/text/text';
import { Icon } from '../pictures/Icon';
import { Skeleton } from './Skeleton';
import './NoDataFound.css';

export function NoDataFound({ message }: { message?: string }) {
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
  // A given `message` comes here at once, even while replies are awaited; an empty one counts as
  // none.
  return (
    <div className="no-data">
      <Icon name="folder" size={48} />
      <p>{t(message || 'No Data Found')}</p>
    </div>
  );
}
