/*
 * Browser tests for the page of a single lead and the steps that lead on from it. Most tests seed
 * the lead in hand into the app's stored state at sign-in, then load the page and follow it; the
 * embedded ones put lead and user into the address instead. Arranged replies that refuse, fail,
 * come late or get lost show what the page does when the server lets it down. The recorded
 * requests show which lead, customer or user each call was made for.
 */
import { readFile } from 'node:fs/promises';
import { serviceLink } from '../../sandbox/demo/messages';
import { tokenFor } from '../../sandbox/tokens';
import { answerConsent, button, enterOtp, expect, type Page, type Sandbox, signIn, test, unlock } from '../app';
import { cards, openLeads } from '../lists';
import { asPhone } from '../phone';

/** A lead as the list of all leads opens it. */
const opened = (leadId: number, more = {}) => ({
  lead: { leadFlowData: { leadId, leadStatus: 'all' as const, via: 'all', ...more } },
});

/**
 * The lead is seeded together with the sign-in, before the page loads, because the page has no
 * lead of its own in its address and turns to the Leads tab without one.
 */
async function open(page: Page, leadId: number, more = {}) {
  await signIn(page, 'DMA', opened(leadId, more));
  await page.goto('/lead-details');
}

/** Waits until codes have gone to the customers of these leads, and to no others. */
const codesSent = (sandbox: Sandbox, expected: [id: number, mobile: string][]) =>
  expect
    .poll(async () => (await sandbox.received('lead/generateotp')).map(({ body }) => [body.id, body.mobile]))
    .toEqual(expected);

/**
 * Each row holds a lead, the stage it shows, the address that Proceed leads to and, for some, a
 * field to look for. Leads 5003 and 5002 reach the same address, so only the field tells the first
 * step from the one for the code.
 */
const stages = [
  [5003, 'Leads Generated', '/loan-lead-info-steps', 'First Name (as per Aadhaar) *'],
  [5002, 'Bureau', '/loan-lead-info-steps', 'OTP 1'],
  [4999, 'Processing', '/professional-info'],
  [4988, 'Processing', '/selectHoldings'],
  [4997, 'Lender Selection', '/lenders-list'],
  [4996, 'Application Fulfillment', '/lender-specific-info'],
  [4991, 'Action Pending', '/lender-specific-info'],
  [4939, 'Bureau', '/select-lead-product'],
] as const;

// The loop declares a test for each row, so a failure names its lead and none starts with the
// state of another.
for (const [id, stage, next, label] of stages)
  test(`lead ${id} goes on from "${stage}" to ${next}`, async ({ page, sandbox }) => {
    await open(page, id);
    // The lead's applications may stand there, too.
    await expect(button(page, stage).first()).toBeVisible();
    await button(page, 'Proceed').click();
    await expect(page).toHaveURL(next);
    if (label) await expect(page.getByLabel(label)).toBeVisible();
    // Only lead 5002 lands on the code step, so only its customer may be sent a code. For the
    // other leads the list has to be empty.
    await codesSent(sandbox, id === 5002 ? [[5002, '9890155620']] : []);
  });

test('a lead that waits for a CIBIL report goes on as far as its customer has answered', async ({ page, sandbox }) => {
  const leads = { id: 4999, lead_status: '10', scope_type: 'Cibil', product_id: 1, product_category_id: 3 };
  // With times set to 0 the reply holds for every load of this lead, which the four passes below
  // need. Replies without it serve a single request.
  await sandbox.reply({ method: 'GET', path: 'lead/lead_details/4999', body: { status: true, leads }, times: 0 });
  await open(page, 4999);
  // Each pass begins at the lead's page again, so how far it gets depends on what the customer has
  // answered and not on where the last pass ended.
  const proceed = async () => {
    await page.goto('/lead-details');
    await button(page, 'Proceed').click();
  };
  // First pass: the request for consent is refused, so the server's message shows and the user
  // stays where he is.
  await sandbox.reply({ method: 'GET', path: 'lead/request_consent/', body: { status: false, message: 'Not now' } });
  await proceed();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page).toHaveURL('/lead-details');

  // Second pass: the request goes through and the page waits. The customer's consent is given only
  // after that.
  await proceed();
  await expect(page.getByText('Waiting for consent from customer')).toBeVisible();
  await answerConsent(page, 'I Accept');

  // Third pass: with consent given, the code is asked for, and entering it opens the report.
  await proceed();
  await expect(page.getByText('sent to Mobile Number 9822****** and Email ID ka****@example.in')).toBeVisible();
  await enterOtp(page, '123456');
  await expect(page).toHaveURL('/bureau-report');

  // Fourth pass: nothing is left to answer, so the report opens without a code.
  await proceed();
  await expect(page).toHaveURL('/bureau-report');
});

