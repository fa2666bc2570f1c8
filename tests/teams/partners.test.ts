/*
 * Drives the Teams tab in several roles: a test signs in, opens a list by its card and a partner
 * from it, acts, and compares the screen with the requests that the sandbox received. The
 * sandbox's records change with what the app sends, so a partner leaves one list and turns up in
 * another, and later steps of a test rely on earlier ones. Replies set by a test go before those
 * records. Requests are kept oldest first: at(-1) is the newest, and a gap in a destructuring
 * skips one.
 */
import { button, choice, drawn, expect, field, type Page, type Sandbox, signIn, test, tomorrow } from '../app';
import { card, cards, countCard, scrollTo } from '../lists';

/** From the Teams tab to the list behind a card. */
async function openList(page: Page, label: string) {
  await page.goto('/dashboard/teams');
  // A click on a locator that matches several elements throws, so the first is taken where a label
  // fits more than one card.
  await countCard(page, label).first().click();
}

/** Goes from the Teams tab to a partner. */
async function openPartner(page: Page, label: string, name: string) {
  await openList(page, label);
  await card(page, name).getByRole('button', { name }).click();
  await expect(page.getByRole('heading', { name })).toBeVisible();
}

/**
 * The paths keep their query, which is where the lists carry page, status, search and filters.
 */
const paths = async (sandbox: Sandbox, path: string) => (await sandbox.received(path)).map(request => request.path);

test('each role has its own tab', async ({ page, sandbox }) => {
  await signIn(page, 'TC');
  await sandbox.reply({
    method: 'GET',
    path: 'user/count',
    body: { status: true, dma: [{ total_kyc_stage_count: 3 }] },
  });
  await page.goto('/dashboard/teams');
  // The count in the reply becomes part of the button's name. Waiting for it also shows that the
  // tab has been filled; before that, the two checks for absent cards would pass on an empty page.
  await expect(button(page, '3 KYC')).toBeVisible();
  await expect(countCard(page, 'Allocate DMA')).toHaveCount(0);
  await expect(countCard(page, 'New DMA Approval')).toHaveCount(0);
  await expect(button(page, 'Add DMA')).toBeVisible();
  await button(page, 'Pelto Team').click();
  await expect(button(page, 'Invite Employee')).toBeVisible();
  // The half that was seen last is there again.
  await page.reload();
  await countCard(page, 'My Pelto Team').click();
  await expect(page.getByRole('searchbox', { name: 'Search Team Member by “Name”' })).toBeVisible();
  await expect(button(page, 'Filter')).toHaveCount(0);
  // A function and not a value, so that each round of the poll reads the newest request again.
  const asked = async () => (await paths(sandbox, 'user/get_dma_list')).at(-1);
  await expect.poll(asked).toContain('status=80&searchItem=&ispelto=1');
});

test('a partner invites to his team once he is active, and others have no access', async ({ page }) => {
  await signIn(page, 'DMA', { users: { userStatus: '11' } });
  await page.goto('/dashboard/teams');
  await expect(countCard(page, 'My Team')).toBeVisible();
  // With this status the team can be looked at and the guide opened, but nobody can be invited.
  await expect(button(page, 'Invite Team Member')).toBeDisabled();
  await button(page, 'How To Invite Team Members').click();
  // The guide is a document of its own inside the iframe, which locators of the page do not reach
  // into.
  await expect(page.frameLocator('iframe').getByRole('heading')).toBeVisible();
});

