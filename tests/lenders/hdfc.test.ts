/*
 * Follows an HDFC Bank application that a partner begins and a customer completes, each side with
 * its own pages. Partner pages are opened by signing in with a chosen step; customer pages are
 * reached through a link on the sandbox page and begin at the step the server reports. The long
 * first test plays both sides through to submission, and the answers pass between them by way of
 * the server. The others open one side at a single step and change a reply of the sandbox to show
 * a missing token, a failed check, a refusal, open questions from the bank or a late answer.
 */
import { button, choice, enterOtp, expect, field, type Page, type Sandbox, signIn, test } from '../app';
import { choose, fill, later } from './form';

const save = 'lead/save_lender_specific_details';
const application = { id: 8961, lead_id: 4996, lender_id: 503, lender_name: 'HDFC Bank' };

/** The partner's side, at one of its steps. */
async function openPartner(page: Page, step: string, category = 1) {
  // The category lies directly in leadFlowData here, not inside selectedProductData as in the
  // shared helper for the other lenders.
  const leadFlowData = { leadId: 4996, leadMobile: '9822014477', product_category_id: category };
  const lead = { leadFlowData, selectedLender: [application], lenderSpecificDetails: { step } };
  await signIn(page, 'DMA', { lead });
  await page.goto('/lead-lender-specific-form-steps');
}

/** What the server knows of the form: the customer's page begins there. */
const stands = (sandbox: Sandbox, step: string, lender_spf_details: object = {}, more: object = {}) =>
  sandbox.reply({
    path: 'lead/get_lender_specific_details',
    times: 0,
    body: { status: true, data: { id: 71, step, lender_spf_details, lead_application_status: '70', ...more } },
  });

/**
 * No sign-in is needed on this path, so it works in a fresh browser context that knows nothing of
 * the partner.
 */
async function openCustomer(page: Page) {
  await page.goto('/sandbox');
  await page.getByRole('link', { name: 'customer-specific' }).first().click();
}

const code = async (page: Page) => {
  await enterOtp(page, '123456');
};

/**
 * One label contains the current year, so its key is worked out at run time; a fixed year would
 * stop matching at the next New Year.
 */
const employment = {
  'Loan Purpose *': 'Marriage',
  'Company / Business Name *': 'Tata',
  'Net Monthly Income *': '85000',
  'No Of Dependent *': '2',
  [`From Year at Current City. ex: ${new Date().getFullYear()} *`]: '2015',
  'Reference Full Name *': 'Asha Patil',
  'Reference Mobile Number *': '9811122233',
};

