/*
 * Lists the insurance screens, each with the import that loads it, the guard before it and, where
 * needed, a wrapper and the screens that follow. An application runs from the first details
 * through insurers and consent to its documents and the coordinator's review. The screens for
 * working leads, the customer's own consent pages and the closing messages stand beside that road.
 */
import { LeadsBegun } from '../ui/parts/leads/LeadInHand';
import type { Routes } from '../ui/screens/route';
import { WholeLink } from './consent/WholeLink';
import { WithApplication, WithNewLead } from './WithApplication';

/**
 * The keys are names that other code goes by: routeByApplicationStatus picks 'ifaApplication' or
 * 'proposalReview' by status, so a key can't be renamed here alone. `satisfies` checks the table
 * against Routes and still keeps its exact keys.
 */
export const insuranceRoutes = {
  // A lead begins
  insuranceManagerSelection: {
    // Each screen sits behind a function with a dynamic import, so its module is loaded when the
    // function is called and not along with this table.
    screen: () => import('./create/InsuranceManagerSelectionScreen'),
    guard: 'servers',
    forCustomers: true,
    next: ['insuranceApplicationBasicDetails', 'ifaApplication'],
  },
  insuranceApplicationBasicDetails: {
    // No server knows the lead at this point, hence WithNewLead where later steps have
    // WithApplication.
    screen: () => import('./create/InsuranceApplicationBasicDetailsScreen'),
    guard: 'servers',
    forCustomers: true,
    wrap: WithNewLead,
  },
  // What insurers want to know
  ifaApplication: {
    screen: () => import('./editor/IfaApplicationScreen'),
    guard: 'servers',
    forCustomers: true,
    exact: true,
    below: '/ifainsurance/tabs',
    wrap: WithApplication,
    next: ['insurerSelection'],
  },
  dmaCoordApplication: {
    // Built like ifaApplication, but without forCustomers: this is the coordinator's side, reached
    // from proposalReview.
    screen: () => import('./editor/DmaCoordApplicationScreen'),
    guard: 'servers',
    exact: true,
    below: '/dmacoordinsurance/tabs',
    wrap: WithApplication,
  },
  // Single pages of an application
  personDetailsTabs: {
    // Has tabs below it like the two screens above, but no WithApplication around it.
    screen: () => import('./editor/PersonDetailsTabs'),
    guard: 'servers',
    exact: true,
    below: '/insurance/tabs',
  },
  insuranceDocumentDetailsForm: {
    screen: () => import('./editor/InsuranceDocumentDetailsForm'),
    guard: 'servers',
    exact: true,
  },
  floaterFamilyList: { screen: () => import('./editor/FloaterFamilyList'), guard: 'servers', forCustomers: true },
  floaterFamilyMember: {
    screen: () => import('./editor/FloaterFamilyMemberScreen'),
    guard: 'servers',
    forCustomers: true,
  },
  // To the insurers, with the customer's consent
  insurerSelection: {
    screen: () => import('./insurers/InsurerSelectionScreen'),
    guard: 'servers',
    forCustomers: true,
    wrap: WithApplication,
    next: ['selectedInsurers'],
  },
  selectedInsurers: {
    screen: () => import('./insurers/SelectedInsurersScreen'),
    guard: 'servers',
    forCustomers: true,
    wrap: WithApplication,
    next: ['shareConsent'],
  },
  shareConsent: {
    // The road forks here: the customer's approval is waited for, or a code is entered. Both ways
    // meet again at insuranceDocumentUpload.
    screen: () => import('./consent/ShareConsentScreen'),
    guard: 'servers',
    forCustomers: true,
    wrap: WithApplication,
    next: ['customerApprovalWait', 'insurerOtpVerification'],
  },
  customerApprovalWait: {
    screen: () => import('./consent/CustomerApprovalWaitScreen'),
    guard: 'servers',
    forCustomers: true,
    wrap: WithApplication,
    next: ['insuranceDocumentUpload'],
  },
  insurerOtpVerification: {
    screen: () => import('./consent/InsurerOtpVerificationScreen'),
    guard: 'servers',
    forCustomers: true,
    wrap: WithApplication,
    next: ['insuranceDocumentUpload'],
  },
  // The customer himself, by a link
  insuranceConsentTerms: {
    // The three consent pages are the only ones with the guard 'open', as the customer comes by a
    // link. WholeLink wraps the first two, but not the success page.
    screen: () => import('./consent/InsuranceConsentTermsScreen'),
    guard: 'open',
    wrap: WholeLink,
    next: ['insuranceConsentOtp'],
  },
  insuranceConsentOtp: {
    screen: () => import('./consent/InsuranceConsentOtpScreen'),
    guard: 'open',
    wrap: WholeLink,
    next: ['insuranceConsentSuccess'],
  },
  insuranceConsentSuccess: { screen: () => import('./consent/InsuranceConsentSuccessScreen'), guard: 'open' },
  // On to the coordinator, who decides
  insuranceDocumentUpload: {
    // Reached from consent, and also by pathByStatus when an application is already allocated but
    // some of its policies are not: the rest of the move is finished here.
    screen: () => import('./editor/InsuranceDocumentUploadScreen'),
    guard: 'servers',
    forCustomers: true,
    exact: true,
    below: '/docuploadMain/tabs',
    wrap: WithApplication,
    next: ['insuranceMessage'],
  },
  proposalReview: {
    // Where pathByStatus leads a coordinator whose application is allocated to him. It has no
    // forCustomers, unlike the steps before it.
    screen: () => import('./insurers/ProposalReviewScreen'),
    guard: 'servers',
    wrap: WithApplication,
    next: ['dmaCoordApplication', 'insuranceMessage'],
  },
  // Working a lead
  insuranceLeadList: {
    screen: () => import('./leads/InsuranceLeadListScreen'),
    guard: 'servers',
    next: ['insuranceLeadDetails'],
  },
  insuranceLeadFilters: { screen: () => import('./leads/InsuranceLeadFiltersScreen'), guard: 'servers' },
  insuranceLeadDetails: {
    // A change of stage starts from here. `next` is no full list of ways out: welcomeStatusCall
    // goes to the leads and names none.
    screen: () => import('./leads/InsuranceLeadDetailsScreen'),
    guard: 'servers',
    next: ['insuranceUpdateStage', 'insuranceMessage'],
  },
  insuranceLeadProfile: { screen: () => import('./leads/InsuranceLeadProfileScreen'), guard: 'servers' },
  insuranceLeadComments: { screen: () => import('./leads/InsuranceLeadCommentsScreen'), guard: 'servers' },
  insuranceLeadActivities: { screen: () => import('./leads/InsuranceLeadActivitiesScreen'), guard: 'servers' },
  insuranceUpdateStage: { screen: () => import('./leads/InsuranceUpdateStageScreen'), guard: 'servers' },
  policyDetails: { screen: () => import('./leads/PolicyDetailsScreen'), guard: 'servers' },
  // Leads that are still worked in the CRM
  insuranceLeadSteps: {
    // The only screen here with the guard 'auth'. Its next screen, lenderSelection, is not a key
    // of this table.
    screen: () => import('./crmSteps/InsuranceLeadStepsScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: LeadsBegun,
    next: ['lenderSelection'],
  },
  // What was done
  insuranceMessage: { screen: () => import('./messages/InsuranceMessageScreen'), guard: 'servers', forCustomers: true },
  notificationMessage: { screen: () => import('./messages/NotificationMessageScreen'), guard: 'servers' },
  welcomeStatusCall: { screen: () => import('./messages/WelcomeStatusCallScreen'), guard: 'servers' },
} satisfies Routes;
