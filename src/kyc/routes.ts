/*
 * Ties each KYC route to a screen that is loaded on demand, behind the same guard. Where a screen
 * works on one chosen partner, `PartnerInHand` is wrapped round it. `next` need not name every way
 * on: `dmaVerifySteps` leads to the e-franking screens, too.
 */
import { PartnerInHand } from '../ui/parts/partners/PartnerInHand';
import type { Routes } from '../ui/screens/route';

/**
 * `satisfies` checks the table against `Routes` and still keeps its own precise keys.
 */
export const kycRoutes = {
  kycWizard: { screen: () => import('./wizard/KycWizardScreen'), guard: 'auth', next: ['customSuccess'] },
  agreement: { screen: () => import('./agreement/AgreementScreen'), guard: 'auth', next: ['esignType'] },
  esignType: { screen: () => import('./agreement/EsignTypeScreen'), guard: 'auth', next: ['paymentDetails'] },
  eFrankingInitiate: {
    screen: () => import('./agreement/EFrankingInitiateScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
    next: ['eFrankingSend'],
  },
  eFrankingSend: {
    screen: () => import('./agreement/EFrankingSendScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
    next: ['teamList'],
  },
  dmaVerificationList: {
    // Unwrapped, because a partner is picked only here.
    screen: () => import('./verification/DmaVerificationListScreen'),
    guard: 'auth',
    next: ['dmaVerifySteps'],
  },
  dmaVerifySteps: {
    screen: () => import('./verification/DmaVerifyStepsScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
    next: ['dmaVerificationStatus'],
  },
  dmaVerificationStatus: {
    screen: () => import('./verification/DmaVerificationStatusScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
    next: ['dmaVerificationReview'],
  },
  dmaVerificationReview: {
    // Has no `next`: its last tab leads back to the status screen.
    screen: () => import('./verification/DmaVerificationReviewScreen'),
    guard: 'auth',
    wrap: PartnerInHand,
  },
} satisfies Routes;
