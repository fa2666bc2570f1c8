/*
 * Runs the lender's forms from the first step to the end: the consents and questions of a personal
 * loan, and the bank connection and offer of a business loan, on a desktop and on a phone. The
 * last argument given to open tells the loans apart, 1 for personal and 2 for business. Replies
 * the lender would give are set on the sandbox before the click that asks for them, and the bodies
 * it received are compared afterwards. Several tests leave the form and visit it again to see
 * which answers were kept.
 */
import { button, choice, expect, field, test } from '../app';
import { asPhone } from '../phone';
import { application, fill, later, open } from './form';

const save = 'lead/save_lender_specific_details';
const abfl = application(568, 'Aditya Birla Finance Ltd.');

test('ABFL, personal loan: the customer agrees, and the lender’s questions are answered', async ({ page, sandbox }) => {
  await open(page, abfl, 'step1', 1);
  const boxes = page.getByRole('checkbox');
  // The count also makes the test wait for the boxes: all() further down takes what is there at
  // that moment and does not wait.
  await expect(boxes).toHaveCount(3);
  await expect(button(page, 'Continue Later')).toHaveCount(0);
  await expect(page.getByRole('link', { name: /privacy-policy/ })).toHaveAttribute('rel', 'noopener');
  // Taken before the first tick, as the consents are sent with the time at which they were given.
  const began = Date.now();
  for (const box of await boxes.all()) await box.check();
  await boxes.first().uncheck();
  await expect(page.getByText('You need to check the consent')).toBeVisible();
  await expect(button(page, 'Proceed')).toBeDisabled();
  await boxes.first().check();

  // Refused, the boxes stay as they are.
  await sandbox.reply({ path: 'lead/abfl/save_consents', body: { status: false, message: 'Not now' } });
  await button(page, 'Proceed').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(boxes.first()).toBeChecked();
  // The button stays disabled for a while after the refusal, so this waits up to 8 seconds.
  await expect(button(page, 'Proceed')).toBeEnabled({ timeout: 8000 });
  await button(page, 'Proceed').click();

  // Without the lender's questions there is nothing to send.
  await expect(field(page, 'Organisation Name *')).not.toBeEditable();
  // The last request, because the refused one was received too. The first box was ticked again
  // after the others, so its consent must carry a later time than the privacy policy: a time
  // belongs to the latest tick, not to the sending.
  const consent = (await sandbox.received('lead/abfl/save_consents')).at(-1)?.body;
  expect(consent.lead_id).toBe(4992);
  expect(consent.bureau_and_kyc).toBeGreaterThan(consent.privacy_policy);
  expect(consent.mfi).toBeGreaterThanOrEqual(began);

  // A form that is left leads to the lead's other applications once all of them are settled.
  await fill(page, { 'Net Monthly Income *': '85000' });
  // One status is a string and the other a number; both have to count as settled.
  const applications = [{ status: '50' }, { status: 53 }];
  await sandbox.reply({
    method: 'GET',
    path: 'lead/product/getLeadAppData/4992?close=1',
    body: { status: true, data: applications },
  });
  await later(page);
  await expect(page).toHaveURL('/lender-specific-info');
  // Nothing was sent, yet the income is there when the page is loaded again, so it was kept
  // without the server.
  expect(await sandbox.received(save)).toEqual([]);
  await page.goto('/lead-lender-specific-form-steps');
  await expect(field(page, 'Net Monthly Income *')).toHaveValue('85,000');

  await fill(page, { 'Requested ROI *': '123', 'Employer Type *': 'Government' });
  await field(page, 'Yes').check();
  await expect(page.getByText('Please Enter Valid Requested ROI')).toBeVisible();
  await fill(page, { 'Requested ROI *': '12.5' });
  await button(page, 'Proceed').click();
  await expect(page.getByRole('heading', { name: 'Application submitted successfully' })).toBeFocused();
  const sent = (await sandbox.received(save)).at(-1)?.body;
  expect(sent).toMatchObject({ lender_name: 'abfl_pl', step: 'step1', isNewLead: true, continue_later: false });
  // The income goes out without its grouping, Government as the number 3, and the time of the
  // consents in milliseconds cut to the whole second, such as 1700000000000.
  expect(sent.lender_spf_details).toEqual({
    orgName: expect.any(String),
    orgEmailId: 'accounts@infosys.example',
    orgPincode: expect.stringMatching(/^\d{6}$/),
    city: expect.stringMatching(/\w/),
    state: expect.stringMatching(/\w/),
    requestedLoanAmount: expect.anything(),
    tenure: 36,
    net_monthly_income: '85000',
    roi: '12.5',
    employer_type: 3,
    has_emi: 'Yes',
    consents_timestamp: expect.stringMatching(/^\d{10}000$/),
  });
  // Nobody steps back into what is handed over.
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/lender-specific-info');
});

