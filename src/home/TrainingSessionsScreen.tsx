import { go } from '../core/address';
import { paths } from '../core/paths';
import { useAppSelector } from '../core/store/store';
import { FramePage } from '../ui/parts/FramePage';

/** The link signs the user in at the training site; it was fetched on the way here. */
export default function TrainingSessionsScreen() {
  const link = useAppSelector(state => state.users.moodle_login_link);
  return <FramePage name="Training Sessions" back={() => go(paths.home)} title="training-sessions-frame" src={link} />;
}
