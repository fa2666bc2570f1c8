/*
 * Checks how dates, ages, amounts, mobile numbers, e-mail addresses and comments are turned into
 * text, with cases written out as input and result. The date tests stub the time zone and the
 * clock, which the hook below resets after each test, as they would otherwise leak into the tests
 * that follow.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { base64Decode, base64Encode } from './base64';
import { ageInYears, formatDate } from './dates';
import { digitsOfMobile } from './mobile';
import { formatCompactNumber, formatIndianNumber, formatNumber, plainNumber } from './numbers';
import { asTyped, escapeHtml, maskEmail } from './words';

afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

test('dates by mask, in the time of the device', () => {
  vi.stubEnv('TZ', 'Asia/Kolkata');
  const time = new Date('2023-03-05T14:07:09+05:30');
  const masks = {
    'yyyy-mm-dd': '2023-03-05',
    'dd mmm yyyy': '05 Mar 2023',
    'mmmm dd, yyyy': 'March 05, 2023',
    'dd:mm:yyyy HH:MM:ss': '05:03:2023 14:07:09',
    'hh:MM TT': '02:07 PM',
    'dS mmmm yyyy h:MM TT': '5th March 2023 2:07 PM',
    "UTC:yyyy-mm-dd'T'HH:MM:ss'.969Z'": '2023-03-05T08:37:09.969Z',
  };
  for (const [mask, text] of Object.entries(masks)) expect(formatDate(time, mask)).toBe(text);
  // 11 to 13 end in 1 to 3 and still take 'th', unlike 21 to 23.
  const days = [1, 2, 3, 4, 11, 12, 13, 21, 22, 23].map(day => formatDate(new Date(2023, 0, day), 'dS'));
  expect(days.join(' ')).toBe('1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd');
  expect(formatDate(new Date(2023, 0, 1), 'h:MM TT')).toBe('12:00 AM');
  // null needs its own care in `formatDate`: `new Date(null)` would be the first day of 1970, not
  // an invalid date.
  for (const none of [undefined, null, '', 'soon']) expect(formatDate(none, 'yyyy')).toBeUndefined();
});

test('an age is counted in India, whatever the device believes', () => {
  vi.useFakeTimers();
  for (const zone of ['America/Los_Angeles', 'Asia/Kolkata', 'Pacific/Auckland']) {
    vi.stubEnv('TZ', zone);
    // Half past midnight on 5 March in India, still 4 March in London.
    vi.setSystemTime('2024-03-04T19:00:00Z');
    expect(formatDate('2006-03-05', 'dd/mm/yyyy')).toBe('05/03/2006');
    expect(ageInYears('2006-03-05')).toBe(18);
    // The birthday is tomorrow in India: 2024 - 2006 is 18, but '03-05' sorts before '03-06', so
    // one year comes off.
    expect(ageInYears('2006-03-06')).toBe(17);
    // 18:30 in UTC is midnight in India, so this moment already belongs to 5 March.
    expect(ageInYears('2006-03-04T18:30:00.000Z')).toBe(18);
    // Now it is 23:30 on 4 March in India, so the birthday has not begun.
    vi.setSystemTime('2024-03-04T18:00:00Z');
    expect(ageInYears('2006-03-05')).toBe(17);
  }
  expect(ageInYears('')).toBeNaN();
});

test('amounts in Indian grouping', () => {
  expect([1234567.8914, '1234567', null].map(formatIndianNumber)).toEqual(['12,34,567.891', '1234567', undefined]);
  expect(['12,34,567.00', '1,234,567', '1,250.5', '85000.00 '].map(plainNumber)).toEqual([
    '1234567',
    '1234567',
    '1250.5',
    '85000',
  ]);
  // Commas go only where they group the digits properly; in '12,15' and '5,00,00' they do not, so
  // these come back untouched, and the number stays a number.
  const others = [85000, '', '12,15', '5,00,00', '10 lakh', '1.2.3', null];
  expect(others.map(plainNumber)).toEqual(others);
  expect(['1234567', undefined, 'x'].map(value => formatNumber(value))).toEqual(['12,34,567', '0', 'NaN']);
  expect([123456, '999.9', 'x'].map(formatCompactNumber)).toEqual(['1,23,000', '999', 'NaN']);
});

test('a mobile number loses its country code, never its own digits', () => {
  // A prefix goes only if ten digits remain: '91987654321' would be left with nine, and
  // '9198765432' has just ten to begin with, so both keep their 91.
  const cases = {
    '+91 98765 43210': '9876543210',
    '098765-43210': '9876543210',
    '0091 9876543210': '9876543210',
    '9198765432': '9198765432',
    '91987654321': '91987654321',
    '98a': '98',
  };
  for (const [typed, kept] of Object.entries(cases)) expect(digitsOfMobile(typed)).toBe(kept);
});

test('e-mail addresses are masked, any script survives Base64', () => {
  const masked = { 'asha@x.in': 'as****@x.in', 'a@x.in': 'a****@x.in', '@x.in': '@x.in', asha: 'asha' };
  for (const [email, text] of Object.entries(masked)) expect(maskEmail(email)).toBe(text);
  expect(base64Decode(base64Encode('{"नाम":"आशा ₹"}'))).toBe('{"नाम":"आशा ₹"}');
});

test('a comment reads as it was typed, whatever stands in it', () => {
  // The typed text may hold entities itself, so undoing the escape must take off one layer and no
  // more.
  for (const typed of ['a < b & c', '&lt;b&gt;', 'R&D &amp;lt;']) expect(asTyped(escapeHtml(typed))).toBe(typed);
  expect(asTyped(undefined)).toBe('');
});
