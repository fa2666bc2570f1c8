/*
 * Browser tests for the ways a lead comes in: by hand, from a sheet, or by an invitation. Each
 * test signs a user in against the sandbox server, works the page as a user would, and then checks
 * the page, the files that come down or the requests the sandbox received. Replies that a test
 * arranges have to be in place before the tap that asks for them. The two helpers for sheets, one
 * for downloads and one for uploads, nest: an upload can itself be the act that sets off a
 * download.
 */
import { readFile } from 'node:fs/promises';
import { readRows } from '../../sandbox/workbook';
import { FeatureId } from '../../src/core/tables/features';
import { button, expect, giveFile, type Page, signIn, test } from '../app';
import { asPhone } from '../phone';

const partner = '9876500001';
const partnerInKyc = '9876500002';

test('each kind of product has its own road', async ({ page }) => {
  // Reads what the app keeps in local storage; a missing key gives an empty object, so a failed
  // match shows up as a difference and not as a parse error.
  const pageState = () => page.evaluate(() => JSON.parse(localStorage.getItem('pageState') ?? '{}'));
  const roads = [
    ['Loans 5 Categories', 'Home Loan', 'Construction', '/loan-lead-info-steps'],
    ['Insurance 3 Categories', 'Life Insurance', 'Pension', '/managerSelection'],
    ['Real Estate 2 Categories', 'Commercial', 'Lease', '/real-estate-lead-owner-selection'],
  ] as const;
  await signIn(page, 'DMA');
  // One sign-in serves all three rounds. Each starts from a fresh load of the product page, so
  // only what the app stores could carry over.
  for (const [product, category, purpose, road] of roads) {
    await page.goto('/select-lead-product');
    await button(page, product).click();
    await button(page, category).click();
    await expect(button(page, 'Proceed')).toBeDisabled();
    await page.getByLabel(purpose).check();
    await button(page, 'Proceed').click();
    await expect(page).toHaveURL(road);
    // Insurance hands its choice on in the history entry, one level down under "state". The
    // address alone would not show that Pension became type 53.
    if (road === '/managerSelection')
      expect(await page.evaluate(() => history.state.state)).toEqual({ managerProps: { insuranceTypeId: 53 } });
  }
  // Real Estate has to stay the last road, because its round leaves this entry behind. The match
  // allows other keys beside it.
  const leadOwnerProps = { propertyPurposeId: 72, propertyTypeId: 42 };
  expect(await pageState()).toMatchObject({ RealEstateLeadOwnerSelection: { leadOwnerProps } });
});

test('only what the app can start a lead for may proceed', async ({ page }) => {
  await signIn(page, 'DMA');
  await page.goto('/select-lead-product');
  await button(page, 'Loans 5 Categories').click();
  await button(page, 'Personal Loan').click();
  await page.getByLabel('Others').check();
  const ownWords = page.getByRole('textbox', { name: 'Others' });
  // Blanks alone do not count as a purpose in the user's own words.
  await ownWords.fill('   ');
  await expect(button(page, 'Proceed')).toBeDisabled();
  await ownWords.fill('A coaching class for the twins');
  // The field keeps the first 20 characters: "A coaching class for" is exactly 20 long, and the
  // rest is dropped.
  await expect(ownWords).toHaveValue('A coaching class for');
  await expect(button(page, 'Proceed')).toBeEnabled();
  // A purpose belongs to its category.
  await button(page, 'Business Loan').click();
  await expect(button(page, 'Proceed')).toBeDisabled();
  await button(page, 'Insurance 3 Categories').click();
  await button(page, 'Health Insurance').click();
  await page.getByLabel('Family Floater').check();
  // A purpose can be ticked and still be refused: Family Floater leaves the button disabled, and
  // Individual in the same category enables it.
  await expect(button(page, 'Proceed')).toBeDisabled();
  await page.getByLabel('Individual').check();
  await expect(button(page, 'Proceed')).toBeEnabled();
});

