import type { Id } from './common';

/** One application of a lead to one lender, as the server answers it. */
export interface LoanApplication {
  id?: Id;
  lead_id?: Id;
  lender_id?: Id;
  lender_name?: string;
  product_id?: Id;
  product_category_id?: Id;
  /** A `LeadStage`; without one the application is still being filled in. */
  status?: string;
  /** "online", "redirect" or "offline". */
  app_off_status?: string;
  /** What an online application waits for: 1 common form, 2 OTP, 3 relationship manager, 4 lender's form, 5 nothing. */
  lender_form_page_status_flag?: Id;
  bank_app_no?: string;
  [key: string]: unknown;
}

/** A lender that the rule engine offers for a lead. */
export interface OfferedLender {
  id?: Id;
  name?: string;
  /** The name to be shown. */
  displayCrm?: string;
  /** "online", "redirect", or else by hand. */
  status?: string;
  recommended?: boolean;
  /** Of loans against securities. */
  eligible_loan_amount?: Id;
  roi?: Id;
  processing_fees?: Id;
  LAS_COUNT_OF_CUSTOMER_PORTFOLIO?: Id;
  LAS_COUNT_OF_ACCEPTABLE_PORTFOLIO?: Id;
  Document_type?: string;
  co_applicant?: string;
  rm_name?: string;
  rm_mobile?: Id;
  /** What to say to the customer, as a sheet. */
  file_public_url?: string;
}

/** What the user reads of an application that is with its lender. */
export interface ApplicationResult {
  heading?: string;
  /** May have several lines. */
  number?: Id;
  /** What the lender has decided: each with its label. */
  decision?: readonly (readonly [label: string, value: Id])[];
  /** The lender's next steps, with formatting. */
  markup?: string;
  text?: string;
  link?: string;
  /** Shown to be copied. */
  copyLink?: string;
  image?: string;
  /** How long it stands there; ten without it. */
  seconds?: number;
}

/** The lender's own form for the application being worked. */
export interface LenderSpecificDetails {
  step?: string;
  lender_spf_details?: Record<string, unknown>;
  lead_spf_detail_id?: Id;
  /** The lender's own id of the application. */
  lender_lead_id?: Id;
  lead_id?: Id;
  lead_application_id?: Id;
  lender_id?: Id;
  headerTitle?: string;
  backButton?: boolean;
  needArrow?: boolean;
  needCross?: boolean;
  /** How the form has ended: what tells of the application, or why it went no further. */
  result?: string | ApplicationResult;
  [key: string]: unknown;
}

/** What a customer's link names. Kept on his device: lenders' pages send him back without it. */
export interface CustomerJourney {
  lead_id?: Id;
  lead_application_id?: Id;
  lender_id?: Id;
  access_token?: string;
}
