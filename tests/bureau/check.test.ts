/*
 * Runs credit checks for a lead from the form to the report, through codes, consent and payment,
 * and compares the requests with the steps taken. The form creates a lead whose id, such as 5004,
 * ties the later requests together. Much of the effort goes into repetition: taps made twice,
 * steps back, reloads, a second tab and lost replies must not create another lead or charge anyone
 * again. Where the clock is installed, time has to be moved on by hand for waits such as those for
 * a new code or for the consent.
 */
import { serviceLink } from '../../sandbox/demo/messages';
import { answerConsent, button, drawn, enterOtp, expect, field, hold, type Page, signIn, test, unlock } from '../app';

const customers = {
  savita: { name: 'Savita', pan: 'BQWPS1234K', mobile: '9822011223' },
  ramesh: { name: 'Ramesh', pan: 'BHTPP4410L', mobile: '9890155620' },
};

/**
 * Derived from the table, so a customer added there is accepted by the helpers at once.
 */
type Customer = (typeof customers)[keyof typeof customers];

/**
 * Types in a form the app has to tidy up: the name and PAN in small letters, and 9822011223 as
 * '+91 98220 11223'. The requests are expected to hold 'Savita', 'BQWPS1234K' and the bare ten
 * digits.
 */
async function fillCustomer(page: Page, { name, pan, mobile }: Customer) {
  await field(page, 'First Name (as per Aadhaar) *').fill(name.toLowerCase());
  await field(page, 'Last Name (as per Aadhaar) *').fill('Deshmukh');
  await page.getByLabel('Gender *').selectOption('Female');
  await field(page, 'PAN *').fill(pan.toLowerCase());
  await field(page, 'Mobile Number *').fill(`+91 ${mobile.slice(0, 5)} ${mobile.slice(5)}`);
  await field(page, 'Date of Birth *').fill('1991-02-14');
  await field(page, 'Email *').fill(`${name}@example.in`);
  await field(page, 'Pin Code *').fill('411001');
  // City and state come from the pin code. The form must not be sent before they are there, as
  // both belong to the lead.
  await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('checkbox').check();
}

async function check(page: Page, customer: Customer) {
  await page.goto('/check-bureau-score');
  await button(page, 'Generate for a Lead').click();
  await fillCustomer(page, customer);
  await button(page, 'Proceed').click();
}

/**
 * Needs an installed clock. Running it ten seconds on lets the waiting page notice the consent
 * that has just been given.
 */
async function giveConsent(page: Page) {
  await answerConsent(page, 'I Accept');
  await page.clock.runFor(10_000);
}

/**
 * State for `signIn` that fixes which report the user gets. The old `cibil_id` must not turn up in
 * the new check: the requests below name 5004.
 */
const checked = (scoreType: string) => ({ lead: { leadBureauCustomerData: { scoreType, cibil_id: 4999 } } });

const consented = { status: true, is_consent: true, is_otp: false };

/**
 * Anchored at both ends, so a longer text that merely contains one of these words does not count
 * as a score.
 */
const score = (page: Page) => page.getByText(/^(Poor|Average|Good|Excellent)$/);

