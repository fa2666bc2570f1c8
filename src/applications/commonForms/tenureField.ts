/*
 * Makes the field for the requested tenure in months, limited to three digits.
 */
import { textField } from '../../core/form/blocks/text';
import { maxLength, type Rule } from '../../core/form/rules';

/**
 * Rules of the caller are added after the length limit.
 */
export const tenureField = (...more: Rule[]) =>
  textField('req_tenure', 'Requested Tenure (In Months) *', {
    kind: 'number',
    missing: 'Requested Tenure is Required',
    formats: [maxLength(3, 'Requested Tenure should be 3 Digits'), ...more],
    emptied: 'wrong',
  });
