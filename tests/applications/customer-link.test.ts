/*
 * Opens the links that a customer gets by message and follows them through the lender's form. The
 * first test goes from the link to the application number and checks which application and token
 * were sent and what is left in storage. The others cover links that don't work and the way back
 * to the lead's other applications. The links are made by the sandbox's own helpers, so their
 * parameters fit what the page reads.
 */
import { customerLink, serviceLink } from '../../sandbox/demo/messages';
import { button, expect, test } from '../app';

const application = { id: 8961, lead_id: 4996, lender_id: 503, lender_form_page_status_flag: 4, disbursals: [] };

test('a customer goes on by his link, comes back without it, and leaves nothing behind', async ({ page, sandbox }) => {
  const saves = () => sandbox.received('lead/save_lender_specific_details');
  const link = customerLink(application, 101);
  // The lead has been with this bank before.
  const data = [{ ...application, id: 8900 }, application].map(one => ({ ...one, lender_name: 'HDFC Bank' }));
  // Two applications with the same lender differ just in `id`, 8900 and 8961. The saved body must
  // name 8961, so looking it up by lender alone would pick the wrong one.
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', body: { status: true, data } });
  const saved = { step: 'step8', lender_spf_details: { req_tenure: '48' } };
  const form = { path: 'lead/get_lender_specific_details', times: 0, body: { status: true, data: saved } };
  await sandbox.reply(form);
  await page.goto(link);
  await expect(page.getByText('48 Months')).toBeVisible();
  // Neither the address nor a referrer tells of the token.
  await expect(page).toHaveURL('/lead-lender-customer-specific-form-steps');

  // This address has no token, so the page has to go on with what it kept from the link.
  await page.goto('/lead-lender-customer-specific-form-steps?income=completed');
  await expect(page.getByText('48 Months')).toBeVisible();
  await expect(page).toHaveURL(/income=completed$/);

  // The first attempt is refused, and the customer can retry without filling in anything again.
  await sandbox.reply({ path: 'lead/save_lender', body: { status: false, message: 'Please try again' } });
  await button(page, 'Proceed').click();
  await button(page, 'Retry').click();
  await page.clock.install();
  await page.clock.runFor(6000);
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('Your application number is');
  const last = (await saves()).at(-1);
  expect(last?.body.lead_application_id).toBe(application.id);
  // The token was taken out of the address but still has to go along with the request.
  expect(last?.headers.authorization).toBe(`Bearer ${link.split('tkn=')[1]}`);
  // An exact match: the tenure comes from the saved form, the address from the page, and nothing
  // else is added.
  expect(last?.body.lender_spf_details).toEqual({ req_tenure: '48', ip_address: '203.0.113.7' });
  // Some seconds after the application number is shown, the page empties itself; the form can't be
  // opened from the bare address after that.
  await page.clock.runFor(11_000);
  await expect(page).toHaveURL('about:blank');
  await page.goto('/lead-lender-customer-specific-form-steps');
  await expect(page.getByText('Lender specific form not created')).toBeVisible();
  expect(await page.evaluate(() => Object.keys(localStorage).filter(key => key.includes('lead')))).toEqual([]);
});

test('a link that has run out or can’t be read says so, also when it is opened again', async ({ page, sandbox }) => {
  const expired = page.getByText('It seems that the link you were trying to access has expired.');
  // Just the `params` value is swapped, so the link keeps its shape but can't be read.
  const unreadable = customerLink(application, 101).replace(/params=\w+/, 'params=e30x');
  for (const link of [customerLink(application, 101, -1), unreadable]) {
    await page.goto(link);
    await expect(expired).toBeVisible();
    // The second visit has no link to judge by, yet it must tell the same as the first.
    await page.goto('/lead-lender-customer-specific-form-steps');
    await expect(expired).toBeVisible();
  }
  // A 401 while the lead is read gives another message than an expired link, and one that offers a
  // retry.
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', status: 401 });
  await page.goto(customerLink({ ...application, lender_id: 1056 }, 101));
  await expect(page.getByText('Please open the link again')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('Lender specific form not created')).toBeVisible();
});

test('from the link for one application a step back leads to all of the lead', async ({ page }) => {
  const all = page.getByRole('heading', { name: 'Selected Lender', exact: true });
  // Puts the page of the whole lead into the history first, so that the step back has somewhere to
  // go. The customer's link must not narrow that page to its one application.
  await page.goto(serviceLink('lead_id=4996'));
  await expect(all).toBeVisible();
  await page.goto(customerLink(application, 101));
  await expect(page.getByText('Terms & Conditions (HDFC Bank)')).toBeVisible();
  await page.goBack();
  await expect(all).toBeVisible();
});
