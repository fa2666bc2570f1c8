/*
 * Describes the pages of sign-in and registration as data: how each one is loaded, which guard it
 * stands behind and which pages may follow. Most screens are functions around a dynamic import, so
 * their code is fetched when that function is called. The two language routes share one component
 * that is imported directly.
 */
import type { Routes } from '../ui/screens/route';
import ChooseLanguageScreen from './ChooseLanguageScreen';

/**
 * `satisfies` checks the table against `Routes` and still keeps the exact route names in its type,
 * which an annotation would widen.
 */
export const authRoutes = {
  // What a first start shows travels with the first script.
  chooseLanguage: { screen: { now: ChooseLanguageScreen }, guard: 'open', next: ['login', 'otpVerification'] },
  changeLanguage: { screen: { now: ChooseLanguageScreen }, guard: 'auth' },
  gettingStarted: { screen: () => import('./GettingStartedScreen'), guard: 'open', next: ['login'] },
  login: { screen: () => import('./MobileLoginScreen'), guard: 'open', next: ['otpVerification'] },
  otpVerification: {
    screen: () => import('./OtpVerificationScreen'),
    guard: 'open',
    next: ['home', 'registerYourself'],
  },
  registerYourself: {
    // The two followers are the ways `checkPan` parts: a firm goes to `firmInfo`, anybody else to
    // `addYourDetails`.
    screen: () => import('./registration/RegisterYourselfScreen'),
    guard: 'auth',
    next: ['addYourDetails', 'firmInfo'],
  },
  addYourDetails: {
    screen: () => import('./registration/AddYourDetailsScreen'),
    guard: 'auth',
    next: ['termsConditions', 'partnerSoftCode'],
  },
  firmInfo: { screen: () => import('./registration/FirmInfoScreen'), guard: 'auth', next: ['contactPerson'] },
  contactPerson: {
    // A firm's way takes one page more than an individual's, and from here both have the same
    // followers.
    screen: () => import('./registration/ContactPersonScreen'),
    guard: 'auth',
    next: ['termsConditions', 'partnerSoftCode'],
  },
  termsConditions: { screen: () => import('./registration/TermsConditionsScreen'), guard: 'open' },
  partnerSoftCode: { screen: () => import('./registration/PartnerSoftCodeScreen'), guard: 'auth' },
  privacyPolicy: { screen: () => import('./PrivacyPolicyScreen'), guard: 'open' },
  addMobile: { screen: () => import('./AddMobileScreen'), guard: 'guest' },
  grantPermission: { screen: () => import('./GrantPermissionScreen'), guard: 'guest' },
} satisfies Routes;
