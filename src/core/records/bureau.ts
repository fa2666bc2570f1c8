import type { Values } from '../base/values';
import type { Id } from './common';

/** What makes a score: a row of the report, with a page of its own. */
export interface ReportFactor {
  /** "Payments", "Limits", "Age", "Accounts", "Enquiries" or "Profile": asks for its details, too. */
  name?: string;
  /** The title of the factor's page. */
  header?: string;
  value?: Id;
  label?: string;
  impacts?: string;
  /** The colours of its impact, as a style sheet knows them. */
  bg_color?: string;
  color?: string;
}

/** A bureau's report on a customer. */
export interface BureauReport {
  /** Without a score there is no report. */
  score?: Id;
  /** The score's band. */
  scoreText?: string;
  updateText?: string;
  /** There is a newer report to fetch. */
  update?: boolean;
  control_number?: Id;
  source?: ReportFactor[];
}

export interface BureauAccount {
  bank_name?: string;
  accType?: string;
  card_no?: Id;
  timely_payment?: Id;
  /** "Yes": it is active. */
  status?: string;
}

/** Figures come ready to be shown; each factor has its own. */
export interface FactorDetail extends Values {
  image_name?: string;
  text1?: string;
  text2?: string;
  score_perks_text?: string;
  score_perks_value?: Id;
  impacts?: string;
  bg_color?: string;
  color?: string;
  accounts?: BureauAccount[];
}

/** The credit check of one customer, from screen to screen. Stored on phones: add fields, never rename one. */
export interface BureauCheck {
  /** The user's own score type: it stays when another customer's check begins. */
  scoreType?: string;
  /** This customer's report is Equifax's alone. */
  cibilSkipped?: boolean;
  /** The lead that was made for the customer. */
  leadId?: Id;
  /** The id of a lead that a list opened. */
  lead_id?: Id;
  leadMobile?: Id;
  leadEmail?: string;
  /** "Lead" where the check belongs to one. */
  lead_type?: string;
  /** What the lead's list says of CIBIL. */
  skip_cibil?: unknown;
  /** What the lead was made of: a CIBIL report asks for it again. */
  checkScoreBody?: Values;
  /** What the customer is asked for: the codes "VERIFY_LEAD" and "VERIFY_CIBIL_OTP", between them "CHOOSE_CIBIL". */
  type?: string;
  /** Names the CIBIL code that was sent last. */
  cbilResponse?: Values;
  /** A CIBIL code is sent twice at most. */
  reSendCibilOtp?: boolean;
  /** The id by which the CIBIL report is fetched. */
  cibil_id?: Id;
  /** The CIBIL report is paid for. */
  isPaid?: boolean;
  /** A consent needs no code: the last report is recent enough. */
  cibil_flag_after_30_days?: boolean;
}
