/*
 * Takes a partner's papers through their check in the browser, against a sandbox that plays the
 * server. Most tests sign in with a session built by opened, which names the partner and his
 * status, so a page deep in the flow can be loaded directly; two come in through the Teams list
 * instead, because they are about the browser's history. Failures and delays are queued with
 * sandbox.reply before the click or load that runs into them. What the page sent is read back with
 * sandbox.received and compared in number, order and content.
 */
import type { DmaFlow } from '../../src/core/records/partner';
import { button, drawn, expect, field, giveFile, type Page, type Sandbox, signIn, test } from '../app';

/**
 * A plain string would match part of a name and ignore case. With exact, 'PAN' is found as written
 * and a tab called 'Pan' is not, which is how tests tell the title from the raw name.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
/**
 * The accessible name of a row goes on after its title, for example with the state of the paper,
 * so the start is enough. The name goes into the pattern unescaped: '.*DMA Verification' therefore
 * finds a button that has other text in front.
 */
const row = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
const paper = (page: Page, name: string) => page.getByRole('region', { name, exact: true });

/** A partner as the lists of the Teams tab open him. */
const opened = (dmaId: number, dmaCode: string, more?: DmaFlow) => ({
  users: { dmaFlow: { dmaId, dmaCode, dmaStatus: dmaCode, ...more } },
});

/**
 * Returns as soon as the file is handed over, without waiting for the upload or the save. The
 * caller has to wait for the outcome, be it the new name, a refusal or an error. The bytes are the
 * same in every call, so papers are told apart by their file names.
 */
async function replacePaper(page: Page, title: string, name: string, mimeType = 'image/png') {
  await button(page, `Edit ${title}`).click();
  await giveFile(button(page, 'Upload Document'), { name, mimeType, buffer: Buffer.from('new') });
}

/**
 * Shortens each request to one string in order of arrival: a body with Type 'Pan' and approve
 * 'yes' becomes 'Pan yes'. The slash at the end of the path keeps out the reads of
 * user_verification_page and user_verification_detail.
 */
const decisions = async (sandbox: Sandbox) =>
  (await sandbox.received('user/partner/user_verification/')).map(({ body }) => `${body.Type} ${body.approve}`);

