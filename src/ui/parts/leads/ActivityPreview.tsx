import { go } from '../../../core/address';
import { paths } from '../../../core/paths';
import type { ActivityEntry } from '../../../core/records/history';
import { setActivityInfo } from '../../../core/store/lead';
import { useAppDispatch } from '../../../core/store/store';
import { useT } from '../../../core/text/text';
import { NoDataFound } from '../../kit/page/NoDataFound';
import { Icon } from '../../kit/pictures/Icon';
import { Activity } from './HistoryEntry';
import './ActivityPreview.css';

interface ActivityPreviewProps {
  /** The activities, the latest first. Without a list they are still on their way. */
  activityList?: readonly ActivityEntry[];
  /** Leads to all of them. Without it the store hands them on to their page. */
  seeAll?: () => void;
  /** How the time of day reads: see `formatDate`. */
  time?: string;
}

/** The latest activity, and the way to all of them. */
export function ActivityPreview({ activityList, seeAll, time }: ActivityPreviewProps) {
  const t = useT();
  const dispatch = useAppDispatch();
  const [latest, ...older] = activityList ?? [];

  const handOn = () => {
    dispatch(setActivityInfo(activityList));
    go(paths.dmaActivityList);
  };

  return (
    <section className="activity-preview">
      <h3>{t('Activity')}</h3>
      {latest && <Activity entry={latest} time={time} />}
      {activityList && !latest && <NoDataFound message="No activity added yet" />}
      {older.length > 0 && (
        <button type="button" className="plain link row" onClick={seeAll ?? handOn}>
          <Icon name="activity" size={20} />
          {t('See all activities')}
        </button>
      )}
    </section>
  );
}
