/*
 * Tests how the record of a form for several people is read, judged and changed, without
 * rendering. A small made-up step covers the general rules, and `dmiHomeLoan` those of a real one.
 * The page functions take the record as `saved` and return a new one, so the tests compare plain
 * objects.
 */
import { expect, test } from 'vitest';
import type { Values } from '../../core/base/values';
import { textField } from '../../core/form/blocks/text';
import { sentValues, startValues } from '../../core/form/field';
import { dmiHomeLoan } from '../dmi/homeLoan';
import { firstWrong, gathered, isLastPage, openPage, type PeopleStep, placesIn, withPage } from './people';

const about = { category: 3, application: {}, lead: {}, user: {}, form: {}, found: {} };
/**
 * Stands for pages on which nothing is typed and unsaved.
 */
const nothing = () => undefined;

const step: PeopleStep = {
  code: 'tata_bl',
  pages: [
    [textField('firm', 'Firm *')],
    [textField('kind', 'Kind *'), textField('other', 'Other *', { when: ({ kind }) => kind === 'Others' })],
  ],
  coPages: [[textField('first_name', 'First Name *')]],
  hasCoApplicants: ({ saved }) => saved.partners === 'Yes',
};

test('everybody has his pages, also one who is wanted and not there yet', () => {
  const saved = { partners: 'Yes', firm: 'A', kind: 'B' };
  // Two pages of the applicant and one of a co-applicant: `partners` asks for one, so at least one
  // is counted though the record has no list.
  expect(placesIn(step, { ...about, saved })).toHaveLength(3);
  expect(isLastPage(step, { ...about, saved }, { page: 1 })).toBe(false);
  expect(isLastPage(step, { ...about, saved: { ...saved, partners: 'No' } }, { page: 1 })).toBe(true);
  expect(firstWrong(step, { ...about, saved }, nothing)).toEqual({ person: 0, page: 0 });
});

test('a page is judged, and handed over, with what is typed there', () => {
  const saved = { partners: 'Yes', firm: 'A', kind: 'B', co_applicant: [{ first_name: 'Meena' }, {}] };
  // Only the second co-applicant, whose saved entry is empty, has something typed. That alone
  // turns his page from wrong to right.
  const typed = ({ person }: { person?: number }) => (person === 1 ? { first_name: { typed: 'Kiran' } } : undefined);
  expect(firstWrong(step, { ...about, saved }, nothing)).toEqual({ person: 1, page: 0 });
  expect(firstWrong(step, { ...about, saved }, typed)).toBeUndefined();
  expect(gathered(step, { ...about, saved }, typed)).toEqual({
    ...saved,
    co_applicant: [{ first_name: 'Meena' }, { first_name: 'Kiran' }],
  });
});

test('what a page no longer shows leaves the record, and nobody else’s answers do', () => {
  const saved = { firm: 'A', kind: 'Others', other: 'Kites', co_applicant: [{ other: 'his' }] };
  // The page has a field for `other` but sends no value, so it goes. `firm` belongs to the first
  // page, and the co-applicant's `other` to another entry, so both stay.
  expect(withPage(step, { ...about, saved }, { page: 1 }, { kind: 'Shop' })).toEqual({
    firm: 'A',
    kind: 'Shop',
    co_applicant: [{ other: 'his' }],
  });
});

test('a home loan keeps its co-applicants while the lead can’t be read, and drops them when it has none', () => {
  const saved = { is_co_applicant: true, branch_id: 2, co_applicant: [{ first_name: 'Meena' }] };
  const savedWith = (found: object) => {
    const known = { ...about, saved, found: { ...found } };
    const { fields, record } = openPage(dmiHomeLoan, known, { page: 0 });
    // Sends what the opened page would send, but with the branch emptied; the saved 2 is still
    // expected afterwards.
    return withPage(
      dmiHomeLoan,
      known,
      { page: 0 },
      { ...sentValues(fields, startValues(fields, record)), branch_id: '' },
    );
  };
  expect(savedWith({})).toMatchObject({ ...saved, validAppFormCount: 2 });
  // Nothing found and a found `false` differ: only the latter says that there is no partner.
  expect(savedWith({ hasPartner: false })).not.toHaveProperty('co_applicant');
});

test('without a property nobody owns one, and what was said of it is asked anew', () => {
  const known = {
    ...about,
    saved: { is_property_identified: true, owner_of_property: true, property_pincode: '411001' },
  };
  const { fields, record } = openPage(dmiHomeLoan, known, { page: 0 });
  const values = startValues(fields, record);
  const box = fields.find(({ name }) => name === 'is_property_identified');
  // `brings` gives the values that change along with the box. They are spread last, to override
  // those the page started with.
  const now: Values = { ...values, is_property_identified: false, ...box?.brings?.(false, values) };
  expect(now.property_pincode).toBeUndefined();
  expect(withPage(dmiHomeLoan, known, { page: 0 }, sentValues(fields, now))).toMatchObject({
    is_property_identified: false,
    owner_of_property: false,
  });
});