test('an Equifax check: one code, and the report as a file', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page, 'DMA', checked('EQUIFAX'));
  await check(page, customers.savita);
  await expect(page.getByText('+91 XXXXXX1223.')).toBeVisible();
  await unlock(page);
  // One second more than a minute, after which a new code may be asked for.
  await page.clock.runFor(61_000);
  await button(page, 'Resend OTP').click();
  await enterOtp(page, '1234');
  await expect(page).toHaveURL('/view-bureau-report');
  await expect(score(page)).toBeVisible();
  await expect(button(page, 'CIBIL')).toHaveCount(0);
  // The wait for the download has to begin before the click, or a quick file would be missed.
  const [file] = await Promise.all([page.waitForEvent('download'), button(page, 'Download Report').click()]);
  expect(file.suggestedFilename()).toMatch(/^Equifax_report_\d+\.pdf$/);

  const [created] = await sandbox.received('lead/add_lead');
  // The complete body of the new lead. The PAN is sent twice, as `doc_no` and as `pan`, and the
  // email keeps the capital with which it was typed.
  expect(created?.body).toEqual({
    first_name: 'Savita',
    middle_name: '',
    last_name: 'Deshmukh',
    mobile_no: '9822011223',
    gender: 'Female',
    dob: '1991-02-14',
    email: 'Savita@example.in',
    pincode: '411001',
    city: 'Pune',
    state: 'Maharashtra',
    doc_no: 'BQWPS1234K',
    pan: 'BQWPS1234K',
    is_consent: true,
    lead_type: 'Customer',
    loginUserId: 101,
    lead_generated_through: '2',
  });
  const codes = await sandbox.received('lead/generateotp');
  // Two codes for the same lead: the first asked for from the form, the second by Resend, which is
  // marked as a repetition and names another place.
  expect(codes.map(({ body }) => [body.id, body.source_location, body.reLogin])).toEqual([
    [5004, 'checkBureau', false],
    [5004, 'creditBureau', true],
  ]);
  const [verified] = await sandbox.received('lead/verifyotp');
  expect(verified?.body).toMatchObject({ id: 5004, lead_id: 5004, pandigest: 'digest-of-5004', mobile: '9822011223' });
  // Polled, because this request may still be under way when the report is already on the screen.
  await expect.poll(() => sandbox.received('lead/skip_cibil_call/5004')).toHaveLength(1);
});

test('a CIBIL check: a failed code keeps the form and its lead, then consent, payment and report', async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  // The app was closed on the page where an agreement is signed.
  await signIn(page, 'DMAUL', { ...checked('Cibil'), users: { user_details: { paymentType: 'digio' } } });
  await sandbox.reply({ method: 'GET', path: 'lead/request_consent', body: consented });
  // The lead has been created by the time the code fails. The user stays on the filled form and
  // can simply try again.
  await sandbox.reply({ path: 'lead/cibil/generate_otp', body: { status: false, message: 'Please try later' } });
  await check(page, customers.savita);
  await expect(page.getByText('Please try later')).toBeVisible();
  await expect(field(page, 'PAN *')).toHaveValue('BQWPS1234K');
  await unlock(page);
  await button(page, 'Proceed').click();
  await expect(page.getByText('Waiting for consent from customer')).toBeVisible();
  const leads = await sandbox.received('lead/add_lead');
  // The first attempt had no lead yet, the second names the one it made. Without that id the retry
  // would create the customer twice.
  expect(leads.map(({ body }) => body.lead_id)).toEqual([undefined, 5004]);

  await giveConsent(page);
  // Only the first four digits of the number and the first two letters of the address are shown:
  // 9822011223 becomes 9822******.
  await expect(page.getByText('9822****** and Email ID Sa****@example.in.')).toBeVisible();
  await page.clock.runFor(61_000);
  await button(page, 'Resend OTP').click();
  await expect(page.getByText('Didn’t receive OTP?')).toHaveCount(0);
  // From the form, after the consent, and again: each code is asked for with what the form has taken.
  const codes = await sandbox.received('lead/cibil/generate_otp');
  const asked = [customers.savita.pan, 5004, customers.savita.mobile];
  expect(codes.map(({ body }) => [body.pan, body.lead_id, body.mobile_no])).toEqual([asked, asked, asked]);
  await enterOtp(page, '123456');
  // Without the payment there is only a report that no code allows.
  await button(page, 'Continue Without Payment').click();
  await expect(button(page, 'Verify the OTP first')).toBeVisible();
  await expect(page).toHaveURL('/add-cibil-details');
  await expect(field(page, 'Amount *')).toHaveValue('588.82');
  await button(page, 'Pay Now').click();
  await button(page, 'Pay').click();
  await expect(page).toHaveURL('/view-bureau-report');
  await expect(page.getByText('Control Number')).toBeVisible();
  await expect(button(page, 'Equifax')).toHaveCount(0);
  const [report] = await sandbox.received('lead/cibil/get_assets');
  // `received` found the request by the beginning of its path; the full path also shows the query,
  // where `lead_id` stays empty.
  expect(report?.path).toBe('lead/cibil/get_assets?new_lead_id=5004&lead_id=');
});

