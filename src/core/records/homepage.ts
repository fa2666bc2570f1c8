export interface EmailVerification {
  email?: string | null;
  is_email_verified?: boolean;
  firm_email?: string | null;
  is_firm_email_verified?: boolean;
  type?: string;
}

/** Where a partner's registration goes on. */
export interface RegistrationStage {
  /** "KYC1" to "KYC4", "E-SIGNING" or "DOWNLOAD"; anything else can't be acted on. */
  nextScreen?: string;
  /** Below zero: no share of the way to show. */
  percentage?: number;
  message?: string;
  Is_expired_agreement?: boolean;
}

export interface Banner {
  /** A picture or a video. */
  photo_url: string;
  priority: number;
}

export interface Tool {
  name: string;
  description?: string;
  label?: string;
  photo_url?: string;
  url?: string;
}

export interface Testimonial {
  name: string;
  message: string;
  photo_url?: string;
  /** 1, as a number or a text, shows the testimonial. */
  status?: number | string;
}

export interface Homepage {
  profile?: { name?: string; dob?: string; url?: string; user_flag?: unknown };
  email_verification?: EmailVerification;
  registerationstage?: RegistrationStage;
  digioPaymentCheck?: boolean;
  digio_orderIds?: string[];
  /** The text "true" where an e-sign has to be paid. */
  is_digio_payment_gateway_enabled?: string;
  digio_charges?: number | string;
  cibil_report_charges?: number | string;
  razorpay_key?: string;
  banners?: Banner[];
  tools?: Tool[];
  testimonials?: Testimonial[];
  header_video_link?: string;
  scope_type?: string;
}
