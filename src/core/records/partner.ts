import type { Values } from '../base/values';
import type { Id } from './common';

/** The decision about one part of a partner's KYC: approved, sent back, done again; empty while nobody has looked at it. */
export type Decision = 'yes' | 'rework_required' | 'reworked' | '';

export interface VerificationTab {
  /** The name by which the servers know the part: "Pan", "BusinessProof". */
  name: string;
  display_name?: string;
  approve?: Decision;
}

/**
 * The DMA being handled. Every screen adds its keys with `patchDmaFlow`; `openDma` starts another one. Until somebody signs in,
 * what a campaign's link has brought lies here, by names of its own.
 */
export interface DmaFlow {
  /** The partner's only id. Without one the user is the partner himself. */
  dmaId?: Id;
  dmaMobile?: string | number;
  /** The list bucket: a status code or several with commas. */
  dmaCode?: string;
  title?: string;
  /** Raised by one when lists and details must load again. */
  update?: number;
  /** The partner's status code, by which his registration is open or over. */
  dmaStatus?: string;
  /** His documents have just been approved, and the servers have not said which status that gives him. */
  dmaVerified?: boolean;
  /** This user has decided on his payout since he opened him. */
  payoutDecided?: boolean;
  dmaTag?: string;
  dmaType?: string;
  dmaSelectedTab?: string;
  isPelto?: boolean;
  isDMA?: boolean;
  /** The text "isAssited" for a registration that somebody began for this user. */
  isAssited?: string;
  /** That user. */
  id?: Id;
  Is_blacklisted?: boolean;
  isMobileBlacklisted?: boolean;
  isPANEntered?: boolean;
  isPANBlacklisted?: boolean;
  blacklistedAPiRes?: unknown;
  isOgl?: boolean;
  dmaResult?: { url?: string; isSent?: true };
  /** The parts of his KYC that are checked, and the one that was opened. */
  user_detail_tabs?: VerificationTab[];
  show_tab_index?: number;
  entityType?: string;
}

/** The registration being filled in; the names are those of the servers' contract. */
export interface RegisterUser {
  /** The partner whose registration it is: see `dmaInHand`. Never sent. */
  dmaId?: Id;
  entityType?: string;
  pan?: string;
  mangerId?: Id;
  languageId?: number;
  constitution_id?: Id;
  isEmailVerified?: boolean;
  finalSoftcode?: string;
  dma_onboardong_reason?: string;
  [field: string]: unknown;
}

interface Blacklisting {
  blacklisted_by?: string;
  blacklisted_at?: string;
  blacklisted_remark?: string;
}

/** All that is known of a partner; the names are those of the servers' contract. */
export interface DmaAbout extends Blacklisting, Values {
  status?: Id;
  /** "Basic DMA" or "DMA UnderLink"; anybody else is an employee. */
  userRole?: string;
  /** "individual", "firm", or "btm" for an employee. */
  RegisteredAs?: string;
  firm_name?: string;
  ProductName?: string[];
  city?: string;
  state?: string;
  mobile?: Id;
  email?: string;
  pan?: string;
  blacklisted_approval_reason?: string;
  blacklistedUserHistory?: Blacklisting[];
  documents?: { name: string; url1?: string; url2?: string }[];
}

/** Who looks after a partner, and how far he has come. */
export interface DmaInfo extends Values {
  user_name?: string;
  username_id?: Id;
  manager_name?: string;
  senior_manager_name?: string;
  buh_name?: string;
  createdAt?: string;
  rejected_on?: string;
  status?: Id;
  /** What the due diligence has found. */
  tag?: string;
}
