/*
 * Lists the comments of the lead in hand. The lead's id from the store goes into the request, and
 * the reply is drawn through `Awaited`, whose child takes the `comment` rows out of it.
 */
import { returnTo } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { leadDetailsPath } from '../../core/lead/leadDetailsPath';
import { getLeadComments } from '../../core/requests/activities';
import { useAppSelector } from '../../core/store/store';
import { Comment } from '../../ui/parts/leads/HistoryEntry';
import { History, HistoryPage } from '../../ui/parts/leads/HistoryPage';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';

export default function LeadCommentsScreen() {
  const leadId = useAppSelector(state => state.lead.leadFlowData?.leadId);
  // The way back is read from the store, not from the page before this one, so it follows the
  // lead's details path as that changes.
  const details = useAppSelector(leadDetailsPath);
  const comments = useReply(getLeadComments, { param: url`${leadId}`, loader: false });
  return (
    <HistoryPage name="Comments" back={() => returnTo(details)}>
      <Awaited answer={comments}>
        {({ comment }) => (
          <History entries={rowsIn(comment)} noDataMessage="No comments added yet">
            {entry => <Comment entry={entry} />}
          </History>
        )}
      </Awaited>
    </HistoryPage>
  );
}