test('three leads in a row, with late and failed replies, show nothing of each other', async ({ page, sandbox }) => {
  await signIn(page, 'DMA');
  await openLeads(page, 'All Leads');
  const openCard = (name: string) => cards(page).getByRole('button', { name }).click();
  // The four requests that opening a lead sets off. Each is delayed or failed alike, so no part of
  // the page can get by on a timely answer.
  const records = ['lead_details', 'lead_user_details', 'activity', 'view_comments'];
  const replies = (id: number, how: object) =>
    Promise.all(records.map(path => sandbox.reply({ method: 'GET', path: `lead/${path}/${id}`, ...how })));
  const comment = [{ comment: 'Ramesh wants to be called at nine' }];
  const leads = { id: 5002, first_name: 'Ramesh', mobile_no: '9890155620', lead_status: '10', scope_type: 'Both' };
  // One body answers all four paths, so it carries the lead under two keys beside the comment and
  // the activity. Each holds the name Ramesh, which makes a stray part easy to find.
  const body = { status: true, leads, data: leads, comment, activities: [{ message: 'Ramesh was called' }] };
  // The first lead answers after 2.5 seconds, by which time the user should have moved on; the
  // second fails at once.
  await replies(5002, { body, delay: 2500 });
  await replies(4999, { status: 500, body: {} });

  // The waiting is set up before the card is opened, so that none of the four replies can slip by
  // unnoticed.
  const late = Promise.all(records.map(path => page.waitForResponse(reply => reply.url().includes(`${path}/5002`))));
  await openCard('Ramesh Pawar');
  await expect(page).toHaveURL('/lead-details');
  await button(page, 'Back').click();
  await openCard('Kavita Sawant');
  await expect(button(page, 'Try again')).toBeVisible();
  // After a failure there must be no number to call, least of all that of the lead opened before.
  await expect(page.getByRole('link', { name: 'Call' })).toHaveCount(0);
  await button(page, 'Back').click();
  await openCard('Sachin Gokhale');
  const call = page.locator('.shown').getByRole('link', { name: 'Call' });
  await expect(call).toHaveAttribute('href', 'tel:+919822108332');
  // The link is checked on both sides of this wait: once while the replies for Ramesh may still be
  // out, and once after all four have come in.
  await late;
  await expect(call).toHaveAttribute('href', 'tel:+919822108332');
  // Only visible text counts, so a page that is kept hidden may still hold the other names.
  await expect(page.getByText(/Ramesh|Kavita/).filter({ visible: true })).toHaveCount(0);
  await button(page, 'Proceed').click();
  await expect(page.getByLabel('OTP 1')).toBeVisible();
  // Three leads were opened, but a code goes only to the customer of the one that Proceed was
  // tapped for.
  await codesSent(sandbox, [[4998, '9822108332']]);
});

