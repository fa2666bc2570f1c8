/*
 * Drives the payout screens in a browser as different members of staff and checks both what they
 * see and what the sandbox received. Each test picks a partner, signs in with a flow that names
 * that partner and a status, then opens the screen by its path. The first test passes one payout
 * through several signed-in pages, so its steps build on each other: every decision changes what
 * the next page loads. The others take one page each and often queue a sandbox reply before the
 * action that should meet it.
 */
import type { Browser } from '@playwright/test';
import { partners } from '../../sandbox/demo/partners';
import type { DmaFlow } from '../../src/core/records/partner';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { button, expect, field, type Page, signIn, test } from '../app';

/**
 * Takes the first demo partner with this status. When none has it the result is 0, so a test goes
 * on with an id that matches nobody and fails later, at a screen or a request, rather than here.
 */
const partnerAt = (status: string) => partners().find(({ user_status }) => user_status === status)?.id ?? 0;

/** Another member of the staff, at a device of his own, with a partner whom he has opened. */
async function openAs(browser: Browser, role: string, dmaFlow: DmaFlow) {
  // A context of its own has separate storage, so several people can be signed in at once and the
  // drafts of one never show up for another.
  const page = await (await browser.newContext()).newPage();
  await signIn(page, role, { users: { dmaFlow } });
  return page;
}

/**
 * The label carries the sub-product's name, so one helper finds the share both where it is first
 * proposed and where it is edited.
 */
const share = (page: Page, name: string) => field(page, `Payout % ${name}`);