// One partner passes through three sign-ins that share one sandbox: COPS at '40' decides, BM at
// '41' corrects, COPS at '42' checks again. Each part relies on what the one before has stored, so
// the order can't be changed.
test('a partner is checked, sent back on two tabs, put right, approved, stamped and sent for signing', async ({
  page,
  browser,
  baseURL,
  sandbox,
}) => {
  // Triples the time limit, which three sign-ins and the whole flow need.
  test.slow();
  await signIn(page, 'COPS', opened(424, '40'));
  await page.goto('/dma-verify-steps');
  // Stamping is locked while the papers are undecided. The same button is clicked near the end of
  // the test, once the checker has approved everything.
  await expect(button(page, 'E-franking')).toBeDisabled();
  await button(page, 'User Verification').click();
  await row(page, 'User Details').click();
  await expect(page.getByText('Hussain Financial Services')).toBeVisible();
  await button(page, 'Approve').click();

  // A decision moves on to the next tab by itself. Every tab calls its button 'Approve', so the
  // test waits for the new tab to be selected; otherwise the next click could still hit the tab
  // before.
  await expect(tab(page, 'PAN')).toHaveAttribute('aria-selected', 'true');
  await button(page, 'Rework Required').click();
  // The manager must later read '<off>' as text. Taken for markup it would vanish from the
  // sentence, and the search for the full comment would fail.
  await field(page, 'Add Comment. *').fill('  The name is cut <off> ');
  await button(page, 'Submit').click();
  for (const next of ['Aadhaar', 'Photo', 'Business Proof']) {
    await expect(tab(page, next)).toHaveAttribute('aria-selected', 'true');
    await button(page, 'Approve').click();
  }
  await expect(tab(page, 'Address Proof')).toHaveAttribute('aria-selected', 'true');
  await button(page, 'Rework Required').click();
  await field(page, 'Add Comment. *').fill('Another pin code');
  await button(page, 'Submit').click();

  // The refusal answers one call. Retry then gets the sandbox's own answer with the account
  // holder's name.
  await sandbox.reply({ path: 'user/verify_bank/424', body: { status: false, message: 'The bank does not answer' } });
  await button(page, 'Initiate Penny Drop').click();
  await expect(page.getByText('Penny Drop could not be completed.')).toBeVisible();
  // An account can't be approved before the bank has confirmed it, so a failed attempt offers
  // Retry and no Approve.
  await expect(button(page, 'Approve')).toHaveCount(0);
  await button(page, 'Retry').click();
  await expect(page.getByText('Initiating Penny Drop')).toBeVisible();
  await expect(page.getByText('NAZIA HUSSAIN', { exact: true })).toBeVisible();
  await button(page, 'Approve').click();
  await expect(page).toHaveURL('/dma-verification-status');
  // The whole list is compared, so a decision sent twice or out of turn would fail here. The types
  // differ from the tab titles: 'Business Proof' goes out as GST and 'User Details' as UserDetail.
  expect(await decisions(sandbox)).toEqual([
    ...['UserDetail yes', 'Pan rework_required', 'Aadhaar yes', 'Photo yes', 'GST yes'],
    ...['AddressProof rework_required', 'Bank yes'],
  ]);
  await button(page, 'Send for Rework').click();
  await expect(page.getByText('Request Sent for Rework')).toBeVisible();
  await expect(page).toHaveURL('/team-list');

  // A context of its own keeps the manager's session apart from that of the first page, which
  // stays signed in as COPS.
  const manager = await (await browser.newContext({ baseURL })).newPage();
  await signIn(manager, 'BM', opened(424, '41'));
  await manager.goto('/dma-verification-status');
  // Of the seven decisions two were rework_required, and these two are what the manager gets to
  // see.
  await expect(manager.getByRole('listitem')).toHaveCount(2);
  // The button that hands everything back is missing as long as a rework is open. The 'Update'
  // clicked further down for the name belongs to the edit form; the one after both papers are
  // marked as completed sends the partner back.
  await expect(button(manager, 'Update')).toHaveCount(0);
  await row(manager, 'PAN').click();
  await expect(manager.getByText('The name is cut <off>')).toBeVisible();
  await button(manager, 'Edit').click();
  await field(manager, 'Full Name (as per Pan) *').fill('Nazia Begum Hussain');
  await button(manager, 'Update').click();
  await expect(manager.getByText('Nazia Begum Hussain')).toBeVisible();
  await replacePaper(manager, 'PAN', 'new card.png');
  // Waits for the new file to be shown before the rework is marked as completed.
  await expect(paper(manager, 'PAN')).toContainText('new card.png');
  await manager.getByLabel('Mark this rework as completed').check();
  await button(manager, 'Proceed').click();

  await expect(tab(manager, 'Address Proof')).toHaveAttribute('aria-selected', 'true');
  await button(manager, 'Edit').click();
  await manager.getByRole('combobox').selectOption('Voter ID');
  // The form has more than one pin code; the first belongs to the current address.
  await field(manager, 'Pin Code *').first().fill('411001');
  // 411001 leads to a single city, Pune, which is taken without asking. A pin code shared by
  // several, such as 411045, would offer buttons like 'Baner' to choose from.
  await expect(button(manager, 'Baner')).toHaveCount(0);
  await button(manager, 'Update').click();
  await expect(manager.locator('b', { hasText: 'Voter ID' })).toBeVisible();
  const sent = await sandbox.received('user/partner/kyc_documents/424');
  // The PAN was saved before, so the last request is the one that counts. 'Voter ID' goes out as
  // the number 3 and the city follows from the pin code, while the permanent address and the
  // stored passport file travel along unchanged because nobody touched them.
  expect(sent.at(-1)?.body).toMatchObject({
    Type: 'AddressProof2',
    RW: true,
    AddressProofName: 3,
    CurrentCity: 'Pune',
    PermanentAddress: 'House 7, Civil Lines',
    Url: expect.stringContaining('Passport'),
  });
  await manager.getByLabel('Mark this rework as completed').check();
  await button(manager, 'Proceed').click();
  await button(manager, 'Update').click();
  await expect(manager).toHaveURL('/team-list');

  const checker = await (await browser.newContext({ baseURL })).newPage();
  await signIn(checker, 'COPS', opened(424, '42'));
  await checker.goto('/dma-verify-steps');
  await button(checker, 'User Verification').click();
  // Two papers carry the mark 'Reworked' at first. After the PAN is approved one is left, after
  // the address proof none, hence 1 and then 0.
  for (const name of ['PAN', 'Address Proof']) {
    await row(checker, name).click();
    await button(checker, 'Approve').click();
    await button(checker, 'Back').click();
    await expect(checker.getByText('Reworked')).toHaveCount(name === 'PAN' ? 1 : 0);
  }
  // This Approve stands for the partner as a whole, not for one paper. After it the E-franking
  // button, disabled at the start, can be clicked.
  await checker.getByLabel('I confirm that all the documents are verified').check();
  await button(checker, 'Approve').click();
  await button(checker, 'E-franking').click();
  await button(checker, 'Initiate E-Franking').click();
  await button(checker, 'Send for E-Signing').click();
  await expect(checker.getByText('Agreement Sent for', { exact: true })).toBeVisible();
  await expect(checker).toHaveURL('/team-list');
  // Exactly one notice for signing has gone out for the partner.
  expect(await sandbox.received('user/enotification/424')).toHaveLength(1);
});

