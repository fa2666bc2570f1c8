/*
 * Lists the screens for credit checks, reports and consent withdrawal, each with the guard it
 * stands behind. The imports sit inside functions, so a screen's code is loaded only when its
 * function is called. Checking with `satisfies` holds the table to the route type and still keeps
 * the exact route names.
 */
import { LeadInHand, LeadsBegun } from '../ui/parts/leads/LeadInHand';
import type { Routes } from '../ui/screens/route';

export const bureauRoutes = {
  // A customer's credit, checked without an application
  checkCreditScore: { screen: () => import('./check/CheckCreditScoreScreen'), guard: 'auth' },
  addBureauScore: { screen: () => import('./check/AddBureauScoreScreen'), guard: 'auth', forCustomers: true },
  bureauOtp: { screen: () => import('./check/BureauOtpScreen'), guard: 'auth', forCustomers: true },
  paymentDetails: { screen: () => import('./payment/PaymentDetailsScreen'), guard: 'auth', forCustomers: true },
  creditReport: { screen: () => import('./report/CreditReportScreen'), guard: 'auth', forCustomers: true },
  // A loan lead's report
  leadBureauReport: {
    screen: () => import('./report/LeadBureauReportScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: LeadInHand,
  },
  reportFactorDetail: {
    screen: () => import('./report/ReportFactorDetailScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: LeadsBegun,
  },
  // Consents to reports, withdrawn: asked for by a partner, confirmed by the customer
  consentWithdrawalInfo: {
    // Names the route that the screen's footer button leads to.
    screen: () => import('./revoke/ConsentWithdrawalInfoScreen'),
    guard: 'auth',
    next: ['bureauConsentRevokeForm'],
  },
  bureauConsentRevokeForm: {
    // The partner's half of the withdrawal is guarded by 'auth', unlike the customer's steps
    // below.
    screen: () => import('./revoke/BureauConsentRevokeFormScreen'),
    guard: 'auth',
    next: ['revokeSuccess'],
  },
  trackRevokeRequest: { screen: () => import('./revoke/TrackRevokeRequestScreen'), guard: 'open' },
  revokeConsentForm: {
    // Open, because the customer arrives by a link that he was sent; the link's id is checked by
    // the screen itself.
    screen: () => import('./revoke/RevokeConsentFormScreen'),
    guard: 'open',
    next: ['revokeOtpVerification'],
  },
  revokeOtpVerification: {
    screen: () => import('./revoke/RevokeOtpVerificationScreen'),
    guard: 'open',
    next: ['revokeSuccess'],
  },
  revokeSuccess: { screen: () => import('./revoke/RevokeSuccessScreen'), guard: 'open' },
} satisfies Routes;
