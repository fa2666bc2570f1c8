/*
 * Opens the lead dashboard and the lists behind its cards in a browser page, and checks both what
 * the user sees and what the server was asked. Answers are prepared in the sandbox before the step
 * that needs them, often with a delay, so that late replies meet a page that has moved on.
 * Afterwards the sandbox hands back the requests it received, in order, and their paths and bodies
 * tell which search, filter, page or ticks were sent. Waits for a request or response are started
 * before the action that causes it, or it could pass unseen.
 */
import { button, choice, expect, field, type Page, type Sandbox, signIn, test } from '../app';
import { card, cards, countCard, openLeads, scrollTo } from '../lists';

const search = (page: Page) => page.getByRole('searchbox', { name: 'Search Lead by “Name”' });

/** From the Leads tab to the list behind a card. */
async function openList(page: Page, stage: string) {
  await signIn(page, 'BM');
  await openLeads(page, stage);
  await expect(cards(page).first()).toBeVisible();
}

/** Prepares a page of a list. */
const answerSlowly = (sandbox: Sandbox, pageId: string, LeadlistData: object[], delay = 5000) =>
  sandbox.reply({
    method: 'GET',
    path: `lead/leadlist?pageId=${pageId}`,
    body: { status: true, LeadlistData },
    delay,
  });

test('each product type shows its own counts, also when others come late or not at all', async ({ page, sandbox }) => {
  const types = [undefined, 'Insurance', 'Cards'].map((value, at) => ({ id: at + 1, value }));
  // Counts may come as text, as a number or as null: '41' has to read 41 and null has to read 0,
  // and no Allocate Leads card may appear.
  const leads = [{ All_Leads: '41', total_allocator_count: 0, Closed: null }];
  const counts = { method: 'GET', path: 'lead/lead_dashboard_count' };
  await sandbox.reply({ method: 'GET', path: 'lead/product', body: { status: true, data: types } });
  // Holds the first reply back for 1.5 seconds, so that Insurance is open before the counts for
  // loans arrive.
  await sandbox.reply({ ...counts, body: { status: true, leads }, delay: 1500 });
  await signIn(page, 'IFA');
  const loansCounted = page.waitForResponse(/lead_dashboard_count/);
  await page.goto('/dashboard/lead');
  await button(page, 'Insurance').click();
  // How many depends on the demo data, but there are some.
  const insuranceLeads = page.getByRole('button', { name: /^[1-9]\d* All Leads$/ });
  await expect(insuranceLeads).toBeVisible();
  await expect(page.getByRole('button', { name: /^[1-9]\d* Lead Generation$/ })).toBeVisible();
  await expect(page.getByText('PLVC')).toHaveCount(0);
  await loansCounted;
  await expect(insuranceLeads).toBeVisible();
  await button(page, 'Cards').click();
  await expect(button(page, '0 All Leads')).toBeVisible();

  // The next request for counts fails, so the 41 that Loan shows has to be the figure from its
  // earlier reply.
  await sandbox.reply({ ...counts, status: 500, body: {} });
  await button(page, 'Loan').click();
  await expect(button(page, '41 All Leads')).toBeVisible();
  await expect(button(page, '0 Closed')).toBeVisible();
  await expect(page.getByText('Allocate Leads')).toHaveCount(0);
  await button(page, 'Insurance').click();
  await countCard(page, 'Closed').click();
  await expect(page).toHaveURL('/insurance-lead-list');
  expect(await page.evaluate(() => localStorage.getItem('labelName'))).toBe('Closed');
});