test('the status select reaches every application, and each goes on by itself', async ({ page }) => {
  await open(page, 4987, { lead_app_id: 8870, leadStatus: '52' });
  const rows = page.locator('.lead-application');
  // Each row is a stage to select and the address its button leads to. An empty address marks a
  // stage with no way on, and the loop goes to the next row after its checks.
  const shown = [
    ['Partially Disbursed', '/sanction-and-disbursed-detail'],
    ['Sanctioned', '/update-status'],
    ['Login', '/update-status'],
    ['Application Fulfillment', '/lender-specific-info'],
    ['Closed', ''],
    // No application is disbursed: the choice stays, and with it the way back.
    ['Disbursed', ''],
  ] as const;
  // Stepping back after each visit has to bring the select back as well, since the next round
  // picks from it without loading the page anew.
  for (const [stage, next] of shown) {
    await page.getByRole('combobox').selectOption({ label: stage });
    await expect(rows).toHaveCount(stage === 'Disbursed' ? 0 : 1);
    if (stage === 'Closed') await expect(rows.getByRole('button', { name: stage })).toBeDisabled();
    if (stage === 'Closed') await expect(page.getByText('Rejection Reason :')).toBeVisible();
    if (!next) continue;
    await rows.getByRole('button', { name: stage }).click();
    await expect(page).toHaveURL(next);
    await page.goBack();
  }
  // The application that the lead was opened by, not the last one that was worked.
  await expect(page.getByText('# L4987')).toContainText('#A8870');
  // Disbursed was the last stage selected and has no application, so the empty notice still stands
  // after the loop.
  await expect(page.getByText('No Data Found')).toBeVisible();

  // A form that was left is there again, though other lenders have the lead.
  await page.getByRole('combobox').selectOption({ label: 'Application Fulfillment' });
  await rows.getByRole('button', { name: 'Application Fulfillment' }).click();
  await button(page, 'Tata Capital').click();
  await expect(page).toHaveURL('/lead-lender-specific-form-steps');
});

test('what a lender says stands with its own application', async ({ page, sandbox, context }) => {
  // Reading the clipboard from the page needs this permission, so it is granted before the page
  // opens.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  // The three applications share status, product and category. What differs between their rows
  // comes from the lender, the bank's number or the login flag.
  const application = { id: 1, status: '50', product_id: 1, product_category_id: 2, app_off_status: 'online' };
  const data = [
    { ...application, lender_name: 'INDIFI', bank_app_no: 'IN7' },
    { ...application, id: 2, lender_name: 'Aditya Birla Finance Ltd.', bank_app_no: 'AB7' },
    { ...application, id: 3, lender_name: 'MoneyTap', lender_status_login_flag: 1 },
  ];
  await sandbox.reply({
    method: 'GET',
    path: 'lead/product/getLeadAppData/4993',
    body: { status: true, data },
    times: 0,
  });
  await open(page, 4993, { leadStatus: '50', lead_app_id: 1, lender_name: 'INDIFI', bank_app_no: 'IN7' });
  const row = (name: string) => page.locator('.lead-application').filter({ hasText: name });
  await expect(row('INDIFI')).toContainText('₹14,50,000');
  await expect(row('INDIFI')).toContainText('INDIFI URL');
  await expect(row('Aditya Birla')).toContainText('Aditya Birla Finance Ltd. URL');
  await expect(row('MoneyTap')).toContainText('MoneyTap URL');
  // Every row is looked up by its lender's name, so text that landed in a neighbour's row would be
  // missed here.
  await expect(row('MoneyTap').getByText('URL')).toHaveCount(2);
  await expect(row('Aditya Birla')).not.toContainText('Offer');
  // The login flag is set for MoneyTap alone, and its status cannot be asked for.
  await expect(row('MoneyTap').getByRole('button', { name: 'Get Status' })).toBeDisabled();

  await row('Aditya Birla').getByRole('button', { name: 'Copy' }).click();
  await expect(page.getByText('Copied')).toHaveCount(1);
  // AB7 belongs to the row whose button was tapped. The lead was opened by the application with
  // IN7, which must not be copied in its place.
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('AB7');

  const asked = await sandbox.received('lead/lender_lead_status');
  // Three applications are listed, but only INDIFI's status is asked for, and only once. The
  // detail id is sent empty because the application has none.
  expect(asked.map(({ body }) => body)).toEqual([
    { lender_name: 'INDIFI', lead_spf_detail_id: '', lead_application_id: 1, product_category_id: 2 },
  ]);
});

