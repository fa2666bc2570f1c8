import type { Values } from '../base/values';
import type { LenderSpecificDetails, LoanApplication } from '../records/application';
import type { BureauCheck } from '../records/bureau';
import type { Id } from '../records/common';
import type { LeadFlowData } from '../records/lead';
import type { DmaFlow, RegisterUser } from '../records/partner';
import type { ProductFlowData } from '../records/products';
import { setBureauCustomer, setLeadFlow, setLenderSpecificDetails, setProductFlow, setSelectedLender } from './lead';
import type { Thunk } from './store';
import { dmaInHand, isInHand, setDmaFlow, setNeedFooter, setRegistration, type UsersState } from './users';

const isOther = (id: unknown, known: unknown) =>
  id !== undefined && known !== undefined && String(id) !== String(known);

/** Adds to the lead being worked, as it stands when this runs. What names another lead comes too late. */
export const patchLeadFlow =
  (patch: LeadFlowData): Thunk =>
  (dispatch, getState) => {
    const { leadFlowData } = getState().lead;
    if (!isOther(patch.leadId, leadFlowData?.leadId)) dispatch(setLeadFlow({ ...leadFlowData, ...patch }));
  };

/** The application that is worked from now on: what its online stages post goes by the ids in the lead's record. */
export const takeApplication =
  (application: LoanApplication): Thunk =>
  (dispatch, getState) => {
    const [last] = getState().lead.selectedLender ?? [];
    if (isOther(application.id, last?.id)) dispatch(setLenderSpecificDetails(undefined));
    dispatch(setSelectedLender([application]));
    const { lead_app_id: openedBy = '', openedAppId = openedBy } = getState().lead.leadFlowData ?? {};
    const { id: lead_app_id, lender_name } = application;
    dispatch(patchLeadFlow({ openedAppId, lead_app_id, lender_name }));
  };

/** These applications stand at another stage now: whoever steps back to a page about them finds it there. */
export const moveApplications =
  (moved: readonly LoanApplication[], status: string): Thunk =>
  (dispatch, getState) => {
    const isMoved = ({ id }: LoanApplication) => moved.some(other => !isOther(other.id, id));
    const inHand = getState().lead.selectedLender ?? [];
    if (inHand.some(isMoved))
      dispatch(setSelectedLender(inHand.map(known => (isMoved(known) ? { ...known, status } : known))));
  };

/**
 * Adds to the lender's own form for the application being worked, as it stands when this runs. What names another
 * application comes too late.
 */
export const patchLenderDetails =
  (patch: LenderSpecificDetails): Thunk =>
  (dispatch, getState) => {
    const { lenderSpecificDetails, selectedLender } = getState().lead;
    const { lead_application_id = selectedLender?.[0]?.id } = lenderSpecificDetails ?? {};
    if (!isOther(patch.lead_application_id, lead_application_id))
      dispatch(setLenderSpecificDetails({ ...lenderSpecificDetails, ...patch }));
  };

/** Adds to the DMA being handled, as it stands when this runs. What names another one comes too late. */
export const patchDmaFlow =
  (patch: DmaFlow): Thunk =>
  (dispatch, getState) => {
    const { dmaFlow } = getState().users;
    if (!isOther(patch.dmaId, dmaFlow?.dmaId)) dispatch(setDmaFlow({ ...dmaFlow, ...patch }));
  };

/** Adds to the DMA being handled. Lists that stay mounted load again on the way back: he may stand elsewhere by then. */
export const moveDma =
  (patch: DmaFlow = {}): Thunk =>
  (dispatch, getState) =>
    dispatch(patchDmaFlow({ ...patch, update: (Number(getState().users.dmaFlow?.update) || 0) + 1 }));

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
    dispatch(setRegistration({ ...registrationInHand(users), ...patch, dmaId: dmaInHand(users) }));
  };

/** Leaves nothing of this partner's registration. By now another one may have begun: that one stays. */
export const endRegistration =
  (id: Id | undefined): Thunk =>
  (dispatch, getState) => {
    const { registerUser } = getState().users;
    if (!registerUser || String(registerUser.dmaId) !== String(id)) return;
    dispatch(setRegistration(''));
    // Whoever opens the terms once more only reads them.
    dispatch(setNeedFooter(false));
  };

/** A record kept beside the lead's own, unless it names another lead: a late reply may have brought that. */
export function aboutLead<About extends object>(about: About | undefined, leadId: Id = '') {
  const { id, lead_id = id, leadId: named = lead_id } = (about ?? {}) as Values;
  return isOther(named, leadId) ? undefined : about;
}

/** Adds to what the user has picked in the catalogue, as it stands when this runs. */
export const patchProductFlow =
  (patch: ProductFlowData): Thunk =>
  (dispatch, getState) =>
    dispatch(setProductFlow({ ...getState().lead.productFlowData, ...patch }));

/** Begins another customer's bureau check. The score type is the user's own and stays. */
export const startBureauCustomer =
  (record: BureauCheck): Thunk =>
  (dispatch, getState) =>
    dispatch(setBureauCustomer({ scoreType: getState().lead.leadBureauCustomerData?.scoreType, ...record }));

/** Adds to the customer's own bureau check, as it stands when this runs. What names another customer's comes too late. */
export const patchBureauCustomer =
  (patch: BureauCheck): Thunk =>
  (dispatch, getState) => {
    const { leadBureauCustomerData: check } = getState().lead;
    // A check that a list has opened names its customer by `lead_id`.
    if (!isOther(patch.leadId, check?.leadId || check?.lead_id || ''))
      dispatch(setBureauCustomer({ ...check, ...patch }));
  };
