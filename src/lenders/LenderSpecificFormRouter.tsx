import { go } from '../core/address';
import { paths } from '../core/paths';
import { useAppSelector } from '../core/store/store';
import { useEnter } from '../ui/screens/ScreenStack';
import { LenderFormOf } from './LenderFormOf';

/** The form of the lender whose application is in hand. */
export default function LenderSpecificFormRouter() {
  const lenderId = useAppSelector(state => state.lead.selectedLender?.[0]?.lender_id);
  const isOpen = useAppSelector(state => Boolean(state.lead.lenderSpecificDetails?.step));
  // A step back to a form that is over.
  useEnter(() => {
    if (!isOpen) go(paths.lenderSpecificInfo, { replace: true });
  });
  return isOpen && <LenderFormOf lenderId={lenderId} />;
}
