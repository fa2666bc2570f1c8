import { sentCategory } from '../../core/lead/loanCategory';
import type { Id } from '../../core/records/common';
import type { RootState } from '../../core/store/store';
import { toLower } from '../../core/text/words';

/** What both requests of a form that the server describes go by. */
export interface FormInHand {
  leadId?: Id;
  /** The lender's name as the servers spell it. */
  lenderName?: string;
  /** The lender's name in the request for the form's description. */
  describedAs?: string;
  application: { lead_application_id?: Id; product_category_id?: Id };
}

export function formInHand(state: RootState): FormInHand {
  const { leadFlowData: lead = {}, selectedLender, added_lead } = state.lead;
  const { lender_name } = selectedLender?.[0] ?? {};
  return {
    leadId: lead.leadId || added_lead?.newLoanApplication?.id,
    lenderName: lender_name || lead.lender_name,
    describedAs: lead.lender_name || toLower(lender_name),
    application: {
      lead_application_id: lead.lead_app_id,
      product_category_id: sentCategory(state),
    },
  };
}
