import type { ActivityEntry, CommentEntry } from '../core/records/history';
import { Activity, Comment } from '../ui/parts/leads/HistoryEntry';
import { History, HistoryPage } from '../ui/parts/leads/HistoryPage';

/** Everything that was done with a lead. */
export const Activities = ({ activities = [] }: { activities?: readonly ActivityEntry[] }) => (
  <HistoryPage name="Activities">
    <History entries={activities}>{entry => <Activity entry={entry} missing="NA" time="h:MM TT" />}</History>
  </HistoryPage>
);

/** Everything that was said about a lead. */
export const Comments = ({ comments = [] }: { comments?: readonly CommentEntry[] }) => (
  <HistoryPage name="Comments">
    <History entries={comments}>{entry => <Comment entry={entry} />}</History>
  </HistoryPage>
);
