import type { Homepage, RegistrationStage } from '../../src/core/records/homepage';
import { checkEsign, getOwnAgreement, startEsign } from '../../src/core/requests/agreement';
import { signFileUrl } from '../../src/core/requests/files';
import {
  getAccountStatus,
  getHomepage,
  getLeadCounts,
  getLoyaltyPoints,
  getRewardsLink,
  getSocialLinks,
  getTrainingLink,
} from '../../src/core/requests/home';
import { getLeadFlowUrl, registerSharedLink } from '../../src/core/requests/links';
import { checkDigioPayment } from '../../src/core/requests/payments';
import type { UsersState } from '../../src/core/store/users';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { Role } from '../../src/core/tables/roles';
import { ok, on } from '../backend';
import { isClosed, type Person } from '../demo/people';
import { photos } from '../demo/photos';
import { banner, icon, portrait } from '../demo/pictures';

const stages: Record<string, RegistrationStage | undefined> = {
  [DmaStatus.KYC1]: { nextScreen: 'KYC2', percentage: 45, message: 'Complete your KYC to start earning' },
  [DmaStatus.ESIGNPENDING]: { nextScreen: 'E-SIGNING', percentage: 90, message: 'Sign your agreement' },
  [DmaStatus.AGREEMENTEXPIRED]: {
    nextScreen: 'E-SIGNING',
    percentage: -1,
    message: 'Your agreement has expired. Sign it again',
    Is_expired_agreement: true,
  },
};

const banners = [
  {
    priority: 2,
    photo_url: banner(
      'Home loans from 8.35%',
      'Fifteen lenders, one form',
      ['#0b8a5f', '#045c3f'],
      'M4 11l8-7 8 7v9H4zM10 20v-5h4v5',
    ),
  },
  {
    priority: 1,
    photo_url: banner(
      'Festive bonus week',
      '₹500 more for each disbursed loan',
      ['#2f7df0', '#0148a8'],
      'M4 9h16v3H4zM6 12h12v8H6zM12 9v11M12 9C8 9 7 4 10 4c2 0 2 5 2 5s0-5 2-5c3 0 2 5-2 5',
    ),
  },
  {
    priority: 3,
    photo_url: banner(
      'Health cover for families',
      'Earn up to 20% commission',
      ['#d9632a', '#a33c0d'],
      'M12 20S4 15 4 9a4 4 0 018-2 4 4 0 018 2c0 6-8 11-8 11',
    ),
  },
];

const tools = [
  {
    name: 'Loan EMI Calculator',
    description: 'Easily calculate monthly EMIs for loans',
    photo_url: icon('M6 3h12v18H6zM9 7h6M9 12h.1M12 12h.1M15 12h.1M9 16h.1M12 16h.1M15 16h.1'),
    url: '/sandbox/pages/emi-calculator',
  },
  {
    name: 'Eligibility Check',
    description: 'How much can your customer borrow?',
    photo_url: icon('M12 3a9 9 0 100 18 9 9 0 000-18M8 12.5l2.8 2.8L16 9.5'),
    url: '/sandbox/pages/eligibility-check',
    label: 'New',
  },
  {
    name: 'Balance Transfer',
    description: 'Show what a transfer saves',
    photo_url: icon('M4 8h15M15 4l4 4-4 4M20 16H5M9 12l-4 4 4 4'),
    url: '/sandbox/pages/balance-transfer',
  },
  {
    name: 'Payout Calculator',
    description: 'Know your earnings in advance',
    photo_url: icon('M4 19h16M7 19v-6M12 19V6M17 19v-9'),
    label: 'Coming soon',
  },
];

