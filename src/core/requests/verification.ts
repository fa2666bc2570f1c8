import type { Values } from '../base/values';
import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { ListedStaff } from '../records/common';
import type { Decision, VerificationTab } from '../records/partner';
import type { ProductPayout } from './payouts';

export interface Profile {
  basicInfo?: Values;
  addressProof?: Values;
  payout?: ProductPayout;
}

const detail = 'user/partner/user_verification_detail/';
/** The user's own profile without a parameter, a partner's with the id and "/UserDetail". */
export const getProfile = createApiThunk<{ data?: Profile }>('api/user-verification-detail', apiGet, detail);

/** What is to be checked of one tab. */
export interface VerificationRecord extends Profile, Values {
  approve?: Decision;
  /** Why the tab was sent back. */
  remark?: string;
  /** Whether the bank account's penny drop went through. Without this there is none to be made. */
  is_sucessful?: boolean | number;
}

export const getVerificationTab = createApiThunk<{ data: VerificationRecord }>(
  'api/partner-user-verification-detail',
  apiGet,
  detail,
);
export const getVerificationTabs = createApiThunk<{ data: VerificationTab[] }>(
  'api/user-verification-page',
  apiGet,
  'user/partner/user_verification_page/',
);

export const decideVerification = createApiThunk(
  'api/partner-user-verification',
  apiPost,
  'user/partner/user_verification/',
);
export const approveUserStatus = createApiThunk<{ dmastatus?: string }>(
  'api/approve-user-status',
  apiPost,
  'user/approve_user_status/',
);
/** Starts the penny drop; its result stands in the bank tab. */
export const startPennyDrop = createApiThunk('api/verify-bank-user', apiPost, 'user/verify_bank/', {
  adds: true,
});

export const getCentralManagers = createApiThunk<{ central_exec_list: ListedStaff[] }>(
  'api/c-ops-manager-assign-list',
  apiGet,
  'user/central_managerlist',
);
export const allocateDma = createApiThunk('api/user-allocate-manager', apiPost, 'user/allocate_manager/');