// One partner, number 418, goes through the lists in turn: payout, approval, parent or child,
// verification. Each part finds him only because the one before has moved him on, so the parts
// cannot change places.
test('from his payout on, a partner is made ready for verification', async ({ browser, page, sandbox }) => {
  await signIn(page, 'BM');
  await openPartner(page, 'Add Payout', 'Hemant Solanki');
  await button(page, 'Proceed').click();
  await page.getByLabel('Set payout % per sub-product').check();
  await page.getByLabel('Personal Loan', { exact: true }).check();
  await field(page, 'Payout % Personal Loan').fill('2');
  await button(page, 'Select Owner').click();
  await button(page, 'Neha Sharma').click();
  await button(page, 'Submit').click();
  // He was the only one waiting for a payout, so the list is empty once it is submitted.
  await expect(page.getByText('No Data Found')).toBeVisible();

  await openPartner(page, 'New DMA Approval', 'Hemant Solanki');
  await button(page, 'Proceed').click();
  await page.getByLabel('Yes').check();
  await button(page, 'Submit').click();
  await expect(page).toHaveURL('/team-list');
  // The answer led back to the list and not to the tab, so his card is opened from here. He is
  // still in the same list, but the next question about him is another one.
  await card(page, 'Hemant Solanki').getByRole('button', { name: 'Hemant Solanki' }).click();
  await expect(page.getByText('Update Due Diligence Status')).toBeVisible();
  await button(page, 'Proceed').click();
  await page.getByLabel('Negative', { exact: true }).check();
  // A negative answer is not complete by itself: it needs a second choice and a remark.
  await expect(button(page, 'Submit')).toBeDisabled();
  await page.getByLabel('Reject', { exact: true }).check();
  const remark = page.getByRole('textbox', { name: 'Add Remark *' });
  // One character over the limit of 30 would be the smallest text to fail; what matters below is
  // that this remark and the choice of Reject are still filled in when the answer turns positive.
  await remark.fill('x'.repeat(31));
  await expect(remark).toHaveAccessibleDescription('Maximum Length Exceeded');
  await page.getByLabel('Positive').check();
  // Refuses one submission. The page has to stay, show the message and unlock the button, so that
  // the same answer can be sent again and then goes through.
  await sandbox.reply({ path: 'user/dma_approval/', body: { status: false, message: 'Not now' } });
  await button(page, 'Submit').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page).toHaveURL('/dma-details');
  await expect(button(page, 'Submit')).toBeEnabled();
  await button(page, 'Submit').click();
  await expect(page).toHaveURL('/dashboard/teams');
  // Three requests were sent: the start, the refused answer and its repetition. The refused one is
  // skipped.
  const [initiated, , recorded] = await sandbox.received('user/dma_approval/');
  expect(initiated?.path).toBe('user/dma_approval/418?flag=yes');
  // Nothing of the negative answer goes with the positive one.
  expect(recorded?.path).toBe('user/dma_approval/418?flag=positive&sub_flag=');
  expect(recorded?.body).toEqual({ remark: '' });

  await openPartner(page, 'New DMA Approval', 'Hemant Solanki');
  await expect(page.getByText('View Proposed Payout')).toBeVisible();
  await button(page, 'Proceed').click();
  await button(page, 'Approve').click();
  await expect(page).toHaveURL('/dashboard/teams');

  await openPartner(page, 'Mark Parent or Child', 'Hemant Solanki');
  await button(page, 'Proceed').click();
  await field(page, 'Parent Mobile Number *').fill('+91 98765 00001');
  // The name is looked up by the number, which is typed with prefix and spaces and later sent as
  // 9876500001. A parent that was found is not enough: Submit waits for the checkbox too.
  await expect(field(page, 'Parent Name *')).toHaveValue('Asha Kulkarni');
  await expect(button(page, 'Submit')).toBeDisabled();
  await page.getByRole('checkbox').check();
  await button(page, 'Submit').click();
  // The heading is awaited first, as a card is also absent while the list is not there yet.
  await expect(page.getByRole('heading', { name: 'Mark Parent or Child' })).toBeVisible();
  await expect(card(page, 'Hemant Solanki')).toHaveCount(0);
  const [marked] = await sandbox.received('user/parentchild/');
  expect(marked).toMatchObject({ path: 'user/parentchild/418', body: { dma_type: 'child', mobile: 9876500001 } });

  // A new context has its own cookies and storage, so the second user signs in without ending the
  // manager's session. Both work on the same sandbox, which is how the partner marked above turns
  // up here.
  const verifier = await (await browser.newContext()).newPage();
  await signIn(verifier, 'COPS');
  await openList(verifier, 'DMA Verification');
  await card(verifier, 'Hemant Solanki').getByRole('button').first().click();
  await expect(verifier).toHaveURL('/dma-verify-steps');
});

