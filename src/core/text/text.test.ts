/*
 * Checks the lookup of texts, the reading of answers and the writing of dates against the real
 * Hindi table, so a changed entry there can fail a case here. The chosen language is shared state
 * of the text module, which is why English is restored after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { formatDate } from './dates';
import { texts } from './hindi';
import { changeLanguage, look, t } from './text';

// Returns the promise, so that the switch is finished before the next test starts.
afterEach(() => changeLanguage('en'));

test('a text without an entry shows as written; stars, capitals and messages need none of their own', async () => {
  await changeLanguage('hi');
  // "Current Pincode should be 6 Digits" is split into a name, which is looked up by itself, and
  // the number 6. "A visit" has no entry and small letters, so its sentence stays English, while
  // "GST" passes as it is.
  const cases = {
    Email: 'ईमेल',
    'Email *': 'ईमेल *',
    'Library card *': 'Library card *',
    '*': '*',
    'SHARE QR CODE': 'QR कोड शेयर करें',
    'Loan Purpose is required.': 'लोन का उद्देश्य ज़रूरी है',
    'PAN is required': 'PAN ज़रूरी है',
    'Current Pincode should be 6 Digits': 'मौजूदा पिन कोड 6 अंकों में डालें',
    'Please Enter Valid Alternate Mobile No.': 'कृपया सही दूसरा मोबाइल नंबर डालें',
    'Upload PAN CARD: The file should be less than 30 MB<br>Accepted formats: PDF':
      'PAN कार्ड अपलोड करें: फ़ाइल 30 MB से छोटी हो<br>सिर्फ़ PDF ली जाती है',
    '12 Months': '12 महीने',
    'A visit is required': 'A visit is required',
    'GST is required': 'GST ज़रूरी है',
    'Net Profit should not be more than Loan Amount': 'शुद्ध मुनाफ़ा: लोन राशि से ज़्यादा न डालें',
    'Application ID: A7710': 'आवेदन आईडी: A7710',
    'Note: Email is required': 'ध्यान दें: ईमेल ज़रूरी है',
    'File size should be less than 2MB<br>PDF files': 'फ़ाइल 2MB से छोटी होनी चाहिए<br>PDF फ़ाइलें',
  };
  expect(Object.keys(cases).map(t)).toEqual(Object.values(cases));
});

test('an answer is read in Hindi where it was chosen, not where it was typed', () => {
  const cases = {
    Male: 'पुरुष',
    'Home Loan, Personal Loan': 'होम लोन, पर्सनल लोन',
    '35 years': '35 साल',
    'Office Email': 'ऑफ़िस का ईमेल',
    'Sharma, Gold Loan': 'Sharma, Gold Loan',
    'Select Homes': 'Select Homes',
    'Enter Email': 'Enter Email',
  };
  // Builds the lookup from the table directly, so the language chosen at the moment plays no part.
  expect(Object.keys(cases).map(look(texts).answer)).toEqual(Object.values(cases));
});

test('dates name their month, and only English counts days', async () => {
  const say = () => ['dS mmmm yyyy', 'dd mmm', 'yyyy-mm-dd'].map(mask => formatDate('2026-03-01', mask));
  expect(say()).toEqual(['1st March 2026', '01 Mar', '2026-03-01']);
  await changeLanguage('hi');
  expect(say()).toEqual(['1 मार्च 2026', '01 मार्च', '2026-03-01']);
});
