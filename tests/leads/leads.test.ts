/*
 * Walks a lead through its steps in a browser page: created from the Add tab, filled in with the
 * customer's details, then confirmed by a code or by consent until the bureau report opens.
 * beginLead stops short of Create Lead and fillBasicDetails short of Proceed, so that a test
 * decides what happens at those taps. Tests that start halfway plant leadFlowData at sign-in,
 * whose step says where the page opens. The sandbox records what the page sent and can refuse,
 * lose or drop a reply; a prepared answer serves one request, so the next attempt meets the usual
 * answers again.
 */
import {
  answerConsent,
  button,
  drawn,
  enterMobileAndOtp,
  enterOtp,
  expect,
  field,
  hold,
  type Page,
  signIn,
  test,
  unlock,
} from '../app';
import { cards, openLeads } from '../lists';
import { asPhone } from '../phone';

/** From the Add tab to the first step. */
async function beginLead(page: Page, category: string, purpose: string, mobile: string) {
  await button(page, 'Add Leads').click();
  await button(page, 'Loans 5 Categories').click();
  await button(page, category).click();
  await page.getByLabel(purpose).check();
  await button(page, 'Proceed').click();
  // The number must start out empty, also when another lead was begun before; a remnant of that
  // one would fail here rather than be typed over unnoticed.
  await expect(field(page, 'Customer Mobile No. *')).toHaveValue('');
  await field(page, 'Customer Mobile No. *').fill(mobile);
}

/**
 * An empty amount says that the product asks for none, and the field's absence is then checked
 * instead. Some values are untidy: the saved lead must have Savita for savita 2 and BQWPS1234K for
 * bqwps 1234k.
 */
async function fillBasicDetails(page: Page, amount = '450000') {
  await page.getByLabel('Mrs.').check();
  await field(page, 'First Name (as per Aadhaar) *').fill('savita 2');
  await field(page, 'Last Name (as per Aadhaar) *').fill('Deshmukh');
  await page.getByLabel('Gender *').selectOption('Female');
  await field(page, 'PAN *').fill('bqwps 1234k');
  await field(page, 'Name (as per PAN) *').fill('Savita Deshmukh');
  await field(page, 'Date of Birth (as per PAN)*').fill('1991-02-14');
  await field(page, 'Email *').fill('savita.deshmukh@example.in');
  if (amount) await field(page, 'Loan Amount *').fill(amount);
  else await expect(field(page, 'Loan Amount *')).toHaveCount(0);
  await field(page, 'PIN Code (Current Address) *').fill('411001');
  // The city comes from a lookup of the PIN code, so this waits for its reply; going on sooner
  // could submit the step without city and state.
  await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('checkbox').check();
}

test('a personal loan: the Equifax code, then CIBIL skipped', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page, 'DMA');
  await page.goto('/dashboard/add-lead');
  await beginLead(page, 'Personal Loan', 'Wedding', '9822011223');
  await expect(button(page, 'Select Vantisel Manager * Neha Sharma')).toBeDisabled();
  await button(page, 'Create Lead').click();
  await fillBasicDetails(page);
  await button(page, 'Proceed').click();
  await expect(page.getByText('+91 XXXXXX1223.')).toBeVisible();
  await enterOtp(page, '4321');
  await expect(page.getByText('Please Enter Valid OTP')).toBeVisible();
  await unlock(page);
  await enterOtp(page, '1234');
  await button(page, 'Skip CIBIL').click();
  await expect(page).toHaveURL('/bureau-report');

  const [created] = await sandbox.received('lead/add_lead');
  expect(created?.body).toEqual({
    product_id: 1,
    product_category_id: 1,
    category_purpose_id: 1,
    others: '',
    lead_status: 'Generation',
    selectedProductName: 'Loans',
    mobile_no: '9822011223',
    pelto_lead_manager: 201,
    lead_type: 'Lead',
    loginUserId: 101,
    lead_generated_through: '3',
  });
  const [saved] = await sandbox.received('lead/update_lead');
  // One PAN goes out under three names and the amount under two. The date typed as 1991-02-14 is
  // sent month first, as 02/14/1991, and the age may be any number because it depends on the day
  // of the run.
  expect(saved?.body).toEqual({
    salutation: 'Mrs',
    first_name: 'Savita',
    middle_name: '',
    last_name: 'Deshmukh',
    gender: 'Female',
    pan_no: 'BQWPS1234K',
    pan: 'BQWPS1234K',
    doc_no: 'BQWPS1234K',
    name_per_pan: 'Savita Deshmukh',
    dob: '02/14/1991',
    age: expect.any(Number),
    email: 'savita.deshmukh@example.in',
    loan: 450000,
    loan_amount: 450000,
    pincode: '411001',
    city: 'Pune',
    state: 'Maharashtra',
    acceptTerms: true,
    is_consent: true,
    continue_later: false,
    loginUserId: 101,
    lead_generated_through: '3',
  });
  const [sent] = await sandbox.received('lead/generateotp');
  // Refers to the lead by the id it got on creation and repeats its product, category and purpose.
  // A lead that is taken up later sends another source_location, as a test below shows.
  expect(sent?.body).toEqual({
    mobile: '9822011223',
    reLogin: false,
    source_location: 'lenderIntegrationBureau',
    id: 5004,
    product_id: 1,
    product_category_id: 1,
    category_purpose_id: 1,
  });
});

