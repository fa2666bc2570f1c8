/*
 * Saves the tabs of a common form and finds out where the application goes from there. `saveTab`
 * sends one tab's values, `findRefusal` asks whether the lender serves the customer, and
 * `pathAfter` picks the next screen. They share no state of their own: each reads the lead from
 * the store at the moment it is called.
 */
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { loanCategory } from '../../core/lead/loanCategory';
import { paths } from '../../core/paths';
import { saveCommonFields } from '../../core/requests/lenderForms';
import { store } from '../../core/store/store';
import { nextStage } from '../../core/tables/lenderRoads';
import { lenderNamed } from '../../core/tables/lenders';
import { refusalByPincode } from '../refusalByPincode';
import type { CommonForm } from './commonForm';

export type Tab = 'personal' | 'address' | 'lender';

/**
 * What the server is told in `btn_flag`, so that it knows which tab the values belong to.
 */
const flags: Record<Tab, string> = {
  personal: 'personal_dtls',
  address: 'address_dtls',
  lender: 'lender_common_dtls',
};

/** `isDraft` is for the last tab, whose save else brings the application to its next stage. */
export function saveTab({ namesApplication }: CommonForm, tab: Tab, values: Values, isDraft = false) {
  const state = store.getState();
  const { leadFlowData, selectedLender } = state.lead;
  // With no lender selected both names are undefined, and the save still goes out.
  const { id, lender_name } = selectedLender?.[0] ?? {};
  const param = url`${leadFlowData?.leadId}?btn_flag=${flags[tab]}&policy=${loanCategory(state)}`;
  // `lender_name` comes after the values and so wins over a field of that name. The id is filled
  // in only for a form with `namesApplication` and only when the save is no draft.
  const data = { ...values, lender_name, lead_application_id: namesApplication && !isDraft ? id : undefined };
  // The extra flag is what marks a draft in the address; it is joined to a `param` that already
  // has its question mark.
  return ask(saveCommonFields, { param: isDraft ? `${param}&ctn_btn_flag=lead` : param, data });
}

/** The lender's words for a customer whom it can't serve. */
export async function findRefusal({ checksPincode }: CommonForm) {
  // Takes the application from `leadFlowData`, unlike `saveTab`, which goes by `selectedLender`. A
  // form without `checksPincode` gets '' at once, with no request.
  const { lead_app_id: id, lender_name } = store.getState().lead.leadFlowData ?? {};
  return checksPincode ? refusalByPincode({ id, lender_name }) : '';
}

/**
 * Only the stage "manager" leads to the choice of a manager; whatever else `nextStage` gives leads
 * to the code screen.
 */
export function pathAfter() {
  const state = store.getState();
  const lender = lenderNamed(state.lead.selectedLender?.[0]?.lender_name);
  const isManager = nextStage(lender, loanCategory(state), 'afterCommonForm') === 'manager';
  return isManager ? paths.rmSelection : paths.lenderOtpVerification;
}
