import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import type { LeadFlowData, LeadList } from '../../core/records/lead';
import type { LeadListItem } from '../../core/requests/leads';
import { patchDmaFlow, startBureauCustomer } from '../../core/store/flows';
import {
  openLead,
  resetLeadFilter,
  setBureauCustomerReport,
  setLeadList,
  setMarkAsClose,
  startLead,
} from '../../core/store/lead';
import type { AppDispatch } from '../../core/store/store';
import { LeadStage, normalizeLeadStage, type StageCode } from '../../core/tables/leadStages';
import { DisbursalType } from '../../core/tables/products';
import { textOf } from '../../core/text/words';
import { idsByText } from '../../ui/lists/Selection';

type Thunk = (dispatch: AppDispatch) => void;

const { ALL, LOGIN, SANCTIONED, DISBURSED, ACTION_PENDING } = LeadStage;
const { CLOSED, UNDERPROCESS, PARTIALDISBURSED, ALLOCATOR, CREDIT_BUREAU } = LeadStage;

const withoutBulk: string[] = [ALL, CREDIT_BUREAU, DISBURSED, CLOSED, UNDERPROCESS];

/** What can be done with several leads of a list at once: they are moved on, or handed out to those who work them. */
export function bulkActionOf({ stage }: LeadList) {
  if (stage === ALLOCATOR) return 'allocate';
  return withoutBulk.includes(stage) ? undefined : 'update';
}

/** What a lead keeps of the list that it was found in, and nothing else of what was open before. */
function ofList({ stage, productName = '' }: LeadList): LeadFlowData {
  const { id } = normalizeLeadStage(stage);
  return { leadStatus: id, applicationStatus: id, productType: productName, isPartial: false, isLenderSelected: false };
}

export const openLeadList =
  (list: LeadList): Thunk =>
  dispatch => {
    dispatch(resetLeadFilter());
    dispatch(setLeadList(list));
    dispatch(startLead(ofList(list)));
    go(paths.leadList);
  };

/** Whether the leads of a list stand at different stages. */
export const isMixed = ({ stage }: LeadList) => stage === ALL || stage === UNDERPROCESS;

/** A lead from a mixed list counts as opened from that of its own stage. Other lists tell which application was tapped. */
const ownLists: Partial<Record<string, StageCode>> = {
  [LOGIN]: LOGIN,
  [SANCTIONED]: SANCTIONED,
  [DISBURSED]: DISBURSED,
  [PARTIALDISBURSED]: DISBURSED,
  [ACTION_PENDING]: ACTION_PENDING,
  [UNDERPROCESS]: UNDERPROCESS,
  [CLOSED]: CLOSED,
};

export const openListedLead =
  (lead: LeadListItem, list: LeadList, disbursal?: DisbursalType): Thunk =>
  dispatch => {
    const { id, mobile_no, lead_status, lead_app_id, lender_name, bank_app_no, skip_cibil_flag } = lead;
    const { leadStatus, ...listed } = ofList(list);
    dispatch(
      openLead({
        ...listed,
        lead_app_id,
        lender_name,
        bank_app_no,
        leadId: id,
        leadMobile: mobile_no,
        leadStatus: (isMixed(list) && ownLists[normalizeLeadStage(textOf(lead_status)).id ?? '']) || leadStatus,
        via: leadStatus,
        isPartial: disbursal === DisbursalType.PARTIAL,
      }),
    );
    dispatch(startBureauCustomer({ cibil_id: lead.cibil_id ?? '', lead_id: id, skip_cibil: skip_cibil_flag }));
    dispatch(setBureauCustomerReport({ lead_type: 'Lead', lead_id: id, mobile_no, id }));
    dispatch(patchDmaFlow({ isDMA: false }));
    goToLead(lead, list);
  };

/** For a customer who has no product yet there is only the credit report, or the way to one. */
function goToLead(lead: LeadListItem, { stage }: LeadList) {
  const { id, mobile_no, first_name, last_name, otp_verified, skip_cibil_flag } = lead;
  if (stage !== CREDIT_BUREAU) return go(paths.leadDetails);
  if (!otp_verified) return go(paths.addBureauScore, { state: { preData: lead } });
  if (otp_verified !== 'YES') return go(paths.leadDetails);
  go(paths.creditReport, {
    state: {
      lead_id: id,
      mobile: mobile_no,
      full_name: `${textOf(first_name)} ${textOf(last_name)}`,
      skip_cibil: skip_cibil_flag,
      pathname: paths.leadList,
    },
  });
}

const each = (ids: readonly (Id | undefined)[]) => [...idsByText(ids).values()];

/** The ticked rows go on to the stage update: their leads with all the applications that were listed. */
export const updateLeads =
  (rows: readonly LeadListItem[], list: LeadList): Thunk =>
  dispatch => {
    dispatch(
      startLead({
        ...ofList(list),
        isBulk: true,
        getLeadAllSelectedIds: each(rows.map(({ id }) => id)),
        appsToUpdate: each(rows.map(({ lead_app_id }) => lead_app_id)),
      }),
    );
    dispatch(setMarkAsClose(true));
    go(paths.updateLeadStage);
  };
