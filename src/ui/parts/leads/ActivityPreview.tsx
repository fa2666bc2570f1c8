import { go } from '../../../core/address';
import { paths } from '../../../core/paths';
import { activityInfo } from '../../../core/store/lead';
import { useAppDispatch } from '../../../core/store/store';
import { formatDate } from '../../../core/text/dates';
import { useT } from '../../../core/text/text';
import { NoDataFound } from '../../kit/page/NoDataFound';
import { Icon } from '../../kit/pictures/Icon';
import './ActivityPreview.css';

/** One activity of a lead or a DMA. */
export interface ActivityEntry {
  message?: string;
  comment?: string;
  comments?: { disposition?: string; disposition_reason?: string; date?: string; comment?: string } | null;
  created_by_name?: string;
  createdAt?: string;
}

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

function Activity({ entry }: { entry: ActivityEntry }) {
  const t = useT();
  const { message, comment, comments, created_by_name, createdAt } = entry;
  const day = formatDate(comments?.date, 'dd mmm yyyy hh:MM TT');
  const lines = [comment, comments?.disposition, comments?.disposition_reason, day, comments?.comment];
  const made = [
    created_by_name && `${t('By')} ${created_by_name}`,
    formatDate(createdAt, 'dd mmm yyyy'),
    formatDate(createdAt, 'hh:MM TT'),
  ];
  return (
    <>
      <b>{message}</b>
      <p className="activity-lines">
        {lines
          .filter(Boolean)
          .map(line => `- ${line}`)
          .join('\n')}
      </p>
      <footer className="muted small">{made.filter(Boolean).join(' • ')}</footer>
    </>
  );
}