test('the Add tab offers what the user may do', async ({ browser, sandbox }) => {
  // Names and order both matter, since matching texts against a list checks the number of buttons
  // and their sequence.
  const all = ['Add Leads', 'Bulk Upload', 'Bulk Status Upload', 'Share Invite', 'History'];
  const few = [{ id: FeatureId.SHARE_INVITE }];
  // A user without a permissions entry gets what the sandbox gives him. The last two users differ
  // from the third by the seeded list alone.
  const users = [
    { who: partner, offered: all },
    { who: 'BM', offered: all },
    { who: 'TC', offered: all },
    { who: 'TC', permissions: few, offered: ['Bulk Status Upload', 'Share Invite', 'History'] },
    { who: 'TC', permissions: [], offered: ['Bulk Status Upload', 'History'] },
  ];
  for (const { who, permissions, offered } of users) {
    // A page made straight from the browser has a context of its own, so no sign-in reaches the
    // next user. It has to be told the base address for the same reason.
    const page = await browser.newPage({ baseURL: sandbox.url });
    // An empty array is truthy, so the user with no permissions is seeded with an empty list,
    // while a missing entry seeds nothing. The count of "Upload New Lead" below relies on the same
    // difference.
    await signIn(page, who, permissions && { users: { user_details: { permissions } } });
    await page.goto('/dashboard/add-lead');
    await expect(page.getByRole('heading', { name: 'Add / Bulk Upload Leads' })).toBeVisible();
    await expect(page.getByRole('main').getByRole('button')).toHaveText(offered);
    await button(page, 'Bulk Status Upload').click();
    await expect(page.getByText('Note : Use our Template to Bulk Upload Easily.')).toBeVisible();
    await expect(button(page, 'Upload New Lead')).toHaveCount(permissions ? 0 : 1);
    await page.close();
  }
});

test('a partner who is not active yet adds no leads', async ({ page }) => {
  await signIn(page, partnerInKyc);
  await page.goto('/dashboard/add-lead');
  for (const name of ['Add', 'Add Leads', 'Bulk Upload']) await expect(button(page, name)).toBeDisabled();
  await expect(button(page, 'Share Invite')).toBeEnabled();
});

test('a new lead has nothing of the one opened before', async ({ page, sandbox }) => {
  // The seeded lead differs from the new one in mobile, category and purpose: 9890155620, 2 and 11
  // here against 9822011223, 1 and 5 in the request. Any leftover would show there.
  const leadFlowData = { leadId: 5002, leadMobile: '9890155620', productId: 1, subProductId: 2, purposeId: 11 };
  await signIn(page, partner, { lead: { leadFlowData } });
  await page.goto('/dashboard/add-lead');
  await button(page, 'Add Leads').click();
  // The old lead had product 1, which is Loans, so a leftover choice would show as a pressed
  // button.
  await expect(button(page, 'Loans 5 Categories')).toHaveAttribute('aria-pressed', 'false');
  await button(page, 'Loans 5 Categories').click();
  await button(page, 'Personal Loan').click();
  await page.getByLabel('Others').check();
  await page.getByRole('textbox', { name: 'Others' }).fill('School fees');
  await button(page, 'Proceed').click();
  await page.getByLabel('Customer Mobile No. *').fill('9822011223');
  await button(page, 'Create Lead').click();
  // The click returns before the request has arrived, so the count is polled before the body is
  // read.
  await expect.poll(() => sandbox.received('lead/add_lead')).toHaveLength(1);
  expect((await sandbox.received('lead/add_lead'))[0]?.body).toMatchObject({
    mobile_no: '9822011223',
    product_id: 1,
    product_category_id: 1,
    category_purpose_id: 5,
    others: 'School fees',
    lead_status: 'Generation',
    selectedProductName: 'Loans',
    lead_generated_through: '3',
  });
});