// The rule behind all steps: Approve is offered once the paper it refers to has been read. Lost,
// half and late answers are tried one after the other, first for the list and then for the
// details.
test('nothing is decided on what is not on the screen', async ({ page, sandbox }) => {
  const tabs = 'user/partner/user_verification_page/424';
  const detail = 'user/partner/user_verification_detail/424/';
  await sandbox.reply({ method: 'GET', path: tabs, drop: true });
  await signIn(page, 'COPS', opened(424, '40'));
  await page.goto('/dma-verification-status');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Approve')).toHaveCount(0);
  // No data, an empty list, and a list whose second entry has neither name nor decision. The first
  // two have no length and show 'No Data Found'; the third shows its 'Pan' row, yet the partner
  // can't be approved on it.
  const half = [undefined, [], [{ name: 'Pan', approve: 'yes' }, { approve: '' }]];
  for (const data of half) {
    await sandbox.reply({ method: 'GET', path: tabs, body: { status: true, data } });
    await page.reload();
    await expect(data?.length ? row(page, 'Pan') : page.getByText('No Data Found')).toBeVisible();
    await expect(button(page, 'Approve')).toHaveCount(0);
  }
  // No reply is queued any more, so this load gets the sandbox's own list, where the row is titled
  // 'PAN' and not 'Pan'.
  await page.reload();

  const late = { status: true, data: { No: 'LATEX1234P', Name: 'Too Late' } };
  // PAN answers after 1.2 seconds, by which time the Aadhaar tab is open and its own read has
  // failed.
  await sandbox.reply({ method: 'GET', path: `${detail}Pan`, delay: 1200, body: late });
  await sandbox.reply({ method: 'GET', path: `${detail}Aadhaar`, drop: true });
  // Set up before the click, since a response that arrives before anyone waits for it would be
  // missed.
  const arrived = page.waitForResponse(/424\/Pan/);
  await row(page, 'PAN').click();
  await expect(tab(page, 'PAN')).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, 'Approve')).toHaveCount(0);
  await tab(page, 'Aadhaar').click();
  await expect(button(page, 'Try again')).toBeVisible();
  // That 'Too Late' is absent means something only after the answer has come in.
  await arrived;
  await expect(page.getByText('Too Late')).toHaveCount(0);
  await expect(button(page, 'Approve')).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(paper(page, 'Back View')).toBeVisible();
  // The second tap falls on the next tab, which is there by then.
  await button(page, 'Approve').click({ trial: true });
  // boundingBox gives null for an element that isn't visible; the defaults satisfy the types in
  // that case.
  const { x = 0, y = 0 } = (await button(page, 'Approve').boundingBox()) ?? {};
  for (const _ of ['first', 'second']) {
    // Raw mouse clicks at a fixed point skip the waiting that click() does. The first approves
    // Aadhaar, the second lands where Photo now has its Approve and must be ignored: Photo stays
    // selected and 'Aadhaar yes' remains the sole decision.
    await page.mouse.click(x + 20, y + 20);
    await expect(tab(page, 'Photo')).toHaveAttribute('aria-selected', 'true');
    await expect(row(page, 'Approve')).toBeVisible();
  }
  await drawn(page);
  expect(await decisions(sandbox)).toEqual(['Aadhaar yes']);
  // Going back reads the list anew. This time the read is lost, and after 'Try again' the decision
  // just made is in it.
  await sandbox.reply({ method: 'GET', path: tabs, drop: true });
  await button(page, 'Back').click();
  await button(page, 'Try again').click();
  await expect(row(page, 'Aadhaar')).toContainText('Approved');
});