test('both reports: a payment survives its lost reply, and nobody pays twice', async ({ page, sandbox }) => {
  await page.clock.install();
  // Nobody has said whose report this user gets.
  await signIn(page, 'DMA');
  await check(page, customers.savita);
  await enterOtp(page, '1234');
  await expect(button(page, 'Skip CIBIL')).toBeVisible();
  // A phone may end the page: the code has been used by now.
  await page.reload();
  await button(page, 'Request Consent For CIBIL').click();
  await expect(page.getByText('Waiting for consent from customer')).toBeVisible();
  await giveConsent(page);
  await enterOtp(page, '123456');
  await button(page, 'Pay Now').click();
  // The first order ends with the bank's refusal, so the next attempt needs a new one.
  await button(page, 'Let the bank refuse').click();
  await unlock(page);
  // The second tab shares the storage of the first and opens before the payment. It has to learn
  // of the payment made in the other one.
  const otherTab = await page.context().newPage();
  await otherTab.goto('/add-cibil-details');
  await button(page, 'Pay Now').click();
  await button(page, 'Pay, and lose the reply').click();
  for (const tab of [page, otherTab]) await expect(tab.getByText('you will not pay again')).toBeVisible();
  await page.reload();
  // An answer without a status is no confirmation. Its message is shown, but the report stays
  // closed and the payment stays pending.
  await sandbox.reply({ path: 'lead/verify_payment_signature', body: { message: 'Received' } });
  await button(page, 'Pay Now').click();
  await expect(page.getByText('Received')).toBeVisible();
  await unlock(page);
  await button(page, 'Pay Now').click();
  await expect(page).toHaveURL('/view-bureau-report');
  await button(page, 'CIBIL').click();
  await expect(page.getByText('Control Number')).toBeVisible();
  // Four taps on Pay Now make two orders: the refused one and the paid one. The last two taps only
  // confirm what has been paid.
  expect(await sandbox.received('lead/create_payment_order')).toHaveLength(2);
  const confirmed = await sandbox.received('lead/verify_payment_signature');
  expect(confirmed).toHaveLength(3);
  // The confirmation is sent three times: its reply was lost, then unclear, then good. The last
  // must repeat the first exactly, after two tabs and a reload.
  expect(confirmed[2]?.body).toEqual(confirmed[0]?.body);
  expect(confirmed[2]?.body.lead_id).toBe(5004);
});

test('on a slow network one tap too many makes no second lead, order or payment', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page, 'DMA', checked('Cibil'));
  const made = { status: true, message: 'Lead saved', newLoanApplication: { id: 5002 } };
  // The answer takes half a second, long enough to step back and forward while the lead is being
  // created.
  await sandbox.reply({ path: 'lead/add_lead', delay: 500, body: made });
  await sandbox.reply({ method: 'GET', path: 'lead/request_consent', body: consented });
  // The beginning of the path is enough, so one entry answers two requests under it, whatever they
  // ask for.
  await sandbox.reply({ path: 'lead/cibil/', times: 2, body: { status: true } });
  await check(page, customers.savita);
  await page.goBack();
  await page.goForward();
  await expect(page.getByText('Lead saved')).toBeVisible();
  await expect(field(page, 'PAN *')).toHaveValue(customers.savita.pan);
  await unlock(page);
  await button(page, 'Proceed').click();
  // Holds back the script of the payment window. It has to be set up before the payment page can
  // ask for it, and `arrive` lets it through later.
  const arrive = await hold(page, /checkout\.js/);
  await enterOtp(page, '123456');
  await expect(button(page, 'Pay Now')).toBeVisible();
  const leads = await sandbox.received('lead/add_lead');
  expect(leads.map(({ body }) => body.lead_id)).toEqual([undefined, 5002]);

  // Both taps fall while the script is held back. Once it arrives, a single payment window may
  // open.
  for (const _ of [1, 2]) {
    await button(page, 'Pay Now').click();
    await unlock(page);
  }
  arrive();
  const pay = button(page, 'Pay');
  await expect(pay).toHaveCount(1);
  await sandbox.reply({ path: 'lead/verify_payment_signature', delay: 1000, body: { status: true } });
  await pay.click();
  // The user goes away and is here again before the payment is confirmed.
  await page.goBack();
  await expect(page).toHaveURL('/verify-otp-bureau-report');
  // The confirmation needs a second, and the user is already a page further back. Coming forward
  // again has to end at the report, with no second order.
  await page.goForward();
  await expect(page).toHaveURL('/view-bureau-report');
  expect(await sandbox.received('lead/create_payment_order')).toHaveLength(1);
});

