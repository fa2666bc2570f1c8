/*
 * Answers the requests of the dashboard, the profile and the account settings. The homepage, the
 * ID card and the lead counts are worked out anew on each call from the user and his leads, so
 * changes made elsewhere show at once. The user's user_status steers much of it: stageOf turns it
 * into a partner's progress and next screen, and both ways of closing an account set it. The
 * choice about notifications is kept in world.silenced.
 */
import type { Homepage, RegistrationStage } from '../../src/core/records/homepage';
import {
  deactivateUser,
  deleteUserAccount,
  getAccountStatus,
  getFaqs,
  getHelpdesk,
  getHomepage,
  getIdCard,
  getLeadCounts,
  getLoyaltyPoints,
  getNotifications,
  getRewardsLink,
  getSocialLinks,
  getTrainingLink,
  notificationSetting,
} from '../../src/core/requests/home';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { ProductTypeIds } from '../../src/core/tables/products';
import { Role } from '../../src/core/tables/roles';
import { ok, on } from '../backend';
import { address, faqs } from '../demo/help';
import { banners, notifications, testimonials, tools } from '../demo/homepage';
import { emailOf, isClosed, isDemoUser, isPartner, type Person } from '../demo/people';
import { photos } from '../demo/photos';
import { scopeOf } from '../demo/reports';
import { isIn } from '../partnerRoad';
import { isOpen, leadsOf } from '../trade';
import { isOfProduct } from './leads';

/**
 * A KYC status names the step that is done, so KYC1 leads to the screen KYC2. PAYOUT has no
 * nextScreen, as the partner has nothing to fill in there. An expired agreement has -1 in place of
 * a share of the way.
 */
const stages: Record<string, RegistrationStage | undefined> = {
  [DmaStatus.KYC]: { nextScreen: 'KYC1', percentage: 30, message: 'Complete your KYC to start earning' },
  [DmaStatus.KYC1]: { nextScreen: 'KYC2', percentage: 45, message: 'Complete your KYC to start earning' },
  [DmaStatus.KYC2]: { nextScreen: 'KYC3', percentage: 55, message: 'Complete your KYC to start earning' },
  [DmaStatus.KYC3]: { nextScreen: 'KYC4', percentage: 65, message: 'Complete your KYC to start earning' },
  [DmaStatus.PAYOUT]: { percentage: 75, message: 'Your KYC is complete. Your manager proposes your payout' },
  [DmaStatus.APPROVED]: { nextScreen: 'E-SIGNING', percentage: 90, message: 'Sign your agreement' },
  [DmaStatus.AGREEMENTEXPIRED]: {
    nextScreen: 'E-SIGNING',
    percentage: -1,
    message: 'Your agreement has expired. Sign it again',
    Is_expired_agreement: true,
  },
};

/**
 * Four statuses that a partner sees as one stage, at 95 percent.
 */
const { ESIGNPENDING, ESIGNPENDING1, ESIGNPENDING2, ESIGNPENDING3 } = DmaStatus;
const esignPending = [ESIGNPENDING, ESIGNPENDING1, ESIGNPENDING2, ESIGNPENDING3];

/** What a partner waits for while others have his papers. */
const waiting: [statuses: string[], percentage: number, message: string][] = [
  [[DmaStatus.NEWAPPROVAL, DmaStatus.PARENTCHILD], 80, 'Your payout is being approved'],
  [[DmaStatus.VERIFICATION, DmaStatus.REWORK, DmaStatus.REWORKCOMPLETED], 85, 'Your documents are being checked'],
  [esignPending, 95, 'Your managers are signing your agreement'],
];

function stageOf(person: Person): RegistrationStage | undefined {
  // A person without statusAtSignIn gets his present status for it, and so counts as unchanged
  // since he signed in.
  const { user_status, statusAtSignIn = user_status } = person;
  // Only a partner who became active after signing in gets the download stage. One who was active
  // already goes on to the tables below, which do not list ACTIVE, and has no stage at all.
  if (user_status === DmaStatus.ACTIVE && statusAtSignIn !== user_status)
    return { nextScreen: 'DOWNLOAD', percentage: 100, message: 'Your agreement is signed. Sign in again to add leads' };
  // The empty array lets the destructuring work when no group has the status. REWORK, for example,
  // finds the second group and gives 85 percent; a status in neither table gives undefined.
  const [, percentage, message] = waiting.find(([statuses]) => isIn(...statuses)(person)) ?? [];
  return stages[user_status] ?? (message ? { percentage, message } : undefined);
}

/**
 * Only partners get a registration stage. The field names, odd spellings included, are those of
 * the Homepage type, so they can't be renamed here alone.
 */
