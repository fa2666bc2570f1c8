import type { Id } from '../records/common';
import type { LeadFlowData } from '../records/lead';
import type { DmaFlow, RegisterUser } from '../records/partner';
import { leadBureauCustomer, leadFlow } from './lead';
import type { AppDispatch, RootState } from './store';
import {
  aadhaarName,
  dmaAbout,
  dmaActivity,
  dmaFlowData,
  dmaInHand,
  isInHand,
  kycStep,
  needFooter,
  selfDMARegister,
  type UsersState,
} from './users';

type Thunk = (dispatch: AppDispatch, getState: () => RootState) => void;

/** Adds to the lead being worked, as it stands when this runs. */
export const patchLeadFlow =
  (patch: LeadFlowData): Thunk =>
  (dispatch, getState) =>
    dispatch(leadFlow({ ...getState().lead.leadFlowData, ...patch }));

/** Opens another DMA, with nothing of the last one. What tells of the list that he was chosen from stays. */
export const openDma =
  (dma: DmaFlow): Thunk =>
  (dispatch, getState) => {
    const { dmaCode, title, update, isPelto, dmaSelectedTab } = getState().users.dmaFlow ?? {};
    dispatch(dmaFlowData({ dmaCode, title, update, isPelto, dmaSelectedTab, ...dma }));
    for (const clear of [dmaAbout, dmaActivity, kycStep, aadhaarName]) dispatch(clear(undefined));
  };

/** Adds to the DMA being handled, as it stands when this runs. */
export const patchDmaFlow =
  (patch: DmaFlow): Thunk =>
  (dispatch, getState) =>
    dispatch(dmaFlowData({ ...getState().users.dmaFlow, ...patch }));

/** The registration of the partner in hand. One that was left behind for somebody else counts as none. */
export function registrationInHand(users: UsersState) {
  const { registerUser } = users;
  return registerUser && isInHand(registerUser.dmaId, users) ? registerUser : undefined;
}

/** Adds to the registration of the partner in hand, as it stands when this runs. */
export const patchRegistration =
  (patch: RegisterUser): Thunk =>
  (dispatch, getState) => {
    const { users } = getState();
    dispatch(selfDMARegister({ ...registrationInHand(users), ...patch, dmaId: dmaInHand(users) }));
  };

/** Leaves nothing of this partner's registration. By now another one may have begun: that one stays. */
export const endRegistration =
  (id: Id | undefined): Thunk =>
  (dispatch, getState) => {
    const { registerUser } = getState().users;
    if (!registerUser || String(registerUser.dmaId) !== String(id)) return;
    dispatch(selfDMARegister(''));
    // Opened once more, the terms are there to be read.
    dispatch(needFooter(false));
  };

/** A record kept beside the lead's own, unless it names another lead: a late reply may have brought that. */
export function aboutLead<About extends object>(about: About | undefined, leadId?: Id) {
  const { id, lead_id = id, leadId: named = lead_id } = (about ?? {}) as LeadFlowData;
  return named === undefined || String(named) === String(leadId) ? about : undefined;
}

/** Begins another customer's bureau check. The score type is the user's own and stays. */
export const startBureauCustomer =
  (record: Record<string, unknown>): Thunk =>
  (dispatch, getState) =>
    dispatch(leadBureauCustomer({ scoreType: getState().lead.leadBureauCustomerData?.scoreType, ...record }));

/** Adds to the customer's own bureau check, as it stands when this runs. */
export const patchBureauCustomer =
  (patch: Record<string, unknown>): Thunk =>
  (dispatch, getState) =>
    dispatch(leadBureauCustomer({ ...getState().lead.leadBureauCustomerData, ...patch }));
