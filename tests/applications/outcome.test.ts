/*
 * Records what becomes of an application: payments, a login at the bank, a call back, or the
 * holdings that bring a lead its lenders. Each test starts through open, which signs in with a
 * seeded lead and goes straight to the page under test. The flow fields given there set the stage
 * that the page sees. Results are checked twice, in the pages that follow and in the requests that
 * the sandbox received. Several tests step back and forward in the browser's history, because a
 * typed draft must survive that while a recorded one must not.
 */
import type { LoanApplication } from '../../src/core/records/application';
import { button, choice, expect, field, giveFile, type Page, signIn, test, tomorrow } from '../app';

const lead = { leadId: 4996, leadMobile: '9822124170', lead_status: '70', leadStatus: '70' } as const;
const application = { id: 8960, lead_id: 4996, lender_id: 3003, lender_name: 'IDFC FIRST Bank' };

/**
 * Fields in flow replace those of lead, so a test can even swap the leadId. Pass an empty list for
 * a lead that has no lender yet; leaving the argument out gives it the one application above.
 */
const open = async (page: Page, path: string, flow: object = {}, selectedLender: LoanApplication[] = [application]) => {
  await signIn(page, 'DMA', { lead: { leadFlowData: { ...lead, ...flow }, selectedLender } });
  await page.goto(path);
};

test('a disbursement begins as a partial one, whatever the last one was', async ({ page, sandbox }) => {
  await page.clock.install();
  await open(page, '/sanction-and-disbursed-detail', { applicationStatus: '52' });
  await button(page, 'Add Disbursement').click();
  // Expects Partial to be chosen before it picks a kind, so the second call also shows that a new
  // payment doesn't take over the amount or kind of the one before.
  const pay = async (kind: string, amount: string) => {
    await expect(page.getByRole('radio', { name: 'Partial' })).toBeChecked();
    await page.getByRole('radio', { name: kind }).check();
    await expect(field(page, 'Disbursement Amount')).toHaveValue('');
    await field(page, 'Disbursement Amount').fill(amount);
    await field(page, 'Disbursement Date').fill('2026-02-03');
    await button(page, 'Update').click();
    await expect(page).toHaveURL('/lender-specific-info');
    await page.clock.runFor(6000);
  };
  // Typed in small letters and expected in capitals: bl2026 is sent as BL2026 and lan77 as LAN77.
  // These fields are filled for the first payment only.
  await field(page, 'Bank App. No.').fill('bl2026');
  await field(page, 'Sanctioned Amount').fill('600000');
  await field(page, 'LAN').fill('lan77');
  await pay('Partial', '200000');
  await page.goBack();
  // One row is the heading, so two rows mean one payment.
  await expect(page.getByRole('row')).toHaveCount(2);
  await button(page, 'Add Disbursement').click();
  await pay('Final', '400000');
  const [first, second] = await sandbox.received('lead/add_disbursal/4996');
  expect(first?.body).toEqual({
    lender_id: 3003,
    lender_name: 'IDFC FIRST Bank',
    loan_amount: 600000,
    bank_app_no: 'BL2026',
    lan: 'LAN77',
    sanction_amount: 600000,
    disbursalType: 'PARTIAL',
    disbursement_amount: 200000,
    disbursement_date: '2026-02-03',
  });
  // The choice labelled Final is sent as FULL.
  expect(second?.body).toMatchObject({ disbursalType: 'FULL', disbursement_amount: 400000 });
  await page.goBack();
  // 200000 and 400000 add up to the sanctioned 600000, so the same sum, grouped the Indian way,
  // stands on the page twice. After the final payment no further one is offered.
  await expect(page.getByText('₹ 6,00,000')).toHaveCount(2);
  await expect(button(page, 'Add Disbursement')).toHaveCount(0);
});