test('a page that did not come is whole after one more try, and half a record marks nobody', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'BM');
  await openList(page, 'Mark Parent or Child');
  // Each of the three requests behind the page fails once. The next try gets the sandbox's usual
  // answers, except for the record set below.
  for (const path of ['user/about/', 'user/get_user_by_id/', 'user/dma_activity/'])
    await sandbox.reply({ method: 'GET', path, status: 500 });
  await card(page, 'Ajay Thakur').getByRole('button').first().click();
  await expect(page.getByText('This page could not be loaded.')).toBeVisible();
  // The record has come, but without a mobile number. The page can be drawn from it, yet choosing
  // Parent does not enable Submit.
  await sandbox.reply({
    method: 'GET',
    path: 'user/dma_activity/423',
    body: { status: true, user: { id: 423, name: 'Ajay Thakur', mobile: null, activities: {} } },
  });
  await button(page, 'Try again').click();
  await button(page, 'Proceed').click();
  await page.getByLabel('Parent', { exact: true }).check();
  await expect(field(page, 'DMA Name')).toHaveValue('Ajay');
  await expect(button(page, 'Submit')).toBeDisabled();
});

test('what is corrected in the wizard leads back to the page it was left from', async ({ page }) => {
  await signIn(page, 'BM');
  await openPartner(page, 'New DMA Approval', 'Satish Yadav');
  await button(page, 'Update-Details').click();
  await button(page, 'Rework Required').first().click();
  // The last Edit belongs to the professional details, as the heading checked next shows.
  await button(page, 'Edit').last().click();
  await expect(page.getByRole('heading', { name: 'Professional Info' })).toBeVisible();
  // Back is pressed twice to see the whole way: from the wizard to the page whose Edit was used,
  // and from there to the list of what needs rework.
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/update-details');
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/required-update-details');
});

test('a registration and a KYC go on where the partner stopped', async ({ page }) => {
  await signIn(page, 'BM');
  // The first two are in the same list and press the same button, yet land on different steps, as
  // one has got further with his registration than the other.
  const roads = [
    ['DMA Soft Code Generation', 'Imran Shaikh', '/add-your-details'],
    ['DMA Soft Code Generation', 'Gurpreet Singh', '/contact-person-details'],
    ['KYC', 'Lakshmi Iyer', '/kyc'],
  ] as const;
  for (const [list, name, next] of roads) {
    await openPartner(page, list, name);
    await button(page, 'Proceed').click();
    await expect(page).toHaveURL(next);
  }
  // The loop ends on the partner of the last row, so these two lines look at his KYC.
  await expect(page.getByRole('heading', { name: 'DMA KYC' })).toBeVisible();
  await expect(field(page, 'Mobile Number *')).toHaveValue('9876500031');
});

test('whoever steps back while a partner is rejected stays there', async ({ page }) => {
  await signIn(page, 'BM');
  await openPartner(page, 'DMA Soft Code Generation', 'Imran Shaikh');
  await button(page, 'Proceed').click();
  await button(page, 'Reject').click();
  await field(page, 'Add Comment *').fill('Works for another firm');
  await button(page, 'Submit').click();
  // Holds the rejection back until the user has left the page. The reply then reaches an app that
  // shows the list again, and must not move it from there.
  await page.route('**/reject_revise_users/**', async route => {
    // The first step back would only close the question, until the app has heard that it is gone.
    await expect(page.locator('ion-modal')).toHaveCount(0);
    await drawn(page);
    await page.goBack();
    await route.continue();
  });
  // Begun before the click and awaited after it, so the response cannot slip by unnoticed.
  const rejected = page.waitForResponse('**/reject_revise_users/**');
  await button(page, 'Yes').click();
  await rejected;
  // Gives the app time to act on the reply. Without it the address would be checked too early, and
  // a late jump to another page would be missed.
  await drawn(page);
  await expect(page).toHaveURL('/team-list');
});