test('a comment is sent escaped and read as it was typed', async ({ page, sandbox }) => {
  await page.clock.install();
  await open(page, 5002);
  const box = page.getByLabel('Add Comment');
  await box.fill('   ');
  // For a comment of blanks the button is absent, not just disabled.
  await expect(button(page, 'Submit')).toHaveCount(0);
  await sandbox.reply({ path: 'lead/add_comments/', body: { status: false, message: 'Not now' } });
  await box.fill('EMI < ₹ 35,000 & <b>soon</b>');
  await button(page, 'Submit').click();
  await expect(page.getByText('Not now')).toBeVisible();
  // A refused comment stays in the box exactly as typed, so that it can be sent again.
  await expect(box).toHaveValue('EMI < ₹ 35,000 & <b>soon</b>');
  await unlock(page);
  await button(page, 'Submit').click();
  await expect(page.getByText('EMI < ₹ 35,000 & <b>soon</b>', { exact: true })).toBeVisible();
  await expect(box).toHaveValue('');
  // The first request is the refused one, so the second is taken. "&" and "<" go out as entities
  // while "₹" stays as it is, and the page has to turn them back when it shows the comment.
  const [, sent] = await sandbox.received('lead/add_comments/5002');
  expect(sent?.body).toEqual({ comment: 'EMI &lt; ₹ 35,000 &amp; &lt;b&gt;soon&lt;/b&gt;' });

  // Whoever got no answer is told to look: there it stands.
  await unlock(page);
  await sandbox.reply({ path: 'lead/add_comments/', lose: true });
  await box.fill('Call at nine');
  await button(page, 'Submit').click();
  await expect(page.getByText(/^It may have been saved/)).toBeVisible();
  await expect(page.getByText('Call at nine', { exact: true })).toBeVisible();
});

test('a comment that arrives after a step back is not there to be sent again', async ({ page, sandbox }) => {
  await open(page, 5002);
  // The delay of a second lets the user leave for the profile and return while the reply is still
  // on its way. The draft must be gone even so.
  await sandbox.reply({ path: 'lead/add_comments/', body: { status: true }, delay: 1000 });
  await page.getByLabel('Add Comment').fill('Call at nine');
  await button(page, 'Submit').click();
  await button(page, 'See Profile for More Details').click();
  await page.goBack();
  await expect(page.getByLabel('Add Comment')).toHaveValue('');
});