test('a payment that is refused makes way for a new order, also after the report was to do without CIBIL’s', async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  const checkScoreBody = { first_name: 'Savita', pan: 'BQWPS1234K', mobile_no: '9822011223', email: 's@example.in' };
  // The stored lead replaces the form, the code and the consent, so the test can begin at the
  // payment page.
  await signIn(page, 'DMA', { lead: { leadBureauCustomerData: { leadId: 5002, checkScoreBody } } });
  await sandbox.reply({ path: 'lead/verify_payment_signature', body: { status: false, message: 'Not paid' } });
  // From a report that is refused the app would step back by itself, and the user's own step would lead too far.
  await sandbox.reply({
    path: 'lead/equifax/5002',
    body: { status: true, data: { score: 812, scoreText: 'Excellent' } },
  });
  await page.goto('/add-cibil-details');
  await button(page, 'Continue Without Payment').click();
  await expect(score(page)).toBeVisible();
  await expect(button(page, 'Equifax')).toBeVisible();
  await expect(button(page, 'CIBIL')).toHaveCount(0);
  await page.goBack();
  // `orders` is also the number of confirmations expected so far. The first is answered with 'Not
  // paid', the second in the usual way.
  for (const orders of [1, 2]) {
    await button(page, 'Pay Now').click();
    await button(page, 'Pay').click();
    await expect.poll(() => sandbox.received('lead/verify_payment_signature')).toHaveLength(orders);
    await unlock(page);
  }
  await expect(button(page, 'CIBIL')).toBeVisible();
  // A refused payment is finished, so the second attempt pays for a new order. After a lost reply,
  // by contrast, the same payment is confirmed again.
  expect(await sandbox.received('lead/create_payment_order')).toHaveLength(2);
});

test('the next customer has nothing of the last one, whose report comes late', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page, 'DMA');
  const late = { score: 333, scoreText: 'Poor', source: [] };
  // Both listeners stand before the check begins, since the request is sent as soon as CIBIL is
  // skipped.
  const answered = page.waitForResponse(/equifax\/5004/);
  await sandbox.reply({ path: 'lead/equifax/5004', delay: 9000, body: { status: true, data: late } });
  const asked = page.waitForRequest(/equifax\/5004/);
  await check(page, customers.savita);
  await enterOtp(page, '1234');
  await button(page, 'Skip CIBIL').click();
  await expect(page.getByText('Your report is generating...')).toBeVisible();
  // Without this wait the step back could come before the request, and no late report would ever
  // exist.
  await asked;

  await page.goBack();
  await expect(field(page, 'PAN *')).toHaveValue('');
  await fillCustomer(page, customers.ramesh);
  await button(page, 'Proceed').click();
  await expect(page.getByText('+91 XXXXXX5620.')).toBeVisible();
  await enterOtp(page, '1234');
  // The skip was the last customer's.
  await button(page, 'Skip CIBIL').click();
  await expect(score(page)).toBeVisible();
  // Only after the old answer has arrived does the missing 333 mean that it was ignored.
  await answered;
  await expect(page.getByText('333')).toHaveCount(0);
  const reports = await sandbox.received('lead/equifax/');
  // Each report is asked for with the number of its own customer, so nothing of Savita's goes into
  // Ramesh's request.
  expect(reports.map(({ path, body }) => [path, body.mobile_no])).toEqual([
    ['lead/equifax/5004', '9822011223'],
    ['lead/equifax/5005', '9890155620'],
  ]);
});

