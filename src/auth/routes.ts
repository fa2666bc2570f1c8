import type { Routes } from '../ui/screens/route';
import ChooseLanguageScreen from './ChooseLanguageScreen';

export const authRoutes: Routes = {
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
  privacyPolicy: { screen: () => import('./PrivacyPolicyScreen'), guard: 'open' },
  addMobile: { screen: () => import('./AddMobileScreen'), guard: 'guest' },
  grantPermission: { screen: () => import('./GrantPermissionScreen'), guard: 'guest' },
};
