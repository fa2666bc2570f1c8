/*
 * Shows what was done with an application, taken from the store and not fetched here, as one entry
 * for each activity with its remark, time, author and application id.
 */
import type { Id } from '../../core/records/common';
import { useAppSelector } from '../../core/store/store';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { HistoryEntry } from '../../ui/parts/leads/HistoryEntry';
import { History, HistoryPage } from '../../ui/parts/leads/HistoryPage';

/** What was done with an application. */
interface ApplicationActivity {
  /** The application's id. */
  id?: Id;
  Comments?: string;
  Date?: string;
  Time?: string;
  created_by_name?: string;
}

export default function LeadActivityListScreen() {
  const t = useT();
  // The cast checks nothing. DmaActivityListScreen reads the same store field as a plain array,
  // while here it must be an object with data; an array has no such property and would give an
  // empty list.
  const kept = useAppSelector(state => state.lead.infoActivity) as { data?: ApplicationActivity[] } | undefined;
  return (
    <HistoryPage name="Activity">
      <History entries={kept?.data ?? []} noDataMessage="No activity added yet">
        {({ id, Comments, Date: day, Time, created_by_name }) => (
          <HistoryEntry
            title={Comments || 'NA'}
            made={[formatDate(day, 'dd mmmm yyyy'), Time, `${t('By')} ${textOf(created_by_name)}`]}
          >
            <p className="small">
              {t('Application ID')} #{textOf(id)}
            </p>
          </HistoryEntry>
        )}
      </History>
    </HistoryPage>
  );
}