test('partner and customer take turns on one application, each in a browser of his own', async ({
  page,
  browser,
  baseURL,
  sandbox,
}) => {
  // Triples the time limit, as two browsers go through the whole journey one after the other.
  test.slow();
  await openPartner(page, 'step1');
  await expect(choice(page, 'Employment Type *')).toHaveValue('S');
  await fill(page, {
    'Religion *': 'Hindu',
    'Category (Cast) *': 'General',
    'Marital Status *': 'SINGLE',
    'Education Qualification *': 'Graduate',
    'Tenure (In Months) *': '36',
  });
  // These texts are read once, without waiting. That is enough because fill has just chosen '36'
  // from this very list. The empty first entry stands for no choice.
  expect(await choice(page, 'Tenure (In Months) *').locator('option').allTextContents()).toEqual([
    '',
    '6',
    '12',
    '24',
    '36',
    '48',
    '60',
  ]);
  await button(page, 'Save & Continue').click();
  await fill(page, employment);
  await button(page, 'Proceed').click();
  await expect(page.getByText('Link is sent on +91 XXXXXX')).toBeVisible();
  // Each Proceed names the step that comes next: the first screen sends step2, the second step3.
  // The second save also repeats the first screen's answers, with 'Hindu' turned into the number
  // 1.
  const [first, second] = await sandbox.received(save);
  expect(first?.body).toMatchObject({ step: 'step2', lender_spf_details: { req_tenure: '36', dob: '' } });
  expect(second?.body).toMatchObject({ step: 'step3', lender_spf_details: { religion: 1, no_of_dependent: '2' } });
  expect(second?.body.isNewLead).toBeUndefined();

  // A context of its own shares no cookies or storage with the partner's page, so whatever the
  // customer sees of the partner's answers has come through the server.
  const theirs = await browser.newContext({ baseURL });
  const customer = await theirs.newPage();
  await openCustomer(customer);
  await expect(button(customer, 'Proceed')).toBeVisible();
  for (const text of ['for availing this Personal Loan', 'Perfios Notice', 'I hereby provide'])
    await customer.getByRole('checkbox', { name: text }).check();
  await button(customer, 'Proceed').click();
  await expect(customer.getByText('We have sent you an OTP')).toBeVisible();
  const consents = (await sandbox.received(save)).at(-1)?.body;
  // Not every consent is needed: one is left open and goes out as false. The partner's religion is
  // still in the body, so a customer's save must not drop earlier answers. The date has colons
  // throughout, as in 05:03:2030 10:20:30.
  expect(consents).toMatchObject({
    step: 'step4',
    lender_spf_details: {
      tnc_1: true,
      tnc_2: false,
      ip_address: '203.0.113.7',
      religion: 1,
      kfs_c_date: expect.stringMatching(/^\d\d:\d\d:\d{4} \d\d:\d\d:\d\d$/),
    },
  });
  await code(customer);
  // Counted after the code was entered: showing the screen and confirming the code must together
  // ask for a single message.
  expect(await sandbox.received('lead/send_lender_otp')).toHaveLength(1);

  await button(customer, 'Verify Your PAN').click();
  await expect(customer.getByText('Your PAN is Verified')).toBeVisible();
  await choice(customer, 'Income Proof Type *').selectOption('FORM 16');
  await choose(button(customer, 'Income Proof *'));
  await expect(customer.locator('.upload-tile.held')).toBeVisible();
  // The bank's pages lead back to the same step, and to what was filled in.
  await button(customer, 'Verify Your Income').click();
  await button(customer, 'Finish').click();
  await expect(customer.getByText('Your Income is Verified')).toBeVisible();
  await button(customer, 'E-KYC').click();
  await button(customer, 'Finish').click();
  await expect(customer.getByText('E-KYC Completed')).toBeVisible();
  await expect(customer.getByText('Your Income is Verified')).toBeVisible();
  // The plus, slash and equals signs have to survive the way back from the bank's page. A plus
  // that is read as form data in a query would turn into a space.
  expect((await sandbox.received('lead/hdfc/ekyc_status'))[0]?.body.encStr).toBe('RU5D+2026/result==');

  await expect(customer.locator('.upload-tile.held')).toBeVisible();

  // Meanwhile the partner waits.
  await button(page, 'Refresh').click();
  await expect(page.getByText('Please wait till customer completes the journey.')).toBeVisible();

  await button(customer, 'Proceed').click();
  await expect(customer.getByText(/Email: \S+@/)).toBeVisible();
  await code(customer);
  // There is no address at work to confirm.
  await expect(customer.getByText('Loan Details and Schedule of Charges')).toBeVisible();
  await expect(customer.getByText('Rs. 6,00,000')).toBeVisible();
  // This is the tenure that the partner chose on the first screen, now shown to the customer.
  await expect(customer.getByText('36 Months')).toBeVisible();
  await button(customer, 'Proceed').click();
  await expect(customer.getByRole('dialog')).toContainText('Your application number is');
  const last = (await sandbox.received(save)).at(-1)?.body;
  expect(last).toMatchObject({ isNewLead: true, step: 'step8', lender_spf_details: { ip_address: '203.0.113.7' } });
  // An array is matched with its length, so exactly one proof of income may be sent.
  expect(last.lender_spf_details.income_proof).toMatchObject([{ documentType: 'FORM 16', parentDocID: '1' }]);
  expect(last.lender_spf_details.bank_statement).toBeUndefined();
  // The end must outlast a reload: the customer finds the same dialog again, not a form to be sent
  // a second time.
  await customer.reload();
  await expect(customer.getByRole('dialog')).toContainText('Your application number is');
  await theirs.close();

  await page.reload();
  await expect(page.getByRole('dialog')).toContainText('Application ID: HDF');
});

test('without a token no link is sent, and the partner stays where he is', async ({ page, sandbox }) => {
  await openPartner(page, 'step2', 2);
  await fill(page, employment);
  // The reply reports success but carries no token, so the app has to look for the token itself
  // and not trust the status.
  await sandbox.reply({ method: 'GET', path: 'user/customer_link_token', body: { status: true } });
  await button(page, 'Proceed').click();
  await expect(page.getByText('The link could not be sent to the customer. Please try again.')).toBeVisible();
  await expect(field(page, 'Reference Full Name *')).toHaveValue('Asha Patil');
  // Neither request may go out. A save at this point would move the application on to the
  // customer, who has no link.
  for (const path of [save, 'lead/send_customer_journey_link']) expect(await sandbox.received(path)).toHaveLength(0);
  await later(page);
  await expect(page).toHaveURL(/dashboard\/lead/);
  // Leaving keeps the present step, whereas Proceed would have named the next one.
  expect((await sandbox.received(save)).at(-1)?.body.step).toBe('step2');
});