test('ABFL, personal loan: a form whose questions did not come can’t be handed in', async ({ page, sandbox }) => {
  // An empty list is a successful reply, but without the questions there is no form: the page
  // offers another try and no Proceed.
  await sandbox.reply({ path: 'lead/get_lenders_user_info', body: { status: true, data: [] }, times: 0 });
  await open(page, abfl, 'step2', 1);
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Proceed')).toHaveCount(0);
});

test('ABFL, business loan: the bank is connected on the lender’s page, and an offer chosen', async ({
  page,
  sandbox,
}) => {
  await open(page, abfl, 'step1', 2);
  await fill(page, {
    'Industry *': 'Trading',
    'Sub Industry *': 'Hardware and Paints',
    'Nature Of Business *': 'Trader',
  });
  // A sub-industry of one industry is none of another.
  await fill(page, { 'Industry *': 'Services' });
  // Changing the industry has to clear this field, or Hardware and Paints would be sent under
  // Services. Proceed stays disabled until a new one is chosen.
  await expect(choice(page, 'Sub Industry *')).toHaveValue('');
  await expect(button(page, 'Proceed')).toBeDisabled();
  await fill(page, { 'Sub Industry *': 'Health' });
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  expect((await sandbox.received(save))[0]?.body).toMatchObject({ step: 'step1', isNewLead: false });
  await page.goto('/lead-lender-specific-form-steps');
  await expect(choice(page, 'Sub Industry *')).toHaveValue('Health');
  await button(page, 'Proceed').click();

  const bank = page.getByRole('button', { name: 'Bank Statement' });
  await expect(page.getByRole('button', { name: 'GSTIN' })).toBeVisible();
  await expect(button(page, 'Skip for now')).toBeVisible();
  // Asked on the way into the second step. The customer's id ends in the id of the saved details,
  // 31001.
  expect((await sandbox.received('lead/abfl/risk_check'))[0]?.body).toEqual({
    lead_spf_detail_id: 31001,
    customerID: 'ABF31001',
    lender_name: 'abfl_bl',
    riskVariables: {},
  });

  await bank.click();
  // Cancelling on the lender's page keeps the user on this step, from where the bank can be opened
  // again.
  await button(page, 'Cancel').click();
  await expect(button(page, 'Skip for now')).toBeVisible();
  await expect.poll(async () => (await sandbox.received('lead/abfl/offers')).length).toBe(1);
  await bank.click();
  await button(page, 'Connect').click();

  await expect(page.getByRole('heading', { name: 'Loan Offer' })).toBeVisible();
  // The end of the address is matched so that nothing the lender's page added on its return is
  // left in it.
  await expect(page).toHaveURL(/form-steps$/);
  expect((await sandbox.received(save)).at(-1)?.body).toMatchObject({
    step: 'step3',
    lender_spf_details: { industry: 'Services', referenceID: 'REF31001', bc_status: 'BC_COMPLETED' },
  });
  await expect(choice(page, 'Tenure *')).toHaveValue('3');
  const offer = page.locator('.loan-offer');
  await expect(offer).toContainText('Loan Amount₹ 8,39,025');

  // An amount between two slabs keeps the rate it comes from, one beyond has its own.
  await choice(page, 'Tenure *').selectOption('12 Months');
  await expect(offer).toContainText('17.25%');
  const slider = page.getByRole('slider', { name: 'Loan Amount' });
  await slider.press('Home');
  await expect(offer).toContainText('18%');
  // From the lowest amount, a hundred steps lead to 2,00,000, still at 18%. Over 12 months at 1.5%
  // each that makes an EMI of 18,336. The 2% fee is 4,000, and a further 720, which is 18% of that
  // fee, is taken off too, leaving 1,95,280.
  for (let step = 0; step < 100; step++) await slider.press('ArrowRight');
  await expect(offer).toContainText('EMI ₹ 18,336');
  await expect(offer).toContainText('Total Disbursal Amount *₹ 1,95,280');

  await later(page);
  await page.goto('/lead-lender-specific-form-steps');
  await expect(offer).toContainText('Loan Amount₹ 2,00,000');

  // A step back hears no more of the lender's page.
  await button(page, 'Back').click();
  await expect(button(page, 'Skip for now')).toBeVisible();
  // Passing the step a second time must not reset the amount chosen earlier.
  await button(page, 'Skip for now').click();
  await expect(offer).toContainText('Loan Amount₹ 2,00,000');
  await button(page, 'Proceed').click();
  const end = page.getByRole('dialog');
  await expect(end).toContainText('Application ID: ABF8921');
  await expect(end).toContainText('ABFL Journey URL: https://abfl_bl.example');
  expect((await sandbox.received('lead/submit_lender_offer'))[0]?.body).toMatchObject({
    customerID: 'ABF31001',
    lead_spf_detail_id: 31001,
    offerDetails: { offerID: 'ABFL-OFFER-1', amount: 200000, tenure: 12, interest: 18, processingFee: 2 },
    redirectURL: expect.stringMatching(/\/dashboard\/home$/),
  });
});

