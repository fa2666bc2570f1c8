/*
 * Builds a mobile number field that checks length before pattern, so '98' is told about its 10
 * digits; `wrong` changes the pattern's message alone.
 */
import { Regex } from '../../tables/patterns';
import { exactLength, matches } from '../rules';
import { type More, textField } from './text';

export const mobileField = (name: string, label: string, more?: More) =>
  textField(name, label, {
    kind: 'number',
    missing: 'Mobile is Required.',
    formats: [
      exactLength(10, 'Mobile No. Should Be 10 Digits.'),
      matches(Regex.INDIAN_MOBILE_NUMBERS, more?.wrong ?? 'Please Enter a valid Mobile No.'),
    ],
    emptied: 'wrong',
    habits: ['mobile'],
    ...more,
  });
