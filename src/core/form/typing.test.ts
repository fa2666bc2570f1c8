/*
 * Checks what `takeTyped` keeps when a field's text is edited, given the text shown before, the
 * text after the edit and the caret. The cases cover full fields, country codes, Hindi digits and
 * amounts.
 */
import { expect, test } from 'vitest';
import type { Habit } from './habits';
import { takeTyped } from './typing';

/** The bar is the caret: behind what was typed or pasted. */
function type(habits: Habit[], shown: string, typed: string, maxLength?: number) {
  // "987656|43210" becomes the text "98765643210" with the caret at 6. A text without a bar would
  // give -1, so each case needs one.
  return takeTyped({ habits, maxLength }, shown, typed.replace('|', ''), typed.indexOf('|'));
}

test('a full field takes no further key, a whole number in place of the last', () => {
  const mobile = '9876543210';
  // Each key is the text right after the edit, each value what must be left of it. In the second,
  // a 6 typed into the middle makes eleven digits, so the old number stays.
  const cases = {
    '7|9876543210': mobile,
    '987656|43210': mobile,
    '98765432107|': mobile,
    '+91 91234 56780|': '9123456780',
    '98765432109123456780|': '9123456780',
    '9876543299|9876543210': '9876543299',
    '98+91 91234-56780|76543210': '9123456780',
    '987654321|': '987654321',
    '९१२३४ ५६७८०|': '9123456780',
  };
  for (const [typed, kept] of Object.entries(cases)) expect(type(['mobile'], mobile, typed), typed).toBe(kept);
  // With the caret at the end, all of the text counts as typed and is cut to ten. In the next case
  // the caret stands right behind the x, so just the x is refused.
  expect(type(['capitals'], 'ABCPV1234F', 'ABxCPV1234F|', 10)).toBe('ABXCPV1234');
  expect(type(['capitals'], 'ABCPV1234F', 'ABx|CPV1234F', 10)).toBe('ABCPV1234F');
  // A pasted text goes in as far as it fits; what stood behind it stays.
  expect(type([], 'MG Road', 'MG and Ring| Road', 12)).toBe('MG and  Road');
  // A stored text that is too long may shrink.
  expect(type([], 'Sahyadri Foods', 'Sahyadri Food|', 10)).toBe('Sahyadri Food');
});

test('a mobile number that is typed by hand loses its country code with the last digit', () => {
  // Each result is the shown text for the next key, so a mistake at one key carries on to the end.
  const typeByHand = (keys: string) => [...keys].reduce((shown, key) => type(['mobile'], shown, `${shown}${key}|`), '');
  // The first ten digits of "+91 98765 43210" are 9198765432, a full length already, yet the last
  // two must still get in.
  const cases = {
    '+91 98765 43210': '9876543210',
    '+91 98765 432109': '9876543210',
    '098765-43210': '9876543210',
    '0919876543210': '9876543210',
    '९१९८७६५४३२१०': '9876543210',
    // No number begins with 2: this one has no code.
    '91234567801': '9123456780',
  };
  for (const [keys, kept] of Object.entries(cases)) expect(typeByHand(keys), keys).toBe(kept);
});

// The order of the habits matters: `lettersAndDigits` turns १२३४ into 1234 before it drops other
// signs.
test('Hindi digits count in a PAN', () => {
  expect(type(['lettersAndDigits', 'capitals'], '', 'abcpv१२३४f|', 10)).toBe('ABCPV1234F');
});

test('amounts lose their paise, never their size', () => {
  // Paise are cut just where a digit stands before the point: "Rs." keeps its amount, while
  // ".00/-" goes.
  const cases = {
    '45,000.00|': '45000',
    '₹ 45,000.50 |': '45000',
    'Rs. 45,000.00/-|': '45000',
    'Rs.45,000|': '45000',
    '12,50,000.7|': '1250000',
    '12,50,000.755|': '1250000',
    '12,50,000|': '1250000',
  };
  for (const [typed, kept] of Object.entries(cases)) expect(type(['whole'], '', typed), typed).toBe(kept);
  // More digits follow behind the comma, so this point doesn't begin the paise and is dropped
  // alone.
  expect(type(['whole'], '12,50,000', '12,5.|0,000')).toBe('1250000');
});
