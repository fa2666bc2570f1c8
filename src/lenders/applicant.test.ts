/*
 * Checks what the income field makes of the lead's income at the start, and whether the result
 * passes the field's own rules.
 */
import { expect, test } from 'vitest';
import { checkFields } from '../core/form/checkFields';
import { startValues } from '../core/form/field';
import { incomeField } from './applicant';

// A number loses its fraction and stays a number, a text loses commas and decimals and stays a
// text. Zero and a missing income are shown but don't pass.
test.each([
  [85000, 85000, true],
  [42000.5, 42000, true],
  // A text that is a number can stay as it is.
  ['85,000.00', '85000', true],
  [0, 0, false],
  [undefined, undefined, false],
])('an income that the lead has as %o is one of %o', (known, shown, isRight) => {
  const field = incomeField({ net_monthly_income: known });
  const values = startValues([field], { net_monthly_income: known });
  expect(values).toEqual({ net_monthly_income: shown });
  expect(!Object.keys(checkFields([field], values)).length).toBe(isRight);
});
