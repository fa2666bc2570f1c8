import { giveWayTo } from '../../../core/address';
import { leadDetailsPath } from '../../../core/lead/leadDetailsPath';
import { stageNow, tellMovedOn } from '../../../core/lead/stageNow';
import { paths } from '../../../core/paths';
import type { Id } from '../../../core/records/common';
import { patchLeadFlow } from '../../../core/store/flows';
import { store, useAppSelector } from '../../../core/store/store';
import { LeadStage } from '../../../core/tables/leadStages';
import { useEnter } from '../../screens/ScreenStack';

const { FULFILLMENT, ACTION_PENDING, LOGIN, UNDERPROCESS, SANCTIONED, PARTIALDISBURSED, DISBURSED, CLOSED } = LeadStage;

const settled: string[] = [
  ...[FULFILLMENT, ACTION_PENDING, LOGIN, UNDERPROCESS],
  ...[SANCTIONED, PARTIALDISBURSED, DISBURSED, CLOSED],
];

/** Whether a lead at this stage has its lenders, or wants none any more. */
const isSettled = (stage = '') => settled.includes(stage);

/**
 * Saves on the way to a lead's lenders, unless others have gone on with it: from these very pages its customer gets a link. Then
 * the user is told, and the page gives way.
 */
export async function whileUnsettled<Saved>(leadId: Id | undefined, save: () => Promise<Saved>) {
  const { turn } = store.getState().lead;
  const leadStatus = await stageNow(leadId);
  if (leadStatus === undefined) return undefined;
  if (!isSettled(leadStatus)) return save();
  tellMovedOn();
  // By now another lead may be in hand.
  if (store.getState().lead.turn === turn) store.dispatch(patchLeadFlow({ leadStatus }));
  return undefined;
}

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