test('search and filter hold over pages, and the filter when a lead has been looked at', async ({ page, sandbox }) => {
  // Keeps what follows &searchItem= in each path, so an entry is the search text and then the
  // filter: kir&lead_status=all… for a search, and the bare filter when the box is empty.
  const asked = async () => (await sandbox.received('lead/leadlist')).map(({ path }) => path.split('&searchItem=')[1]);
  await openList(page, 'All Leads');
  await button(page, 'Filter').click();
  await button(page, 'Sub Product').click();
  await page.getByLabel('Home Loan').check();
  await page.getByLabel('Personal Loan').check();
  await button(page, 'Apply').click();
  await expect(card(page, 'L5003')).toBeVisible();
  await expect(card(page, 'L5002')).toHaveCount(0);
  const filter = '&lead_status=all&product_id=1&subproduct=1,3';
  expect((await asked()).at(-1)).toBe(filter);
  await scrollTo(page, 'L4977');
  expect(await sandbox.received(`lead/leadlist?pageId=2&size=10&searchItem=${filter}`)).toHaveLength(1);

  await page.clock.install();
  await search(page).fill('ki');
  // Gives a search for two letters time to go out. The last two requests below show that it did
  // not: the bare filter is followed directly by kir.
  await page.clock.runFor(700);
  await search(page).fill('kir');
  await expect(cards(page)).toHaveCount(1);
  expect((await asked()).slice(-2)).toEqual([filter, `kir${filter}`]);
  await search(page).fill('nobody');
  await expect(page.getByText('No Data Found')).toBeVisible();
  await button(page, 'Clear').click();
  await expect(card(page, 'L5003')).toBeVisible();

  // A lead covers the list, which is there at once on the way back.
  await card(page, 'L5003').getByText('Home Loan').click();
  await expect(page).toHaveURL('/lead-details');
  // The first page takes 2 seconds to come again, while L4999 must be visible within 1, so those
  // rows have to be the ones kept from before. Once the reply is in, L5003 takes on its new name,
  // Sarika.
  await answerSlowly(sandbox, '1', [{ id: 5003, first_name: 'Sarika', lead_status: '10' }], 2000);
  await page.goBack();
  await expect(card(page, 'L4999')).toBeVisible({ timeout: 1000 });
  await expect(cards(page).getByText('Sarika')).toBeVisible();
  expect((await asked()).at(-1)).toBe(filter);

  // What is stored holds though its boxes start empty; the way back without "Apply" ends it.
  await button(page, 'Filter').click();
  await button(page, 'Sub Product').click();
  await expect(page.getByLabel('Home Loan')).not.toBeChecked();
  await button(page, 'Status').click();
  await page.getByLabel('Login').check();
  // Of a range both days are needed, and none may lie ahead.
  await button(page, 'Last Updated Date').click();
  await field(page, 'From Date').fill('2026-01-01');
  await expect(button(page, 'Apply')).toBeDisabled();
  // A refused date does not stay in its field. That leaves half a range, so From Date has to be
  // emptied too before Apply can be pressed.
  await field(page, 'To Date').fill('2025-12-31');
  await expect(page.getByText('Future date not allowed')).toBeVisible();
  await expect(field(page, 'To Date')).toHaveValue('');
  await field(page, 'From Date').fill('');
  await button(page, 'Apply').click();
  // The stored filter goes on as it was and the new choice is added at its end: Login as
  // status=50, and nothing for the emptied dates.
  await expect.poll(async () => (await asked()).at(-1)).toBe(`${filter}&status=50`);
  await button(page, 'Filter').click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect.poll(async () => (await asked()).at(-1)).toBe('&lead_status=all&product_id=1');
  // No step back leads through the pages that were done with.
  await page.goBack();
  await expect(page).toHaveURL('/dashboard/lead');
});

test('the filter’s menu counts what is chosen, and half a range holds its user back', async ({ page }) => {
  await openList(page, 'All Leads');
  await button(page, 'Filter').click();
  const entry = (name: string) => page.getByRole('navigation').getByRole('button', { name });
  await entry('Lender').click();
  await page.getByLabel('HDFC Bank').check();
  await page.getByLabel('Piramal Finance').check();
  await expect(entry('Lender')).toHaveText('Lender2');
  // Above a long list stands what is chosen of it, and a tap takes it back.
  await button(page, 'HDFC Bank').click();
  await expect(page.getByLabel('HDFC Bank')).not.toBeChecked();

  await entry('Last Updated').click();
  await field(page, 'From Date').fill('2026-03-05');
  await entry('Status').click();
  // The tap on Status does not get past the dates while a day is missing; the cursor goes to the
  // field that lacks it.
  await expect(field(page, 'To Date')).toBeFocused();
  await button(page, 'Clear Filter').click();
  await expect(entry('Follow Up Date')).toHaveAttribute('aria-pressed', 'true');
  await expect(page.getByRole('navigation').locator('.badge')).toHaveCount(0);
});

