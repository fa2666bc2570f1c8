import { go } from '../../core/address';
import { applicationStage } from '../../core/lead/currentStage';
import { paths } from '../../core/paths';
import type { LoanApplication } from '../../core/records/application';
import type { LeadFlowData, LeadRecord } from '../../core/records/lead';
import { patchLeadFlow, takeApplication } from '../../core/store/flows';
import { setBureauCustomerReport, setMarkAsClose, setSelectedLender } from '../../core/store/lead';
import type { AppDispatch, RootState } from '../../core/store/store';
import { LeadStageLabel } from '../../core/tables/leadStages';
import { roadOf } from './applicationRoads';
import { firstShown, listToKeep } from './standing';

type Move = (dispatch: AppDispatch, getState: () => RootState) => void;

const flowOf = (getState: () => RootState): LeadFlowData => getState().lead.leadFlowData ?? {};

/** What the server knows of the lead joins the record that all its screens read. */
export const keepLead =
  (record: LeadRecord): Move =>
  (dispatch, getState) => {
    const flow = flowOf(getState);
    const { product_category_id, purpose_id, category_purpose_id } = record;
    dispatch(
      patchLeadFlow({
        ...record,
        leadId: record.id ?? flow.leadId,
        leadMobile: record.mobile_no ?? flow.leadMobile,
        // The lender is that of the application being worked, which may be another one than the page is about.
        lender_name: flow.lender_name ?? record.lender_name,
        leadStatus: listToKeep(flow, record),
        professional_details: record.professional_details ?? {},
        selectedProductData: { product_category_id },
        applicationStatus: firstShown(flow, record),
        category_purpose_id: purpose_id || category_purpose_id,
      }),
    );
    const { leadId } = flow;
    const about = { lead_type: 'Lead', lead_id: leadId, id: leadId, mobile_no: record.mobile_no };
    dispatch(setBureauCustomerReport({ ...getState().lead.fetchBureauCustomerReportData, ...about }));
  };

/** Opens the stage update for the lead itself, with none of its applications. */
export const openStageUpdate = (): Move => (dispatch, getState) => {
  const { leadId, from } = flowOf(getState);
  go(paths.updateLeadStage + (from === 'corvane' ? '?from=corvane' : ''));
  dispatch(patchLeadFlow({ isBulk: false, getLeadAllSelectedIds: leadId, applicationStatus: '' }));
  dispatch(setSelectedLender([]));
};

/** Opens the lead's applications as its list wants them: to be looked up, or filled in. */
export const viewApplications = (): Move => dispatch => {
  go(paths.lenderSpecificInfo);
  dispatch(patchLeadFlow({ toFillIn: false }));
};

/** Opens what an application waits for next. */
export const openApplication =
  (application: LoanApplication): Move =>
  (dispatch, getState) => {
    const { id, label } = applicationStage(application);
    if (label === LeadStageLabel.CLOSED) return;
    const { path, isStage } = roadOf(application, flowOf(getState).from === 'corvane');
    go(path);
    dispatch(setMarkAsClose(false));
    dispatch(
      patchLeadFlow({
        applicationStatus: id,
        backUpdateStatus: id,
        getLeadAllSelectedIds: [],
        appsToUpdate: [],
        fromLeadPage: true,
        toFillIn: isStage,
      }),
    );
    dispatch(isStage ? takeApplication(application) : setSelectedLender([application]));
  };