test('of two partners opened in turn nothing mixes, however late the first one’s replies are', async ({
  page,
  sandbox,
}) => {
  // The three requests behind the page of partner 401. One body serves them all, as it holds both
  // data and user, with a name and a number that occur nowhere else.
  const late = ['user/about/401', 'user/get_user_by_id/401', 'user/dma_activity/401'];
  for (const path of late)
    await sandbox.reply({
      method: 'GET',
      path,
      delay: 2500,
      body: {
        status: true,
        data: { mobile: 9000000001 },
        user: { user_name: 'Late', mobile: 9000000001, tag: 'Late' },
      },
    });
  await signIn(page, 'BM');
  await openList(page, 'My DMA');
  // Both waits start before the card is opened. The expressions match anywhere in the address, so
  // host and query do not matter.
  const asked = Promise.all(late.map(path => page.waitForRequest(new RegExp(path))));
  const arrived = Promise.all(late.map(path => page.waitForResponse(new RegExp(path))));
  await card(page, 'D401').getByRole('button').first().click();
  // All three requests have to be on their way before the user goes back. Otherwise there might be
  // no late reply to mix anything up.
  await asked;
  await page.goBack();
  await card(page, 'D402').getByRole('button').first().click();
  await expect(page.getByRole('heading', { name: 'Rajesh Patil' })).toBeVisible();
  // The heading was right before the late replies came. It is checked again after them, since only
  // then could they have overwritten it.
  await arrived;
  await expect(page.getByRole('heading', { name: 'Rajesh Patil' })).toBeVisible();
  await expect(page.getByRole('link', { name: 'Call', exact: true })).toHaveAttribute('href', 'tel:+919765406162');
  await button(page, 'See Profile for More Details').click();
  await expect(page.getByRole('heading', { name: 'About' })).toBeVisible();
  // Screens that are covered stay in the document, so the number is looked for in the visible one.
  // The check after it covers the whole page on purpose: the late number may not be in a hidden
  // screen either.
  await expect(page.locator('.screen.shown').getByText('9765406162')).toBeVisible();
  await expect(page.getByText('9000000001')).toHaveCount(0);
  expect((await paths(sandbox, 'user/about/')).at(-1)).toBe('user/about/402');
});

test('partners of several pages are handed over together, and only those that are ticked', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'BM');
  await openList(page, 'Allocate DMA');
  // With nobody ticked, the button asks for a partner first.
  await button(page, 'Select Manager').click();
  await expect(page.getByText('Please select a DMA')).toBeVisible();
  const box = (number: string) => card(page, number).getByRole('checkbox');
  await box('D447').check();
  // Scrolling brings in a further page of the list. Its entries start unticked, and D447 has to
  // stay ticked although it is out of sight.
  await scrollTo(page, 'D458');
  await expect(box('D458')).not.toBeChecked();
  await box('D458').check();
  await button(page, 'Select Manager').click();
  await page.getByText('Gaurav Bhatia').click();
  await button(page, 'Confirm').click();
  // An untouched neighbour is awaited first, to be sure that the list is there again before D447
  // is missed.
  await expect(card(page, 'D446')).toBeVisible();
  await expect(card(page, 'D447')).toHaveCount(0);
  const [allocated] = await sandbox.received('user/manager/');
  // The ids go as one string that looks like an array, not as an array.
  expect(allocated).toMatchObject({ path: 'user/manager/213', body: { dmaIds: '[447,458]' } });

  // What comes later is ticked while all are.
  await page.getByLabel('Select All').check();
  await scrollTo(page, 'D457');
  await expect(box('D457')).toBeChecked();
});

