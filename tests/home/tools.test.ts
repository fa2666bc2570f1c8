/*
 * Tries out cross-sell alerts, MIS reports and the handover of leads from earlier systems,
 * checking the screens as well as the requests that reach the sandbox. The alert tests open a
 * category and address its cards by the customer's name. The report test pins the clock, since
 * date limits and file names depend on it, and reads the downloaded workbook back. The handover
 * tests move the clock forward to see whether the app leaves the page. Failures are queued just
 * before the request they are meant for, and the retry after them must succeed.
 */
import { readFile } from 'node:fs/promises';
import { readRows } from '../../sandbox/workbook';
import { button, expect, field, giveFile, type Page, signIn, test } from '../app';
import { asPhone } from '../phone';

const partner = '9876500001';
/** Somebody who may hand over leads of earlier systems. */
const centralOps = '9876500013';

/**
 * The name is matched by its beginning only, because the button's name goes on with the number of
 * alerts, as in "Home Loan Balance Transfer 10".
 */
async function openAlerts(page: Page) {
  await page.goto('/showAlertsMain');
  await page.getByRole('button', { name: /^Home Loan Balance Transfer/ }).click();
}

/**
 * A string name matches any part of the button's name, so the customer's name is enough even if
 * the card says more.
 */
const alert = (page: Page, name: string) => page.getByRole('button', { name });

test('an alert becomes a lead of its own', async ({ page, sandbox }) => {
  // Another lead is left open on purpose. Neither its id 5002 nor its mobile number may find its
  // way into the lead made from the alert.
  const leadFlowData = { leadId: 5002, leadMobile: '9890155620', scoreType: 'Both', leadEmail: 'ramesh@example.in' };
  await signIn(page, partner, { lead: { leadFlowData } });
  await openAlerts(page);
  await expect(page.getByRole('heading', { name: 'Cross-sell Alerts For Home Loan BT' })).toBeVisible();
  // Of taps on two alerts the later one counts, and none is dismissed.
  await alert(page, 'Santosh Kadam').waitFor();
  // Both clicks happen inside one call in the page, leaving the app no pause between them, which
  // two Playwright clicks would. Nothing waits in here, so the list has to be loaded beforehand.
  await page.evaluate(() => {
    for (const card of [...document.querySelectorAll<HTMLElement>('.cross-sell-alert')].slice(0, 2)) card.click();
  });
  await expect(page.getByLabel('Customer Mobile No. *')).toHaveValue('9822300948');
  await button(page, 'Select Vantisel Manager *').click();
  await button(page, 'Pooja Menon').click();
  await button(page, 'Create Lead').click();
  await expect(field(page, 'PAN *')).toBeVisible();
  // The default {} keeps the destructuring from throwing when no request came in; the failure then
  // comes from the expectation on the body.
  const [{ body } = {}] = await sandbox.received('lead/add_lead');
  expect(body).toMatchObject({
    mobile_no: '9822300948',
    product_id: 1,
    product_category_id: 3,
    category_purpose_id: 23,
    utm: 'alert',
  });
  // Without a leadId the server creates a new lead, and no call to lead/update means that lead
  // 5002 stayed as it was.
  expect(body).not.toHaveProperty('leadId');
  expect(await sandbox.received('lead/dismiss_cross_sell_alert')).toHaveLength(0);
  expect(await sandbox.received('lead/update')).toHaveLength(0);
});

test('an alert about insurance goes on there', async ({ page, sandbox }) => {
  await signIn(page, partner);
  // Set after the sign-in and before the page opens, so that the failure meets the first load of
  // the counts and "Try again" gets a proper answer.
  await sandbox.reply({ method: 'GET', path: 'lead/cross_sell_counts', status: 500 });
  await page.goto('/showAlertsMain');
  await button(page, 'Try again').click();
  await page.getByRole('button', { name: /^Auto Insurance/ }).click();
  await alert(page, 'Smita Barve').click();
  await expect(page).toHaveURL('/managerSelection');
  // What one screen hands to the next lies in the inner state of the history entry. The alert's
  // mobile number and its 'alert' mark must both arrive there.
  expect(await page.evaluate(() => history.state.state)).toEqual({
    managerProps: { insuranceTypeId: 57, mobile: '9822306414', utm: 'alert' },
  });
});