test('a payment whose reply is lost is recorded once, and the next one, too', async ({ page, sandbox }) => {
  await page.clock.install();
  await open(page, '/sanction-and-disbursed-detail', { applicationStatus: '52' });
  const add = 'lead/add_disbursal/4996';
  const pay = async (amount: string) => {
    await field(page, 'Disbursement Amount').fill(amount);
    await field(page, 'Disbursement Date').fill('2026-02-03');
    await button(page, 'Update').click();
  };
  /** The connection stays away for a while. */
  const payUnheard = async (amount: string, sent: number) => {
    // The payment reaches the sandbox but its reply is lost. The page's attempt to look it up
    // fails as well, which leaves it unable to say whether the payment was saved.
    await button(page, 'Add Disbursement').click();
    await sandbox.reply({ path: add, lose: true, delay: 1000 });
    await pay(amount);
    // Waits until the payment has arrived, while its reply is still held back for a second. Only
    // then is the next look-up dropped, so that an earlier read can't use up that reply.
    await expect.poll(() => sandbox.received(add)).toHaveLength(sent);
    await sandbox.reply({ method: 'GET', path: 'lead/get_disbursal_detail', drop: true });
    await expect(page.getByText('It may have been saved. Please look before you try again.')).toBeVisible();
    await page.clock.runFor(6000);
  };
  // Compares two counts: the requests sent so far, and the table rows, which are one more because
  // of the heading. A payment sent twice would raise the first count.
  const isRecorded = async (payments: number) => {
    await expect(page).toHaveURL('/lender-specific-info');
    expect(await sandbox.received(add)).toHaveLength(payments);
    await page.clock.runFor(6000);
    await page.goBack();
    await expect(page.getByRole('row')).toHaveCount(1 + payments);
  };

  await button(page, 'Add Disbursement').click();
  await field(page, 'Bank App. No.').fill('bl2026');
  await field(page, 'Sanctioned Amount').fill('600000');
  await field(page, 'LAN').fill('lan77');
  // Only the reply is lost this time. The page can still look the payment up, so it reports
  // success instead of a doubt.
  await sandbox.reply({ path: add, lose: true });
  await pay('150000');
  await expect(page.getByText('Details saved successfully')).toBeVisible();
  await isRecorded(1);

  // The same amount and date as the first payment, so finding the first one must not be taken as
  // proof of the second. Update is then pressed again, and the count must stay at two: the page
  // finds the payment and doesn't send it anew.
  await payUnheard('150000', 2);
  await button(page, 'Update').click();
  await isRecorded(2);

  // This time the user leaves instead of trying again. The table shows the payment, 1 + 3 rows,
  // and the next one must go out as a new payment.
  await payUnheard('100000', 3);
  await page.goBack();
  await expect(page.getByRole('row')).toHaveCount(4);
  await button(page, 'Add Disbursement').click();
  await pay('50000');
  await isRecorded(4);
  // 150000 + 150000 + 100000 + 50000 = 450000, each payment counted once.
  await expect(page.getByText('₹ 4,50,000')).toBeVisible();
});

test('a final payment that was typed is still one after a step back', async ({ page }) => {
  await open(page, '/sanction-and-disbursed-detail', { applicationStatus: '52' });
  await button(page, 'Add Disbursement').click();
  await page.getByRole('radio', { name: 'Final' }).check();
  await field(page, 'Disbursement Amount').fill('400000');
  await page.goBack();
  await expect(button(page, 'Add Disbursement')).toBeVisible();
  // Going forward restores the draft, with its kind. The rule that a payment begins as Partial
  // holds for new ones only.
  await page.goForward();
  await expect(field(page, 'Disbursement Amount')).toHaveValue('4,00,000');
  await expect(page.getByRole('radio', { name: 'Final' })).toBeChecked();
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/sanction-and-disbursed-detail');
});

test('what was recorded after the user had left is not there to be sent again', async ({ page, sandbox }) => {
  // The delay leaves time to go back before the reply arrives.
  await sandbox.reply({ path: 'lead/mark_as_login/', body: { status: true }, delay: 1000 });
  await open(page, '/bank-visit-site');
  await button(page, 'Mark as Login').click();
  await field(page, 'Bank App. No.').fill('bl7');
  // The wait starts before the click, or a quick response could be missed.
  const recorded = page.waitForResponse(/mark_as_login/);
  await button(page, 'Update').click();
  await page.goBack();
  await recorded;
  // The late reply must not move a user who has already gone elsewhere.
  await expect(page).toHaveURL('/bank-visit-site');
  await page.goForward();
  // The loan amount was never typed here, so it is filled in by the page. The number that was
  // typed is gone, because it has been recorded.
  await expect(field(page, 'Loan Amount')).toHaveValue('6,00,000');
  await expect(field(page, 'Bank App. No.')).toHaveValue('');
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/bank-visit-site');
});

