/*
 * Pins the exact text of the query's tail, from an empty choice to several cities with a
 * designation.
 */
import { expect, test } from 'vitest';
import { filterQuery } from './consultantFilter';

test('what consultants are narrowed by is encoded, but for what parts one text from the next', () => {
  const of = (citySelection: string[], designationSelection?: string[]) =>
    filterQuery({ citySelection, designationSelection });
  expect(of([])).toBe('');
  expect(of(['Pune', 'New Delhi'], ['Sales & Credit'])).toBe(
    '&city=pune::new%20delhi&designation=sales%20%26%20credit',
  );
  // Lower-casing and swapping each comma gives `baner::pune::fort :: mumbai`. The `::` between
  // blanks then turns back into a comma.
  expect(of(['Baner,Pune', 'Fort , Mumbai'])).toBe('&city=baner::pune::fort%20,%20mumbai');
});