// Pan is approved with an answer that takes a second, and Photo is opened meanwhile. If the late
// answer moved the page on, the second Approve would fall on another tab and the list at the end
// would not read 'Pan yes', 'Photo yes'.
test('a late answer to a decision leaves its user at the tab that he has opened since', async ({ page, sandbox }) => {
  const user_detail_tabs = [{ name: 'Photo' }, { name: 'Pan' }];
  // The index counts from zero, so 1 opens Pan, the second tab.
  await signIn(page, 'COPS', opened(424, '40', { user_detail_tabs, show_tab_index: 1 }));
  await page.goto('/dma-user-details');
  await sandbox.reply({ path: 'user/partner/user_verification/424', delay: 1000, body: { status: true } });
  const decided = page.waitForResponse(/user_verification\/424/);
  await button(page, 'Approve').click();
  // The loader lies over the page, but not in the way of a keyboard.
  await tab(page, 'Photo').press('Enter');
  await decided;
  await button(page, 'Approve').click();
  await expect(tab(page, 'Pan')).toHaveAttribute('aria-selected', 'true');
  expect(await decisions(sandbox)).toEqual(['Pan yes', 'Photo yes']);
});

// The partner is opened by clicks from the Teams list, which fills the history that goBack and
// goForward walk through.
test('no step back or forward has a partner approved, stamped or sent out twice', async ({ page, sandbox }) => {
  const data = [{ name: 'Pan', approve: 'yes' }];
  const path = 'user/partner/user_verification_page/424';
  // times: 0 keeps this reply in place, as the list is read again when the user goes forward.
  await sandbox.reply({ method: 'GET', path, body: { status: true, data }, times: 0 });
  await sandbox.reply({ path: 'user/approve_user_status/424', body: { status: true, dmastatus: '43' } });
  await signIn(page, 'COPS');
  await page.goto('/dashboard/teams');
  await row(page, '.*DMA Verification').click();
  await page.getByText('Nazia Hussain').click();
  await button(page, 'User Verification').click();
  await page.getByLabel('I confirm that all the documents are verified').check();
  await button(page, 'Approve').click();
  await expect(page.getByText('Completed', { exact: true })).toBeVisible();
  // The list reads the same as before the approval, so the missing button has to come from the new
  // status '43' that the approval returned.
  await page.goForward();
  await expect(row(page, 'Pan')).toBeVisible();
  await expect(button(page, 'Approve')).toHaveCount(0);
  await page.goBack();

  await button(page, 'E-franking').click();
  const about = { method: 'GET', path: 'user/get_user_by_id/424' };
  // The server still reports '43' although the stamping was asked for. Leaving and entering again
  // must lead on to signing and not offer a second stamping; the count of one at the end proves
  // it.
  await sandbox.reply({ ...about, body: { status: true, user: { status: '43' } } });
  await button(page, 'Initiate E-Franking').click();
  await expect(button(page, 'View Agreement')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'E-franking').click();
  await button(page, 'Send for E-Signing').click();
  await expect(page).toHaveURL('/team-list');
  // One step back from the list lands on Teams, past the partner's pages, so the agreement can't
  // be sent again from there.
  await page.goBack();
  await expect(page).toHaveURL('/dashboard/teams');
  expect(await sandbox.received('user/efranking/424')).toHaveLength(1);
});

