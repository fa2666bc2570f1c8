import type { Routes } from '../ui/screens/route';

export const teamsRoutes = {
  // The tab and its lists
  // One partner
  // Payouts
  addProposedPayout: { screen: () => import('./payout/AddProposedPayoutScreen'), guard: 'auth', next: ['teamList'] },
  proposedPayoutReview: { screen: () => import('./payout/ProposedPayoutReviewScreen'), guard: 'auth' },
  proposedPayoutInfo: { screen: () => import('./payout/ProposedPayoutInfoScreen'), guard: 'auth' },
  manageManagerPayout: {
    screen: () => import('./payout/ManageManagerPayoutScreen'),
    guard: 'auth',
    next: ['addUpdateManagerPayout'],
  },
  addUpdateManagerPayout: { screen: () => import('./payout/AddUpdateManagerPayoutScreen'), guard: 'auth' },
  // Approved partners, for central operations
  approvedDmaInfo: {
    screen: () => import('./approved/ApprovedDmaInfoScreen'),
    guard: 'auth',
    next: ['approvedDmaAbout', 'approvedDmaPayout'],
  },
  approvedDmaAbout: { screen: () => import('./approved/ApprovedDmaAboutScreen'), guard: 'auth' },
  approvedDmaPayout: { screen: () => import('./payout/ApprovedDmaPayoutScreen'), guard: 'auth' },
  // Adding and inviting
  inviteDma: { screen: () => import('./adding/InviteDmaScreen'), guard: 'auth', next: ['customSuccess'] },
  addDma: { screen: () => import('./adding/AddDmaScreen'), guard: 'auth', next: ['verifyDmaOtp'] },
  verifyDmaOtp: {
    screen: () => import('./adding/VerifyDmaOtpScreen'),
    guard: 'auth',
    next: ['registerYourself', 'blacklistedDmaApproval'],
  },
  blacklistedDmaApproval: { screen: () => import('./adding/BlacklistedDmaApprovalScreen'), guard: 'auth' },
  blacklistedDmaInfo: { screen: () => import('./adding/BlacklistedDmaInfoScreen'), guard: 'auth' },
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