test('the invite link is shared once there is one', async ({ page, sandbox }) => {
  // The clock is installed before the first page loads, so that the page's timers can be run
  // forward later.
  await page.clock.install();
  const phone = await asPhone(page);
  // The refusal answers one request; the second tap gets a link.
  await sandbox.reply({ method: 'GET', path: 'user/get_url', body: { status: false } });
  await signIn(page, partner);
  await page.goto('/dashboard/add-lead');
  const share = page.getByRole('button', { name: 'Share Invite' });
  await share.click();
  await expect.poll(() => sandbox.received('user/get_url')).toHaveLength(1);
  // Six seconds of page time give a delayed share its chance to happen before the count is taken
  // as zero.
  await page.clock.runFor(6000);
  expect(await phone.calls('Share', 'share')).toHaveLength(0);
  await share.click();
  const url = await phone.sharedLink();
  const d = new URL(url).searchParams.get('d') ?? '';
  // The parameter is Base64 of a query string that names user 101 twice around an eight-character
  // key.
  expect(atob(d)).toMatch(/^agent_id=101&token_key=\w{8}&login_id=101$/);
  // The server has to be given exactly the string that the link carries.
  expect((await sandbox.received('lead/utm_token_data'))[0]?.body).toEqual({ d });
  await page.goto('/sandbox');
  await expect(page.getByRole('link').first()).toHaveAttribute('href', url);
});

/** Downloads a sheet by a tap, or hands one in; gives the rows of the file that comes. */
async function download(page: Page, act: () => Promise<unknown>) {
  // Listening starts before the act, because a download that begins during the act would otherwise
  // be missed.
  const [file] = await Promise.all([page.waitForEvent('download'), act()]);
  const content = await readFile(await file.path());
  return { name: file.suggestedFilename(), rows: await readRows(new File([new Uint8Array(content)], 'sheet')) };
}

async function upload(page: Page, kind: string, rows: string[][]) {
  await button(page, kind).click();
  // Cells are joined by commas without quotes, so ['7', 'HDFC Bank'] becomes "7,HDFC Bank". A cell
  // with a comma of its own would split in two.
  const buffer = Buffer.from(rows.map(row => row.join()).join('\n'));
  await giveFile(button(page, 'Upload New Lead'), { name: 'leads.csv', mimeType: 'text/csv', buffer });
  // The upload counts as handed over once its dialog is gone, which leaves the page free for the
  // next step.
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

test('a bulk upload takes the good rows and gives the others back', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page, 'BM');
  await page.goto('/dashboard/add-lead');
  const template = async (kind: string) => {
    await button(page, kind).click();
    const sheet = await download(page, () => button(page, 'Download Template').click());
    // The dialog has to be closed here, since an upload opens it anew from the button behind it.
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    return sheet;
  };

  const statuses = await template('Bulk Status Upload');
  expect(statuses.name).toMatch(/^Bulk_Status_Upload_\d{4}_\d\d_\d\d_\d+\.xlsx$/);
  // The template's own example row serves as the good row, so the test follows the template when
  // its columns change.
  const [head = [], good = []] = statuses.rows;
  // Three rows go in below the head: good, one with lead 7, and good again. That makes two
  // successes and one failure, so a repeated row is not refused. The error sheet comes without a
  // further tap.
  const errors = await download(page, () =>
    upload(page, 'Bulk Status Upload', [head, good, ['7', ...good.slice(1)], good]),
  );
  await expect(page.getByText('Total Success Count 2 And Total Failed Count 1')).toBeVisible();
  await expect(page.getByText('Total Rows Count : 3')).toBeVisible();
  await expect(page.getByText('Total Error Rows Count : 1')).toBeVisible();
  expect(errors.name).toBe('disbursed_lead_error_entries.xlsx');
  expect(errors.rows).toEqual([
    [...head, 'Error'],
    ['7', ...good.slice(1), 'Please check: Lead ID'],
  ]);

  await page.clock.runFor(6000);
  await upload(page, 'Bulk Status Upload', [['Name'], ['Anil']]);
  await expect(page.getByText('Please use our template')).toBeVisible();

  await page.clock.runFor(6000);
  const leads = await template('Bulk Upload');
  const [leadHead = [], lead = []] = leads.rows;
  // Only the second cell is replaced, by a number of five digits, so the failure can be put down
  // to the mobile number.
  await upload(page, 'Bulk Upload', [leadHead, lead, [...lead.slice(0, 1), '12345', ...lead.slice(2)]]);
  await expect(page.getByText('Total Success Count 1 And Total Failed Count 1')).toBeVisible();
  // This error sheet is awaited while seven seconds of page time run, and the server is asked for
  // it once.
  const refused = await download(page, () => page.clock.runFor(7000));
  expect(refused.rows.at(-1)?.at(-1)).toBe('Please check: Mobile No.');
  expect(await sandbox.received('lead/bulkUpload_error_sheet/')).toHaveLength(1);

  await page.clock.runFor(6000);
  await sandbox.reply({ path: 'lead/bulk_lead_upload', lose: true });
  await upload(page, 'Bulk Upload', [leadHead, lead]);
  // A sheet that is sent twice makes each lead twice.
  await expect(page.getByText('It may have been saved. Please look before you try again.')).toBeVisible();
});