test('a partner who is handed over to a colleague is out of reach', async ({ page, sandbox }) => {
  await signIn(page, 'COPS');
  // Two loads give the history a page before Teams. After the handover one step back must end
  // there and not at the partner.
  await page.goto('/dashboard/home');
  await page.goto('/dashboard/teams');
  await row(page, '.*DMA Verification').click();
  await page.getByText('Nazia Hussain').click();
  await button(page, 'Select Assignee').click();
  await page.getByText('Sneha Kulkarni').click();
  await button(page, 'Confirm').click();
  await expect(page).toHaveURL('/dashboard/teams');
  const [handed] = await sandbox.received('user/allocate_manager/424');
  // toEqual allows no other field: the id of the chosen colleague is all that is sent.
  expect(handed?.body).toEqual({ reportingManager_id: 243 });
  await page.goBack();
  await expect(page).toHaveURL('/dashboard/home');
});

test('a manager sees what central operations decide on, and decides nothing', async ({ page }) => {
  await signIn(page, 'BM', opened(424, '40'));
  await page.goto('/dma-verification-status');
  await row(page, 'Bank').click();
  // Waits for the account first. A count of zero would also hold on a page that has not loaded
  // yet.
  await expect(page.getByText('Account No.')).toBeVisible();
  await expect(button(page, 'Initiate Penny Drop')).toHaveCount(0);
  await page.goto('/efranking-initiate');
  await expect(page.getByText('E-Franking pending')).toBeVisible();
  await expect(button(page, 'Initiate E-Franking')).toHaveCount(0);
});

test('a document that was refused leaves the stored one in its place', async ({ page, sandbox }) => {
  await signIn(page, 'BM', opened(425, '41'));
  await page.goto('/dma-verification-status');
  await row(page, 'PAN').click();
  // The file itself is uploaded; what is refused is the request that ties it to the partner's
  // record.
  await sandbox.reply({ path: 'user/partner/kyc_documents/425', body: { status: false, message: 'Not readable' } });
  await replacePaper(page, 'PAN', 'blurred.png');
  // The message is itself a button, found by the text that the server gave.
  await button(page, 'Not readable').click();
  await expect(paper(page, 'PAN')).toContainText('PAN_BWXPR4425K');
  await expect(paper(page, 'PAN')).not.toContainText('blurred');

  await replacePaper(page, 'PAN', 'letter.docx', 'application/msword');
  await expect(page.getByText('Uploaded file is invalid. Only JPG/JPEG, PNG and PDF files are allowed.')).toBeVisible();
  // The one upload is that of blurred.png. The Word file was turned down in the browser and not
  // sent.
  expect(await sandbox.received('user/upload')).toHaveLength(1);
});

