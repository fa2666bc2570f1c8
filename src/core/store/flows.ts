import { leadBureauCustomer, leadFlow } from './lead';
import type { LeadFlowData } from './leadRecords';
import type { AppDispatch, RootState } from './store';
import { type DmaFlow, dmaFlowData } from './users';

type Thunk = (dispatch: AppDispatch, getState: () => RootState) => void;

/** Adds to the lead being worked, as it stands when this runs. */
export const patchLeadFlow =
  (patch: LeadFlowData): Thunk =>
  (dispatch, getState) =>
    dispatch(leadFlow({ ...getState().lead.leadFlowData, ...patch }));

/** Adds to the DMA being handled, as it stands when this runs. */
export const patchDmaFlow =
  (patch: DmaFlow): Thunk =>
  (dispatch, getState) =>
    dispatch(dmaFlowData({ ...getState().users.dmaFlow, ...patch }));

/** Adds to the customer's own bureau check, as it stands when this runs. */
export const patchBureauCustomer =
  (patch: Record<string, unknown>): Thunk =>
  (dispatch, getState) =>
    dispatch(leadBureauCustomer({ ...getState().lead.leadBureauCustomerData, ...patch }));
