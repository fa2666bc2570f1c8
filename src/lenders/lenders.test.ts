import { expect, test } from 'vitest';
import { sentValues, startValues } from '../core/form/field';
import { ProductCategory } from '../core/tables/products';
import type { AnyStep, LenderForm } from './lenderForm';
import type { AnyPeopleStep } from './people/people';
import { firstWrong, openPage, placesIn, withPage } from './people/people';
import { registry } from './registry';

const stepsOf = ({ steps, customerSteps = [] }: LenderForm, category: number) =>
  [steps, customerSteps].map(given => (typeof given === 'function' ? given(category) : given));

const isData = (step: object): step is AnyStep => 'fields' in step;
const isForPeople = (step: object): step is AnyPeopleStep => 'coPages' in step;

const forms = await Promise.all(
  Object.entries(registry).map(async ([lender, load]) => [lender, (await load()).default] as const),
);

const about = { application: {}, lead: {}, user: {}, form: {}, saved: {}, found: {} };

test.each(forms)('%s bears empty records and half replies in every step', async (_, form) => {
  for (const category of Object.values(ProductCategory))
    for (const steps of stepsOf(form, category))
      for (const step of steps.filter(isData)) {
        const known = { ...about, category };
        const fields = typeof step.fields === 'function' ? step.fields(known) : step.fields;
        const names = fields.map(({ name }) => name);
        expect(new Set(names).size).toBe(names.length);
        expect(Object.keys(sentValues(fields, startValues(fields)))).not.toContain('undefined');
        if (step.next) expect(steps[Number(step.next.replace('step', '')) - 1]).toBeDefined();

        step.sends?.(known, {}, true);
        for (const reply of [{ status: true }, { status: true, data: {} }]) {
          step.keeps?.(reply, {});
          await step.ends?.(reply, known);
        }
        step.refusal?.({ status: false, error: {} });
      }
});

test.each(forms)('%s takes nothing from people who have told nothing', async (_, form) => {
  for (const category of Object.values(ProductCategory))
    for (const step of stepsOf(form, category).flat().filter(isForPeople)) {
      const saved = { is_co_applicant: true, co_applicant: [null, {}] };
      const known = { ...about, category, saved };
      for (const place of placesIn(step, known)) {
        const { fields, record } = openPage(step, known, place);
        expect(new Set(fields.map(({ name }) => name)).size).toBe(fields.length);
        const next = withPage(step, known, place, sentValues(fields, startValues(fields, record)), true);
        expect(Object.keys(next)).not.toContain('undefined');
      }
      expect(firstWrong(step, known, () => undefined)).toEqual({ page: 0 });
      await step.ends?.({ status: true }, known);
    }
});
