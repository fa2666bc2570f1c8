/*
 * Composes an invitation with the store address and hands it to the device's sharing inside the
 * app's shell. In a browser the text goes unused and the listing opens instead.
 */
import { openOutside } from '../device/browser';
import { shareContent } from '../device/share';
import { inShell } from '../device/shell';
import { settings } from '../settings';

/**
 * Built once, when the module loads. The joint is a line break and a tab, so all lines but the
 * first start indented.
 */
const invitation = [
  'Hi! ',
  '',
  'Greetings from Vantisel!',
  '',
  'Become an Independent Financial Advisor & start earning 50K+ every month. ',
  '',
  "What's in it for you!",
  '☑ Sell Financial Products, all from One Platform',
  '☑ Access to Credit Report',
  '☑ Check Loan Eligibility. Instantly!',
  '☑ Track Your Leads Effectively',
  '☑ Access Your Data. Anytime! Anywhere! ',
  '',
  'Download Now & Start Earning!',
  '',
  `Register here: ${settings.APP_STORE_LISTING_URL}`,
  '',
  'Regards,',
  'Vantisel Team',
  '',
].join('\n\t');

/** Invites others to become partners. A browser shows where the app is to be had. */
export const shareApp = () =>
  inShell()
    ? shareContent({ title: 'Vantisel: Loans & Insurance', text: invitation })
    : openOutside(settings.APP_STORE_LISTING_URL);
