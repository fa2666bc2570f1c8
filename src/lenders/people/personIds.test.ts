/*
 * Tests that co-applicants keep their ids while the list changes and the form is opened again, and
 * whose list counts after a save. The first test runs on the real store, so it opens a lead and
 * selects a lender before any record is written. Its steps build on each other, as ids kept at one
 * opening are taken up at the next.
 */
import { expect, test } from 'vitest';
import { openLead, setLenderSpecificDetails, setSelectedLender } from '../../core/store/lead';
import { store } from '../../core/store/store';
import { aboutNow } from '../lenderForm';
import { changePeople, pageName, takeUpPeople, withSentPeople } from './personIds';

test('whoever is taken away takes nothing of the others along, and new people get nothing of the last ones', () => {
  const open = (...names: string[]) => {
    const co_applicant = names.map(first_name => ({ first_name }));
    store.dispatch(setLenderSpecificDetails({ step: 'step1', lender_spf_details: { co_applicant } }));
    takeUpPeople();
  };
  const people = () => aboutNow().saved.co_applicant;
  const pageOf = (person: number) => pageName('step1', { person, page: 0 });
  store.dispatch(openLead({ leadId: 7 }));
  store.dispatch(setSelectedLender([{ id: 89 }]));

  open('Meena', 'Ravi', 'Kiran');
  const kiran = pageOf(2);
  changePeople(ids => ids.filter((_, at) => at !== 1));
  expect(pageOf(1)).toBe(kiran);
  // Nothing was saved: the lender still has all three.
  open('Meena', 'Ravi', 'Kiran');
  expect(people()).toEqual([{ first_name: 'Meena' }, { first_name: 'Kiran' }]);
  expect(pageOf(1)).toBe(kiran);

  // Three people as before, but the names differ, so the kept ids are dropped and even Kiran gets
  // a new one.
  open('Meena', 'Kiran', 'Asha');
  expect(people()).toHaveLength(3);
  expect([0, 1, 2].map(pageOf)).not.toContain(kiran);
});

// The replies carry an `id` that was not sent, which shows whose list came back. Capitals don't
// count when names are compared.
test.each([
  ['the lender adds to what he got', ['MEENA', 'Ravi'], true],
  ['he lists them in another order', ['Ravi', 'Meena'], false],
  ['he leaves one out', ['Meena'], false],
])('each stays in his place: %s', (_, names, isTaken) => {
  const sent = { firm: 'A', co_applicant: [{ first_name: 'Meena' }, { first_name: 'Ravi' }] };
  const co_applicant = names.map(first_name => ({ first_name, id: 7 }));
  const stored = { lender_spf_details: { firm: 'B', co_applicant } };
  for (const reply of [{ data: stored }, { body: stored }])
    expect(withSentPeople({ status: true, ...reply }, sent).lender_spf_details).toEqual({
      firm: 'B',
      co_applicant: isTaken ? co_applicant : sent.co_applicant,
    });
});
