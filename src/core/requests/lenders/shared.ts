import type { Values } from '../../base/values';
import { apiGet, apiPost } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import { url } from '../../http/url';
import type { Id } from '../../records/common';
import type { LenderCode } from '../../tables/lenders';

// These requests are passed on to whichever lender they name.

/** Some lenders name the OTP that they sent; it is verified by that name. */
export const sendLenderOtp = createApiThunk<{ data?: { otpRefNo?: string; lead_spf_detail_id?: Id } }>(
  'sendLenderOtp',
  apiPost,
  'lead/send_lender_otp',
);
export const verifyLenderOtp = createApiThunk<{ body?: { lender_spf_details?: Values } }>(
  'verifyLenderOtp',
  apiPost,
  'lead/verify_lender_otp',
);

export const fetchLenderIndustries = createApiThunk<{ data: { industry_name: string }[] }>(
  'fetchLenderIndustries',
  apiGet,
  'lead/lender_industries',
);
export const fetchLenderSubIndustries = createApiThunk<{ data: { sub_industry_name: string; mcc_code?: string }[] }>(
  'fetchLenderSubIndustries',
  apiPost,
  'lead/lender_sub_industries',
);
export const fetchLenderProductTypes = createApiThunk<{ data: { product_code: string; product_type: string }[] }>(
  'fetchLenderProductTypes',
  apiPost,
  'lead/lender_product_types',
);
export const fetchLenderSubProducts = createApiThunk<{
  data: { sub_product_code: string; sub_product_type: string }[];
}>('fetchLenderSubProducts', apiPost, 'lead/lender_sub_products');
export const fetchLenderLoanPurposes = createApiThunk<{
  data: { loan_purpose_code: string; loan_purpose: string }[];
}>('fetchLenderLoanPurposes', apiPost, 'lead/lender_loan_purposes');

/** Lenders shape their offers each in their own way. */
export const fetchLenderOffers = createApiThunk<{ data: { offer_details?: Values } }>(
  'fetchLenderOffers',
  apiPost,
  'lead/lender_offers',
);

interface Journey {
  pelto_id?: Id;
  data?: { url?: string };
}

/** One lender answers with the journey to open, another with a list that names the application. */
export const submitLenderOffer = createApiThunk<{ data: Journey | { applicationId?: Id }[] }>(
  'submitLenderOffer',
  apiPost,
  'lead/submit_lender_offer',
);

interface Company {
  name: string;
  company_id?: Id;
  /** The company's category with this lender, or its id. */
  value?: string;
  /** "true" or "false". */
  delisted?: string;
}

/** The first matches among a lender's own companies. */
export const lenderMatches = (lender: LenderCode, text: string) =>
  url`?lender_name=${lender}&searchItem=${text}&page=1&size=10`;
export const searchLenderCompanies = createApiThunk<{ companyListData: Company[] }>(
  'searchLenderCompanies',
  apiGet,
  'company/lender_company_list',
);
export const searchLenderIfsc = createApiThunk<{ data?: { result?: { bank: string; branch: string; micr?: string } } }>(
  'searchLenderIfsc',
  apiGet,
  'company/lender_ifsc',
);
export const checkLenderPincode = createApiThunk<{ data?: { responseObj?: Values[] } }>(
  'checkLenderPincode',
  apiPost,
  'lead/check_lender_pincode',
);

export const sendCustomerJourneyLink = createApiThunk(
  'sendCustomerJourneyLink',
  apiPost,
  'lead/send_customer_journey_link',
);
/** Lets the customer's requests through on the page that the link opens. */
export const fetchCustomerLinkToken = createApiThunk<{ access_token: string }>(
  'fetchCustomerLinkToken',
  apiGet,
  'user/customer_link_token',
);
