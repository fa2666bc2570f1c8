import { button, expect, field, type Page, test } from '../app';
import { application, choice, open } from './form';

interface Case {
  id: number;
  name: string;
  title: string;
  /** What the lead knows, and nobody changes. */
  locked: string;
  fill: (page: Page) => Promise<unknown>;
  /** Of the save, beside the ids. */
  sent: object;
  details: object;
  end: RegExp;
}

const cibil_consent = { status: 'Y', date: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.969Z$/) };
const place = { orgCity: expect.stringMatching(/\w/), orgState: expect.stringMatching(/\w/) };

const cases: Case[] = [
  {
    id: 599,
    name: 'Moneyview',
    title: 'Money View Specific Form',
    locked: 'PAN *',
    fill: async page => {
      await choice(page, 'Education Level *').selectOption('Graduate');
      await choice(page, 'Residence Type *').selectOption('Owned');
    },
    sent: { lender_name: 'moneyview', step: 'step2', ...place },
    details: {
      net_monthly_income: 85000,
      cibil_consent,
      education_level: 'Graduate',
      residence_type: 'Owned',
      income_mode: 'Bank Transfer',
    },
    end: /^Application submitted successfully MON31001$/,
  },
  {
    id: 1353,
    name: 'Bhanix Finance',
    title: 'Bhanix Specific Form',
    locked: 'Company Name *',
    fill: async page => {
      await field(page, 'Net Monthly Income *').fill('64000');
      await choice(page, 'Salary Mode *').selectOption('Cheque');
    },
    sent: { lender_name: 'bhanix_finance', step: 'step1', ...place },
    details: expect.objectContaining({
      cibil_consent,
      net_monthly_income: '64000',
      salary_mode: 'Cheque',
      applicant_employment_type: 'Salaried',
      applicant_first_name: expect.stringMatching(/\w/),
    }),
    end: /^Application submitted successfully Lead Id - BHA31001$/,
  },
];

for (const { id, name, title, locked, fill, sent, details, end } of cases)
  test(`${name}: left, resumed, refused and handed over`, async ({ page, sandbox }) => {
    const saves = () => sandbox.received('lead/save_lender_specific_details');
    // No such step: a form that was saved so begins anew.
    await open(page, application(id, name), 'step2');
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await expect(field(page, locked)).toHaveValue(/\w/);
    await expect(field(page, locked)).not.toBeEditable();
    await expect(button(page, 'Proceed')).toBeDisabled();

    await button(page, 'Continue Later').click();
    await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
    await expect(page).toHaveURL('/dashboard/lead');
    expect((await saves())[0]?.body).toMatchObject({ continue_later: true, isNewLead: false });

    await page.goto('/lead-lender-specific-form-steps');
    await fill(page);
    await sandbox.reply({ path: 'lead/save_lender', body: { status: false, error: { message: 'Not served' } } });
    await button(page, 'Proceed').click();
    await expect(page.getByRole('heading', { name: 'Not served' })).toBeFocused();

    await page.goto('/lender-specific-info');
    await page.evaluate(() => sessionStorage.clear());
    await page.goto('/lead-lender-specific-form-steps');
    await fill(page);
    await button(page, 'Proceed').click();
    await expect(page.getByRole('heading', { name: end })).toBeFocused();
    const body = (await saves()).at(-1)?.body;
    expect(body).toMatchObject({ ...sent, lead_id: 4992, lead_application_id: 8921, isNewLead: true });
    expect(body?.lender_spf_details).toEqual(details);
  });