const homepageOf = (person: Person): Homepage => ({
  profile: { name: person.name, dob: '1988-04-12', url: photos[person.id], user_flag: true },
  email_verification: person.email_verification,
  registerationstage: isPartner(person) ? stageOf(person) : undefined,
  digio_orderIds: [],
  header_video_link: '/sandbox/pages/dashboard-tour',
  scope_type: scopeOf(person.id),
  cibil_report_charges: 499,
  digio_charges: 500,
  razorpay_key: 'sandbox-gateway-key',
  banners,
  tools,
  testimonials,
});

/**
 * The soft code is a prefix and the id plus 4200: partner 7 has VNT4207, employee 7 has EMP4207.
 * The agreement can be downloaded only while the status is ACTIVE.
 */
function idCardOf(person: Person) {
  // Only the first two words count: a third is dropped, and a single word leaves last_name
  // undefined.
  const [first_name, last_name] = person.name.split(' ');
  return {
    first_name,
    last_name,
    name: isPartner(person) ? 'Direct Marketing Associate' : 'Vantisel',
    mobile: person.mobile,
    email: emailOf(person),
    soft_code: `${isPartner(person) ? 'VNT' : 'EMP'}${person.id + 4200}`,
    profile_url: photos[person.id],
    Is_agreement_download: person.user_status === DmaStatus.ACTIVE,
  };
}

/**
 * The account status goes out as text, '1' for a closed account and '0' for others. Loyalty points
 * need at least one lead, and a FAQ type without entries gives an empty list.
 */
export const answers = [
  on(getAccountStatus, ({ user }) => ok({ data: { status: isClosed(user) ? '1' : '0' } })),
  on(getHomepage, ({ user }) => ok({ data: homepageOf(user) })),
  on(getLeadCounts, call => {
    // The card counts as many leads as the list behind it has: that opens with the loans.
    const own = leadsOf(call).filter(lead => isOfProduct(lead, String(ProductTypeIds.LOAN)));
    // Whatever isOpen denies counts as closed, so the two numbers add up to the total: 12 leads
    // with 9 open leave 3 closed.
    const open = own.filter(isOpen).length;
    return ok({
      leads: [{ total_count: own.length, total_progress_count: open, total_closed_count: own.length - open }],
      video_link: '/sandbox/pages/how-to-add-leads',
    });
  }),
  on(getSocialLinks, () =>
    ok({
      data: [
        Object.fromEntries(
          ['facebook', 'twitter', 'linkedin', 'youtube', 'instagram'].map(name => [name, `/sandbox/pages/${name}`]),
        ),
      ],
    }),
  ),
  on(getLoyaltyPoints, call => ok({ data_res: { available_points: leadsOf(call).length ? 1250 : 0 } })),
  on(getRewardsLink, () => ok({ url: '/sandbox/pages/rewards' })),
  on(getTrainingLink, () => ok({ url: '/sandbox/pages/training-sessions' })),
  on(notificationSetting, ({ world: { silenced }, user, body }) => {
    // The set holds those who switched notifications off, so making them visible deletes the user
    // and hiding them adds him. With isChange other than the text 'true', the request only reads
    // the setting.
    if (body.isChange === 'true') silenced[body.isNotificationVisible ? 'delete' : 'add'](user.id);
    return ok({ notification_status: silenced.has(user.id) ? 0 : 1 });
  }),
  on({ ...deleteUserAccount, path: 'user/delete' }, ({ user }) => {
    // The person stays in the world and only his status changes, so leads and messages that refer
    // to him still find him.
    user.user_status = DmaStatus.DEACTIVATE;
    return ok({ message: 'Your account was deleted' });
  }),
  on(deactivateUser, ({ user }) => {
    user.user_status = DmaStatus.DEACTIVATE;
    return ok();
  }),
  on(getNotifications, ({ user }) =>
    ok({ userNotification: isPartner(user) && isDemoUser(user) ? notifications : [] }),
  ),
  on(getIdCard, ({ user }) => ok({ user: idCardOf(user) })),
  on(getHelpdesk, ({ world, user }) => {
    // The first person with the role BM serves as manager. If there is none, the user himself
    // fills the gap, so that the destructuring has something to read. Only a DMA is shown the
    // manager; others get the address alone.
    const { id, name, mobile } = world.people.find(({ roleType }) => roleType.includes(Role.BM)) ?? user;
    const manager = { name, mobile, profile_url: photos[id] };
    return ok({ data: { manager: user.roleType.includes(Role.DMA) ? manager : undefined, address } });
  }),
  on(getFaqs, ({ query }) =>
    ok({ faq_list: (faqs[query.get('type') ?? ''] ?? []).map(([question, answer]) => ({ question, answer })) }),
  ),
];
