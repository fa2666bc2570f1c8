import { giveWayTo } from '../../../core/address';
import { leadDetailsPath } from '../../../core/lead/leadDetailsPath';
import { paths } from '../../../core/paths';
import { store } from '../../../core/store/store';
import { LeadStageLabel, normalizeLeadStage } from '../../../core/tables/leadStages';
import { useEnter } from '../../screens/ScreenStack';

const { FULFILLMENT, ACTION_PENDING, LOGIN, SANCTIONED, DISBURSED } = LeadStageLabel;

const settled: string[] = [FULFILLMENT, ACTION_PENDING, LOGIN, SANCTIONED, DISBURSED];

/**
 * For the pages on the way to a lead's lenders. Once these are settled, a save there would throw the lead back: whoever steps
 * back is led past them, a customer to his applications.
 */
export function useUnsettled() {
  useEnter(() => {
    const state = store.getState();
    const { leadStatus, from } = state.lead.leadFlowData ?? {};
    if (!settled.includes(normalizeLeadStage(leadStatus).label)) return;
    giveWayTo(from === 'customer' ? paths.lenderSpecificInfo : leadDetailsPath(state));
  });
}
