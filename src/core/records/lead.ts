import type { Values } from '../base/values';
import type { StageCode } from '../tables/leadStages';
import type { Id, PersonName } from './common';

/** What a new lead is for: its creation sends these keys as they are. */
export interface SelectedProductData {
  product_id?: Id;
  product_category_id?: Id;
  category_purpose_id?: Id;
  /** The purpose in the user's own words, where it is none of those listed. */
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

/** What the choice of an option does to other questions. */
interface ProfessionalRule {
  /** The text of the option. */
  value?: string;
  /** The questions that the choice hides. */
  field?: string | string[];
  /** After the choice, the question `apply_on` offers the master list `master_key`. */
  on_change?: boolean;
  apply_on?: string;
  master_key?: string;
}

/** The servers' own record of a lead: what screens read of it. */
export interface LeadRecord extends PersonName {
  id: number;
  mobile_no?: Id;
  email?: string;
  /** The customer's PAN. Which name it has depends on how the lead came to be. */
  pan?: string;
  panno?: string;
  pan_no?: string;
  doc_no?: string;
  dob?: string;
  pincode?: Id;
  /** A `LeadStage`, as are all the stages here. */
  lead_status?: string;
  application_status?: string;
  /** What the lead is for. Each id has two names. */
  product_id?: Id;
  product?: Id;
  product_category_id?: Id;
  sub_product?: Id;
  category_purpose_id?: Id;
  purpose_id?: Id;
  category_name?: string;
  purpose_name?: string;
  product_name?: string;
  loan_amount?: Id;
  /** Whom an insurance is for: "self", or who else. */
  policy_proposed_for?: string;
  /** The lender of the application that was asked for with the lead. */
  lender_name?: string;
  /** A `LeadSource`. */
  lead_made_by?: string;
  createdAt?: string;
  /** Whose credit report the lead gets: "Cibil", "Equifax" or "Both". */
  scope_type?: string;
  isLenderSelected?: boolean;
  pelto_lead_manager?: Id;
  pelto_manager_name?: string;
  /** The customer's work and income, by the labels of the professional form. */
  professional_details?: Values;
}

/**
 * The lead being created or worked. Every step adds its keys with `patchLeadFlow`; `startLead` and `openLead` begin
 * another one. An opened lead also carries the servers' own record.
 */
export interface LeadFlowData extends Partial<Omit<LeadRecord, 'id'>> {
  /** The lead's only id: the other names that servers have for it are never kept. A new lead gets it once the server has it. */
  leadId?: Id;
  /** The application being worked. */
  lead_app_id?: Id;
  /** The application that the lead was opened by, if any, once another is worked: the lead's page stays about it. */
  openedAppId?: Id;
  bank_app_no?: string;
  /** What a customer who came by a link applies for. */
  insuranceApplicationId?: Id;
  realEstateApplicationId?: Id;
  /** The partner by whose link the customer came, and what that link said of the lead. */
  insuranceId?: Id;
  agent_id?: Id;
  leadSource?: string;
  leadSubSource?: string;
  /** The customer's number and address, for the codes that he gets. */
  leadMobile?: Id;
  leadEmail?: string;
  /** The number of the customer whom an alert is about. */
  mobile?: Id;

  selectedProductData?: SelectedProductData;
  /** The product that was ticked on the product selection, or by a customer's link. */
  productId?: Id;
  subProductId?: Id;
  purposeId?: Id;
  others?: string;
  /** The product's names, as a customer's link, a list or the product selection gave them. */
  productName?: string;
  subProductName?: string;
  productType?: string;
  /** For whom an insurance is, "self" or somebody else: its next steps ask for that person's details. */
  productFor?: string;
  /** What a loan is to be secured by: "stocks,mf". */
  currentHoldings?: string;

  /**
   * The step at which the lead stands, "step1" to "step8". "step6" and "step7" mean one thing in `LoanLeadInfoStepsScreen`, and
   * another in `core/lead/resume.ts`.
   */
  step?: string;
  /** The step of an older insurance journey, with a title of its own. */
  leadCurrentStep?: string;
  title?: string;
  /** False at the step where the lead was taken up again. A new lead's customer has got his code from the step before. */
  isNewLead?: boolean;
  /** The lead came to its step from the choice of the credit report. */
  choseReport?: boolean;
  /** Raised by one each time that the lead is taken up again: then its customer gets another code. */
  updateLeadProcess?: number;
  isBureauFetched?: boolean;

  /**
   * The list that the lead was opened from, by its stage: it decides what can be done with the lead. Its journey moves it on.
   * All stages here are codes: whatever else is written becomes one.
   */
  leadStatus?: StageCode | '';
  /** Where the application being worked stands; of a lead from a list, that list's stage. */
  applicationStatus?: StageCode | '';
  /** Where the application stood before the last update: a step back from the update's form restores it. */
  backUpdateStatus?: StageCode | '';
  /** The lead is from that half of the disbursed list where a part of the loan is paid out. */
  isPartial?: boolean;
  /** An application was moved: the lead's page shows the applications of the stage where it stands now. */
  showDisbursed?: boolean;
  /** What was chosen for the lead beside the lender's stages: to be closed, or the customer's call back. */
  isClosedStage?: string;

  /** The stage update is for all leads that were ticked in a list, and not for one that is open. */
  isBulk?: boolean;
  /** Whose stage is updated: the ids of the ticked leads, each once, or that of the open one. */
  getLeadAllSelectedIds?: Id | Id[];
  /** The ids of the applications that the ticked leads were listed with, for a bulk update. */
  appsToUpdate?: Id[];

  /** An application was tapped on the lead's page, and is worked by itself: once that is done, the page shows again. */
  fromLeadPage?: boolean;
  /** That application is still to be filled in: the lead's applications open for it, whatever list the lead is from. */
  toFillIn?: boolean;

  /** Whose credit report the lead gets: "Cibil", "Equifax" or "Both". */
  scoreType?: string;
  lead_consent_type?: string;
  /** The id of the consent that the customer was asked for. */
  pccId?: Id;
  /** Names the CIBIL code that was sent last. */
  cbilResponse?: Record<string, unknown>;
  /** The CIBIL code was sent for the second time: there is no third one. */
  reSendCibilOtp?: boolean;

  /** Set by a link: "corvane" by the outside lead system's, "customer" by the customer's own. That visit ends signed out. */
  from?: string;
  /** The way by which the lead was opened: "share" for a customer's link, else the stage of its list. */
  via?: string;
  /** Marks a lead that an alert or a campaign's link began. */
  utm?: string;
}