test('earlier uploads are listed, and give their sheets back as long as they are stored', async ({ page, sandbox }) => {
  await signIn(page, 'BM');
  await page.goto('/dashboard/add-lead');
  await upload(page, 'Bulk Status Upload', [
    ['Lead ID', 'Lender', 'Application No.', 'Status', 'Amount', 'Date'],
    ['7', 'HDFC Bank', 'BL2024118873', 'Disbursed', '1450000', '2024-05-14'],
  ]);
  await button(page, 'History').click();
  const uploads = page.getByRole('row');
  await expect(uploads).toHaveCount(5);
  // An older upload whose sheets are no longer stored keeps its row, with both its buttons
  // disabled.
  await expect(uploads.nth(1).getByRole('button', { disabled: true })).toHaveCount(2);
  const last = uploads.last();
  // The sheet above had one row, and it was refused: total 1, updated 0, errors 1.
  await expect(last).toContainText('Total Rows : 1Updated Rows :0Error Rows : 1');
  const errors = await download(page, () => last.getByRole('button', { name: 'Download Error File' }).click());
  expect(errors.rows.at(-1)?.at(-1)).toBe('Please check: Lead ID');
  const [asked] = await sandbox.received('lead/download_file');
  // The recorded path has no host, so any base will do to let the query be parsed.
  const uuid = new URL(`http://crm/${asked?.path}`).searchParams.get('uuid') ?? '';
  expect(errors.name).toMatch(/^ERROR_FILE_/);
  await expect(last).toContainText(uuid.toUpperCase());
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/dashboard/add-lead');
});

test('a customer is invited by mobile number alone, and the user returns to the leads', async ({ page, sandbox }) => {
  await signIn(page, partner);
  await page.goto('/add-invite-lead');
  const invite = page.getByRole('button', { name: 'Invite Lead to Join' });
  // The two numbers differ only in the first digit: one that starts with 5 is refused, one that
  // starts with 9 is taken.
  await page.getByLabel('Customer Mobile No.').fill('58223 34455');
  await expect(page.getByText('Please Enter a valid Mobile No.')).toBeVisible();
  await expect(invite).toBeDisabled();
  await page.getByLabel('Customer Mobile No.').fill('98223 34455');
  await button(page, 'Vantisel Manager').click();
  await button(page, 'Pooja Menon').click();
  await invite.click();
  await expect(page).toHaveURL('/dashboard/lead');
  const [created] = await sandbox.received('lead/add_lead');
  // The comparison is exact. The blank is gone, the mobile is sent as a number, and the body has
  // no field beyond these two.
  expect(created?.body).toEqual({ mobile_no: 9822334455, loginUserId: 101 });
});
