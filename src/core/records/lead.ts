import type { Id, PersonName } from './common';

/** What a new lead is for: its creation sends these keys as they are. */
export interface SelectedProductData {
  product_id?: Id;
  product_category_id?: Id;
  category_purpose_id?: Id;
  /** In the user's own words, where the purpose is none of those listed. */
  others?: string;
  lead_status?: string;
  selectedProductName?: string;
}

/** A list of leads, as its card on the Leads tab opened it. */
export interface LeadList {
  /** A `LeadStage`. */
  stage: string;
  /** The product type. Customers whose credit is checked have none yet. */
  productId?: Id;
  productName?: string;
}

/** One question about a customer's work and income, as the CRM describes it for a lead. */
export interface ProfessionalField {
  name: string;
  /** "dropdownSelect", "dropdownModal", "number", "text"; others are an input's own types. */
  type?: string;
  placeholder?: string;
  is_required?: boolean;
  /** A pin code brings the city and the state into these fields. */
  is_pincode?: boolean;
  city?: string;
  state?: string;
  match_regex?: string;
  /** A number that may have a fraction. */
  exclude_number_validation?: boolean;
  /** The master list to choose from. */
  api_param?: string;
  /** "Others" among the options asks for the customer's own words, kept under this name. */
  others?: boolean;
  others_key?: string;
  hidden?: ProfessionalRule[];
}

/** What a choice does to other questions. */
interface ProfessionalRule {
  /** The text of the option. */
  value?: string;
  /** These are then not asked. */
  field?: string | string[];
  /** And this one offers another master list. */
  on_change?: boolean;
  apply_on?: string;
  master_key?: string;
}

/**
 * The lead being created or worked. Every step adds its keys with `patchLeadFlow`; `startLead` and `openLead` begin
 * another one. An opened lead also carries every field of the server's own record.
 */
export interface LeadFlowData extends PersonName {
  /** Its only id: the other names that servers have for it are never kept. A new lead gets it once the server has it. */
  leadId?: Id;
  /** The application being worked. */
  lead_app_id?: Id;
  /** The one that the lead was opened by, if any, once another one is worked: the lead's page stays about it. */
  openedAppId?: Id;
  lender_id?: Id;
  lender_name?: string;
  bank_app_no?: string;
  /** What a customer who came by a link applies for. */
  insuranceApplicationId?: Id;
  realEstateApplicationId?: Id;
  /** The partner by whose link the customer came, and what that link said of the lead. */
  insuranceId?: Id;
  agent_id?: Id;
  leadSource?: string;
  leadSubSource?: string;
  leadMobile?: Id;
  mobile_no?: Id;
  /** Of the customer whom an alert is about. */
  mobile?: Id;
  leadEmail?: string;
  email?: string;
  pan?: string;

  selectedProductData?: SelectedProductData;
  /** Ticked on the product selection, or by a customer's link. */
  productId?: Id;
  subProductId?: Id;
  purposeId?: Id;
  others?: string;
  product_id?: Id;
  product_category_id?: Id;
  category_purpose_id?: Id;
  /** The same three, as the server's records and alerts call them. */
  product?: Id;
  sub_product?: Id;
  purpose_id?: Id;
  category_name?: string;
  productName?: string;
  product_name?: string;
  subProductName?: string;
  productType?: string;
  productFor?: string;

  /** "step1" to "step9". */
  step?: string;
  /** The same in the older insurance steps, with a title of their own. */
  leadCurrentStep?: string;
  title?: string;
  headerTitle?: string;
  subHeaderStepsCounter?: boolean;
  needArrow?: boolean;
  needCross?: boolean;
  isNewLead?: boolean;
  /** Raised by one each time that the lead is taken up again: then its customer gets another code. */
  updateLeadProcess?: number;
  isLenderSelected?: boolean;
  isBureauFetched?: boolean;

  leadStatus?: string;
  lead_status?: string;
  applicationStatus?: string;
  isAllLead?: string;
  isRawLead?: string;

  /** The stage update is for all leads that were ticked in a list, and not for one that is open. */
  isBulk?: boolean;
  /** Whose stage is updated: the ids of the ticked leads, each once, or that of the open one. */
  getLeadAllSelectedIds?: Id | Id[];
  /** Of a bulk update: the ids of the applications that the ticked leads were listed with. */
  appsToUpdate?: Id[];

  /** "Cibil", "Equifax" or "Both". */
  scoreType?: string;
  lead_consent_type?: string;
  pccId?: Id;
  cbilResponse?: Record<string, unknown>;
  reSendCibilOtp?: boolean;

  /** "corvane" for the outside lead system's link, "customer" for a customer's own: the visit ends signed out. */
  from?: string;
  via?: string;
  /** Marks a lead that an alert or a campaign's link began. */
  utm?: string;

  [key: string]: unknown;
}
