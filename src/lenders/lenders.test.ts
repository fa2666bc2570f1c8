/*
 * Puts every form of `registry` through the same checks, without a screen: that the sandbox has a
 * lender leading to it, that empty records and half replies break no step, that a resumed draft
 * has what was typed, and that pages for several people bear people who have told nothing. A form
 * is covered as soon as it is registered. The forms are loaded once, and the tests take their
 * steps from `stepsOf`, for one kind of loan after another. One test stands apart and follows
 * dates through a described question.
 */
import { expect, test } from 'vitest';
import { lenders as demoLenders } from '../../sandbox/demo/lenders';
import { getAt, setAt, type Values } from '../core/base/values';
import { type FieldKind, ownNames, sentValues, shownFields, startValues } from '../core/form/field';
import { nextStage } from '../core/tables/lenderRoads';
import { lenderNamed, lenders, lenderWith } from '../core/tables/lenders';
import { ProductCategory } from '../core/tables/products';
import { soughtInVain } from '../testFields';
import type { AnyStep, LenderForm } from './lenderForm';
import type { AnyPeopleStep } from './people/people';
import { firstWrong, openPage, placesIn, withPage } from './people/people';
import { questionField } from './questions';
import { registry } from './registry';

/**
 * Gives two lists, the partner's steps first and then the customer's, empty where there are none.
 * They stay apart because `next` counts within its own list; tests that don't follow `next` join
 * them with `flat`.
 */
const stepsOf = ({ steps, customerSteps = [] }: LenderForm, category: number) =>
  [steps, customerSteps].map(given => (typeof given === 'function' ? given(category) : given));

/**
 * A step that is a component has neither `fields` nor `coPages` to look into, so the checks pass
 * over it.
 */
const isData = (step: object): step is AnyStep => 'fields' in step;
const isForPeople = (step: object): step is AnyPeopleStep => 'coPages' in step;

/**
 * Awaited up here because `test.each` needs the whole list when the tests are declared.
 */
const forms = await Promise.all(
  Object.entries(registry).map(async ([lender, load]) => [lender, (await load()).default] as const),
);

/** What questions go by that only a lender's own answer brings. */
const describedByLenders = ['employerType'];

const about = { application: {}, lead: {}, user: {}, form: {}, saved: {}, found: {} };

test.each(forms)('%s can be tried, and is led to', (lender, form) => {
  const known = demoLenders.filter(({ id }) => lenderWith(id)?.form === lender);
  const ids = lenders.filter(row => row.form === lender).map(({ id }) => id);
  expect(known.length, `sandbox/demo/lenders.ts needs a lender with the id ${ids.join(' or ')}`).toBeGreaterThan(0);
  for (const { name, loans } of known) {
    // The partner's list decides: where it is empty for a kind of loan, the lender has no form
    // there and no road to check.
    const stages = loans
      .filter(category => stepsOf(form, category)[0]?.length)
      .map(category => nextStage(lenderNamed(name), category, 4));
    // One loan that leads to the saved form is enough, but none may lead to "code".
    expect(stages, `"${name}" of the sandbox is known by that name in core/tables/lenders.ts`).toContain('savedForm');
    expect(stages).not.toContain('code');
  }
});

test.each(forms)('%s bears empty records and half replies in every step', async (lender, form) => {
  const codes = lenders.filter(row => row.form === lender).flatMap(row => row.codes);
  for (const category of Object.values(ProductCategory))
    for (const steps of stepsOf(form, category))
      for (const step of steps.filter(isData)) {
        const known = { ...about, category };
        const fields = typeof step.fields === 'function' ? step.fields(known) : step.fields;
        if (step.code) expect(codes, `the codes of ${lender} in core/tables/lenders.ts`).toContain(step.code);
        const names = fields.map(({ name }) => name);
        // Values are kept by name, so two fields of one name would share a single value.
        expect(new Set(names).size).toBe(names.length);
        expect(soughtInVain(fields, describedByLenders)).toEqual([]);
        expect(Object.keys(sentValues(fields, startValues(fields)))).not.toContain('undefined');
        // "step2" is the second step, at index 1 of the same list; a `next` beyond the list's end
        // fails here.
        if (step.next) expect(steps[Number(step.next.replace('step', '')) - 1]).toBeDefined();

        step.sends?.(known, {}, true);
        // The first reply has no `data` at all, the second an empty one. A step that reads on from
        // `data` without `?.` throws on the first.
        for (const reply of [{ status: true }, { status: true, data: {} }]) {
          step.keeps?.(reply, {});
          await step.ends?.(reply, known);
        }
        step.refusal?.({ status: false, error: {} });
      }
});