test('whoever comes back to a long list finds his place in it', async ({ page }) => {
  await openList(page, 'All Leads');
  await scrollTo(page, 'L4977');
  const place = () => page.locator('.screen.shown .page-scroll').evaluate(frame => frame.scrollTop);
  const left = await place();
  // A real click would first scroll the button into view if needed, and so could move the list
  // whose place is to be kept; a dispatched event leaves it where it is.
  await button(page, 'Filter').dispatchEvent('click');
  await expect(button(page, 'Apply')).toBeVisible();
  await page.goBack();
  await expect(card(page, 'L4977')).toBeVisible();
  expect(await place()).toBe(left);
});

test('a bulk update concerns the leads that are ticked, with all their applications', async ({ page, sandbox }) => {
  // The last lead's later applications come with the second page, once it is ticked.
  const later = [8683, 8684].map(lead_app_id => ({ id: 4968, lead_app_id }));
  await answerSlowly(sandbox, '2', [...later, { first_name: 'Of no lead', lead_app_id: 1 }]);
  await openList(page, 'Application Fulfillment');
  await button(page, 'Update Status in Bulk').click();
  await expect(button(page, 'Proceed')).toBeDisabled();
  const selected = page.getByText(/^\d+ selected$/);
  const box = (number: string) => card(page, number).getByRole('checkbox');

  await scrollTo(page, 'A8682');
  await box('A8682').check();
  // The number counts applications, not leads: the ticked lead has three at first, and the delayed
  // second page adds 8683 and 8684, which makes 3 + 2 = 5. Without the delay the 3 might never be
  // seen.
  await expect(selected).toHaveText('3 selected');
  await expect(selected).toHaveText('5 selected');
  await scrollTo(page, 'A8684');
  await expect(box('A8684')).toBeChecked();
  await page.getByLabel('Select All').check();
  await expect(selected).toHaveText('12 selected');

  // Whoever comes back from the update begins a new choice.
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/update-status');
  await page.goBack();
  await button(page, 'Update Status in Bulk').click();
  await expect(selected).toHaveText('0 selected');

  // A slow reply to an earlier search changes neither rows nor ticks.
  await answerSlowly(sandbox, '1&size=10&searchItem=jig', [{ id: 1, first_name: 'Too late' }], 2000);
  await page.mouse.wheel(0, -10_000);
  const [asked, late] = [page.waitForRequest(/searchItem=jig/), page.waitForResponse(/searchItem=jig/)];
  await search(page).fill('jig');
  // The second search may be typed only once the first is on its way; otherwise the first might be
  // replaced unsent and no reply would come late.
  await asked;
  await search(page).fill('ritu');
  await expect(cards(page)).toHaveCount(3);
  await expect(selected).toHaveText('0 selected');
  await page.getByLabel('Select All').check();
  await expect(selected).toHaveText('3 selected');
  await late;
  await expect(cards(page)).toHaveCount(3);
  await button(page, 'Proceed').click();
  await page.getByLabel('Closed').check();
  await choice(page, 'Select Disposition').selectOption('Not Interested');
  await choice(page, 'Select Disposition Reason').selectOption('Rate too high');
  await page.getByLabel('Add Comment').fill('Found another lender');
  await button(page, 'Update').click();
  await expect(page).toHaveURL('/dashboard/lead');
  const [sent] = await sandbox.received('lead/bulkUpdateLeadStatus');
  // The three cards are applications of a single lead, so data names 4965 once and appsToUpdate
  // names all three.
  expect(sent?.body).toMatchObject({ data: [4965], appsToUpdate: [8650, 8651, 8652], status: '90' });
  // No step back leads to where the leads could be closed once more.
  await page.goBack();
  // The blank page is where the browser began: no page of the app is left behind the dashboard.
  await expect(page).toHaveURL('about:blank');
});

