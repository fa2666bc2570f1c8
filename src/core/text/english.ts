/*
 * Gives the English wording for those keys that are not shown as they stand, and builds the links
 * inside it. The `tnc` text is HTML, so it has to be shown as markup, and it is put together once,
 * when this module loads, from the addresses that `settings` holds at that moment.
 */
import { settings } from '../settings';

/**
 * Both values go into the markup as they stand, so they must be fit for HTML already. `noopener`
 * keeps the opened page from reaching the app's window.
 */
export const link = (address: string, title: string) =>
  `<a href="${address}" target="_blank" rel="noopener">${title}</a>`;

/** Keys whose English display differs from the key itself. */
export const english: Record<string, string> = {
  Pincode: 'Pin Code',
  'Send Mail': 'Send Email',
  'Upload a file': 'Upload Document',
  'Take a photo': 'Take Photo',
  'On-time Payments': 'On-time payments',
  'Loan EMI Calculator\n': 'Loan EMI Calculator',
  'Easily calculate monthly\nEMIs for loans': 'Easily calculate monthly EMIs for loans',
  'Save and Continue': 'Save And Continue',
  'Current Address 1': 'Current address 1',
  'Current Address 2': 'Current address 2',
  'Current Address 3': 'Current address 3',
  'Office Address 1': 'Office address 1',
  'Office Address 2': 'Office address 2',
  'Office Address 3': 'Office address 3',
  'Business Address': 'Business address',
  'Requested Tenure (In Months)': 'Requested Tenure (In months)',
  'should be 6 Digits': 'Should be 6 Digits',
  'To update status to any different stage please use bulk status upload':
    'To update status to any different stage please use bulk status upload.',
  'You now have access to ': 'You now have access to',
  tnc: [
    `I have read and agree to ${link(settings.PRIVACY_POLICY_URL, 'Privacy Policy')}`,
    `and ${link(settings.TERMS_OF_USE_URL, 'Terms of Use')}`,
    'By submitting this, I hereby authorize Quillmere to do all of the following:<br><br>',
    'to collect my details and to share them with its lending partners, as far as needed to provide the services that I ask for.',
  ].join(' '),
};