test('a payout is proposed, breaches, is corrected, recommended, revised and approved by who may', async ({
  browser,
  sandbox,
}) => {
  const dmaId = partnerAt(DmaStatus.PAYOUT);
  const manager = await openAs(browser, 'BM', { dmaId, dmaStatus: DmaStatus.PAYOUT });
  await manager.goto('/proposed-payout');
  await field(manager, 'Enter Flat payout').fill('9');
  // A flat share typed before any product is ticked brings up this hint.
  await expect(manager.getByText('Please select Products First To Enter Payout Percentage')).toBeVisible();
  await manager.getByLabel('Set payout % per sub-product').check();
  await manager.getByLabel('Personal Loan', { exact: true }).check();
  await manager.getByLabel('Loan Against Securities', { exact: true }).check();
  // Two inputs the field has to tidy: 08.5 ends as the whole number 8, seen after the reload, and
  // 60 is cut to the maximum of 50.
  await share(manager, 'Personal Loan').fill('08.5');
  await share(manager, 'Loan Against Securities').fill('60');
  await expect(share(manager, 'Loan Against Securities')).toHaveValue('50');
  await expect(manager.getByText('Maximum allowed value is 50%')).toBeVisible();
  // Both shares are filled in by now, but no owner is chosen; Submit works once Neha Sharma is
  // picked below.
  await expect(button(manager, 'Submit')).toBeDisabled();

  // What was typed outlasts a reload.
  await manager.reload();
  await expect(share(manager, 'Personal Loan')).toHaveValue('8');
  await button(manager, 'Select Owner').click();
  await button(manager, 'Neha Sharma').click();
  await button(manager, 'Submit').click();
  await expect(manager).toHaveURL('/team-list');
  const [proposed] = await sandbox.received(`user/payout/create_payout/${dmaId}`);
  expect(proposed?.body).toMatchObject({ owner_id: 201, commission_type: 'variable' });
  // All five sub-products are sent, in a fixed order: the two ticked ones with 8 and 50, the
  // unticked ones with 0.
  expect(proposed?.body.subproduct.map(({ percentage }: { percentage: number }) => percentage)).toEqual([
    8, 50, 0, 0, 0,
  ]);

  // The status is given by hand at each sign-in and isn't carried over from the page before. What
  // links the pages is the partner's id, under which the sandbox keeps the payout.
  const reviewer = await openAs(browser, 'BM', { dmaId, dmaStatus: '21', dmaCode: '50' });
  await reviewer.goto('/approve-proposed-payout');
  await expect(reviewer.getByText('Threshold Breached')).toBeVisible();
  await button(reviewer, 'Edit').click();
  await share(reviewer, 'Personal Loan').fill('');
  await expect(button(reviewer, 'Update')).toBeDisabled();
  await share(reviewer, 'Personal Loan').fill('5');
  // Reloading in the middle of an edit shows that the unsaved 5 is kept as a draft.
  await reviewer.reload();
  await expect(share(reviewer, 'Personal Loan')).toHaveValue('5');
  await button(reviewer, 'Update').click();
  await expect(reviewer.getByText('5 %')).toBeVisible();
  await button(reviewer, 'Recommend').click();
  await expect(reviewer).toHaveURL('/dashboard/teams');

  const head = await openAs(browser, 'BUH', { dmaId, dmaStatus: '22', dmaCode: '50' });
  await head.goto('/approve-proposed-payout');
  await expect(button(head, 'Approve')).toBeVisible();
  // This must follow the wait for Approve. On a page still loading, a count of zero would pass at
  // once and prove nothing.
  await expect(button(head, 'Edit')).toHaveCount(0);
  // The refusal is used up by the first attempt, so the same request succeeds the second time. In
  // between, the comment has to survive, so that nobody types it again.
  await sandbox.reply({ path: 'user/reject_revise_users/', body: { status: false, message: 'Not now' } });
  const comment = field(head, 'Add Comment *');
  await button(head, 'Request Revision').click();
  await comment.fill('Too much');
  await button(head, 'Submit').click();
  await button(head, 'Yes').click();
  await expect(head.getByText('Not now')).toBeVisible();
  await button(head, 'Request Revision').click();
  await expect(comment).toHaveValue('Too much');
  await button(head, 'Submit').click();
  await button(head, 'Yes').click();
  await expect(head).toHaveURL('/dashboard/teams');

  // Opened before the revision below, so that this page still shows 5 % while the payout becomes 4
  // %.
  const approving = await openAs(browser, 'BUH', { dmaId, dmaStatus: '24', dmaCode: '50' });
  // Servers may sign the addresses of icons anew for each reply.
  let replies = 0;
  // Has to be in place before the page loads. The number is read once per reply, so all icons of
  // the first reply start with 0, those of the next with 1. A comparison that included icons would
  // see a change each time, and the second Approve would be turned down too.
  await approving.route('**/product_payout_info/**', async route => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replaceAll('"icon":"', `"icon":"${replies++}`) });
  });
  await approving.goto('/approve-proposed-payout');
  await expect(approving.getByText('5 %')).toBeVisible();

  const revising = await openAs(browser, 'BM', { dmaId, dmaStatus: '23', dmaCode: '23' });
  await revising.goto('/approve-proposed-payout');
  await button(revising, 'Edit').click();
  await share(revising, 'Personal Loan').fill('4');
  await button(revising, 'Update').click();
  await button(revising, 'Submit').click();
  await expect(revising).toHaveURL('/dashboard/teams');

  // Nobody approves what he hasn't seen.
  await button(approving, 'Approve').click();
  await expect(approving.getByText('The payout has changed. Please look again.')).toBeVisible();
  await expect(approving.getByText('4 %')).toBeVisible();
  await button(approving, 'Approve').click();
  await expect(approving).toHaveURL('/dashboard/teams');
  const decisions = await sandbox.received('user/payout/payout_finalize');
  // The list is exact, so it also proves that the first click on Approve sent no decision. Taking
  // all that follows "flag=" works only while the flag is the last parameter.
  expect(decisions.map(({ path }) => path.split('flag=')[1])).toEqual(['Recommended', 'Revised', 'Approved']);
});

test('nothing is decided before the payout is there, and a refused decision leaves it in sight', async ({
  page,
  sandbox,
}) => {
  const dmaId = partnerAt(DmaStatus.PAYOUTAPPROVAL);
  await signIn(page, 'BM', { users: { dmaFlow: { dmaId, dmaStatus: '21', dmaCode: '50' } } });
  // Only the first load fails; Try again then gets the sandbox's usual answer.
  await sandbox.reply({ method: 'GET', path: 'user/payout/product_payout_info', status: 500 });
  await page.goto('/approve-proposed-payout');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Reject')).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(button(page, 'Reject')).toBeVisible();
  await sandbox.reply({ path: 'user/payout/payout_finalize', body: { status: false, message: 'Not now' } });
  // The toast of the failed load has to go first.
  await expect(page.getByText('Our servers are having trouble')).toHaveCount(0);
  // Either label will do, since the test is about the refusal and not about which of the two this
  // payout offers.
  await page.getByRole('button', { name: /^(Approve|Recommend)$/ }).click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page).toHaveURL('/approve-proposed-payout');
});