test('an e-sign is paid as one, and the next payment is a report’s again', async ({ page, sandbox }) => {
  const leadBureauCustomerData = { leadId: 5002 };
  await signIn(page, 'DMA', { users: { user_details: { paymentType: 'digio' } }, lead: { leadBureauCustomerData } });
  await page.goto('/add-cibil-details');
  await expect(field(page, 'Charges in ₹ *')).toHaveValue('500');
  await expect(field(page, 'Amount *')).toHaveCount(0);
  await button(page, 'Pay Now').click();
  await button(page, 'Pay').click();
  await expect(page).toHaveURL(/e-sign\?redirect_url=http.*add-cibil-details$/);
  const [order] = await sandbox.received('lead/create_payment_order');
  // 90 is 18 percent of 500. The payment is not for the stored lead: `lead_id` is 101 and not
  // 5002.
  expect(order?.body).toMatchObject({ type: 'digio', amount: 500, IGST: 90, lead_id: 101 });
  // The signing service leads back, at first without a signature.
  await page.goto('/add-cibil-details');
  // The fee is paid and only the signature is missing, so this tap leads straight to the signing
  // page and makes no second order.
  await button(page, 'Pay Now').click();
  await expect(page).toHaveURL(/e-sign/);
  expect(await sandbox.received('lead/create_payment_order')).toHaveLength(1);
  await button(page, 'Sign').click();
  await expect(page).toHaveURL(/\/dashboard/);
  await page.goto('/add-cibil-details');
  // The signature ends the e-sign. The same page then asks for the price of a report again.
  await expect(field(page, 'Amount *')).toHaveValue('588.82');
});

test('whoever steps back while the page of the signing service is asked for stays there', async ({ page }) => {
  await signIn(page, 'DMA', { users: { user_details: { paymentType: 'digio' } } });
  await page.goto('/settings');
  // Moves to the payment page inside the running app, without loading a document. The app learns
  // of the new address through the event, and the step back later stays within the same page.
  await page.evaluate(() => {
    history.pushState({ position: 1 }, '', '/add-cibil-details');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  // Steps back while the request is held, and lets it go on afterwards. The answer is thus certain
  // to find the user on another page.
  await page.route('**/user/digio', async route => {
    await page.goBack();
    await route.continue();
  });
  const answered = page.waitForResponse('**/user/digio', { timeout: 15_000 });
  await button(page, 'Pay Now').click();
  await button(page, 'Pay').click();
  await answered;
  // The answer is here and the page has had its chance to react, so an unwanted jump to the
  // signing service would show by now.
  await drawn(page);
  await expect(page).toHaveURL('/settings');
});

test('a customer gets the link to the check', async ({ page }) => {
  // Replaces the system's share dialog, which a test could not operate, and keeps what was shared
  // on `window`. It has to be installed before the app loads.
  await page.addInitScript(() => {
    navigator.share = async shared => void Object.assign(window, { shared });
  });
  await signIn(page, 'DMA');
  await page.goto('/check-bureau-score');
  await button(page, 'Share with a Lead').click();
  const link = await page.waitForFunction(() => (window as { shared?: ShareData }).shared?.url);
  // The details travel in one parameter, encoded in base64. No report type was set for this user,
  // so the link asks for both.
  const d = new URL((await link.jsonValue()) ?? '').searchParams.get('d') ?? '';
  expect(atob(d)).toBe('agent_id=101&check_score=true&score_type=Both');
});

test('a customer who came by a link finds the form behind his CIBIL check, also from the paid report', async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  // Nobody signs in here: the link alone opens the form.
  await page.goto(serviceLink('check_score=true&score_type=Cibil'));
  const askConsent = async () => {
    await fillCustomer(page, customers.savita);
    await button(page, 'Proceed').click();
    await expect(page.getByText('Waiting for consent from customer')).toBeVisible();
  };
  await askConsent();
  await button(page, 'Back').click();
  await askConsent();
  const leads = await sandbox.received('lead/add_lead');
  // The customer went back and filled the form a second time, yet it is still the same lead: the
  // second request carries the id from the first.
  expect(leads.map(({ body }) => body.lead_id)).toEqual([undefined, 5004]);
  await giveConsent(page);
  await enterOtp(page, '123456');
  await button(page, 'Pay Now').click();
  await button(page, 'Pay').click();
  // The first round comes from the payment, the second from the form filled in once more. What has
  // been paid for opens at once then, without consent, code or payment, and Close leads to the
  // form both times.
  for (const isAgain of [false, true]) {
    if (isAgain) {
      await fillCustomer(page, customers.savita);
      await button(page, 'Proceed').click();
    }
    await expect(page.getByText('Control Number')).toBeVisible();
    await button(page, 'Close').click();
    await expect(field(page, 'PAN *')).toBeVisible();
  }
});
