/*
 * Checks which line of a recognised card, and which digits of an SMS, are taken as the number.
 */
import { expect, test } from 'vitest';
import { codeIn } from './sms';
import { matchDocumentNumber } from './textRecognition';

test('the last line that is wholly a number of the document counts', () => {
  const card = [
    'Govt. of India',
    '2345 6789 0123',
    '1234 5678 9012',
    '5678 9012 3456',
    'VID 5678 9012 3456',
    'ABCPK1234L',
  ];
  // "1234…" fails for its first digit and the VID line for its prefix; of the two matches left,
  // the later wins.
  expect(matchDocumentNumber(card, 'aadhaar')).toBe('5678 9012 3456');
  expect(matchDocumentNumber(card, 'pan')).toBe('ABCPK1234L');
  expect(matchDocumentNumber(['IFSC HDFC0001234', 'HDFC0001234'], 'cheque')).toBe('HDFC0001234');
  // "constructor" finds nothing because the patterns are looked up in a Map, not on an object with
  // inherited keys.
  for (const kind of ['cheque', 'gst', 'constructor']) expect(matchDocumentNumber(card, kind)).toBeUndefined();
  expect(matchDocumentNumber(undefined, 'pan')).toBeUndefined();
});

test('an OTP is found in its SMS, beside longer numbers and the hash of the app', () => {
  expect(codeIn('Your OTP is 4821. Valid for 10 minutes, call 9876500001. FA+9qCX1234', 4)).toBe('4821');
  expect(codeIn('OTP:482193', 6)).toBe('482193');
  expect(codeIn('No code here', 4)).toBeUndefined();
});