const equifaxAlone = [
  ['Business Loan', 'Working Capital', '450000', '/bureau-report'],
  // What can be lent against securities follows from them.
  ['Loan Against Securities', 'Mutual Funds', '', '/selectHoldings'],
] as const;

for (const [category, purpose, amount, next] of equifaxAlone)
  test(`${category}: the Equifax code alone`, async ({ page, sandbox }) => {
    await signIn(page, 'DMA');
    await page.goto('/dashboard/add-lead');
    await beginLead(page, category, purpose, '9822011223');
    await button(page, 'Select Vantisel Manager *').click();
    await button(page, 'Pooja Menon').click();
    await button(page, 'Create Lead').click();
    await fillBasicDetails(page, amount);
    await button(page, 'Proceed').click();
    await enterOtp(page, '1234');
    await expect(page).toHaveURL(next);
    const [saved] = await sandbox.received('lead/update_lead');
    // Without an amount field 1000 is sent: '450000' gives 450000, and '' gives 1000.
    expect(saved?.body.loan_amount).toBe(Number(amount || 1000));
  });

test('a home loan waits for consent: refused, asked again, given, and its code sent at the second attempt', async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  await signIn(page, 'DMAUL');
  await page.goto('/dashboard/add-lead');
  await beginLead(page, 'Home Loan', 'Construction', '9822011223');
  // A DMA's helper has no choice: the lead goes to the usual manager.
  await expect(button(page, 'Select Vantisel Manager * Neha Sharma')).toBeDisabled();
  await button(page, 'Create Lead').click();
  await fillBasicDetails(page);
  await button(page, 'Proceed').click();
  const status = page.getByRole('main').getByRole('status');
  await expect(status).toHaveText('Waiting for consent from customer');
  // Counts how often the page has asked about the consent, and polls for the number because the
  // request may leave a little after the clock is moved.
  const asked = (count: number) =>
    expect.poll(async () => (await sandbox.received('lead/cibil_consent_details/')).length).toBe(count);

  // The page asks again after 10 seconds: this step brings the first question, which leaves it
  // waiting, and the next such step brings the second, which gets the prepared answer that the
  // request has expired.
  await page.clock.runFor(10_000);
  await asked(1);
  await expect(status).toHaveText('Waiting for consent from customer');
  const expired = { status: false, message: 'The request has expired' };
  await sandbox.reply({ method: 'GET', path: 'lead/cibil_consent_details/', body: expired });
  await page.clock.runFor(10_000);
  await expect(status).toHaveText('The request has expired');
  await expect(button(page, 'Okay')).toHaveCount(0);
  // An expired request ends the asking: 30 more seconds would bring three questions, yet the count
  // stays at 2.
  await page.clock.runFor(30_000);
  await asked(2);

  await button(page, 'Resent consent request').click();
  await expect(status).toHaveText('Waiting for consent from customer');
  await answerConsent(page, 'I Reject');
  await page.clock.runFor(10_000);
  await expect(status).toHaveText('Customer has refused to give consent');
  // A customer's refusal offers Okay, which an expired request does not. It ends the asking too;
  // the count stays at 3.
  await expect(button(page, 'Okay')).toBeVisible();
  await page.clock.runFor(30_000);
  await asked(3);

  await button(page, 'Resent consent request').click();
  await expect(status).toHaveText('Waiting for consent from customer');
  await answerConsent(page, 'I Accept');
  // The first attempt to send the code is refused. The consent is not lost by it: ten seconds
  // later the page tries again, and this time the code goes out.
  await sandbox.reply({ path: 'lead/cibil/generate_otp', body: { status: false, message: 'Try later' } });
  await page.clock.runFor(10_000);
  // The refusal's message may be gone by now: the clock went on while the customer answered.
  await expect.poll(async () => (await sandbox.received('lead/cibil/generate_otp')).length).toBeGreaterThan(0);
  await expect(page.getByText('true', { exact: true })).toHaveCount(0);
  await page.clock.runFor(10_000);
  // Mobile and email are shown masked, with four digits and two letters left at their starts. The
  // code here has six digits, where the Equifax one has four.
  await expect(page.getByText('Mobile Number 9822****** and Email ID sa****@example.in.')).toBeVisible();
  await enterOtp(page, '123456');
  await expect(page).toHaveURL('/bureau-report');
  const [created] = await sandbox.received('lead/add_lead');
  expect(created?.body.pelto_lead_manager).toBe(201);
});

