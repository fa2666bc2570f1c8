import { getTeamCounts } from '../../core/requests/teams';
import { useReply } from '../../ui/screens/useReply';
import { centralCards } from '../buckets';
import { BucketCards } from './BucketCards';

/** The partners who wait to be verified and to sign, as central operations see them. */
export const CentralOpsTeamsPanel = () => (
  <BucketCards cards={centralCards} answers={[useReply(getTeamCounts, { loader: false })]} />
);
