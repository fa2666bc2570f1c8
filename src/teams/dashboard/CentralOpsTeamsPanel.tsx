import { getTeamCounts } from '../../core/requests/teams';
import { useReply } from '../../ui/screens/useReply';
import { centralCards } from '../buckets';
import { BucketCards } from './BucketCards';

/** What waits to be verified and signed. */
export const CentralOpsTeamsPanel = () => (
  <BucketCards cards={centralCards} answers={[useReply(getTeamCounts, { loader: false })]} />
);