test('a search goes on over pages, and filters hold until the tab is back', async ({ page, sandbox }) => {
  const asked = async () => (await paths(sandbox, 'user/get_dma_list')).at(-1)?.replace('user/get_dma_list', '');
  await signIn(page, 'BM');
  await openList(page, 'Allocate DMA');
  const search = page.getByRole('searchbox', { name: 'Search DMA by “Name”' });
  // Ten entries fill a page of size 10, so the list expects more and asks for page 2 when its end
  // is reached. With nine, the scrolling below could not show that.
  const list = Array.from({ length: 10 }, (_, at) => ({ id: 900 + at, first_name: `Rao ${at}` }));
  await sandbox.reply({
    method: 'GET',
    path: 'user/get_dma_list?pageId=1&size=10&status=110&searchItem=rao',
    body: { status: true, list },
  });
  await page.clock.install();
  await search.fill('ra');
  // Lets 700 ms pass on the page's clock between the two words. No request for the first may leave
  // in that time, as typing has not paused long enough.
  await page.clock.runFor(700);
  await search.fill('rao');
  await expect(card(page, 'Rao 0')).toBeVisible();
  // Looks at the end of the path: =ra is found there, while =rao does not match.
  expect((await paths(sandbox, 'user/get_dma_list')).filter(path => path.endsWith('=ra'))).toEqual([]);
  await scrollTo(page, 'Rao 9');
  await expect.poll(asked).toBe('?pageId=2&size=10&status=110&searchItem=rao');

  await button(page, 'Filter').click();
  // Ticked in this order, but the request names individual before firm, so its order does not
  // depend on the user's. Applying the filter also empties the search.
  await page.getByLabel('Firm').check();
  await page.getByLabel('Individual').check();
  await button(page, 'Sub Products').click();
  // A range with only its lower end filled in blocks Apply; emptied again, it is left out of the
  // request.
  await field(page, 'Payout Range From').fill('20');
  await expect(button(page, 'Apply')).toBeDisabled();
  await field(page, 'Payout Range From').fill('');
  await button(page, 'Apply').click();
  await expect.poll(asked).toContain('status=110&searchItem=&dmaType=individual,firm');
  await button(page, 'Back').click();
  await countCard(page, 'My DMA').click();
  // The dollar sign matters: nothing may follow the empty search, so no filter has come along from
  // the other list.
  await expect.poll(asked).toMatch(/status=80&searchItem=$/);
});

test('who is under way is shown by whom he waits for', async ({ page, sandbox }) => {
  await signIn(page, 'COPS');
  await openList(page, 'Under Process');
  // The name of the button holds the number of partners, which has to agree with the cards below
  // it.
  await page.getByRole('button', { name: /^Pending For E-Sign \(4\)/ }).click();
  await expect(cards(page)).toHaveCount(4);
  await page.getByRole('searchbox').fill('Irfan');
  await expect(card(page, 'Irfan Baig')).toBeVisible();
  expect((await paths(sandbox, 'user/get_dma_list')).at(-1)).toContain('status=100&searchItem=Irfan');
  // Changing the group drops the search. The partner is still found, now among all of them.
  await page.getByRole('button', { name: /^All/ }).click();
  await expect(page.getByRole('searchbox')).toHaveValue('');
  await card(page, 'Irfan Baig').getByRole('button').first().click();
  await expect(page).toHaveURL('/dma-verification-status');
});

test('only a business head decides on a blacklisted partner, and a refusal loses no word', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'BUH');
  await openPartner(page, 'Blacklisted DMA', 'Ravi Teja');
  await expect(button(page, 'Accept')).toBeDisabled();
  const reason = page.getByRole('textbox', { name: 'BUH Reason *' });
  // The tags are there to show that the text is kept as typed, in the field after the refusal and
  // in the request.
  await reason.fill('Customers <b>agree</b>');
  await sandbox.reply({ method: 'PUT', path: 'user/update_dma_status/', body: { status: false, message: 'Not yet' } });
  await button(page, 'Accept').click();
  await expect(page.getByText('Not yet')).toBeVisible();
  await expect(reason).toHaveValue('Customers <b>agree</b>');
  await button(page, 'Reject').click();
  await expect(page).toHaveURL('/team-list');
  // Skips the refused acceptance. The rejection after it uses the reason that was still in the
  // field, without typing it again.
  const [, decided] = await sandbox.received('user/update_dma_status/');
  expect(decided).toMatchObject({
    path: 'user/update_dma_status/416?status=16',
    body: { remark: 'Customers <b>agree</b>' },
  });
});