test('a document is signed once, enlarged, turned and downloaded', async ({ page, sandbox }) => {
  await signIn(page, 'COPS', opened(424, '40'));
  await page.goto('/dma-verification-status');
  await row(page, 'PAN').click();
  const card = page.getByRole('img', { name: 'PAN', exact: true });
  // naturalWidth stays 0 until the browser has decoded the picture, so this tells a loaded image
  // from a broken one.
  await expect.poll(() => card.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  const signed = await sandbox.received('user/url');
  expect(signed.map(({ body }) => body.url)).toEqual([expect.stringContaining('Document/PAN_')]);

  const width = async () => (await card.boundingBox())?.width ?? 0;
  const before = await width();
  await button(page, 'Zoom In').click();
  // Measured before the picture is turned, because turning changes the box around it. A card 300
  // wide has to be wider than 390 after one step.
  expect(await width()).toBeGreaterThan(before * 1.3);
  await button(page, 'Rotate').click();
  const download = page.waitForEvent('download');
  await button(page, 'Download').click();
  expect((await download).suggestedFilename()).toMatch(/^PAN_.*jpg$/);
  const [asked] = await sandbox.received('user/download_proxy');
  // The download asks the proxy with the stored path as its key.
  expect(asked?.path).toMatch(/\?key=Document\/PAN_/);
  await button(page, 'View').click();
  await expect(page.getByRole('dialog').getByRole('img', { name: 'PAN', exact: true })).toBeVisible();
  await button(page, 'Close').click();

  await sandbox.reply({ method: 'GET', path: 'user/download_proxy', status: 500, body: {} });
  await button(page, 'Download').click();
  await expect(page.getByText('Failed to download the file.')).toBeVisible();

  // What the page can't show can still be downloaded.
  const data = { Url: 'Document/letter.docx', No: 'BWXPR4425K' };
  await sandbox.reply({
    method: 'GET',
    path: 'user/partner/user_verification_detail/424/Aadhaar',
    body: { status: true, data },
  });
  // Must be in place before the tab is opened. Text instead of an image makes the picture fail to
  // load.
  await page.route('**/sandbox/files/**', route => route.fulfill({ body: 'no picture' }));
  await tab(page, 'Aadhaar').click();
  const front = paper(page, 'Front View');
  await expect(front.getByText('This document could not be loaded.')).toBeVisible();
  await expect(front.getByRole('button', { name: 'Download' })).toBeVisible();
  // One address for the card and one for the letter. Zooming, viewing and downloading asked for
  // none.
  expect(await sandbox.received('user/url')).toHaveLength(2);
});

// The details hold a name and a kind but hardly anything else, and the product list comes late and
// empty. Neither may wipe out what is stored.
test('who a partner is and what he does is put right, and the rest stays as it was', async ({ page, sandbox }) => {
  const detail = 'user/partner/user_verification_detail/425/UserDetail';
  const data = {
    approve: 'rework_required',
    basicInfo: { entityType: 'individual', contact_person_name: 'Bhaskar Rao' },
  };
  await sandbox.reply({ method: 'GET', path: detail, body: { status: true, data }, times: 0 });
  await sandbox.reply({ method: 'GET', path: 'lead/product', delay: 1500, body: { status: true, data: [] } });
  // as const keeps the literal type that the session's tabs require; a plain string would be too
  // wide.
  const tabs = [{ name: 'UserDetail', display_name: 'User Details', approve: 'rework_required' as const }];
  await signIn(page, 'BM', opened(425, '41', { user_detail_tabs: tabs, show_tab_index: 0 }));
  await page.goto('/dma-user-details');
  await button(page, 'Edit').first().click();
  // An individual has no firm, so the form leaves the field out.
  await expect(field(page, 'Firm Name *')).toHaveCount(0);
  await field(page, 'Alternate Mobile No.').fill('+91 98220-71145');
  await button(page, 'Update').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const [basic] = await sandbox.received('user/partner/basic_info_kyc/425');
  // 'Bhaskar Rao' is split and its first word sent as the first name. '+91 98220-71145' loses
  // country code, space and dash and goes out as a number.
  expect(basic?.body).toMatchObject({ first_name: 'Bhaskar', alternate_mobile: 9822071145, RW: true });

  await button(page, 'Edit').last().click();
  // Waits until the stored values are in the form, since Update sends the form as it stands.
  await expect(field(page, 'Reference 1 Name *')).toHaveValue('Sanjay Wagh');
  await button(page, 'Update').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const [business] = await sandbox.received('user/partner/kyc_documents/425');
  // Nothing was edited, so products, income and office address must go back as they were, even
  // though the product list offered none.
  expect(business?.body).toMatchObject({
    RW: true,
    document: [
      { Type: 'AddressProof', Data: { Product: ['Loans'], Income: 1250000, OfficeAddress: 'Office 3, MG Road' } },
    ],
  });
});
