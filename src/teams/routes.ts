/*
 * Maps each route name of the teams area to a function that imports its screen, a `guard` and,
 * where given, a `wrap` component and the names of routes that come `next`. A screen's module is
 * requested when its `screen` function is called, whereas PartnerInHand is imported together with
 * the table. That component is the one `wrap` in use: on the routes of a single partner, on those
 * of payouts and on `blacklistedDmaInfo`. `teams` alone has the guard 'servers', the others have
 * 'auth'.
 */
import { PartnerInHand } from '../ui/parts/partners/PartnerInHand';
import type { Routes } from '../ui/screens/route';

/**
 * `satisfies` checks each entry against Routes but keeps the exact keys, which an annotation with
 * that type could widen. Whoever renames a key must also rename it in the `next` lists:
 * `teamList`, for one, stands in those of `teams` and `addProposedPayout`.
 */
export const teamsRoutes = {
  // The tab and its lists
  teams: { screen: () => import('./dashboard/TeamsScreen'), guard: 'servers', next: ['teamList'] },
  centralOpsTeamsPanel: { screen: () => import('./dashboard/CentralOpsTeamsScreen'), guard: 'auth' },
  teamList: { screen: () => import('./lists/TeamListScreen'), guard: 'auth', next: ['dmaDetails'] },
  dmaTeamFilter: { screen: () => import('./lists/DmaTeamFilterScreen'), guard: 'auth' },
  // One partner
  dmaDetails: {
    // Each `next` names the following step alone, not the whole way: `teamList` names this route,
    // this one `dmaUpdateStage`, and that one `dmaCloseDisposition`.
    screen: () => import('./partner/DmaDetailsScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
    next: ['dmaUpdateStage'],
  },
  dmaAbout: { screen: () => import('./partner/DmaAboutScreen'), guard: 'auth', wrap: PartnerInHand },
  requiredUpdateDetails: {
    screen: () => import('./partner/RequiredUpdateDetailsScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
  },
  dmaUpdateDetails: { screen: () => import('./partner/DmaUpdateDetailsScreen'), guard: 'auth', wrap: PartnerInHand },
  dmaUpdateStage: {
    screen: () => import('./partner/DmaUpdateStageScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
    next: ['dmaCloseDisposition'],
  },
  dmaCloseDisposition: {
    screen: () => import('./partner/DmaCloseDispositionScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
  },
  // Payouts
  addProposedPayout: {
    screen: () => import('./payout/AddProposedPayoutScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
    next: ['teamList'],
  },
  proposedPayoutReview: {
    screen: () => import('./payout/ProposedPayoutReviewScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
  },
  proposedPayoutInfo: { screen: () => import('./payout/ProposedPayoutInfoScreen'), guard: 'auth', wrap: PartnerInHand },
  manageManagerPayout: {
    screen: () => import('./payout/ManageManagerPayoutScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
    next: ['addUpdateManagerPayout'],
  },
  addUpdateManagerPayout: {
    screen: () => import('./payout/AddUpdateManagerPayoutScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
  },
  // Approved partners, for central operations
  approvedDmaInfo: {
    screen: () => import('./partner/ApprovedDmaInfoScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
    next: ['approvedDmaAbout', 'approvedDmaPayout'],
  },
  approvedDmaAbout: { screen: () => import('./partner/ApprovedDmaAboutScreen'), guard: 'auth', wrap: PartnerInHand },
  approvedDmaPayout: { screen: () => import('./payout/ApprovedDmaPayoutScreen'), guard: 'auth', wrap: PartnerInHand },
  // Adding and inviting
  inviteDma: { screen: () => import('./adding/InviteDmaScreen'), guard: 'auth', next: ['customSuccess'] },
  addDma: { screen: () => import('./adding/AddDmaScreen'), guard: 'auth', next: ['verifyDmaOtp'] },
  verifyDmaOtp: {
    // Two ways lead on from here. `registerYourself` is no key of this table, as `customSuccess`
    // is none either, so a `next` may point beyond the teams area.
    screen: () => import('./adding/VerifyDmaOtpScreen'),
    guard: 'auth',
    next: ['registerYourself', 'blacklistedDmaApproval'],
  },
  blacklistedDmaApproval: { screen: () => import('./adding/BlacklistedDmaApprovalScreen'), guard: 'auth' },
  blacklistedDmaInfo: { screen: () => import('./adding/BlacklistedDmaInfoScreen'), guard: 'auth', wrap: PartnerInHand },
  outOfServiceableArea: { screen: () => import('./adding/OutOfServiceableAreaScreen'), guard: 'auth' },
  teamMemberList: { screen: () => import('./adding/TeamMemberListScreen'), guard: 'auth' },
  inviteeList: { screen: () => import('./adding/InviteeListScreen'), guard: 'auth' },
  inviteTeamMember: { screen: () => import('./adding/InviteTeamMemberScreen'), guard: 'auth', next: ['inviteeList'] },
  inviteEmployee: {
    screen: () => import('./adding/InviteEmployeeScreen'),
    guard: 'auth',
    next: ['inviteEmployeeForm'],
  },
  inviteEmployeeForm: {
    screen: () => import('./adding/InviteEmployeeFormScreen'),
    guard: 'auth',
    next: ['inviteeList'],
  },
} satisfies Routes;