test('what was typed survives a refused save, and is there when the user comes back', async ({ page, sandbox }) => {
  // Half past midnight on 5 March in India.
  await page.clock.install({ time: '2026-03-04T19:00:00Z' });
  await signIn(page, 'DMA');
  await page.goto('/dashboard/add-lead');
  await beginLead(page, 'Personal Loan', 'Wedding', '9822011223');
  await button(page, 'Create Lead').click();
  const born = field(page, 'Date of Birth (as per PAN)*');
  const later = async () => {
    await unlock(page);
    await button(page, 'Continue Later').click();
  };
  await field(page, 'First Name (as per Aadhaar) *').fill('Savita');
  await later();
  await expect(page.getByText('Please fix above errors')).toBeVisible();
  await expect(page.getByText('Loan Amount should be number')).toBeVisible();
  await field(page, 'Loan Amount *').fill('450000');
  // On 5 March 2026 someone born on 2008-03-06 is a day short of 18, and someone born on
  // 2008-03-05 turns 18. In UTC it is still 4 March at this moment, so an age reckoned there would
  // refuse the second date as well.
  await born.fill('2008-03-06');
  await expect(page.getByText('Age must be 18 or older')).toBeVisible();
  await born.fill('2008-03-05');
  await expect(page.getByText('Age must be 18 or older')).toHaveCount(0);

  await sandbox.reply({ path: 'lead/update_lead', body: { status: false, message: 'The server is busy' } });
  await later();
  await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
  // The refused save closes the dialog and shows the server's message, but the page stays and
  // keeps what was typed.
  await expect(page.getByText('The server is busy')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page).toHaveURL('/loan-lead-info-steps');
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('Savita');

  await later();
  await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
  await expect(page).toHaveURL('/dashboard/lead');
  expect((await sandbox.received('lead/update_lead')).at(-1)?.body.continue_later).toBe(true);
  await page.goto('/loan-lead-info-steps');
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('Savita');
  await expect(field(page, 'Loan Amount *')).toHaveValue('4,50,000');
  await expect(born).toHaveValue('2008-03-05');
});

test('the next lead knows nothing of the one before', async ({ page, sandbox }) => {
  await signIn(page, 'BM');
  await page.goto('/dashboard/add-lead');
  await beginLead(page, 'Personal Loan', 'Wedding', '9822011223');
  await button(page, 'Create Lead').click();
  // For this role no manager is given, so the lead cannot be created until an owner is chosen.
  await expect(page.getByText('Please choose Pelto lead manager')).toBeVisible();
  await button(page, 'Select Vantisel Lead Owner *').click();
  await button(page, 'Neha Sharma').click();
  await button(page, 'Create Lead').click();
  await fillBasicDetails(page);
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/dashboard/lead');

  await button(page, 'Add').click();
  await beginLead(page, 'Business Loan', 'Working Capital', '9890044556');
  await button(page, 'Select Vantisel Lead Owner *').click();
  await button(page, 'Pooja Menon').click();
  await button(page, 'Create Lead').click();
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('');
  await expect(field(page, 'Email *')).toHaveValue('');
  await fillBasicDetails(page);
  await button(page, 'Proceed').click();
  await enterOtp(page, '1234');
  await expect(page).toHaveURL('/bureau-report');
  const [verified] = await sandbox.received('lead/verifyotp');
  // The code must be checked against the second lead: its own mobile, the id after 5004, and
  // category 2.
  expect(verified?.body).toMatchObject({ mobile: '9890044556', id: 5005, product_category_id: 2 });
});