test('a call by the dialler is logged, and its number copied', async ({ page, sandbox, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.clock.install();
  // This user gets a button that has the server place the call, while the DMA user in the test
  // above gets a telephone link.
  await signIn(page, 'TC', opened(5002));
  await page.goto('/lead-details');
  // Only the first call is refused, so the second tap below succeeds.
  await sandbox.reply({ path: 'lead/call_history/', body: { status: false, message: 'No line is free' } });
  await button(page, 'Call').click();
  await expect(page.getByText('No line is free')).toBeVisible();
  await page.clock.runFor(6000);
  await button(page, 'Call').click();
  // The copied number is the bare ten digits, without the country code that the telephone link
  // carries.
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe('9890155620');
  await page.clock.runFor(5000);
  await expect(page.getByText('Number copied to clipboard')).toBeVisible();
});

test('a credit report is handed over as a file', async ({ page }) => {
  await open(page, 4999);
  await button(page, 'More').click();
  // The listener is set before the tap so that a quick download is not missed, and awaited only
  // after it.
  const download = page.waitForEvent('download');
  await button(page, 'Download Bureau Report').click();
  const file = await download;
  expect(file.suggestedFilename()).toMatch(/^bureau_report_\d+\.pdf$/);
  // A PDF begins with these five bytes, so an error page saved under the right name would fail
  // here.
  expect((await readFile(await file.path())).subarray(0, 5).toString()).toBe('%PDF-');
});

test('a phone that shows no notifications keeps the report, and nothing stays covered', async ({ page }) => {
  const phone = await asPhone(page, { LocalNotifications: { checkPermissions: { display: 'denied' } } });
  await open(page, 4999);
  await button(page, 'More').click();
  await button(page, 'Download Bureau Report').click();
  await expect(page.getByText('Please enable notification permission from settings.')).toBeVisible();
  // The report is written once although no notification may announce it.
  expect(await phone.calls('Filesystem', 'writeFile')).toHaveLength(1);
  await button(page, 'Ok').click();
  // The button can be used again only if the dialog and any cover over the page are gone.
  await expect(button(page, 'More')).toBeEnabled();
});

test('an embedded lead is worked and left without leaving its frame', async ({ page }) => {
  // A customer's link was looked at before.
  await page.goto(serviceLink('lead_id=4996'));
  await expect(page).toHaveURL('/lender-specific-info');
  await page.clock.install();
  const token = tokenFor(101);
  // Lead and token both stand in the address, and each way out of a step has to end at exactly
  // this one.
  const home = `/lead-details/5002/${token}`;
  await page.goto(`/corvane_service/5002/${token}`);
  // The service address passes on to the lead's own within three seconds of page time, which are
  // run and not waited for.
  await page.clock.runFor(3000);
  await expect(page).toHaveURL(home);
  await expect(page.getByRole('heading', { name: 'Ramesh Pawar' })).toBeVisible();
  await expect(button(page, 'Back')).toHaveCount(0);

  await button(page, 'Bureau').click();
  // The query tells the next page that it was reached from an embedded lead.
  await expect(page).toHaveURL('/update-status?from=corvane');
  await page.goBack();
  await expect(page).toHaveURL(home);

  await button(page, 'Proceed').click();
  await expect(page.getByLabel('OTP 1')).toBeVisible();
  await button(page, 'Close').click();
  // Leaving the loan steps halfway has to lead back to the embedded lead, not to a tab of the app.
  await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
  await expect(page).toHaveURL(home);

  await button(page, 'Select Assignee').click();
  await button(page, 'Gaurav Bhatia').click();
  await button(page, 'Confirm').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // A new assignee closes the dialog and leaves the lead open in its frame.
  await expect(page).toHaveURL(home);

  // Another link opened another lead meanwhile; a step back is a step back to this one.
  await page.goto(`/corvane_service/4999/${token}`);
  await page.clock.runFor(3000);
  await expect(page.getByRole('heading', { name: 'Kavita Sawant' })).toBeVisible();
  await page.goto(home);
  await page.clock.runFor(3000);
  await expect(page.getByRole('heading', { name: 'Ramesh Pawar' })).toBeVisible();
});

test('the address of an embedded lead opens it for the user whom it names', async ({ page, sandbox, browser }) => {
  const token = tokenFor(101);
  const home = `/lead-details/5002/${token}`;
  // An embedded lead counts as open when its customer shows, the address has not moved, and there
  // is no way back out of the frame.
  const isOpen = async (frame: Page) => {
    await expect(frame.getByRole('heading', { name: 'Ramesh Pawar' })).toBeVisible();
    await expect(frame).toHaveURL(home);
    await expect(button(frame, 'Back')).toHaveCount(0);
  };
  // The same lead is in somebody's hand already.
  await open(page, 5002, {});
  await page.goto(home);
  await isOpen(page);
  // The first load asked for the same lead under the DMA user's own session, so only the last
  // request can show that the token in the address was used.
  const [asked] = (await sandbox.received('lead/lead_details/5002')).slice(-1);
  expect(asked?.headers.authorization).toBe(`Bearer ${token}`);
  // A frame that keeps nothing.
  const context = await browser.newContext({ baseURL: sandbox.url });
  const frame = await context.newPage();
  await frame.goto(home);
  await isOpen(frame);
  await context.close();
});

test('a link for another user opens its lead in one tab, and whoever is signed in stays who he is', async ({
  page,
  context,
  sandbox,
}) => {
  // Names the user behind each request: the middle part of the bearer token is Base64 of JSON, and
  // its "sub" is the user's id. A request without the header makes the parse throw, so none goes
  // by uncounted.
  const askedBy = async (path: string) =>
    (await sandbox.received(path)).map(
      ({ headers }) => JSON.parse(atob(headers.authorization?.split('.')[1] ?? '')).sub,
    );
  const [asha, neha] = [101, 201];
  await signIn(page, '9876500001');
  await page.goto('/dashboard/home');

  // Both tabs belong to one context and share local storage, so the link's user could overwrite
  // the one who is signed in.
  const link = await context.newPage();
  await link.goto(`/corvane_service/4999/${tokenFor(neha)}`);
  const isOpen = () => expect(link.getByRole('heading', { name: 'Kavita Sawant' })).toBeVisible();
  await isOpen();
  await page.reload();
  // One request comes from the first load and one from the reload, both for 101, although the link
  // was opened between them.
  await expect.poll(() => askedBy('user/homepage')).toEqual([asha, asha]);
  await page.goto('/lead-details');
  // The lead opened by the link must not become the lead in hand of the first tab.
  await expect(page).toHaveURL('/dashboard/lead');

  await button(link, 'Processing').click();
  await expect.poll(() => askedBy('user/master/lead_disposition')).toEqual([neha]);
  await link.goBack();
  // The link's tab has to remember its user and lead through a step back and a reload.
  await link.reload();
  await isOpen();
  await sandbox.reply({ method: 'GET', path: 'lead/lead_details/4999', status: 401 });
  // The clock goes in before the reload, so that the wait for a redirect can be run forward
  // afterwards.
  await link.clock.install();
  await link.reload();
  await expect(link.getByText('Link Expired')).toBeVisible();
  // The number of requests does not matter here, only that none was made for another user.
  expect(new Set(await askedBy('lead/lead_details/4999'))).toEqual(new Set([neha]));
  // An ended session would lead to the sign-in page by now.
  await link.clock.runFor(2500);
  await expect(link.getByText('Link Expired')).toBeVisible();
  await link.goto('/dashboard/home');
  // An ordinary address in the link's tab belongs to 101 again, which makes the third request for
  // the home page.
  await expect.poll(() => askedBy('user/homepage')).toEqual([asha, asha, asha]);
});

test('what a server gives for an empty list breaks no page', async ({ page, sandbox }) => {
  // Each row gives a page, the request to answer, an empty string or object where a list is
  // expected, and a text that still has to appear.
  const pages = [
    ['/professional-info', 'lead/fields_data/', { fields: '' }, 'No Data Found'],
    ['/select-lead-product', 'lead/product_list', { product_list: {} }, 'No Data Found'],
    ['/loan-lead-info-steps', 'user/lead_manager_info', { data: '' }, 'Lead Creation Info'],
    ['/update-status', 'user/master/lead_disposition', { callback: {} }, 'Sanctioned'],
    ['/lead-details', 'lead/activity/', { activities: {} }, 'No activity added yet'],
  ] as const;
  await signIn(page, 'DMA', opened(4999, { step: 'step1' }));
  for (const [address, path, lists, said] of pages) {
    // The remaining fields of a good reply are missing as well, since the body holds only the
    // status and the odd list.
    await sandbox.reply({ method: 'GET', path, body: { status: true, ...lists } });
    await page.goto(address);
    await expect(page.getByText(said)).toBeVisible();
  }
});

test('no lead in hand leads to the Leads tab', async ({ page }) => {
  // Signing in without a seeded lead is what leaves these pages with nothing to show.
  await signIn(page, 'DMA');
  for (const path of ['/lead-details', '/update-status']) {
    await page.goto(path);
    await expect(page).toHaveURL('/dashboard/lead');
  }
});

test('a loan lead that is taken up again goes through the steps of a loan', async ({ page }) => {
  await page.setViewportSize({ width: 1200, height: 800 });
  // Only the id is seeded, so the product has to be found from the lead itself before the right
  // steps can be shown.
  await signIn(page, 'DMA', { lead: { leadFlowData: { leadId: 5002 } } });
  await page.goto('/lead-details');
  await button(page, 'Proceed').click();
  // Number and label stand in one list item and run together as text. The list also fixes the
  // order and allows no fourth step.
  const steps = ['1Lead Creation Info', '2Lead Basic Info', '3OTP Verification'];
  await expect(page.locator('.steps-progress').getByRole('listitem')).toHaveText(steps);
});
