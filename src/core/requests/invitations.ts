import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Id, Option } from '../records/common';

/** A true `payout` says that the number belongs to a partner who has one. */
export const checkUserMobile = createApiThunk<{ payout?: boolean; id?: Id }>(
  'api/check-user-mobile',
  apiGet,
  'user/check_mobileNumber',
);

/** A login OTP for somebody who is being added: the user's own record stays his own. */
export const sendNewDmaOtp = createApiThunk('api/team-dma-send-otp', apiPost, 'user/login');

interface NewDma {
  id: number;
  mobile: Id;
  Is_blacklisted?: boolean;
  user?: { status?: Id };
}

/** Refuses with the `status_code` 500 for a blacklisted number and 400 for a wrong code. */
export const verifyNewDmaOtp = createApiThunk<NewDma>('api/team-dma-verify-otp', apiPost, 'user/verifyotp/newDMA');

export const inviteDma = createApiThunk('api/invite-dma', apiPost, 'user/dma_invite');
export const inviteTeamMember = createApiThunk('api/dma/invite', apiPost, 'user/invite');
export const inviteEmployee = createApiThunk(
  'api/invite-pelto-Employee',
  apiPost,
  'user/partner/invite_pelto_employee',
);
export const reinviteEmployee = createApiThunk(
  'api/resend-pelto-employee-invite',
  apiPost,
  'user/partner/reinvite_pelto_employee',
);
export const getRoles = createApiThunk<{ data: Option[] }>('api/get-all-roles', apiGet, 'user/role/all_role');