test('ABFL on a phone: the lender’s page lies over the app, and closes when it comes back', async ({
  page,
  sandbox,
}) => {
  // The page is made a phone before the app opens, so that the app finds itself on one from the
  // start.
  const phone = await asPhone(page);
  // Uses offers, which is declared below it. That works because the function is first called after
  // that line has run.
  const risk = (dataRequired: object) =>
    sandbox.reply({ path: 'lead/abfl/risk_check', body: { status: true, data: { data: { dataRequired, offers } } } });
  // The smallest and largest amount are the same, so there is nothing to slide. Interest of 0 is
  // an edge case for the EMI, which is then simply 50000 / 12, rounded to 4,167.
  const offers = [{ offerID: 7, slabs: [{ tenure: 12, minAmount: 50000, maxAmount: 50000, interest: 0 }] }];
  await risk({ banking: 'mandatory', gst: 'optional' });
  await open(page, abfl, 'step2', 2);
  // Mandatory banking takes away the way round this step, and GST that is merely optional is not
  // offered here.
  await expect(button(page, 'Skip for now')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'GSTIN' })).toHaveCount(0);

  await sandbox.reply({
    path: 'lead/abfl/bank_statement_url',
    body: { status: true, data: { data: { url: 'https://bank.example' } } },
  });
  await page.getByRole('button', { name: 'Bank Statement' }).click();
  const news = (url: string) => phone.tell('InAppBrowser', 'browserPageNavigationCompleted', { url });
  await news('https://bank.example/accounts');
  // A move within the bank's own pages leaves the browser open. Only an address of the app itself,
  // as in the next one reported, closes it.
  expect(await phone.calls('InAppBrowser', 'close')).toHaveLength(0);
  // Has to be set before the return, which asks for the risk check again. With nothing more
  // required, the offer comes next.
  await risk({});
  await news(`${new URL(page.url()).origin}/lead-lender-specific-form-steps?status=BC_COMPLETED`);
  await expect(page.locator('.loan-offer')).toContainText('EMI ₹ 4,167');
  expect(await phone.calls('InAppBrowser', 'close')).toHaveLength(1);
  // There is nothing to choose between.
  await expect(page.getByRole('slider')).toHaveCount(0);
});
