import type { Values } from '../base/values';
import { apiGet, apiPost, apiPut } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { LoanApplication, OfferedLender } from '../records/application';
import type { Id } from '../records/common';

interface Offered {
  extractedData?: OfferedLender[];
  /** The lenders that the lead hasn't got yet. */
  lenderDataAdd?: OfferedLender[];
}

export const getOfferedLenders = createApiThunk<Offered>('api/get-all-lender', apiGet, 'lead/rule_engine');
/** The lenders of loans against securities. */
export const getOfferedLasLenders = createApiThunk<Offered>('api/get-all-las-lender', apiGet, 'las/rule_engine_LAS');
export const getOtherLenders = createApiThunk<Offered>(
  'api/get-non-selected-lender-list',
  apiGet,
  'lead/product/getLeadLenderDataAdd',
);
/** The lead's id, then "/true" to add the chosen lenders or "/false" to settle on them. */
export const addLenders = createApiThunk('api/add-lender', apiPost, 'lead/product/add_lead_application');
export const removeLender = createApiThunk(
  'api/remove-selected-lender',
  apiPost,
  'lead/product/remove_lead_application',
);

export const getApplications = createApiThunk<{ data: LoanApplication[]; bank_app_no?: string }>(
  'api/get-selected-lender',
  apiGet,
  'lead/product/getLeadAppData',
);

interface ApplicationAmounts extends Values {
  lender_name?: string;
  loan_amount?: Id;
  bank_app_no?: string;
  lan?: string;
  sanction_amount?: Id;
}

export const getApplication = createApiThunk<{ data: ApplicationAmounts }>(
  'api/get-selected-lender-details',
  apiGet,
  'lead/application',
);

export const recordLogin = createApiThunk('api/lender-mark-as-login', apiPost, 'lead/mark_as_login/');
export const recordSanction = createApiThunk('api/get-lender-amount-detail', apiPut, 'lead/loan_sanctioned/');
export const recordDisbursal = createApiThunk('api/lead-disbursal', apiPost, 'lead/add_disbursal/', { adds: true });

interface Disbursals {
  lender_name?: string;
  lender_icon?: string;
  bank_app_no?: string;
  lan?: string;
  sanctioned_amount?: Id;
  total_amount_disbursed?: Id;
  full_disbursement?: boolean;
  time_line?: { disbursement_type?: string; date?: string; disbursement_amount?: Id; final_disbursement?: Id }[];
}

const disbursals = 'lead/get_disbursal_detail';

export const getDisbursals = createApiThunk<{ data: Disbursals }>(
  'api/get-sanction-disburse-details',
  apiGet,
  disbursals,
);
/** The payments so far, asked beside a save, whose own words count. */
export const findDisbursals = createApiThunk<{ data?: Disbursals }>('findDisbursals', apiGet, disbursals, {
  toasts: 'none',
});
/** Records a call back for applications, or closes them. */
export const recordCallBack = createApiThunk('api/lead-lender-call-back', apiPost, 'lead/lender_call_back/');
export const emailLeadToLender = createApiThunk('emailLeadToLender', apiPost, 'lead/email_lead_to_lender');

export const checkLenderBlacklist = createApiThunk<{ data?: { isBlacklisted?: boolean } }>(
  'checkLenderBlacklist',
  apiPost,
  'lead/check_lender_blacklist',
);
/** `isAllowed` 0: not served; the hub shows the message in place of the form. */
export const checkLenderPincodeAllowed = createApiThunk<{ isAllowed?: number }>(
  'checkLenderPincodeAllowed',
  apiPost,
  'lead/check_lender_pincode_allowed',
  { toasts: 'failures' },
);

export const getLenderSite = createApiThunk<{ url: string }>(
  'api/get-lender-site-link',
  apiGet,
  'user/get_lender_subproduct_url',
);
export const fetchLenderRedirectUrl = createApiThunk<{ data: { url?: string; data?: { url?: string } } }>(
  'fetchLenderRedirectUrl',
  apiPost,
  'lead/lender_redirect_url',
);
export const fetchPendingStepsUrl = createApiThunk<{ data: { pendingStepsUrl?: string } }>(
  'fetchPendingStepsUrl',
  apiPost,
  'lead/pending_steps_url',
);

/** Asks the lender for news of an application; the reply holds none. */
export const refreshMoneyviewStatus = createApiThunk('refreshMoneyviewStatus', apiGet, 'lead/refresh_moneyview_status');
/** The customer's securities are known; lenders can be chosen. */
export const markPortfolioReady = createApiThunk('api/update/portfolio-las', apiPost, 'lead/update_lead_LAS');

interface CityRm {
  rm_name: string;
  emp_id: Id;
  mobile?: Id;
  branch?: string;
  email_id?: string;
  branch_code?: string;
}

export const getRmsByCity = createApiThunk<{ data: CityRm[] }>('api/rmmanager', apiPost, 'rmlender/get_rm_by_city');

interface PincodeRm {
  id: Id;
  rm_name: string;
  firstName?: string;
  code?: string;
  mobileNo?: Id;
  branch?: string;
  Region?: string;
}

export const getRmsByPincode = createApiThunk<{ data: PincodeRm[] }>('api/rmlender/rm_pin', apiPost, 'rmlender/rm_pin');

/** Saves the relationship manager in its body; without one it reads who was saved. */
export const applicationRm = createApiThunk<{
  isRmPresent?: boolean;
  data?: { rm_branch?: string; rm_name?: string; rm_id?: Id };
}>('api/update-rmmanager', apiPost, 'lead/rm_city_update');
