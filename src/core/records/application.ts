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
  /** The terms of a loan against securities. */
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
  /** The number may have several lines. */
  number?: Id;
  /** What the lender has decided: each with its label. */
  decision?: readonly (readonly [label: string, value: Id])[];
  /** The lender's next steps, with formatting. */
  markup?: string;
  text?: string;
  link?: string;
  /** A link that is shown to be copied. */
  copyLink?: string;
  image?: string;
  /** How long the result is shown; ten without it. */
  seconds?: number;
}

/** The lender's own form for the application being worked. */
export interface LenderSpecificDetails extends StepNotes {
  step?: string;
  lender_spf_details?: Record<string, unknown>;
  lead_spf_detail_id?: Id;
  /** The lender's own id of the application. */
  lender_lead_id?: Id;
  /** Where the application stands at its lender: a `LeadStage`. */
  lead_application_status?: Id;
  lead_id?: Id;
  lead_application_id?: Id;
  lender_id?: Id;
  /** How the form has ended: what tells of the application, or why it went no further. */
  result?: string | ApplicationResult;
}

/** What the steps of a lender's form leave for the steps after them. Whoever writes a form declares here what is new. */
interface StepNotes {
  /** The lender's manager, who was chosen before the form. */
  rmId?: Id;
  rmBranch?: string;
  rmBranchCode?: Id;

  /** The co-applicants of a form that asks several people: see `personIds.ts`. */
  people?: { typed: readonly string[]; over: readonly string[]; names: string };
  /** The page that the user of a form for several people is at: the applicant's, or that of the co-applicant at this place. */
  place?: { person?: number; page: number };

  /** What the lender offers, as its reply has it. */
  offers?: unknown;
  /** The application's number, which comes with the offers. */
  pelto_id?: unknown;
  /** KreditBee's consents, as its reply has them. */
  termsConditions?: unknown;

  /** Bajaj's session, and what it made of the applicant. */
  token?: string;
  prospectId?: Id;
  offerId?: Id;
  product?: string;
  loanApplicationID?: Id;

  /** PNB Housing's invitations to sign, and those of them that were opened here. */
  applicantEsignLink?: string;
  coApplicantEsignLink?: string;
  visited?: readonly string[];
  /** The key of a payment that has failed, once another one has begun. */
  failedPayment?: unknown;
  /** When a phone's user closed the page where he pays. */
  paymentClosed?: number;

  /** Tata Capital's numbers of the application: of the lead, its "webtop", the application and the opportunity. */
  tata_lead_id?: Id;
  tata_webtopNo?: Id;
  tataApplicationId?: Id;
  OpportunityId?: Id;
  /** The rate that the customer has asked for. */
  req_irr?: unknown;
  /** How Tata Capital gets the bank statement, and the page where the customer gives it. */
  destination?: string;
  bankPage?: string;
}

/** What a customer's link names. Kept on his device: lenders' pages send him back without it. */
export interface CustomerJourney {
  lead_id?: Id;
  lead_application_id?: Id;
  lender_id?: Id;
  access_token?: string;
}
