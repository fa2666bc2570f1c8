/*
 * Checks which city and state `placeOfCode` settles on for a pin code. Each row holds the end of
 * the test's title, the places found, the city and state chosen before, the habits that differ
 * from the default, and the expected place.
 */
import { expect, test } from 'vitest';
import { placeOfCode } from './place';

/**
 * All places share one state, so the state is known even where several cities leave the city open.
 */
const at = (...regions: string[]) => regions.map(Region => ({ Region, State: 'Maharashtra' }));
const none = { city: '', state: '' };
const baner = { city: 'Baner', state: 'Maharashtra' };

test.each([
  ['the only one', at('Pune'), none, {}, { city: 'Pune', state: 'Maharashtra' }],
  ['none of several yet, but their state', at('Pune', 'Baner'), none, {}, { city: '', state: 'Maharashtra' }],
  ['the first of several', at('Pune', 'Baner'), none, { takesFirst: true }, { city: 'Pune', state: 'Maharashtra' }],
  ['the chosen one of several', at('Pune', 'Baner'), baner, { takesFirst: true }, baner],
  ['the stored one as it is written', at('Pune', 'Baner'), { city: 'BANER ' }, {}, { ...baner, city: 'BANER ' }],
  ['the stored one, though the code means others by now', at('Mumbai'), baner, { isStored: true }, baner],
  ['the stored one, though nobody knows the code', [], baner, { isStored: true }, baner],
  ['that of another code no longer', at('Mumbai'), baner, {}, { city: 'Mumbai', state: 'Maharashtra' }],
  ['nothing', [], baner, {}, none],
] as const)('a pin code brings %s', (_, found, chosen, habits, place) => {
  // The row's habits are spread last, so `isStored: true` in a row replaces the default.
  expect(placeOfCode(found, chosen, { isStored: false, ...habits })).toEqual(place);
});
