/*
 * Shows the handed message, with a way onward only if a target came with it.
 */
import { go } from '../core/address';
import { paths } from '../core/paths';
import { SuccessPage } from '../ui/parts/SuccessPage';
import { endWork, useHanded } from './handOver';

/** Says what the screen before has done. */
export default function RealEstateMessageScreen() {
  const { message, redirectTo } = useHanded('RealEstateMessage') ?? {};
  // The target replaces this page in the history, so stepping back doesn't show the message again.
  const leave = () => (redirectTo === paths.leads ? endWork() : go(String(redirectTo), { replace: true }));
  return <SuccessPage message={message} next={redirectTo ? leave : undefined} />;
}
