import type { Values } from '../base/values';
import type { Id, PersonName } from './common';

/** A row of a list of leads or partners, as far as cards show it. */
export interface Contact extends PersonName, Values {
  id: Id;
  /** A lead's application: a lead that has applied to several lenders comes once for each. */
  lead_app_id?: Id;
  createdAt?: string;
  updatedAt?: string;
  lead_status?: string;
  /** A partner's `DmaStatus`. */
  status?: Id;
  tag?: string;
  /** "individual", "firm", or "BTM" for the firm's employees. */
  entityType?: string;
  category_name?: string;
  product_icon?: string;
  city?: string;
  lead_source?: string;
  /** A `LeadSource`. */
  lead_made_by?: string;
  lead_current_assignee_name?: string;
  lead_owner_name?: string;
  /** Who brought a campaign's lead; "0" for nobody. */
  agent_id?: Id;
  reporting_manager_name?: string;
  /** A partner's number. */
  mobile?: Id;
  /** The number of a lead's customer. */
  mobile_no?: Id;
  lender_name?: string;
  bank_app_no?: string;
  lan?: Id;
  loan_amount?: Id;
  dma_count?: Id;
  rejected_on?: string;
}
