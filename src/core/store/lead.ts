import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CustomerJourney, LenderSpecificDetails, LoanApplication, OfferedLender } from '../records/application';
import type { BureauCheck } from '../records/bureau';
import type { Id } from '../records/common';
import type { LeadFlowData, LeadList } from '../records/lead';
import type { ProductFlowData } from '../records/products';
import { normalizeLeadStage } from '../tables/leadStages';
import { textOf } from '../text/words';
import { consultantFilters, leadFilters, type Narrowed, namesOf, toEach } from './filters';
import { forget, type Owners } from './owners';
import { isReply, keepReplies, putAll, putInto, resetAll } from './put';

/** The loan lead journeys, from screen to screen. */
export interface LeadState extends Narrowed<typeof leadFilters>, Narrowed<typeof consultantFilters, string[]> {
  /** The list that was opened last. It stays, whatever stage its leads are moved to. */
  leadList?: LeadList;
  leadFlowData?: LeadFlowData;
  selectedLender?: LoanApplication[];
  lenderSpecificDetails?: LenderSpecificDetails;
  /** The lenders last chosen for the lead. */
  lenderListData?: OfferedLender[];
  /** The lenders ticked so far. */
  activeLender?: OfferedLender[];
  /** Only lenders that the lead hasn't got yet are offered. */
  addMoreLenders?: boolean;
  isMarkAsClose?: boolean;
  added_lead?: { newLoanApplication?: { id?: number; [key: string]: unknown }; [key: string]: unknown };
  leadBureauCustomerData?: BureauCheck;
  fetchBureauCustomerReportData?: Record<string, unknown>;
  infoActivity?: unknown;
  productFlowData?: ProductFlowData;
  lenderFormData?: Record<string, unknown>;
  leadcreatedthrough?: { leadCreationtype?: number };
  customerJourneyDetails?: CustomerJourney;
  /** The token of the outside system's link by which a signed-in user opened the lead. It counts on the lead's own pages. */
  linkToken?: string;
  /**
   * Raised with each lead that begins or opens, and never the same again on this device: the key of screens that stay mounted
   * and must start over with it.
   */
  turn?: number;
}

const noFilter: LeadState = { ...toEach(leadFilters, ''), ...toEach(consultantFilters, []) };

/** Whether a server has the lead in hand. */
export const isLeadKnown = ({ leadFlowData, added_lead }: LeadState) =>
  Boolean(leadFlowData?.leadId || added_lead?.newLoanApplication?.id);

const put = putInto<LeadState>();
const putKeys = putAll<LeadState>();

export const leadOwners: Owners<LeadState> = {
  leadFlowData: 'lead',
  selectedLender: 'lead',
  lenderSpecificDetails: 'lead',
  lenderListData: 'lead',
  activeLender: 'lead',
  addMoreLenders: 'lead',
  isMarkAsClose: 'lead',
  added_lead: 'lead',
  leadBureauCustomerData: 'lead',
  fetchBureauCustomerReportData: 'lead',
  infoActivity: 'lead',
  lenderFormData: 'lead',
  customerJourneyDetails: 'lead',
  linkToken: 'lead',
  turn: 'lead',
  ...toEach(leadFilters, 'list'),
  ...toEach(consultantFilters, 'list'),
  leadList: 'list',
  productFlowData: 'user',
  leadcreatedthrough: 'user',
};

const stages = ['leadStatus', 'applicationStatus', 'backUpdateStatus'] as const;

/**
 * A lead's record as it is kept. Servers' records call its id by several names, and some mean another record's: here `leadId`
 * is the only one. A stage that comes by its label is kept by its code.
 */
function asKept({ id, lead_id, leadID, leadData, ...record }: LeadFlowData & OtherIds): LeadFlowData {
  for (const name of stages) if (record[name]) record[name] = normalizeLeadStage(textOf(record[name])).id;
  return record;
}