test('an alert begins a lead for its customer, and leaves the kind of report to the product', async ({
  page,
  sandbox,
}) => {
  const alert = { mobile: '9822011223', utm: 'hlbt-7', product_id: 1, product_category_id: 3, purpose_id: 23 };
  // Opens at the first step with the mobile already given, so nobody types it. No kind of report
  // is said either; the product, here category 3, has to lead to the CIBIL Check by itself.
  await signIn(page, 'DMA', { lead: { leadFlowData: { ...alert, step: 'step1', productName: 'loan' } } });
  await page.goto('/loan-lead-info-steps');
  await button(page, 'Select Vantisel Manager *').click();
  await button(page, 'Anil Deshpande').click();
  await button(page, 'Create Lead').click();
  await fillBasicDetails(page);
  await button(page, 'Proceed').click();
  await expect(page.getByRole('heading', { name: 'CIBIL Check' })).toBeVisible();
  const [created] = await sandbox.received('lead/add_lead');
  // purpose_id is sent as category_purpose_id, and the product name stays as the alert has it:
  // loan, not the Loans of a lead from the Add tab.
  expect(created?.body).toMatchObject({
    mobile_no: '9822011223',
    utm: 'hlbt-7',
    selectedProductName: 'loan',
    product_category_id: 3,
    category_purpose_id: 23,
    pelto_lead_manager: 211,
  });
});

/**
 * Lead 5002 as the tests below take it up; each adds the step it starts at. There is no word in it
 * on the kind of report, so that has to come from the product.
 */
const opened = { leadId: 5002, leadMobile: '9890155620', product_category_id: 2 };

test('a lead that is taken up again gets one new code, also when its kind of report was never said', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'DMA', { lead: { leadFlowData: { ...opened, step: 'step3', isNewLead: false } } });
  await page.goto('/loan-lead-info-steps');
  // The code goes out on opening the step, without a tap. Close and then Cancel must not send a
  // second one.
  await expect.poll(() => sandbox.received('lead/generateotp')).toHaveLength(1);
  await button(page, 'Close').click();
  await button(page, 'Cancel').click();
  await enterOtp(page, '1234');
  await expect(page).toHaveURL('/bureau-report');
  const [sent, ...others] = await sandbox.received('lead/generateotp');
  expect(others).toHaveLength(0);
  expect(sent?.body).toMatchObject({ source_location: 'existingLeadIntegrationBureau', reLogin: false, id: 5002 });
});

test('a slow save is sent once, and leads nowhere when the user has left', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page, 'DMA', { lead: { leadFlowData: { ...opened, step: 'step2' } } });
  await page.goto('/loan-lead-info-steps');
  await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');
  // hold keeps the matching request waiting until the returned function is called; here the save,
  // and then the product list, are let go one at a time.
  const save = await hold(page, /update_lead/);
  const listProducts = await hold(page, /product_list/);
  const [asked, listed] = [page.waitForRequest(/product_list/), page.waitForResponse(/product_list/)];
  await field(page, 'Email *').press('Enter');
  await unlock(page);
  // Enter is pressed again while the first save is still held; just one update_lead may reach the
  // server.
  await field(page, 'Email *').press('Enter');
  save();
  // Which report the lead gets, nobody has said yet.
  await asked;
  // The user leaves while the product list is still on its way. When it arrives he must stay where
  // he went, and no code may be sent for the lead he left.
  await button(page, 'Back').press('Enter');
  listProducts();
  await listed;
  await button(page, 'Add').click();
  await expect(button(page, 'Add Leads')).toBeVisible();
  expect(await sandbox.received('lead/update_lead')).toHaveLength(1);
  expect(await sandbox.received('lead/generateotp')).toHaveLength(0);
});

