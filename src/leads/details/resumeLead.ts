import { go } from '../../core/address';
import { consentStep, nextOf, takenUp } from '../../core/lead/resume';
import { toCibilReport } from '../../core/lead/toReport';
import type { LeadFlowData, LeadRecord } from '../../core/records/lead';
import type { LeadCustomer } from '../../core/requests/leads';
import { patchLeadFlow } from '../../core/store/flows';
import { setAddMoreLenders } from '../../core/store/lead';
import type { AppDispatch, RootState } from '../../core/store/store';
import { textOf } from '../../core/text/words';

/** Goes on where the lead's journey stopped. */
export const resumeLead =
  (record: LeadRecord, customer: Partial<LeadCustomer> = {}) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const next = nextOf(record, 'partner');
    if (!next) return;
    const { updateLeadProcess = 0 } = getState().lead.leadFlowData ?? {};
    const flow: LeadFlowData = {
      ...takenUp(record, next.step),
      // An insurance's next steps ask for this person's details.
      productFor: textOf(record.policy_proposed_for),
      reSendCibilOtp: false,
      leadMobile: customer.mobile_no ?? record.mobile_no,
      leadEmail: customer.email ?? record.email,
      scoreType: record.scope_type,
      updateLeadProcess: updateLeadProcess + 1,
      isLenderSelected: record.isLenderSelected,
    };
    dispatch(setAddMoreLenders(false));
    if (next.step !== consentStep) {
      go(next.path);
      dispatch(patchLeadFlow(flow));
      return;
    }
    dispatch(patchLeadFlow({ ...flow, step: '' }));
    await dispatch(toCibilReport({ replace: false }));
    // The customer's consent decides at which step the lead goes on, or that there is a report already.
    if (getState().lead.leadFlowData?.step) go(next.path);
  };
