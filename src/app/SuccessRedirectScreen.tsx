/*
 * Shows a message, then after a pause goes to the given path, or stays when there is none.
 */
import { go } from '../core/address';
import { CenteredMessage } from '../ui/kit/page/CenteredMessage';
import { useGiven } from '../ui/screens/ScreenStack';
import { useAfter } from '../ui/screens/useAfter';

interface Given {
  message?: string;
  toPath?: string;
  /** Becomes the state of the next page. */
  data?: object;
}

export default function SuccessRedirectScreen() {
  const { message = 'Allocated to Pelto Manager Successfully', toPath, data } = useGiven<Given>();
  // A direction in data replaces 'root', as data is spread last.
  useAfter(2000, () => toPath && go(toPath, { state: { direction: 'root', ...data } }));
  return <CenteredMessage message={message} />;
}
