import { expect, test } from 'vitest';
import { sentValues, startValues } from '../core/form/field';
import { ProductCategory } from '../core/tables/products';
import type { AnyStep, LenderForm } from './lenderForm';
import { registry } from './registry';

const stepsOf = ({ steps, customerSteps = [] }: LenderForm, category: number) =>
  [steps, customerSteps].map(given => (typeof given === 'function' ? given(category) : given));

const isData = (step: unknown): step is AnyStep => typeof step === 'object';

const forms = await Promise.all(
  Object.entries(registry).map(async ([lender, load]) => [lender, (await load()).default] as const),
);

test.each(forms)('%s bears empty records and half replies in every step', async (_, form) => {
  for (const category of Object.values(ProductCategory))
    for (const steps of stepsOf(form, category))
      for (const step of steps.filter(isData)) {
        const about = { category, application: {}, lead: {}, user: {}, form: {}, saved: {}, found: {} };
        const fields = typeof step.fields === 'function' ? step.fields(about) : step.fields;
        const names = fields.map(({ name }) => name);
        expect(new Set(names).size).toBe(names.length);
        expect(Object.keys(sentValues(fields, startValues(fields)))).not.toContain('undefined');
        if (step.next) expect(steps[Number(step.next.replace('step', '')) - 1]).toBeDefined();

        step.sends?.(about, {}, true);
        for (const reply of [{ status: true }, { status: true, data: {} }]) {
          step.keeps?.(reply);
          await step.ends?.(reply, about);
        }
        step.refusal?.({ status: false, error: {} });
      }
});