const typed: readonly FieldKind[] = ['text', 'number', 'decimal', 'amount', 'email', 'pincode'];

test.each(forms)('%s: a draft that is resumed has all that was typed', (_, form) => {
  // Forms that make their fields of the server's questions get two here, so that there is
  // something to type in.
  const found = { questions: ['note', 'pincode'].map(name => ({ name, type: 'text' })) };
  for (const category of Object.values(ProductCategory))
    for (const step of stepsOf(form, category).flat().filter(isData)) {
      // What is handed over by another request has a place outside of the record.
      if (step.draft !== undefined || step.handsOver) continue;
      // Opens the step twice: first with nothing saved, then with what the draft has sent. `saved`
      // is spread after `found`, so typed text wins over what was loaded.
      const open = (saved: Values) => {
        const known = { ...about, category, found, saved };
        const fields = typeof step.fields === 'function' ? step.fields(known) : step.fields;
        return { known, fields, values: startValues(fields, { ...found, ...saved }) };
      };
      const { known, fields, values } = open({});
      const names = shownFields(fields, values).flatMap(field => {
        const { kind, readOnly } = field;
        const isLocked = typeof readOnly === 'function' ? readOnly(values) : readOnly;
        // A known pin code's city may still be chosen.
        return typed.includes(kind) ? ownNames(field).slice(isLocked ? 1 : 0) : [];
      });
      // "7" need not be a valid answer: a draft has to keep half-typed text as well.
      for (const name of names) setAt(values, name, '7');
      const sent = sentValues(fields, values);
      // Where a step sends its own `lender_spf_details`, the draft is judged by these, since they
      // take the place of the plain values.
      const { lender_spf_details = sent } = step.sends?.(known, sent, true) ?? {};
      const resumed = open(lender_spf_details as Values).values;
      // A save may turn "7" into the number 7. `String` lets both pass, so only names whose value
      // was lost or changed are listed.
      expect(names.filter(name => String(getAt(resumed, name)) !== '7')).toEqual([]);
    }
});

// The question's type is "date" each time, but 08/07/1987 is shown as text. Untouched, each value
// has to go back exactly as it came, with its time where it has one.
test.each([
  ['08/07/1987', 'text'],
  ['1987-07-07T18:30:00.000Z', 'date'],
  ['1987-07-08', 'date'],
])('a date goes back as it came: %s', (value, kind) => {
  const field = questionField({ name: 'applicant_dob', type: 'date', value }, true);
  expect(field.kind).toBe(kind);
  expect(sentValues([field], startValues([field]))).toEqual({ applicant_dob: value });
});

test.each(forms)('%s takes nothing from people who have told nothing', async (_, form) => {
  for (const category of Object.values(ProductCategory))
    for (const step of stepsOf(form, category).flat().filter(isForPeople)) {
      // Two co-applicants, one null and one without any values, since a record may have either.
      const saved = { is_co_applicant: true, co_applicant: [null, {}] };
      const known = { ...about, category, saved };
      for (const place of placesIn(step, known)) {
        const { fields, record } = openPage(step, known, place);
        expect(new Set(fields.map(({ name }) => name)).size).toBe(fields.length);
        const next = withPage(step, known, place, sentValues(fields, startValues(fields, record)), true);
        expect(Object.keys(next)).not.toContain('undefined');
      }
      // The search has to stop at the first page, though two people without answers come after it.
      expect(firstWrong(step, known, () => undefined)).toEqual({ page: 0 });
      await step.ends?.({ status: true }, known);
    }
});
