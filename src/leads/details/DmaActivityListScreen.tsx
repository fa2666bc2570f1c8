import type { ActivityEntry } from '../../core/records/history';
import { useAppSelector } from '../../core/store/store';
import { Activity } from '../../ui/parts/leads/HistoryEntry';
import { History, HistoryPage } from '../../ui/parts/leads/HistoryPage';

/** All activities of a lead or a partner: the card that opens this page leaves them in the store. */
export default function DmaActivityListScreen() {
  const activities = useAppSelector(state => state.lead.infoActivity);
  return (
    <HistoryPage name="Activities">
      <History
        entries={Array.isArray(activities) ? (activities as ActivityEntry[]) : []}
        noDataMessage="No activity added yet"
      >
        {entry => <Activity entry={entry} missing="NA" />}
      </History>
    </HistoryPage>
  );
}
