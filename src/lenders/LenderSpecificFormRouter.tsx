/*
 * Shows the form of the first selected lender while the store holds a step for it and renders
 * nothing otherwise; the exit hook is given the same condition.
 */
import { paths } from '../core/paths';
import { useAppSelector } from '../core/store/store';
import { useExitWithout } from '../ui/screens/useExitWithout';
import { LenderFormOf } from './LenderFormOf';

/** The form of the lender whose application is in hand. */
export default function LenderSpecificFormRouter() {
  const lenderId = useAppSelector(state => state.lead.selectedLender?.[0]?.lender_id);
  const isOpen = useAppSelector(state => Boolean(state.lead.lenderSpecificDetails?.step));
  useExitWithout(isOpen, paths.lenderSpecificInfo);
  return isOpen && <LenderFormOf lenderId={lenderId} />;
}
