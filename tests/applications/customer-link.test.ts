import { customerLink } from '../../sandbox/demo/messages';
import { button, expect, field, test } from '../app';

const application = { id: 8961, lead_id: 4996, lender_id: 503, lender_form_page_status_flag: 4, disbursals: [] };

test('a customer goes on by his link, comes back without it, and leaves nothing behind', async ({ page, sandbox }) => {
  const saves = () => sandbox.received('lead/save_lender_specific_details');
  const link = customerLink(application, 101);
  // The lead has been with this bank before.
  const data = [{ ...application, id: 8900 }, application].map(one => ({ ...one, lender_name: 'HDFC Bank' }));
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', body: { status: true, data } });
  await page.goto(link);
  await field(page, 'Net Monthly Income *').fill('60000');
  // Neither the address nor a referrer tells of the token.
  await expect(page).toHaveURL('/lead-lender-customer-specific-form-steps');
  await expect(button(page, 'Continue Later')).toHaveCount(0);
  await button(page, 'Proceed').click();
  await field(page, 'Work Email *').fill('shalini@firm.example');

  await page.goto('/lead-lender-customer-specific-form-steps?income=completed');
  await expect(field(page, 'Work Email *')).toBeVisible();
  await expect(page).toHaveURL(/income=completed$/);
  const [first] = await saves();
  expect(first?.body.lead_application_id).toBe(application.id);
  expect(first?.headers.authorization).toBe(`Bearer ${link.split('tkn=')[1]}`);

  await sandbox.reply({ path: 'lead/save_lender', body: { status: false, error: { message: 'Please try again' } } });
  await field(page, 'Work Email *').fill('shalini@firm.example');
  await button(page, 'Proceed').click();
  await button(page, 'Retry').click();
  await expect(field(page, 'Work Email *')).toHaveValue('shalini@firm.example');
  await page.clock.install();
  await page.clock.runFor(6000);
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('Your application number is');
  expect((await saves()).at(-1)?.body.lender_spf_details).toEqual({
    net_monthly_income: '60000',
    work_email: 'shalini@firm.example',
  });
  await page.clock.runFor(11_000);
  await expect(page).toHaveURL('about:blank');
  await page.goto('/lead-lender-customer-specific-form-steps');
  await expect(page.getByText('Lender specific form not created')).toBeVisible();
  expect(await page.evaluate(() => Object.keys(localStorage).filter(key => key.includes('lead')))).toEqual([]);
});

test('a link that has run out or can’t be read says so, also when it is opened again', async ({ page }) => {
  const expired = page.getByText('It seems that the link you were trying to access has expired.');
  const unreadable = customerLink(application, 101).replace(/params=\w+/, 'params=e30x');
  for (const link of [customerLink(application, 101, -1), unreadable]) {
    await page.goto(link);
    await expect(expired).toBeVisible();
    await page.goto('/lead-lender-customer-specific-form-steps');
    await expect(expired).toBeVisible();
  }
  await page.goto(customerLink({ ...application, lender_id: 1056 }, 101));
  await expect(page.getByText('Lender specific form not created')).toBeVisible();
});