test('a long name leaves a payout’s shares in sight', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  // The name is one unbroken word, which can't wrap at a space and so pushes hardest against the
  // share beside it on a narrow screen.
  const row = { category_name: 'Home Loan', reporting_s_name: 'Venkatanarasimharajuvaripeta', percentage: 12 };
  const Data = { Loan: { id: 7001, subproducts: [{ id: 3, ...row }] } };
  await sandbox.reply({
    method: 'GET',
    path: 'user/payout/product_payout_info',
    body: { status: true, Data },
    times: 0,
  });
  await signIn(page, 'BM', { users: { dmaFlow: { dmaId: 101, dmaStatus: '80', dmaCode: '80' } } });
  await page.goto('/manage-manager-payout');
  // A ratio of 1 asks for the whole element; a share cut off at the edge would fail.
  await expect(page.getByText('12 %')).toBeInViewport({ ratio: 1 });
  await page.goto('/add-update-manager-payout');
  await expect(share(page, 'Home Loan')).toBeInViewport({ ratio: 1 });
});

test('a business head compares what is with what would be', async ({ page, sandbox }) => {
  const dmaId = partnerAt(DmaStatus.EXISTINGAPPROVAL);
  await signIn(page, 'BUH', { users: { dmaFlow: { dmaId, dmaStatus: '60', dmaCode: '60' } } });
  const proposed = { reportingManagerName: 'Neha Sharma', percentage: 2 };
  // This reply is served once and names payout 1. Approve loads the comparison again, gets the
  // sandbox's own figures and finds them different, so it asks for another look. The second click
  // must then send the id from the newer answer, 7000 plus the partner's id, and not 1.
  const body = {
    status: true,
    data: { Loan: [{ name: 'Personal Loan', proposed_pid: 1, current: proposed, proposed }] },
  };
  await sandbox.reply({ method: 'GET', path: 'user/payout/analogy/', body });
  await page.goto('/approve-proposed-payout');
  await expect(page.getByText('Current Manager').first()).toBeVisible();
  // By now others are proposed.
  await button(page, 'Approve').click();
  await expect(page.getByText('The payout has changed. Please look again.')).toBeVisible();
  await button(page, 'Approve').click();
  await expect(page).toHaveURL('/dashboard/teams');
  const [decision] = await sandbox.received('user/payout/payout_finalize');
  expect(decision?.path).toContain(`payout_id=${7000 + dmaId}&flag=Approved`);
});

test("an active partner's sub-products get other managers", async ({ page, sandbox }) => {
  const dmaId = partnerAt(DmaStatus.ACTIVE);
  await signIn(page, 'BM', { users: { dmaFlow: { dmaId, dmaStatus: '80', dmaCode: '80' } } });
  await page.goto('/manage-manager-payout');
  await button(page, 'Add/Update').click();
  await page.getByLabel('Home Loan', { exact: true }).uncheck();
  await page.getByLabel('Set flat payout % for all sub-products').check();
  // Choosing the flat share ticks every sub-product again, even the one just unticked.
  await expect(page.getByLabel('Home Loan', { exact: true })).toBeChecked();
  await expect(button(page, 'Update')).toBeDisabled();
  await field(page, 'Enter Flat payout').fill('7');
  // Leaves Personal Loan as the only one ticked, which is why a single entry is expected in the
  // request below.
  for (const name of ['Business Loan', 'Home Loan', 'Loan Against Property', 'Loan Against Securities'])
    await page.getByLabel(name, { exact: true }).uncheck();
  await page.getByRole('button', { name: /^Select Manager/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Anil Deshpande' }).click();
  await page.reload();
  // The draft kept over the reload includes what was unticked, not just the share and the manager.
  await expect(page.getByLabel('Home Loan', { exact: true })).not.toBeChecked();
  await button(page, 'Update').click();
  await button(page, 'Confirm').click();
  await expect(page).toHaveURL('/manage-manager-payout');
  await expect(page.getByText('7 %')).toBeVisible();
  const [{ body } = {}] = await sandbox.received(`user/payout/create_payout/${dmaId}`);
  // Unlike a first proposal, which sends zeros for the rest, an update sends just the ticked
  // sub-product, with its new manager.
  expect(body.subproduct).toEqual([
    { sub_product_id: 1, percentage: 7, reporting_manager: 211, reporting_name: 'Anil Deshpande' },
  ]);
  expect(body.commission_type).toBe('fixed');
});