test('an alert goes once the server has dismissed it, by two taps or by a swipe', async ({ page, sandbox }) => {
  await signIn(page, partner);
  await openAlerts(page);
  // The server turns down the first attempt, so the card has to stay until a later one is
  // accepted.
  await sandbox.reply({ method: 'PUT', path: 'lead/dismiss_cross_sell_alert', body: { status: false, message: 'No' } });
  // With the clock installed, the pause after two taps can be skipped by runFor instead of being
  // waited for.
  await page.clock.install();
  await alert(page, 'Kavita Sawant').dblclick();
  await expect(page.getByText('No', { exact: true })).toBeVisible();
  await expect(alert(page, 'Kavita Sawant')).toBeVisible();
  // Right after two taps a third one counts for nothing.
  await page.clock.runFor(300);
  await alert(page, 'Kavita Sawant').dblclick();
  await expect(alert(page, 'Kavita Sawant')).toHaveCount(0);

  // The mouse works with viewport coordinates, so the card's place is needed. boundingBox gives
  // null for an element that is not visible.
  const card = await alert(page, 'Santosh Kadam').boundingBox();
  if (!card) throw new Error('There is no such alert');
  // The drag starts 200 pixels in and 20 down from the card's corner. Its 60 pixels are split into
  // four moves of 15, so that the app sees a swipe in progress and not one jump.
  const [x, y] = [card.x + 200, card.y + 20];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + 60, y, { steps: 4 });
  await page.mouse.up();
  // Narrowing to the list item makes sure that the Delete button belongs to the card just swiped.
  await page.getByRole('listitem').filter({ hasText: 'Santosh Kadam' }).getByRole('button', { name: 'Delete' }).click();
  await expect(alert(page, 'Santosh Kadam')).toHaveCount(0);
  // Still being on the list shows that the swipe was not also taken for a tap, which would have
  // opened a lead.
  await expect(page).toHaveURL('/showAlerts');

  // The alerts of the next page have moved up, and none is missed.
  await page.getByText('Swati Bendre').scrollIntoViewIfNeeded();
  // Being attached is enough here, since a newly loaded alert may still lie below the visible part
  // of the list.
  await expect(page.getByText('Sarita Yadav')).toBeAttached();
  await page.getByRole('contentinfo').getByRole('button', { name: 'Back' }).click();
  // The number is part of the button's name, so this checks the count after both dismissals. A
  // category without alerts cannot be opened.
  await expect(button(page, 'Home Loan Balance Transfer 10')).toBeVisible();
  await expect(button(page, 'Credit Card 0')).toBeDisabled();
});

const chooseReport = (page: Page, name: string) => page.getByLabel('Select MIS Report*').selectOption(name);

test('a report of 31 days arrives as a file, a longer one is refused', async ({ page, sandbox }) => {
  // Today is thereby 10 March 2026, which makes 2026-03-11 in the refusals below a date in the
  // future.
  await page.clock.install({ time: new Date('2026-03-10T15:04:05') });
  await signIn(page, partner);
  await sandbox.reply({ method: 'GET', path: 'mis/mis_search_filters', status: 500 });
  await page.goto('/mis-reports');
  await chooseReport(page, 'Lead Report');
  const download = button(page, 'DOWNLOAD');
  const [start, end] = [page.getByLabel('Start Date*'), page.getByLabel('End Date*')];
  // The order of the checks matters, too: the first and third rows also span more than 31 days,
  // yet the message about the early or future date is the one expected.
  const refusals = [
    ['2023-09-30', '2026-01-31', 'Date is too early, pick date onwards 2023-10-01'],
    ['', '2026-01-31', 'Please select valid date'],
    ['2026-01-01', '2026-03-11', 'Date cannot be in the future'],
    ['2026-01-01', '2025-12-31', 'End Date should not be earlier than Start Date'],
    ['2026-01-01', '2026-02-01', 'End Date must be within 31 days of Start Date'],
  ] as const;
  for (const [from, to, message] of refusals) {
    await start.fill(from);
    await end.fill(to);
    await expect(page.getByText(message)).toBeVisible();
    await expect(download).toBeDisabled();
  }
  // Start Date still holds 2026-01-01 from the last refusal. Both ends count, so 31 January is the
  // 31st day and allowed, while 1 February was the 32nd.
  await end.fill('2026-01-31');
  await page.getByLabel('Select Type').selectOption('Created Date');

  // What failed to load is asked for again.
  await page.getByLabel('Select Filter').focus();
  await page.getByLabel('Select Filter').selectOption('City');
  // The letter that opens the search is its first.
  await page.getByRole('textbox', { name: 'City' }).pressSequentially('pun');
  // The keys come one by one, the first into the filter's field and the rest into the search it
  // opens. The full "pun" shows that none was lost or doubled on the way.
  await expect(page.getByPlaceholder('Search City by “Name”')).toHaveValue('pun');
  await button(page, 'PUNE').click();
  await button(page, 'Apply').click();
  await page.getByLabel('Select Filter').selectOption('Phone Number');
  await page.getByRole('textbox', { name: 'Phone Number' }).fill('987654321');
  await expect(page.getByText('Enter Valid Phone Number')).toBeVisible();
  await page.keyboard.press('Enter');
  await expect(button(page, 'Phone Number: 987654321')).toBeVisible();

  const [file] = await Promise.all([page.waitForEvent('download'), download.click()]);
  // 15:04 appears as 304, the hour on a twelve-hour clock followed by the minutes. The seconds are
  // left open because the installed clock keeps running.
  expect(file.suggestedFilename()).toMatch(/^Lead_Report_2026-03-10-304\d\d_\d+\.xlsx$/);
  const [head] = await readRows(new File([new Uint8Array(await readFile(await file.path()))], 'report'));
  expect(head).toContain('Lead ID');

  // The next report has neither types nor filters: nothing of the last one goes with it.
  await chooseReport(page, 'Disbursement Report');
  await expect(start).toHaveValue('');
  await start.fill('2026-03-01');
  await end.fill('2026-03-10');
  await page.clock.runFor(6000);
  await Promise.all([page.waitForEvent('download'), download.click()]);
  // Dates are sent day first, so 2026-01-31 becomes 31-01-2026. For the second report type and
  // date_type stay in the query but are empty, and city and phone number are gone.
  expect((await sandbox.received('mis/report/')).map(({ path }) => path)).toEqual([
    'mis/report/1?type=1&to_date=31-01-2026&from_date=01-01-2026&city=PUNE&phone_number=987654321&user_id=101&date_type=Created%20Date',
    'mis/report/2?type=&to_date=10-03-2026&from_date=01-03-2026&user_id=101&date_type=',
  ]);
  // Filters are kept for each report: coming back to the first one brings its city back.
  await chooseReport(page, 'Lead Report');
  await expect(button(page, 'City: PUNE')).toBeVisible();
});