/** The device may have kept the lead's record as an older version of the app wrote it. */
export const asRestored = (state: LeadState): LeadState =>
  state.leadFlowData ? { ...state, leadFlowData: asKept(state.leadFlowData) } : state;

type OtherIds = { [name in 'id' | 'lead_id' | 'leadID' | 'leadData']?: unknown };

/** Nothing of the last lead stays, so no call, code or report reaches its customer. The score type is the user's own. */
function begin(state: LeadState, record: LeadFlowData) {
  const { leadFlowData: { leadId } = {}, activeLender, turn = 0 } = state;
  const scoreType = state.leadBureauCustomerData?.scoreType;
  forget(state, leadOwners, 'lead');
  if (scoreType) state.leadBureauCustomerData = { scoreType };
  state.turn = Math.max(turn + 1, Date.now());
  state.leadFlowData = asKept(record);
  // A lead that is opened once more still has its ticks.
  if (leadId && String(leadId) === String(record.leadId) && activeLender) state.activeLender = activeLender;
}

export const resetLeadFilter = createAction('reset_lead_filter');

export const lead = createSlice({
  name: 'lead',
  initialState: noFilter,
  reducers: {
    /** A new lead: its record is empty, or holds what its entry point knows of it. */
    startLead: (state, { payload = {} }: PayloadAction<LeadFlowData | undefined>) => begin(state, payload),
    /** A lead that the server has takes the place of the one in hand. */
    openLead: (state, { payload }: PayloadAction<LeadFlowData & { leadId: Id }>) => begin(state, payload),
    setLeadFilter: putKeys(...namesOf(leadFilters)),
    setConsultantFilter: putKeys(...namesOf(consultantFilters)),
    setLeadFlow(state, { payload }: PayloadAction<LeadFlowData>) {
      state.leadFlowData = asKept(payload);
    },
    setLeadList: put('leadList'),
    setSelectedLender: put('selectedLender'),
    setLenderSpecificDetails: put('lenderSpecificDetails'),
    setLenderListData: put('lenderListData'),
    setActiveLender: put('activeLender'),
    setAddMoreLenders: put('addMoreLenders'),
    setMarkAsClose: put('isMarkAsClose'),
    setBureauCustomer: put('leadBureauCustomerData'),
    setBureauCustomerReport: put('fetchBureauCustomerReportData'),
    setActivityInfo: put('infoActivity'),
    setProductFlow: put('productFlowData'),
    setLenderFormData: put('lenderFormData'),
    setLeadCreationType: put('leadcreatedthrough'),
    setCustomerJourney: put('customerJourneyDetails'),
    setLinkToken: put('linkToken'),
  },
  extraReducers: build =>
    build
      .addCase(resetAll, () => noFilter)
      .addCase(resetLeadFilter, state => ({ ...state, ...noFilter }))
      .addMatcher(
        isReply,
        keepReplies<LeadState>({
          'api/homepage': (state, reply?: { status?: boolean; data?: { scope_type?: string } }) => {
            const scoreType = reply?.status && reply.data?.scope_type;
            // A customer's own link says whose report it is about.
            if (!scoreType || state.leadFlowData?.from === 'customer') return;
            state.leadBureauCustomerData = { ...state.leadBureauCustomerData, scoreType, reSendCibilOtp: false };
          },
          'api/add-lead': (state, reply: LeadState['added_lead']) => {
            state.added_lead = reply;
          },
        }),
      ),
});

export const {
  startLead,
  openLead,
  setLeadFilter,
  setConsultantFilter,
  setLeadFlow,
  setLeadList,
  setSelectedLender,
  setLenderSpecificDetails,
  setLenderListData,
  setActiveLender,
  setAddMoreLenders,
  setMarkAsClose,
  setBureauCustomer,
  setBureauCustomerReport,
  setActivityInfo,
  setProductFlow,
  setLenderFormData,
  setLeadCreationType,
  setCustomerJourney,
  setLinkToken,
} = lead.actions;