test('a call back moves no stage', async ({ page, sandbox }) => {
  await open(page, '/close-and-disposition-form', { isClosedStage: '4', applicationStatus: '50' });
  await choice(page, 'Select Disposition Reason').selectOption('Customer is busy');
  await field(page, 'Add Comment *').fill('Call after 5 & ask for <ITR>');
  await field(page, 'Date').fill(tomorrow);
  await button(page, 'Update').click();
  await expect(page).toHaveURL('/lender-specific-info');
  const [{ body } = { body: {} }] = await sandbox.received('lead/lender_call_back/4996');
  expect(body).toEqual({
    lender_id: [3003],
    disposition_id: '4',
    disposition_reason: 40,
    call_date: tomorrow.replace(/(.*)-(.*)-(.*)T(.*)/, '$2/$3/$1 $4:00'),
    status: '50',
    remark: 'Call after 5 &amp; ask for &lt;ITR&gt;',
  });
  await expect(page.getByRole('listitem').filter({ hasText: 'IDFC' })).not.toContainText('Closed');
});

test('a call back keeps the stage of its application, not of the one opened before', async ({ page, sandbox }) => {
  // Stage 51 is left over from an application opened earlier. The call back has to carry 70
  // instead.
  await open(page, '/bank-visit-site', { applicationStatus: '51' });
  await button(page, 'Mark as Closed').click();
  await page.getByRole('radio', { name: 'Schedule a Call Back' }).check();
  await choice(page, 'Select Disposition Reason').selectOption('Customer is busy');
  await field(page, 'Date').fill(tomorrow);
  await field(page, 'Add Comment *').fill('After the holidays');
  await button(page, 'Update').click();
  await expect(page).toHaveURL('/lender-specific-info');
  const [told] = await sandbox.received('lead/lender_call_back/4996');
  expect(told?.body.status).toBe('70');
});

test('a lead against securities gets its lenders once its holdings are saved', async ({ page, sandbox }) => {
  await page.clock.install();
  const category = { product_category_id: 7, selectedProductData: { product_category_id: '7' } };
  // Starts without lenders, since they are only offered once the holdings are saved.
  await open(page, '/selectHoldings', { leadId: 4988, leadStatus: 'all', ...category }, []);
  await button(page, 'Submit').click();
  await expect(page.getByText('Holdings selection is required.')).toHaveCount(2);
  for (const name of ['Individual', 'Stocks', 'Manual Upload'])
    await page.getByRole('button', { name }).first().click();
  await page.clock.runFor(6000);
  await button(page, 'Submit').click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByRole('button', { name: 'Excel' })).toHaveAttribute('aria-pressed', 'true');
  // Plain text under an .xls name is enough here: the heading row decides whether the file is
  // taken.
  const upload = async (content: string) => {
    const file = { name: 'holdings.xls', mimeType: 'application/vnd.ms-excel', buffer: Buffer.from(content) };
    await giveFile(sheet.getByRole('button', { name: 'Upload Document' }), file);
  };
  await upload('Name,Number');
  await expect(page.getByText('Please use our template')).toBeVisible();
  await expect(sheet.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await upload('ISIN,Quantity');
  await expect(sheet.getByText('holdings.xls')).toBeVisible();
  // The second upload; the file with the wrong headings was sent as well. The content travels as
  // bare base64, without a data URL prefix.
  const [, sent] = await sandbox.received('las/CustomerISINUpload');
  expect(sent?.body).toEqual({
    fileName: 'holdings.xls',
    fileBase64: 'SVNJTixRdWFudGl0eQ==',
    lead_id: 4988,
    fund_type: 'EQ',
  });
  expect(sent?.headers.authorization).toMatch(/^Bearer /);

  await page.clock.runFor(6000);
  // A refusal leaves the sheet open with its file, so Submit can be pressed again without another
  // upload.
  await sandbox.reply({ path: 'lead/update_lead_LAS', body: { status: false, message: 'Not now' } });
  await sheet.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Not now')).toBeVisible();
  await page.clock.runFor(6000);
  await sheet.getByRole('button', { name: 'Submit' }).click();
  await expect(page).toHaveURL('/lenders-list');
  await expect(page.getByText('Eligible Loan Amount').first()).toBeVisible();
});