/**
 * The content is no real PDF; name and MIME type are what these tests rely on.
 */
const sheet = { name: 'leads.pdf', mimeType: 'application/pdf', buffer: Buffer.from('leads') };

test('leads of earlier systems are handed over by those who may, and the app goes on', async ({
  page,
  browser,
  sandbox,
}) => {
  // The partner is sent away to the home page. A separate page keeps that session apart from the
  // one signed in below.
  const other = await browser.newPage({ baseURL: sandbox.url });
  await signIn(other, partner);
  await other.goto('/lead-migration');
  await expect(other).toHaveURL('/dashboard/home');
  await other.close();

  await page.clock.install();
  await signIn(page, centralOps);
  await page.goto('/lead-migration');
  // The dialog has to be opened anew for every attempt, so both steps belong together.
  const upload = async (file: typeof sheet) => {
    await page.getByRole('main').getByRole('button').first().click();
    await giveFile(page.getByRole('dialog').getByRole('button', { name: 'Upload Document' }), file);
  };
  await upload({ ...sheet, name: 'leads.png', mimeType: 'image/png' });
  await expect(page.getByText('Only PDF, XLS and XLSX files are allowed.')).toBeVisible();
  await sandbox.reply({ path: 'lead/lead_migration_upload', body: { status: false, message: 'Unreadable' } });
  await upload(sheet);
  await expect(page.getByText('Unreadable')).toBeVisible();
  await expect(page.getByText('File Name:')).toHaveCount(0);
  await upload(sheet);
  await expect(page.getByText('File Name: leads.pdf')).toBeVisible();
  // Index 1 is the third attempt. The PNG was refused in the app and never sent, and the PDF the
  // server turned down is index 0.
  expect((await sandbox.received('lead/lead_migration_upload'))[1]?.body).toMatchObject({
    lead_file: { filename: 'leads.pdf' },
  });
  await page.clock.runFor(5000);
  await expect(page).toHaveURL('/dashboard/home');
});

test('a photo is handed over, too, and the app waits for the next one', async ({ page, sandbox }) => {
  // As a data URL the photo can be loaded by the page without a file on a device.
  const photo = 'data:image/png;base64,iVBORw0KGgo=';
  await asPhone(page, {
    Camera: { takePhoto: { webPath: photo, uri: 'file:///photo.png', metadata: { format: 'png' } } },
  });
  await signIn(page, centralOps);
  await page.clock.install();
  await page.goto('/lead-migration');
  await button(page, 'Upload Document').click();
  await button(page, 'Take Age').click();
  await expect(page.getByText('Document details not verified.')).toBeVisible();
  await expect.poll(() => sandbox.received('lead/lead_migration_upload')).toHaveLength(1);
  // Six seconds is longer than the five after which the PDF test found itself on the home page, so
  // still being here means the app really stays.
  await page.clock.runFor(6000);
  await expect(page).toHaveURL('/lead-migration');
});

test('an unknown address begins the app as usual', async ({ page }) => {
  await signIn(page, centralOps);
  await page.goto('/no-such-page/17');
  await expect(page).toHaveURL('/dashboard/home');
});