test('a lead that was created after a step back is not created once more', async ({ page, sandbox }) => {
  await signIn(page, 'DMA');
  await page.goto('/dashboard/add-lead');
  await beginLead(page, 'Personal Loan', 'Wedding', '9822011223');
  const create = await hold(page, /add_lead/);
  const created = page.waitForResponse(/add_lead/);
  await button(page, 'Create Lead').click();
  // Steps back while the creation is held, so its reply finds the user elsewhere. The way forward
  // must then lead to the details and not to a second creation.
  await page.goBack();
  create();
  await created;
  await page.goForward();
  await expect(field(page, 'Email *')).toBeVisible();
  expect(await sandbox.received('lead/add_lead')).toHaveLength(1);
});

test('whoever gets no reply to a new lead is told to look for it', async ({ page, sandbox }) => {
  // The reply is lost, so the page cannot tell whether the lead exists; trying again blindly might
  // create it twice.
  await sandbox.reply({ path: 'lead/add_lead', lose: true });
  await signIn(page, 'DMA');
  await page.goto('/dashboard/add-lead');
  await beginLead(page, 'Personal Loan', 'Wedding', '9822011223');
  await button(page, 'Create Lead').click();
  await expect(page.getByText('It may have been saved. Please look before you try again.')).toBeVisible();
});

test('no lead is created before its managers are known', async ({ page, sandbox }) => {
  await sandbox.reply({ method: 'GET', path: 'user/lead_manager_info', drop: true });
  await signIn(page, 'DMA', { lead: { leadFlowData: { product_category_id: 2, step: 'step1' } } });
  await page.goto('/loan-lead-info-steps');
  await field(page, 'Customer Mobile No. *').fill('9822011223');
  await expect(page.getByText('No connection. Please check your internet and try again.')).toBeVisible();
  // This tap comes before a manager is chosen and must create nothing. The one lead that is sent
  // names 212, Pooja Menon, who is picked only afterwards.
  await button(page, 'Create Lead').click();
  await button(page, 'Select Vantisel Manager *').click();
  await button(page, 'Pooja Menon').click();
  await button(page, 'Create Lead').click();
  await expect(field(page, 'Email *')).toBeVisible();
  const [created, ...others] = await sandbox.received('lead/add_lead');
  expect(others).toHaveLength(0);
  expect(created?.body.pelto_lead_manager).toBe(212);
});

test('a tap that lacked something goes on once that has come', async ({ page, sandbox }) => {
  await sandbox.reply({ method: 'GET', path: 'user/lead_manager_info', drop: true });
  // Category 1 has its manager given, so once the list has come the same tap can go on; the lead
  // of category 2 above had to be tapped again after a choice.
  await signIn(page, 'DMA', { lead: { leadFlowData: { product_category_id: 1, step: 'step1' } } });
  await page.goto('/loan-lead-info-steps');
  // Waits for the request that is dropped, so that the tap comes when its managers are missing.
  await expect.poll(() => sandbox.received('user/lead_manager_info')).toHaveLength(1);
  await field(page, 'Customer Mobile No. *').fill('9822011223');
  await button(page, 'Create Lead').click();
  await expect(field(page, 'Email *')).toBeVisible();
  const [created] = await sandbox.received('lead/add_lead');
  expect(created?.body.pelto_lead_manager).toBe(201);
});

test('nothing is saved over a customer whose record was refused', async ({ page, sandbox }) => {
  const refusal = { status: false, message: 'Not now' };
  await sandbox.reply({ method: 'GET', path: 'lead/lead_user_details', body: refusal });
  await signIn(page, 'DMA', { lead: { leadFlowData: { ...opened, step: 'step2' } } });
  await page.goto('/loan-lead-info-steps');
  await expect(button(page, 'Try again')).toBeVisible();
  // Without the customer's record the form would lack his details, and saving it could write over
  // what the server has; so Continue Later is not offered until the record is loaded.
  await expect(button(page, 'Continue Later')).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');
  await expect(button(page, 'Continue Later')).toBeVisible();
});

