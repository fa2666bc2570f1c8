/*
 * Follows a lead through the whole of its way, from its details over the choice of lenders to
 * money paid out, a closed application and a call back. The long test goes screen by screen, and
 * each step needs the stage that the one before has left; the requests and the cards at the end
 * show the outcome. A shorter test takes two leads in a row and makes sure that the ticks of the
 * first don't show with the second.
 */
import { button, choice, expect, field, type Page, signIn, test, tomorrow } from '../app';
import { countCard, card as listed } from '../lists';

const card = (page: Page, lender: string) => page.getByRole('listitem').filter({ hasText: lender });

/**
 * Keyed by label and typed in as text. The pin code also settles the city: 'Pune' is pressed
 * afterwards without a click.
 */
const work = {
  'Annual Turnover *': '1500000',
  'Net Profit *': '600000',
  'In Business Since (In Months) *': '60',
  'Office Pin Code *': '411001',
};

/** From the page of the lead to the form for the next stage of one of its applications. */
async function report(page: Page, from: string, to: string) {
  // Waiting for the page of the lead makes sure that the report before it has gone through.
  await expect(page).toHaveURL('/lead-details');
  // Narrowing the list to `from` comes first, so the button of that stage can be clicked. No two
  // applications may be in that stage here, as Playwright won't click where several match.
  await page.getByRole('combobox').selectOption({ label: from });
  await page.locator('.lead-application').getByRole('button', { name: from }).click();
  await page.getByRole('radio', { name: to }).check();
}

/**
 * Enters one payment and waits until the page of the lead is back. The form has to be open
 * already.
 */
async function pay(page: Page, kind: string, amount: string) {
  await page.getByRole('radio', { name: kind }).check();
  await field(page, 'Disbursement Amount').fill(amount);
  await field(page, 'Disbursement Date').fill('2026-02-03');
  await button(page, 'Update').click();
  await expect(page).toHaveURL('/lead-details');
}

test('a lead goes over three lenders to the money of one, and another is closed', async ({ page, sandbox }) => {
  // The clock goes in before the first page loads, so that the page's timers follow it when
  // `runFor` passes seconds at once.
  await page.clock.install();
  await signIn(page, 'DMA', { lead: { leadFlowData: { leadId: 4999, leadStatus: 'all', via: 'all' } } });
  await page.goto('/lead-details');
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/professional-info');
  await page.getByLabel('Employment Type *').selectOption('Self Employed');
  await button(page, 'Company Type *').click();
  await button(page, 'LLP').click();
  await page.getByLabel('Industry *').selectOption('Retail');
  for (const [label, value] of Object.entries(work)) await field(page, label).fill(value);
  await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/lenders-list');
  for (const lender of ['ICICI Bank', 'Axis Bank', 'Bank of Baroda']) await card(page, lender).click();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/selected-lender-list');
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/lender-specific-info');

  await card(page, 'ICICI Bank').click();
  await button(page, 'Mark as Login').click();
  await field(page, 'Bank App. No.').fill('icici77');
  await button(page, 'Update').click();

  // Each report starts from the stage that the last one set: Login, then Sanctioned, then
  // Disbursed.
  await report(page, 'Login', 'Sanctioned');
  await field(page, 'Sanctioned Amount').fill('4000000');
  await button(page, 'Update').click();
  await report(page, 'Sanctioned', 'Disbursed');
  // The number is given with the first payment; the second goes without it.
  await field(page, 'LAN').fill('lan5');
  await pay(page, 'Partial', '1500000');
  await page.getByRole('combobox').selectOption({ label: 'Partially Disbursed' });
  // A second payment has its own button behind the stage 'Partially Disbursed', so `report` with
  // its choice of a next stage doesn't fit.
  await page.locator('.lead-application').getByRole('button', { name: 'Partially Disbursed' }).click();
  await page.clock.runFor(6000);
  await button(page, 'Add Disbursement').click();
  await pay(page, 'Final', '2500000');
  const paid = await sandbox.received('lead/add_disbursal/4999');
  // The amounts were typed as text and must be sent as numbers. 1500000 and 2500000 make up the
  // 4000000 sanctioned, and the choice 'Final' goes out as `FULL`.
  expect(paid.map(({ body }) => [body.disbursalType, body.disbursement_amount])).toEqual([
    ['PARTIAL', 1500000],
    ['FULL', 2500000],
  ]);

  await button(page, 'View').click();
  await expect(page).toHaveURL('/lender-specific-info');
  await card(page, 'Bank of Baroda').click();
  await button(page, 'Mark as Closed').click();
  await page.getByRole('radio', { name: 'Closed' }).check();
  // The disposition is picked before its reason.
  await choice(page, 'Select Disposition').selectOption('Not Eligible');
  await choice(page, 'Select Disposition Reason').selectOption('Age');
  await field(page, 'Add Comment *').fill('The customer is 71');
  await button(page, 'Update').click();

  // A call back leaves the third application where it stands.
  await page.clock.runFor(6000);
  await report(page, 'Application Fulfillment', 'Schedule a Call Back');
  await choice(page, 'Select Disposition Reason').selectOption('Documents are missing');
  await field(page, 'Date').fill(tomorrow);
  await field(page, 'Add Comment *').fill('Has the ITR by then');
  await button(page, 'Update').click();
  await expect(page).toHaveURL('/lead-details');
  const told = await sandbox.received('lead/lender_call_back/4999');
  // In the order they were sent: Bank of Baroda closed, then Axis Bank with its call back. The
  // lender is a list even when there is one.
  expect(told.map(({ body }) => [body.lender_id, body.status])).toEqual([
    [[3004], '53'],
    [[3002], '70'],
  ]);
  await page.clock.runFor(6000);
  await button(page, 'View').click();
  // The call back has not changed the stage of Axis Bank, while the other two show what was
  // reported.
  const stands = { 'ICICI Bank': 'Disbursed', 'Bank of Baroda': 'Closed', 'Axis Bank': 'Redirect' };
  for (const [lender, stage] of Object.entries(stands)) await expect(card(page, lender)).toContainText(stage);
});

test('the next lead has nothing of the one before', async ({ page }) => {
  await page.clock.install();
  await signIn(page, 'BM');
  await page.goto('/dashboard/lead');
  const chosen = page.getByRole('contentinfo').getByRole('status');
  // Expects the dashboard to be open, and ends on the list of lenders for the lead with this
  // number.
  const toLenders = async (number: string) => {
    await countCard(page, 'Lender Selection').click();
    await listed(page, number).click();
    await button(page, 'Proceed').click();
    await expect(page).toHaveURL('/lenders-list');
  };
  await toLenders('L4970');
  await card(page, 'ICICI Bank').click();
  // One tick on the list; the next screen counts the lenders taken, which are this one and two
  // that the lead had already, hence 3.
  await expect(chosen).toHaveText('1 Selected');
  await button(page, 'Proceed').click();
  await expect(chosen).toHaveText('3 Selected');
  await button(page, 'Close').click();
  await button(page, 'Continue Later').click();
  await expect(page).toHaveURL('/dashboard/lead');
  await page.clock.runFor(6000);

  await toLenders('L4969');
  // Had the tick for the first lead been kept, this would be 1, and the screen after it would show
  // 3 instead of 2.
  await expect(chosen).toHaveText('0 Selected');
  await expect(page.getByRole('checkbox', { name: 'ICICI Bank' })).not.toBeChecked();
  await button(page, 'Proceed').click();
  await expect(chosen).toHaveText('2 Selected');
  await expect(card(page, 'ICICI Bank')).toHaveCount(0);
});
