import { go } from '../../../core/address';
import { paths } from '../../../core/paths';
import type { ActivityEntry } from '../../../core/records/history';
import { activityInfo } from '../../../core/store/lead';
import { useAppDispatch } from '../../../core/store/store';
import { useT } from '../../../core/text/text';
import { NoDataFound } from '../../kit/page/NoDataFound';
import { Icon } from '../../kit/pictures/Icon';
import { Activity } from './HistoryEntry';
import './ActivityPreview.css';

/** The latest activity, and the way to all of them. */
export function ActivityPreview({ activityList }: { activityList?: readonly ActivityEntry[] }) {
  const t = useT();
  const dispatch = useAppDispatch();
  const [latest, ...older] = activityList ?? [];

  const seeAll = () => {
    dispatch(activityInfo(activityList));
    go(paths.dmaActivityList);
  };

  return (
    <section className="activity-preview">
      <h3>{t('Activity')}</h3>
      {latest && <Activity entry={latest} />}
      {activityList && !latest && <NoDataFound message="No activity added yet" />}
      {older.length > 0 && (
        <button type="button" className="plain link row" onClick={seeAll}>
          <Icon name="activity" size={20} />
          {t('See all activities')}
        </button>
      )}
    </section>
  );
}
