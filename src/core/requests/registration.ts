import type { Values } from '../base/values';
import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import { url } from '../http/url';
import type { Id, Option, PersonName } from '../records/common';

interface PanCheck {
  Is_blacklisted?: boolean;
  /** The partner registers himself; nobody else adds him. */
  self_onboarding?: boolean;
  user?: { status?: string } & Values;
  /** The employee records of that PAN. */
  data?: Values[];
}

export const checkValidPan = createApiThunk<PanCheck>('api/check-valid-pan', apiPost, 'user/partner/check_user_exists');
export const employeePan = (pan: string) => url`?GetEmpConfType=${pan.toUpperCase()}&pelto_employee=true`;
/** `dmaMobile` is that of the partner whom the user is adding; without one, the user registers himself. */
export const partnerPan = (pan: string, mobile?: Id, dmaMobile: Id | undefined = mobile) =>
  url`?GetEmpConfType=${pan.toUpperCase()}&pelto_employee=false&mobile_no=${mobile}&DMA_mobile=${dmaMobile}`;

export const getReferrers = createApiThunk<{ data: Option[] }>('api/invitereferral', apiGet, 'user/invite_referral');

/** The legal form of a firm. */
export interface Constitution {
  id: number;
  name: string;
  /** Asks for the PAN of this kind of firm. */
  description?: string;
}

export const getConstitutions = createApiThunk<{ data: Constitution[] }>(
  'api/constitution',
  apiGet,
  'user/constitution',
);

export const registerDma = createApiThunk<{ soft_code?: string; isOgl?: boolean }>(
  'api/dma_Registaer',
  apiPost,
  'user/partner/user_registration',
);

interface Registration extends PersonName, Values {
  email?: string;
  is_email_verified?: boolean;
  firm_email?: string;
  is_firm_email_verified?: boolean;
  contact_person_email?: string;
  contact_person_mobile?: Id;
  mobile_no?: Id;
  pincode?: Id;
  managerId?: Id;
}

export const getRegistration = createApiThunk<{ user: Registration & { pan_value?: string } }>(
  'api/dma_Register_details',
  apiGet,
  'user/partner/regi_detail',
);
/** A registration that somebody began for this user. */
export const getAssistedRegistration = createApiThunk<{
  user: Registration & { pan?: string; firm_name?: string };
}>('api/dma_assisted_details', apiGet, 'user/partner/user_details');

export const sendEmailOtp = createApiThunk('api/auth/send-email-otp', apiPost, 'user/auth/send-email-otp');
export const verifyEmailOtp = createApiThunk('api/auth/verify-email-otp', apiPost, 'user/auth/verify-email-otp');

export const rejectOrReviseDma = createApiThunk('api/team-dma-reject-revise', apiPost, 'user/reject_revise_users/');
