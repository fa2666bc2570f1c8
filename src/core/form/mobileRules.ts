import { Regex } from '../tables/patterns';
import { exactLength, matches, required } from './rules';

/** Of most mobile fields. */
export const mobileRules = [
  exactLength(10, 'Mobile No. Should Be 10 Digits.'),
  required('Mobile is Required.'),
  matches(Regex.INDIAN_MOBILE_NUMBERS, 'Please Enter a valid Mobile No.'),
];