test('a partner is closed for a reason, and an onboarded one stays', async ({ page, sandbox }) => {
  await signIn(page, 'BM');
  await openPartner(page, 'My DMA', 'Sunita Kale');
  await sandbox.reply({ method: 'GET', path: 'user/about/401', delay: 2000, body: { status: true, data: {} } });
  await button(page, 'Onboarded Successfully').click();
  // Someone who is onboarded cannot be closed; for the partner in KYC below the same choice is
  // open.
  await expect(page.getByLabel('Closed')).toBeDisabled();
  await openPartner(page, 'KYC', 'Lakshmi Iyer');
  await button(page, 'KYC Pending').click();
  await page.getByLabel('Closed').check();
  await choice(page, 'Select Disposition').selectOption('Not Interested');
  await choice(page, 'Select Disposition Reason').selectOption('Rate too high');
  await field(page, 'Add Comment *').fill('Found another firm');
  await button(page, 'Update').click();
  await expect(page.getByText('We have successfully deactivated the DMA.')).toBeVisible();
  await button(page, 'Close').click();
  await expect(page).toHaveURL('/dashboard/teams');
  const [closed] = await sandbox.received('user/update_dma_deactivation');
  // The id travels in an array, even for one partner.
  expect(closed?.body).toMatchObject({ data: [111], status: '90', remark: 'Found another firm' });
});

test('a partner who wants to be called stays where he is', async ({ page, sandbox }) => {
  // Puts the partner into the stored state, so that his page can be opened by its address without
  // going through a list.
  await signIn(page, 'BM', { users: { dmaFlow: { dmaId: 419 } } });
  await page.goto('/dma-details');
  await button(page, 'Due Diligence Pending').click();
  await page.getByLabel('Schedule a Call Back').check();
  await field(page, 'Date').fill(tomorrow);
  await field(page, 'Add Comment *').fill('On holiday');
  await button(page, 'Update').click();
  await expect(page).toHaveURL('/dashboard/teams');
  // Checked after the tab has come back. The request goes to the same path as a closing, but the
  // message about a deactivation must not appear.
  await expect(page.getByText('We have successfully')).toHaveCount(0);
  const [called] = await sandbox.received('user/update_dma_deactivation');
  // The field gives year, month, day and time, and the request wants the month first, with
  // seconds: 2031-04-09T10:30 becomes 04/09/2031 10:30:00.
  expect(called?.body).toMatchObject({
    data: [419],
    status: '21',
    disposition_id: 4,
    date: tomorrow.replace(/(.*)-(.*)-(.*)T(.*)/, '$2/$3/$1 $4:00'),
  });
});

test('an agreement is countersigned outside, and its reader comes back to the partner', async ({ page, sandbox }) => {
  await signIn(page, 'BM');
  await openPartner(page, 'E-Sign Pending', 'Trupti Naik');
  await button(page, 'Proceed').click();
  await button(page, 'Sign').click();
  await expect(page).toHaveURL('/dashboard/home');
  // The app asks about the signature under the partner's id, sent as a number.
  const [asked] = await sandbox.received('user/esignCheck');
  expect(asked?.body).toEqual({ dma_id: 439 });
});

test('central operations download documents, never the page of an error', async ({ page }) => {
  await signIn(page, 'COPS', { users: { dmaFlow: { dmaId: 402, dmaCode: '75' } } });
  await page.goto('/dma-about');
  // The download is awaited from before the click, as the event could otherwise be over before
  // anyone listens.
  const saved = page.waitForEvent('download');
  await button(page, 'Aadhar Front Document').click();
  expect((await saved).suggestedFilename()).toContain('downloaded-file');
  // Answers for the second document with an error that has a body. That body could be saved like a
  // file, so the status has to be looked at, and it is shown instead.
  await page.route('**/aadhaar-back', route => route.fulfill({ status: 403, body: 'Expired' }));
  await button(page, 'Aadhar Back Document').click();
  await expect(page.getByText('HTTP 403')).toBeVisible();
});