const testimonials = [
  {
    name: 'SUNITA DESHMUKH',
    status: '1',
    photo_url: portrait('#c98d63', '#2c1d16', '#8a3f8f'),
    message: 'From Nashik I serve customers in three districts. Leads, documents and payouts are all in my phone.',
  },
  {
    name: 'rajesh patil',
    status: 1,
    message:
      'I sold insurance for twelve years. Loans doubled my income in the first year, and my manager helps with every difficult file.',
  },
  {
    name: 'Harpreet Kaur',
    status: 1,
    photo_url: portrait('#d9a47c', '#3a241a', '#1d7a6a'),
    message: 'The credit report shows at once which lender fits. My customers trust that.',
  },
  {
    name: 'Mohammed Ansari',
    status: 1,
    photo_url: portrait('#b97a50', '#1d1613', '#2f5fae'),
    message: 'Payouts arrive on time, every month.',
  },
  {
    name: 'Lakshmi Narayanan',
    status: 1,
    photo_url: portrait('#a86f45', '#17100d', '#d9632a'),
    message: 'I add a lead at the customer’s table, and both of us see where it stands.',
  },
  { name: 'Not released yet', status: 0, message: 'A draft.' },
];

const homepageOf = ({ id, name, user_status, roleType, email_verification }: Person): Homepage => ({
  profile: { name, dob: '1988-04-12', url: photos[id], user_flag: true },
  email_verification,
  registerationstage: roleType.includes(Role.DMA) ? stages[user_status] : undefined,
  digio_orderIds: [],
  header_video_link: '/sandbox/pages/dashboard-tour',
  scope_type: 'Both',
  banners,
  tools,
  testimonials,
});

type Counts = NonNullable<UsersState['lead_count']>;

const counts = (total_count: number, total_progress_count: number, total_closed_count: number): Counts => ({
  total_count,
  total_progress_count,
  total_closed_count,
});

/** Partners see their own leads, the firm's people those of everybody below them. */
const countsByRole: Record<string, Counts | undefined> = {
  [Role.DMA]: counts(24, 15, 9),
  [Role.BM]: counts(186, 121, 65),
  [Role.BUH]: counts(1240, 835, 405),
  [Role.CENTRALOPS]: counts(3872, 2604, 1268),
  [Role.TC]: counts(97, 88, 9),
  [Role.DMAUL]: counts(11, 7, 4),
  IFA: counts(64, 41, 23),
};

const customerLink = (host = '', query: string) =>
  `http://${host}/customer-service/?d=${encodeURIComponent(btoa(query))}`;

export const home = [
  on(getAccountStatus, ({ user }) => ok({ data: { status: isClosed(user) ? '1' : '0' } })),
  on(getHomepage, ({ user }) => ok({ data: homepageOf(user) })),
  on(getLeadCounts, ({ user }) =>
    ok({
      leads: [user.user_status === DmaStatus.ACTIVE ? countsByRole[user.roleType[0] ?? ''] : counts(0, 0, 0)],
      video_link: '/sandbox/pages/how-to-add-leads',
    }),
  ),
  on(getSocialLinks, () =>
    ok({
      data: [
        Object.fromEntries(
          ['facebook', 'twitter', 'linkedin', 'youtube', 'instagram'].map(name => [name, `/sandbox/pages/${name}`]),
        ),
      ],
    }),
  ),
  on(getLoyaltyPoints, () => ok({ data_res: { available_points: 1250 } })),
  on(getRewardsLink, () => ok({ url: '/sandbox/pages/rewards' })),
  on(getTrainingLink, () => ok({ url: '/sandbox/pages/training-sessions' })),
  on(signFileUrl, ({ body }) => ok({ url: body.url })),
  on(getLeadFlowUrl, ({ user, headers }) => ok({ url: customerLink(headers.host, `agent_id=${user.id}`) })),
  on(registerSharedLink, ({ world, user, headers, body }) => {
    const link = customerLink(headers.host, atob(body.d));
    world.messages.unshift({ to: `Customers of ${user.name}`, text: 'Apply with my link:', link });
    return ok();
  }),
  on(checkDigioPayment, () => ok({ digioPaymentCheck: false })),
  on(startEsign, () => ok({ redirectionUrl: '/sandbox/pages/e-sign' })),
  on(checkEsign, ({ user }) => {
    user.user_status = DmaStatus.ACTIVE;
    return ok();
  }),
  on(getOwnAgreement, () => ok({ presignedUrl: '/sandbox/pages/agreement' })),
];
