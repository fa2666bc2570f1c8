import { giveWayTo } from '../../../core/address';
import { leadDetailsPath } from '../../../core/lead/leadDetailsPath';
import { paths } from '../../../core/paths';
import { store, useAppSelector } from '../../../core/store/store';
import { LeadStage } from '../../../core/tables/leadStages';
import { useEnter } from '../../screens/ScreenStack';

const { FULFILLMENT, ACTION_PENDING, LOGIN, UNDERPROCESS, SANCTIONED, PARTIALDISBURSED, DISBURSED, CLOSED } = LeadStage;

const settled: string[] = [
  ...[FULFILLMENT, ACTION_PENDING, LOGIN, UNDERPROCESS],
  ...[SANCTIONED, PARTIALDISBURSED, DISBURSED, CLOSED],
];

/** Whether a lead at this stage has its lenders, or wants none any more. */
export const isSettled = (stage = '') => settled.includes(stage);

/**
 * For the pages on the way to a lead's lenders. Once these are settled, a save there would throw the lead back: whoever steps
 * back is led past them, a customer to his applications. He may do so while they are being settled.
 */
export function useUnsettled() {
  const isOver = useAppSelector(({ lead }) => isSettled(lead.leadFlowData?.leadStatus));
  useEnter(() => {
    if (!isOver) return;
    const state = store.getState();
    giveWayTo(state.lead.leadFlowData?.from === 'customer' ? paths.lenderSpecificInfo : leadDetailsPath(state));
  }, String(isOver));
}
