/*
 * Opens /bureau-report with a lead already kept in the session and checks where it leads: to a
 * factor of the report, to the loan application, to a manager or to the holdings. The outcome
 * depends on the role, DMA or BM, and on what the sandbox answers under lead/equifax/. Opening the
 * page sends that request, so a test that needs another answer sets it before it calls open().
 */
import { button, expect, type Page, signIn, test } from '../app';

/**
 * Builds the kept state of one lead. `more` is spread last and so replaces defaults, as the
 * securities test does with product_category_id and scoreType. fetchBureauCustomerReportData is
 * what the report request is expected to carry as its body, field by field.
 */
const lead = (leadId: number, more = {}) => ({
  lead: {
    leadFlowData: { leadId, leadMobile: '9822100413', product_category_id: 3, scoreType: 'Both', ...more },
    fetchBureauCustomerReportData: { lead_type: 'Lead', lead_id: leadId, mobile_no: '9822100413' },
  },
});

const open = async (page: Page, who: string, kept: object) => {
  await signIn(page, who, kept);
  await page.goto('/bureau-report');
};

test('a lead’s reports lead to their factors, and on to its application or its manager', async ({ page, sandbox }) => {
  await open(page, 'DMA', lead(4999));
  await button(page, 'CIBIL').click();
  await expect(page.getByText('Control Number')).toBeVisible();
  await expect(button(page, 'Download Report')).toBeDisabled();
  await page.getByRole('button', { name: /^Limits/ }).click();
  await expect(page.getByText('Total Credit Limit')).toBeVisible();
  await button(page, 'Back').click();
  // A failure shows nothing of the factor before.
  await sandbox.reply({ method: 'GET', path: 'lead/cibil/cibilDetail/Age', body: { status: false } });
  await page.getByRole('button', { name: /^Age/ }).click();
  await expect(button(page, 'Try again')).toBeVisible();
  // Narrowed to the screen that is shown, so that text still held by a screen in the background
  // does not count.
  await expect(page.locator('.screen.shown').getByText('Total Credit Limit')).toHaveCount(0);
  await button(page, 'Back').click();

  await button(page, 'Initiate Loan Application').click();
  await button(page, 'Allocate to Pelto Manager').click();
  await button(page, 'Confirm').click();
  await expect(page).toHaveURL('/dashboard/lead');
  const [begun] = await sandbox.received('lead/processingbegin');
  // The lead's id goes into the path and the chosen manager's into user_id. For BM, in the next
  // test, isSelf is true and no manager is picked.
  expect([begun?.path, begun?.body]).toEqual(['lead/processingbegin/4999', { isSelf: false, user_id: 201 }]);
  const [asked] = await sandbox.received('lead/equifax/');
  expect(asked?.body).toEqual({ lead_type: 'Lead', lead_id: 4999, mobile_no: '9822100413' });
});

test('staff go on with a lead themselves where its product has a manager', async ({ page, sandbox }) => {
  await open(page, 'BM', lead(4999));
  await button(page, 'Initiate Loan Application').click();
  await expect(page).toHaveURL('/professional-info');
  expect((await sandbox.received('lead/processingbegin'))[0]?.body.isSelf).toBe(true);
});

test('without a report: another attempt where the servers allow it, or on without one', async ({ page, sandbox }) => {
  // With both `text` and `message` in the reply, the page is expected to show `text`. `retry`
  // stands for the further attempt that the Retry button makes below.
  const refused = { status: false, retry: true, text: 'The bureau is busy', message: 'E-117' };
  await sandbox.reply({ path: 'lead/equifax/', body: refused });
  await open(page, 'DMA', lead(4999));
  await expect(page.getByText('The bureau is busy')).toBeVisible();
  await expect(button(page, 'Proceed Without Bureau')).toBeVisible();
  // Nobody has lent to this customer yet.
  const unknown = { score: null, scoreText: 'NH', updateText: 'No history' };
  await sandbox.reply({ path: 'lead/equifax/', body: { status: true, data: unknown } });
  // The new reply is set before this click, which sends the request again. A null score still
  // counts as a report, so the application can be begun from it.
  await button(page, 'Retry').click();
  await expect(page.getByText('No history')).toBeVisible();
  await expect(button(page, 'Initiate Loan Application')).toBeVisible();
});

test('securities speak for themselves where there is no report', async ({ page, sandbox }) => {
  await sandbox.reply({ path: 'lead/equifax/', body: { status: false, code: 'FAILED', message: 'No history' } });
  await open(page, 'DMA', lead(4999, { product_category_id: 7, scoreType: 'Equifax' }));
  // No button is pressed: the failed report alone moves this lead on to the holdings.
  await expect(page).toHaveURL('/selectHoldings');
});
