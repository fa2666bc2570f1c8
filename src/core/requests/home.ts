import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { PersonName } from '../records/common';
import type { Homepage } from '../records/homepage';
import type { UsersState } from '../store/users';

/** An inner status of 1, as a number or a text, means that the account is closed: the user is signed out. */
export const getAccountStatus = createApiThunk<{ data: { status?: string | number } }>(
  'user/getstatus',
  apiGet,
  'user/getstatus',
);
export const getHomepage = createApiThunk<{ data: Homepage }>('api/homepage', apiGet, 'user/homepage');
export const getLeadCounts = createApiThunk<{ leads: UsersState['lead_count'][]; video_link?: string }>(
  'api/dashboard/lead-counts',
  apiGet,
  'lead/lead_count',
);
export const getLoyaltyPoints = createApiThunk<{ data_res?: { available_points?: number | string } }>(
  'api/homepage/myloyality',
  apiGet,
  'user/loyalty',
);
export const getRewardsLink = createApiThunk<{ url: string }>('api/my-loyality-link', apiGet, 'user/loyalty/rewards');
export const getTrainingLink = createApiThunk<{ url: string }>('api/moodleLink', apiGet, 'user/training_sessions');
export const getSocialLinks = createApiThunk<{
  data: { facebook?: string; twitter?: string; linkedin?: string; youtube?: string; instagram?: string }[];
}>('api/user-social-links', apiGet, 'user/links');

export interface IdCard extends PersonName {
  name?: string;
  mobile?: string | number;
  email?: string;
  soft_code?: string;
  profile_url?: string;
  Is_agreement_download?: boolean;
}

export const getIdCard = createApiThunk<{ user?: IdCard }>('api/my-id-card', apiGet, 'user/myids');

interface Notification {
  message: string;
  createdAt: string;
}

/** The user's id follows a bare "?", without a key. */
export const getNotifications = createApiThunk<{ userNotification?: Notification[] }>(
  'api/notification',
  apiGet,
  'user/notification',
);

export interface Helpdesk {
  manager?: { name?: string; mobile?: string | number; profile_url?: string };
  address?: { contactno?: string | number; address?: string; maplink?: string };
}

export const getHelpdesk = createApiThunk<{ data?: Helpdesk }>('api/helpdesk', apiGet, 'user/helpdesk');

interface Faq {
  question: string;
  /** May hold markup. */
  answer: string;
}

export const getFaqs = createApiThunk<{ faq_list?: Faq[] }>('api/help-desk-faq', apiGet, 'user/partner/get_faq');

/** Reads the setting with `isChange` "false" and turns it over with "true". */
export const notificationSetting = createApiThunk<{ notification_status: boolean | number }>(
  'app/notification/status',
  apiPost,
  'user/update_notif_status',
);
/** The parameter "delete?flag=1" brings the rest of the address; the sandbox has to answer `user/delete`. */
export const deleteUserAccount = createApiThunk('deleteUserAccount', apiPost, 'user/');
export const deactivateUser = createApiThunk('api/user-deactivate', apiGet, 'user/partner/deactivate_user');
