/*
 * Lets the user pick the next stage or a callback disposition, then passes the choice on to a form
 * through the store. The lead, the selected applications and the close-only flag come from the
 * store and decide which choices are offered. A choice is patched into the lead flow first and the
 * form opened after; going back clears the close-only flag.
 */
import { go, nearestBehind, returnTo } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import { applicationStage, currentStage } from '../../core/lead/currentStage';
import { leadDetailsPath } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import type { LeadFlowData } from '../../core/records/lead';
import { getDispositions } from '../../core/requests/activities';
import { patchLeadFlow } from '../../core/store/flows';
import { setMarkAsClose } from '../../core/store/lead';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { LeadStage, normalizeLeadStage } from '../../core/tables/leadStages';
import { EmailToLender } from '../../ui/parts/leads/EmailToLender';
import { StageUpdatePage } from '../../ui/parts/leads/StageUpdatePage';
import { useReply } from '../../ui/screens/useReply';
import { mayCallBack, stageOptions } from './stageOptions';

const none: LeadFlowData = {};

/** Many screens open the stage update, and each is returned to. */
function originNow() {
  // Read at the moment of leaving, outside React's subscriptions, so the answer fits the state at
  // that time.
  const state = store.getState();
  const details = leadDetailsPath(state);
  // A bulk update has no single lead to go back to, so this check comes before the search among
  // the pages behind.
  if (state.lead.leadFlowData?.isBulk) return paths.leadList;
  return nearestBehind(details, paths.lenderSpecificInfo, paths.bankVisitSite) ?? details;
}

/** The stages whose details the lender reports. */
const reported: string[] = [LeadStage.LOGIN, LeadStage.SANCTIONED, LeadStage.DISBURSED];

/** The next stage of a lead, of one of its applications, or of several leads at once. */
export default function UpdateLeadStageScreen() {
  const dispatch = useAppDispatch();
  const kept = useAppSelector(state => state.lead.leadFlowData) ?? none;
  const selected = useAppSelector(state => state.lead.selectedLender) ?? [];
  const onlyClose = useAppSelector(state => state.lead.isMarkAsClose);
  // One application stands for itself only when `others` is empty. With none or several selected,
  // or when only closing is offered, the lead's record is used as it is kept.
  const [application, ...others] = selected;
  // After a step back from a stage's form, the lead's record still names that stage.
  const lead =
    application && !others.length && !onlyClose
      ? { ...kept, applicationStatus: applicationStage(application).id }
      : kept;
  const { reply } = useReply(getDispositions, { loader: false });
  // Only the first callback row becomes a choice; until there is one, the Disposition list is
  // empty.
  const [callBack] = rowsIn(reply?.callback);

  const back = () => {
    // The origin is worked out before the dispatch, so it rests on the state in which the screen
    // was used.
    const origin = originNow();
    dispatch(setMarkAsClose(false));
    returnTo(origin);
  };

  const choose = (id: string) => {
    const { applicationStatus } = lead;
    if (!reported.includes(id)) {
      // The current status stays as it is and the chosen id travels apart from it, in
      // `isClosedStage`.
      dispatch(patchLeadFlow({ applicationStatus, isClosedStage: id }));
      return go(paths.closeAndDisposition);
    }
    // Here the chosen stage takes the place of the status, so the earlier one is kept in
    // `backUpdateStatus`; without that it would be lost from the flow.
    dispatch(patchLeadFlow({ applicationStatus: normalizeLeadStage(id).id, backUpdateStatus: applicationStatus }));
    go(paths.sanctionDisbursement);
  };

  return (
    <StageUpdatePage
      stage={currentStage(lead, selected)}
      back={back}
      choose={choose}
      choices={{
        'Update Stage': stageOptions(lead, selected, onlyClose),
        Disposition: callBack
          ? [{ id: String(callBack.id), name: callBack.value, disabled: !mayCallBack(lead, selected) }]
          : [],
      }}
    >
      <EmailToLender />
    </StageUpdatePage>
  );
}