test('the partner reads what has stopped the customer, and a number only where there is one', async ({
  page,
  sandbox,
}) => {
  // The failure is recognised in capitals and in small letters. The description contains markup
  // that must be shown as plain characters, tags included.
  const trouble = { status_api_3: 'FAILED', error_desc_3: '<b>Name</b> differs', status_api_5: 'failed' };
  await stands(sandbox, 'step5', {}, trouble);
  await openPartner(page, 'step4');
  await expect(page.getByText('Customer is facing error while doing Journey.')).toBeVisible();
  await expect(page.getByText('<b>Name</b> differs')).toBeVisible();

  // The clock has to be installed before the click that starts the countdown. Running it for 61
  // seconds then takes the button past its 60.
  await page.clock.install();
  await button(page, 'Resend Link').click();
  await expect(button(page, 'Resend Link In 60')).toBeVisible();
  await page.clock.runFor(61_000);
  await expect(button(page, 'Resend Link')).toBeEnabled();
  const [sent] = await sandbox.received('lead/send_customer_journey_link');
  // The link is taken out first, so that the rest can be compared exactly and the link read by
  // itself.
  const { link, ...about } = sent?.body ?? {};
  expect(about).toEqual({
    lender_full_name: 'HDFC Bank',
    lender_name: 'hdfc_pl_bl',
    product_cat_id: 1,
    mobile_no: '9822014477',
  });
  // The query value is Base64 of a JSON text. The comparison is by string, so the order of the
  // three ids counts as well.
  const params = new URLSearchParams(link.split('?')[1]).get('params') ?? '';
  expect(atob(params)).toBe('{"leadId":4996,"leadAppId":8961,"lenderId":503}');

  // The earlier reply holds for any number of requests, so it is cleared before another state is
  // set.
  await page.request.post('/sandbox/reset');
  // The extra values are spread last, so '50' replaces the usual '70'. With that status even step8
  // does not count as finished: the partner is told to wait, and no dialog opens.
  await stands(sandbox, 'step8', {}, { lead_application_status: '50' });
  await button(page, 'Refresh').click();
  await expect(page.getByText('Please wait till customer completes the journey.')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a notice is accepted once it was read, and a refusal can be tried again', async ({ page, sandbox }) => {
  await openCustomer(page);
  const here = page.getByRole('button', { name: 'here.' });
  const notice = page.getByRole('dialog');
  // Counting starts at zero, so this opens the third notice.
  await here.nth(2).click();
  await expect(notice.getByText('The Bank may access').first()).toBeVisible();
  await choice(page, 'Language').selectOption('Hindi');
  await expect(button(page, 'Accept')).toHaveAttribute('aria-disabled', 'true');
  // Accept stays disabled until the text has been scrolled to its end; accepting then ticks the
  // box that belongs to the notice.
  await notice.getByRole('region', { name: 'Consent' }).evaluate(text => text.scrollTo(0, text.scrollHeight));
  await button(page, 'Accept').click();
  await expect(page.getByRole('checkbox', { name: 'Aadhaar related details' })).toBeChecked();
  await here.first().click();
  await expect(notice.getByText('for the Personal Loan that you have asked for')).toBeVisible();
  // Closing is not accepting: the box of this notice stays empty and has to be ticked by hand
  // below.
  await notice.getByRole('button', { name: 'Close' }).click();
  const loan = page.getByRole('checkbox', { name: 'for availing this Personal Loan' });
  await expect(loan).not.toBeChecked();

  for (const text of ['for availing this Personal Loan', 'Perfios Notice', 'I hereby provide'])
    await page.getByRole('checkbox', { name: text }).check();
  await sandbox.reply({ path: save, body: { status: false, message: 'The bank is closed' } });
  await button(page, 'Proceed').click();
  await expect(page.getByRole('heading', { name: 'The bank is closed' })).toBeVisible();
  await button(page, 'Retry').click();
  await expect(loan).toBeChecked();
});

test('the bank’s open questions: each has its own file, and the one without a kind waits for a choice', async ({
  page,
  sandbox,
}) => {
  await openPartner(page, 'step9');
  const named = page.getByRole('region', { name: 'BankStatement (Last6Months) / Additional' });
  // The name has one space before the bracket, as white space is collapsed when names are matched.
  // The body below has two, so the type must go back just as the server gave it.
  const other = page.getByRole('region', { name: 'ShopVisit (Footage) / Incomplete' });
  await expect(named.getByText('The page of March is missing')).toBeVisible();
  await expect(page.getByRole('region')).toHaveCount(2);
  await expect(page.getByText('Transaction completed')).toHaveCount(0);
  await choose(named.getByRole('button', { name: 'Upload BANK STATEMENT *' }));
  await other.getByRole('combobox').selectOption('cctc footage');
  // One question has its file and the other has just its kind, which is not enough to submit.
  await expect(button(page, 'Submit')).toHaveAttribute('aria-disabled', 'true');
  await choose(other.getByRole('button', { name: 'Upload SHOP VISIT *' }));
  await expect(page.locator('.upload-tile.held')).toHaveCount(2);
  await button(page, 'Submit').click();
  await expect(page.getByRole('dialog')).toContainText('Your application number is');
  const file = expect.stringMatching(/paper\.pdf$/);
  // The question that names its document sends that document's id; the other one sends null, even
  // though a kind was chosen for it.
  expect((await sandbox.received('lead/lender_hold_document_process'))[0]?.body).toEqual({
    lender_name: 'hdfc_pl_bl',
    lead_application_id: 8961,
    document: [
      { file, childDocID: 41, parentDocID: 4, documentType: 'BankStatement  (Last6Months) / Additional' },
      { file, childDocID: null, parentDocID: 9, documentType: 'ShopVisit  (Footage) / Incomplete' },
    ],
  });
});

test('a customer without an email address reads why no code comes, and goes on once his agent has added it', async ({
  page,
  sandbox,
}) => {
  await stands(sandbox, 'step6');
  // There is no list of applications, either: the form does without.
  await sandbox.reply({
    method: 'GET',
    path: 'lead/product/getLeadAppData',
    times: 0,
    body: { status: true, data: {} },
  });
  // The record has no email address, and the reply serves one request. Refresh therefore gets the
  // sandbox's usual customer, whose address is shown.
  const customer = { status: true, data: { mobile_no: '9822014170' } };
  await sandbox.reply({ method: 'GET', path: 'lead/lead_user_details', body: customer });
  await openCustomer(page);
  await expect(page.getByText('Your email address is not known.')).toBeVisible();
  expect(await sandbox.received('lead/hdfc/send_email_otp')).toHaveLength(0);
  await button(page, 'Refresh').click();
  await expect(page.getByText(/Email: \S+@/)).toBeVisible();

  // The customer has no address at work: the next step passes by itself, and once more after a refusal.
  await sandbox.reply({ path: save, body: { status: false, message: 'The bank is closed' } });
  await code(page);
  await expect(page.getByRole('heading', { name: 'The bank is closed' })).toBeVisible();
  await button(page, 'Retry').click();
  await expect(page.getByText('Loan Details and Schedule of Charges')).toBeVisible();
  // Both saves carry step8: the refused one and its repetition. Confirming the code and passing
  // the step without an address add no save of their own.
  expect((await sandbox.received(save)).map(({ body }) => body.step)).toEqual(['step8', 'step8']);
});

test('what the lead knows fills in what is still empty, and holds no field back', async ({ page, sandbox }) => {
  const known = { status: true, data: { marital_status: 'MARRIED' } };
  // The delay leaves time to choose a religion and to see the marital status still empty. Then
  // 'MARRIED' arrives and the field turns to its option value, M.
  const answer = { method: 'GET', path: 'lead/common_data_fetch', delay: 1500, body: known };
  await sandbox.reply(answer);
  await openPartner(page, 'step1');
  await choice(page, 'Religion *').selectOption('Hindu');
  await expect(choice(page, 'Marital Status *')).toHaveValue('');
  await expect(choice(page, 'Marital Status *')).toHaveValue('M');

  await choice(page, 'Marital Status *').selectOption('SINGLE');
  await sandbox.reply({ ...answer, delay: 0 });
  // The wait is set up before the reload, since a reply without delay could otherwise be over
  // before anyone listens for it.
  const told = page.waitForResponse('**/lead/common_data_fetch/**');
  await page.reload();
  await told;
  await expect(choice(page, 'Religion *')).toHaveValue('1');
  // The reply has said 'MARRIED' again by now, so S shows that the partner's own choice wins over
  // what the lead knows.
  await expect(choice(page, 'Marital Status *')).toHaveValue('S');
});
