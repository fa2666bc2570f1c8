import { go, place, thenHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { isAgainstSecurities, productOf } from '../../core/lead/toReport';
import { paths } from '../../core/paths';
import type { LeadFlowData } from '../../core/records/lead';
import { beginProcessing, getCibilReport, getEquifaxReport } from '../../core/requests/bureau';
import { getProductManagers } from '../../core/requests/leads';
import { aboutLead, patchLeadFlow } from '../../core/store/flows';
import type { AppDispatch, RootState, Thunk } from '../../core/store/store';
import type { BureauName } from '../../core/tables/bureau';
import { LeadStage } from '../../core/tables/leadStages';
import { isPartner } from '../../core/tables/roles';
import { inPlace } from './useBureauReports';

const flowIn = ({ lead }: RootState): LeadFlowData => lead.leadFlowData ?? {};

/** What the lead's first step, or its page, left for the report. */
export const reportRecord = ({ lead }: RootState) =>
  aboutLead(lead.fetchBureauCustomerReportData, lead.leadFlowData?.leadId);

function askFor(bureau: BureauName, state: RootState) {
  const { leadId, leadMobile } = flowIn(state);
  if (bureau === 'CIBIL') return ask(getCibilReport, { ...inPlace, param: url`/${leadId}` });
  const data = reportRecord(state) ?? { lead_id: leadId, mobile_no: leadMobile };
  return ask(getEquifaxReport, { ...inPlace, param: url`${leadId}`, data });
}

/** Fetches a bureau's report on the lead in hand. How that went tells where the lead stands. */
export const fetchLeadReport = (bureau: BureauName) => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { leadId } = flowIn(getState());
  const page = place.get();
  const reply = await askFor(bureau, getState());
  const isBureauFetched = Boolean(reply?.status);
  const isHere = place.get() === page;
  // By now another lead may be in hand, or a new one that has no id yet.
  if (String(flowIn(getState()).leadId) !== String(leadId)) return reply;
  // A late failure takes no lead back that has gone on without the report.
  if (!isBureauFetched && !isHere) return reply;

  const isEquifax = bureau === 'Equifax';
  const leadStatus = isBureauFetched ? LeadStage.PROCESSING : LeadStage.BUREAU;
  if (isEquifax) dispatch(patchLeadFlow({ leadStatus, isBureauFetched }));
  else if (!isBureauFetched) dispatch(patchLeadFlow({ leadStatus }));
  // Where the securities speak for themselves, no report is needed.
  if (isHere && isEquifax && reply?.code === 'FAILED' && isAgainstSecurities(flowIn(getState())))
    go(paths.custodianSelection, { replace: true });
  return reply;
};

/**
 * Whether the user is asked who goes on with the lead. A partner is where the product has a manager to hand it to, anybody
 * else where it has none.
 */
export async function mayHandOn(state: RootState) {
  const lead = flowIn(state);
  const param = url`?subproductid=${productOf(lead).product_category_id}`;
  const managers = lead.from === 'customer' ? undefined : await ask(getProductManagers, { param });
  return rowsIn(managers?.data).length > 0 === isPartner(state.users.user_details?.roleType?.[0]);
}

/** The lead goes on to its application, or to the usual manager. Gives whether it does. */
export const process =
  (isSelf: boolean): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { leadId } = flowIn(getState());
    dispatch(patchLeadFlow({ leadStatus: LeadStage.PROCESSING }));
    const user_id = getState().users.user_details?.lead_default_manager_id;
    const beginning = ask(beginProcessing, { param: url`/${leadId}`, data: { isSelf, user_id } });
    const next = () => go(isSelf ? paths.professionalInfo : leadExitPath(getState()), { replace: isSelf });
    return Boolean(await thenHere(beginning, next));
  };