test('a customer’s city stays though his pin code is no longer known, or that of others by now', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'DMA', { lead: { leadFlowData: { ...opened, step: 'step2' } } });
  const code = field(page, 'PIN Code (Current Address) *');
  // Takes the first digit away, which makes the city go, and puts the whole code back; the given
  // city has to be chosen again by itself.
  const typeAgain = async (city: string) => {
    const typed = await code.inputValue();
    await code.fill(typed.slice(1));
    await expect(button(page, city)).toHaveCount(0);
    await code.fill(typed);
    await expect(button(page, city)).toHaveAttribute('aria-pressed', 'true');
  };
  // Two rounds: first the code is not known at all, then it belongs to Satara. The customer's Pune
  // has to stay chosen in both.
  for (const list of [[], [{ Region: 'Satara', State: 'Maharashtra' }]]) {
    await sandbox.reply({ path: 'user/partner/check_pincode', body: { status: true, list } });
    const looked = page.waitForResponse(/check_pincode/);
    await page.goto('/loan-lead-info-steps');
    await looked;
    await drawn(page);
    await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');
    // A digit that is taken away and typed again changes nothing.
    await typeAgain('Pune');
  }
  await button(page, 'Satara').click();
  await expect(button(page, 'Satara')).toHaveAttribute('aria-pressed', 'true');
  // Nor does it take back what was chosen since.
  await typeAgain('Satara');
});

test('a lead is shared with its customer, and handed over to central operations', async ({ page, sandbox }) => {
  const phone = await asPhone(page);
  await signIn(page, 'DMA', { lead: { leadFlowData: { ...opened, step: 'step2' } } });
  await page.goto('/loan-lead-info-steps');
  await button(page, 'Share').click();
  expect(await phone.sharedLink()).toMatch(/\/customer-service\/\?d=bGVhZF9pZD01MDAy$/);

  await button(page, 'Select Assignee').click();
  const search = page.getByPlaceholder('Search Team Member by “Name”');
  await search.fill('BHAT');
  await expect(button(page, 'Farida Khan')).toHaveCount(0);
  await search.fill('');
  await expect(button(page, 'Farida Khan')).toBeVisible();
  await expect.poll(() => sandbox.received('user/central_childlist')).toHaveLength(2);
  await button(page, 'Gaurav Bhatia').click();
  await expect(page.getByText('allocate this Lead to Gaurav Bhatia ?')).toBeVisible();
  await button(page, 'Confirm').click();
  await expect(page).toHaveURL('/dashboard/lead');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const [assigned] = await sandbox.received('lead/update_assignee/5002');
  expect(assigned?.body).toEqual({ user_id: 213 });
});

test('what was typed is there again after a step back, a page that ended and a session that ran out', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'DMA');
  await page.goto('/dashboard/add-lead');
  await beginLead(page, 'Personal Loan', 'Wedding', '9822011223');
  await button(page, 'Create Lead').click();
  await fillBasicDetails(page);
  await page.goBack();
  await expect(field(page, 'Last Name (as per Aadhaar) *')).toHaveCount(0);
  await page.goForward();
  await expect(field(page, 'Last Name (as per Aadhaar) *')).toHaveValue('Deshmukh');
  // A reload wipes the page's memory, and nothing was submitted yet, so the fields and the city
  // have to come from what was stored before.
  await page.reload();
  await expect(field(page, 'Last Name (as per Aadhaar) *')).toHaveValue('Deshmukh');
  await expect(field(page, 'Loan Amount *')).toHaveValue('4,50,000');
  await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');

  // Two answers cover PUT and the method that is taken when none is named, so the save meets the
  // ended session by either.
  await sandbox.reply({ method: 'PUT', path: 'lead/', body: { status: false, status_code: 401, message: 'Ended' } });
  await sandbox.reply({ path: 'lead/', body: { status: false, status_code: 401, message: 'Ended' } });
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/login');
  await enterMobileAndOtp(page, '9876500001');
  await expect(page).toHaveURL('/dashboard/home');
  // After signing in again the lead is opened from the list, and its details still have the typed
  // name although the save was refused.
  await openLeads(page, 'All Leads');
  await cards(page).first().click();
  await button(page, 'Proceed').click();
  await expect(field(page, 'Last Name (as per Aadhaar) *')).toHaveValue('Deshmukh');
});