test('exactly the ticked leads are handed out, and their list begins anew', async ({ page, sandbox }) => {
  await answerSlowly(sandbox, '3', [{ id: 4907 }]);
  await openList(page, 'Allocate Leads');
  const hand = page.getByRole('button', { name: 'Select Manager' });
  await hand.click();
  await expect(page.getByText('Please select a Lead')).toBeVisible();
  await search(page).fill('ar');
  await search(page).fill('art');
  await expect(cards(page)).toHaveCount(3);
  await search(page).fill('');
  await expect(card(page, 'L4946')).toBeVisible();

  // With Select All on later pages arrive ticked, until one is unticked.
  await page.getByLabel('Select All').check();
  await scrollTo(page, 'L4920');
  await expect(card(page, 'L4920').getByRole('checkbox')).toBeChecked();
  await card(page, 'L4920').getByRole('checkbox').uncheck();
  await scrollTo(page, 'L4907');
  // L4907 comes with the third page, after L4920 was unticked, so it is no longer ticked on
  // arrival.
  await expect(card(page, 'L4907').getByRole('checkbox')).not.toBeChecked();

  // Someone without an id could not be assigned anything, as the request names its receiver by
  // user_id; he must not be offered.
  const staff = [{ full_name: 'Without an id' }, { id: 213, full_name: 'Gaurav Bhatia' }];
  await sandbox.reply({
    method: 'GET',
    path: 'user/central_childlist',
    body: { status: true, central_exec_list: staff },
  });
  await hand.click();
  await expect(page.getByRole('button', { name: 'Without an id' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Gaurav Bhatia' }).click();
  await button(page, 'Confirm').click();
  await expect(card(page, 'L4920')).toBeVisible();
  await expect(card(page, 'L4946')).toHaveCount(0);
  await expect(cards(page).getByRole('checkbox', { checked: true })).toHaveCount(0);
  const [sent] = await sandbox.received('lead/manager/assign/');
  expect(sent?.body).toEqual({ user_id: 213 });
  // The lead ids are the last part of the path, joined by commas. Two pages of ten were ticked and
  // L4920 was taken out: 20 - 1 = 19.
  const ids = sent?.path.split('/').at(-1)?.split(',').map(Number) ?? [];
  expect(ids).toHaveLength(19);
  expect(ids).not.toContain(4920);
  const [last] = (await sandbox.received('lead/leadlist')).slice(-1);
  // The & behind the number keeps pages 10 and up from passing as page 1.
  expect(last?.path).toContain('pageId=1&');
});

test('a double tap on a lead opens it, and nothing on its page', async ({ page }) => {
  await openList(page, 'All Leads');
  await cards(page).first().click();
  // Measures where this button lies on the lead's page. The double tap is then made on the same
  // spot of the list, 10 pixels inside the edge: the first tap opens a lead, and the second falls
  // where the button comes up but must not press it.
  const { x = 0, y = 0 } = (await button(page, 'Leads Generated').boundingBox()) ?? {};
  await page.goBack();
  // A screen that has just come up takes no taps yet.
  await cards(page).first().click({ trial: true });
  await page.mouse.dblclick(x + 10, y + 10);
  await expect(button(page, 'Leads Generated')).toBeVisible();
  await expect(page).toHaveURL('/lead-details');
});

test('by keyboard alone the next lead is one key away from the last', async ({ page }) => {
  await openList(page, 'All Leads');
  await expect(page.getByRole('heading', { name: 'All Leads' })).toBeFocused();
  const lead = cards(page).nth(4).getByRole('heading').getByRole('button');
  // The name is noted first: the lead's page has it as its heading, and on the way back focus must
  // return to the button that bears it.
  const name = await lead.innerText();
  await lead.press('Enter');
  await expect(page.getByRole('heading', { name })).toBeFocused();
  await button(page, 'Back').press('Enter');
  await expect(button(page, name)).toBeFocused();
});
