/*
 * Declares the pages on an application's way through its lenders, from choosing them to recording
 * what they paid out. Each entry gives a function that imports its screen when called, a guard
 * and, for many, a component to wrap it and the pages that may follow. `next` refers to pages by
 * key, so renaming an entry means changing the lists that name it. `satisfies` checks the table
 * against Routes while the type keeps its exact keys.
 */
import { ApplicationInHand } from '../ui/parts/leads/ApplicationInHand';
import { LeadInHand, StagesInHand } from '../ui/parts/leads/LeadInHand';
import type { Routes } from '../ui/screens/route';

/**
 * Four routes share this loader, so a change to that screen reaches the personal, business, home
 * and lap pages alike.
 */
const commonFields = () => import('./commonForms/CommonFieldsScreen');

export const applicationsRoutes = {
  // Which lenders get the lead
  lenderSelection: {
    screen: () => import('./lenders/LenderSelectionScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: LeadInHand,
    next: ['selectedLenders'],
  },
  selectedLenders: {
    screen: () => import('./lenders/SelectedLendersScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: LeadInHand,
    next: ['lenderSpecificInfo'],
  },
  lenderSpecificInfo: {
    // SanctionDisbursementScreen comes back here after a login at SELECTION, or after a sanction
    // or payment not begun from the lead's page.
    screen: () => import('./hub/LenderSpecificInfoScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: LeadInHand,
    next: ['bankVisitSite', 'updateLeadStage', 'lenderSpecificFormRouter'],
  },
  // What the lenders made of the lead
  bankVisitSite: {
    screen: () => import('./outcome/BankVisitSiteScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: ApplicationInHand,
    next: ['sanctionDisbursement'],
  },
  sanctionDisbursement: {
    // Both bankVisitSite and disbursementDetails lead here, and the form's back button looks for
    // the nearest of them, or updateLeadStage, behind it.
    screen: () => import('./outcome/SanctionDisbursementScreen'),
    guard: 'auth',
    wrap: ApplicationInHand,
  },
  disbursementDetails: {
    // The page that follows receives the number of payments shown here, which recordPayment needs
    // to notice one added since.
    screen: () => import('./outcome/DisbursementDetailsScreen'),
    guard: 'auth',
    wrap: ApplicationInHand,
    next: ['sanctionDisbursement'],
  },
  closeAndDisposition: {
    // The one entry wrapped in StagesInHand; the other outcome pages take ApplicationInHand.
    screen: () => import('./outcome/CloseAndDispositionScreen'),
    guard: 'auth',
    wrap: StagesInHand,
  },
  // What loans against securities need first
  custodianSelection: {
    // Stands below lenderSelection but comes before it on the way, as `next` shows.
    screen: () => import('./securities/CustodianSelectionScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: LeadInHand,
    next: ['lenderSelection'],
  },
  portfolioStatus: { screen: () => import('./securities/PortfolioStatusScreen'), guard: 'auth' },
  // What all lenders want to know
  personalLoanCommonFields: { screen: commonFields, guard: 'auth', forCustomers: true, wrap: ApplicationInHand },
  businessLoanCommonFields: { screen: commonFields, guard: 'auth', forCustomers: true, wrap: ApplicationInHand },
  homeLoanCommonFields: { screen: commonFields, guard: 'auth', forCustomers: true, wrap: ApplicationInHand },
  lapCommonFields: { screen: commonFields, guard: 'auth', forCustomers: true, wrap: ApplicationInHand },
  // The customer's consent, and who looks after the application at the lender
  lenderOtpVerification: {
    // There are two ways on: by rmSelection, or straight to bankOnlineForm, where rmSelection can
    // lead as well.
    screen: () => import('./confirm/LenderOtpVerificationScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: ApplicationInHand,
    next: ['rmSelection', 'bankOnlineForm'],
  },
  rmSelection: {
    screen: () => import('./confirm/RmSelectionScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: ApplicationInHand,
    next: ['bankOnlineForm', 'lenderSpecificFormRouter'],
  },
  piramalRmSelection: {
    screen: () => import('./confirm/PiramalRmSelectionScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: ApplicationInHand,
  },
  // Forms that the server describes
  bankOnlineForm: {
    // Named as a next page by lenderOtpVerification and rmSelection; it names none itself.
    screen: () => import('./serverForm/BankOnlineFormScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: ApplicationInHand,
  },
  lenderOnlineForm: {
    screen: () => import('./serverForm/LenderOnlineFormScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: ApplicationInHand,
  },
  // Where links lead
  customerServiceEntry: { screen: () => import('./links/CustomerServiceEntryScreen'), guard: 'open' },
  piramalJourneyForm: { screen: () => import('./links/PiramalJourneyFormScreen'), guard: 'open' },
  customerLenderFormLink: { screen: () => import('./links/CustomerLenderFormLink'), guard: 'open' },
} satisfies Routes;
