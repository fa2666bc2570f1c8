/** The signed-in user, as the verification of the login OTP answers it. */
export interface UserDetails {
  /** A customer, who has no more than his link's token. He is told from others by the lead that it names, else by his visit. */
  byLink?: string;
  /** Empty or absent: signed out. */
  access_token?: string;
  refresh_token?: string;
  id?: number;
  userId?: number | string;
  mobile?: string | number;
  /** The first entry is the role, the second a manager's grade. */
  roleType?: string[];
  entityType?: string;
  /** Where the registration stands. */
  step?: string;
  permissions?: { id: number }[];
  isInvited?: boolean;
  /** 0, as a number or a text, for partners whose registration is this app's own. */
  migrate_flag?: number | string;
  user_status?: string;
  /** Gets this user's leads where no manager is chosen. */
  lead_default_manager_id?: number | string;
  /** Calls go through the firm's dialler, which gets the number from the clipboard. */
  is_dialler?: boolean;
  isContinue?: boolean;
  /** The state's name. */
  state?: string;
  /** "digio" while the e-sign of the user's agreement is being paid. */
  paymentType?: string;
  status?: boolean;
  message?: string;
}

export interface UtmParams {
  utm_source: string;
  utm_medium?: string | null;
  utm_campaign?: string | null;
  utm_term?: string | null;
  utm_content?: string | null;
  type: 'web' | 'android';
  ip_address: string;
  u_id: string;
}
