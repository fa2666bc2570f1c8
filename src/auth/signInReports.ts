/*
 * Reports the login page and a verified OTP together with the install referrer. Both reports wait
 * for the referrer first and then choose the kind of hit by whether the app runs in its shell:
 * screen views inside, page views or events outside.
 */
import { installReferrer } from '../core/device/installReferrer';
import { inShell } from '../core/device/shell';
import { paths } from '../core/paths';
import { reportHit } from '../core/reports/webAnalytics';
import { settings } from '../core/settings';

// Tells the web statistics which advertisement brought the people who install the app and sign in.

const version = { appVersion: settings.APP_VERSION };

/**
 * A failure is logged and turns into undefined, so callers need no catch of their own but must
 * test the result.
 */
const findReferrer = () =>
  installReferrer().catch(failure => console.error('The install referrer is not known:', failure));

const reportReferrer = (eventCategory: string, eventLabel?: string, more = {}) =>
  reportHit({ hitType: 'event', eventCategory, eventAction: 'Referrer', eventLabel, ...more });

const reportScreen = (screenName: string, screenClass: string, eventLabel?: string) =>
  reportHit({ hitType: 'screenview', screenName, screenClass, eventLabel, ...version });

/**
 * The page view goes out before the wait, so a slow referrer does not hold it up. In the shell the
 * screen view comes last and is sent even without a referrer, with an undefined label.
 */
export async function reportLoginPage() {
  if (!inShell()) reportHit({ hitType: 'pageview', page: paths.login, title: 'Login Page' });
  const found = await findReferrer();
  if (found) reportReferrer('Installation', found.referrer, inShell() ? version : {});
  if (inShell()) reportScreen('Login Screen', 'LoginScreen', found?.referrer);
}

/**
 * Unlike the login page, this reports nothing at all when no referrer is found.
 */
export async function reportVerifiedOtp() {
  const found = await findReferrer();
  if (!found) return;
  if (inShell()) reportScreen('OTP Screen', 'OtpVerified', found.referrer);
  else reportReferrer('OTP Verification', found.referrer);
}
