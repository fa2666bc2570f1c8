/*
 * Takes insurance applications through the pages of the agent, the customer and the coordinator,
 * and compares what each of them sees with the requests that the sandbox has recorded. The common
 * step is `refused`: it queues one refusal, taps, and expects the message on an unchanged address,
 * so that the same tap can then be repeated. The long test passes one application between separate
 * browser contexts, and its sections build on the ones before. The shorter tests sign in afresh
 * and look at narrower rules, such as two coordinators deciding at once or a lost reply. Recorded
 * requests show whether a retry repeats a step that had already succeeded.
 */
import { bodiesTo, expect, type Page, type Sandbox, signIn, test, unlock } from '../app';
import { shown } from '../shown';
import { handIn } from './handIn';
import { resume } from './resume';

// A button that was tapped counts its seconds behind its name.
const button = (page: Page, name: string) =>
  shown(page).getByRole('button', { name: new RegExp(`^${name}( \\(\\ds\\))?$`) });
/**
 * The label is that of the first box, yet filling it with four digits is enough:
 * `insurance/verifyotp` receives the whole code.
 */
const otp = (page: Page) => shown(page).getByLabel('OTP 1');

/** The next request of this kind is refused, which its user has to read, and the tap that sends it changes nothing. */
async function refused(page: Page, sandbox: Sandbox, [method, path]: [string, string], tap: () => Promise<void>) {
  // With the path in its text, the message can't be confused with one still on screen from the
  // refusal of another path.
  const message = `No ${path}`;
  const backend = path.startsWith('lead/') ? 'crm' : 'insurance';
  // Queued before the tap, because the request leaves as soon as the button is pressed.
  await sandbox.reply({ backend, method, path, body: { status: false, code: 400, message } });
  const before = page.url();
  await tap();
  await expect(page.getByText(message)).toBeVisible();
  // This comparison doesn't wait, so it has to follow the visible message: by then the refusal has
  // reached the page.
  expect(page.url()).toBe(before);
  // Callers tap the same button again right afterwards, and its countdown would still hold it
  // locked.
  await unlock(page);
}

/**
 * This request moves the application, while `insurance/updatepolicy` moves its policies. The
 * agent's hand-in sends this one first, the coordinator's decision sends it last, and the tests
 * below check both orders.
 */
const status = 'insurance/updateapplicationstatus';

test('an application goes from its insurers to its approval, though each request is refused once', async ({
  page,
  sandbox,
  browser,
  baseURL,
}) => {
  // Triples the timeout, as three users and all their refusals run one after another in here.
  test.slow();
  const other = async () => {
    // A new context has its own cookies and storage, so signing in as one user doesn't sign out
    // another.
    const opened = await (await browser.newContext({ baseURL })).newPage();
    // The clock must be in place before the page is used: `unlock` is called on pages whose clock
    // is installed.
    await opened.clock.install();
    return opened;
  };
  const agent = page;
  await agent.clock.install();
  await signIn(agent, 'IFA');
  const no = (whose: Page, method: string, path: string, name: string) =>
    refused(whose, sandbox, [method, path], () => button(whose, name).click());

  // The agent chooses insurers.
  await sandbox.reply({ backend: 'insurance', path: 'insurance/allinsurancelenderlist', body: { code: 500 } });
  // The queued failure answers the first load of the list, so the insurers can be chosen only
  // after the retry.
  await resume(agent, 6018);
  await button(agent, 'Try again').click();
  await expect(button(agent, 'Proceed')).toHaveAttribute('aria-disabled', 'true');
  for (const name of ['HDFC Life', 'Bajaj Allianz']) await shown(agent).getByText(name).click();
  await button(agent, 'Proceed').click();
  // Each removal shortens the list, so the first button is tapped twice; an index that moved on
  // would miss the second card.
  for (let left = 2; left; left--) await button(agent, 'Remove').first().click();
  await expect(button(agent, 'Proceed')).toHaveAttribute('aria-disabled', 'true');
  await button(agent, 'Add More Insurers').click();
  await unlock(agent);
  // No insurer is tapped again before this: the list still holds the two choices whose cards were
  // removed, and both come back.
  await button(agent, 'Proceed').click();
  await expect(button(agent, 'Remove')).toHaveCount(2);
  await no(agent, 'POST', 'insurance/addpolicy', 'Proceed');
  // A refused policy request has to end the chain, or the application would move on without its
  // policies.
  expect(await bodiesTo(sandbox, status)).toEqual([]);
  await no(agent, 'PUT', status, 'Proceed');
  await button(agent, 'Proceed').click();
  await expect(agent).toHaveURL('/shareOtp');
  // The first body is the refused attempt and the second the accepted one. The status was refused
  // after that, and its retry must not post the policies again, so `again` has to be empty.
  const [, policies, ...again] = await bodiesTo(sandbox, 'insurance/addpolicy');
  expect(policies).toMatchObject([
    { applicationId: 6018, insurerId: 901, statusId: 2, policyId: null, premiumFrequency: null },
    { applicationId: 6018, insurerId: 903, statusId: 2 },
  ]);
  expect(again).toEqual([]);

  // The customer gets a link: the agent waits for him, whatever the server says.
  const path = 'lead/get_term_and_condition';
  // Unlike the steps that go through `refused`, this failure doesn't keep the agent where he is:
  // he moves on, reads the message on the next page and can resend from there.
  await sandbox.reply({ path, body: { status: false, code: 400, message: 'No link' } });
  await button(agent, 'Share Link').click();
  await expect(agent).toHaveURL('/await-customer-approval');
  await expect(agent.getByText('No link')).toBeVisible();
  await button(agent, 'Resend consent request').click();
  await expect(agent.getByText('Link sent to the customer')).toBeVisible();
  // Of the two requests this is the first, the one that was refused. Its token is expected again
  // in the customer's address and in the header of his consent.
  const [link] = await sandbox.received(path);
  expect(link).toMatchObject({
    path: `${path}/6018`,
    body: { applicationId: 6018, mobile: '9822610063', userId: 301 },
  });
  // The token is sent in the body and in the header alike. The scheme is in lower case and there
  // is no user id, whereas the customer's consent below has `Bearer` and a `userid` header.
  expect(link?.headers.authorization).toBe(`bearer ${link?.body.token}`);
  expect(link?.headers.userid).toBeUndefined();

  const customer = await other();
  await customer.goto('/sandbox');
  await customer.getByRole('link', { name: '/term-of-use/' }).click();
  // The terms have to be ticked before a code can be asked for.
  await expect(button(customer, 'Generate OTP')).toHaveAttribute('aria-disabled', 'true');
  await shown(customer).getByRole('checkbox').check();
  await no(customer, 'POST', 'insurance/generateotp', 'Generate OTP');
  await button(customer, 'Generate OTP').click();
  // The address carries all that the customer's page needs without a sign-in: the token, user 301,
  // application 6018 and the mobile number.
  await expect(customer).toHaveURL(new RegExp(`/otp-page/${link?.body.token}/301/6018/9822610063$`));
  await otp(customer).fill('9999');
  await button(customer, 'Verify').click();
  await expect(customer.getByText('Invalid OTP')).toBeVisible();
  // A wrong code is cleared away, which greys the button until another one is typed.
  await expect(otp(customer)).toHaveValue('');
  await expect(button(customer, 'Verify')).toHaveAttribute('aria-disabled', 'true');
  await otp(customer).fill('1234');
  await no(customer, 'PUT', 'insurance/updateverificationstatus', 'Verify');
  await expect(otp(customer)).toHaveValue('');
  // The box is empty by now, but the code was accepted before the consent was refused. This tap
  // therefore repeats the consent alone, and the list of codes below holds 1234 once.
  await button(customer, 'Verify').click();
  await expect(shown(customer).getByText('Application Status updated successfully')).toBeVisible();
  // Going back must not lead to the code page again once the consent is given.
  await customer.goBack();
  await expect(customer).toHaveURL('/success');
  expect((await bodiesTo(sandbox, 'insurance/verifyotp')).map(({ otp }) => otp)).toEqual(['9999', '1234']);
  const consents = await sandbox.received('insurance/updateverificationstatus');
  // Two equal bodies: the refused consent and its retry. The application id is a string here,
  // while the agent's own verification in the last test sends a number and `mobile` as the means.
  expect(consents.map(({ body }) => body)).toEqual(
    Array(2).fill({ applicationId: '6018', statusId: 4, veribymoboremail: 'sms' }),
  );
  expect(consents[0]?.headers).toMatchObject({ authorization: `Bearer ${link?.body.token}`, userid: '301' });

  // The agent hands in the documents.
  await no(agent, 'POST', 'insurance/getapplicationdetails', 'Okay');
  await button(agent, 'Okay').click();
  await expect(agent).toHaveURL(/\/docuploadMain/);
  await button(agent, 'Update').click();
  await expect(shown(agent).getByText('RC is required')).toBeVisible();
  await handIn(agent, 8);
  await unlock(agent);
  await no(agent, 'PUT', status, 'Update');
  // The application's status goes first at this step, so its refusal must leave the policies
  // untouched.
  expect(await bodiesTo(sandbox, 'insurance/updatepolicy')).toEqual([]);
  await no(agent, 'PUT', 'insurance/updatepolicy', 'Update');
  await button(agent, 'Update').click();
  await expect(shown(agent).getByText('Allocated to DMA-Coordinator. Application Id is 6018')).toBeVisible();
  // The last body counts, as an earlier one was refused. Both policies have to move together.
  expect((await bodiesTo(sandbox, 'insurance/updatepolicy')).at(-1)).toMatchObject([
    { policyId: 60180, statusId: 5 },
    { policyId: 60181, statusId: 5 },
  ]);

  // The coordinator sends the application back, opens it, and accepts it in the end.
  const coordinator = await other();
  await signIn(coordinator, 'DMA Coordinator');
  await sandbox.reply({ backend: 'insurance', path: 'insurance/displayApplicationDetails', body: { code: 500 } });
  await resume(coordinator, 6018);
  await button(coordinator, 'Try again').click();
  await expect(shown(coordinator).getByText('Wagle').first()).toBeVisible();
  await button(coordinator, 'Reject').click();
  const sheet = coordinator.getByRole('dialog');
  const remark = sheet.getByLabel('Remarks');
  const send = () => sheet.getByRole('button', { name: 'Update' }).click();
  // Blanks alone don't count as a reason.
  await remark.fill('  ');
  await send();
  await expect(sheet.getByText('Rejection reason is required.')).toBeVisible();
  await remark.fill('The RC is blurred');
  // Listed in the order in which a rejection sends them. The loop below refuses one per round and
  // depends on that order.
  const steps: [string, string][] = [
    ['POST', 'insurance/addcomment'],
    ['PUT', 'insurance/updatepolicy'],
    ['PUT', status],
  ];
  const sent = async () => Promise.all(steps.map(async ([, path]) => (await sandbox.received(path)).length));
  // The agent has already sent policies and statuses, so those two are measured from here. No
  // comment was posted so far, and its count is taken from zero.
  const [, policiesBefore = 0, statusesBefore = 0] = await sent();
  await unlock(coordinator);
  // Round one posts the comment and is refused. Round two posts it again with success, then the
  // policies are refused. Round three skips the comment, sends the policies again and is refused
  // at the status. That makes 2 comments, 2 policy requests and 1 status.
  for (const step of steps) {
    await refused(coordinator, sandbox, step, send);
    await expect(remark).toHaveValue('The RC is blurred');
  }
  // Nothing follows a refusal, and the comment that is on record isn't posted again.
  expect(await sent()).toEqual([2, policiesBefore + 2, statusesBefore + 1]);
  await send();
  await expect(
    shown(coordinator).getByText('Status updated successfully. Application Id is 6018', { exact: true }),
  ).toBeVisible();
  expect((await bodiesTo(sandbox, status)).at(-1)).toEqual({ applicationId: 6018, statusId: 9 });
  expect((await bodiesTo(sandbox, 'insurance/addcomment')).at(-1)).toEqual({
    id: null,
    commented_by: 302,
    commented_by_name: '',
    comment: 'The RC is blurred',
    createdAt: null,
    applicationId: 6018,
    updatedAt: null,
  });

  // After the rejection the same lead opens at the agent's insurance page, where he can work on it
  // again.
  await resume(agent, 6018);
  await expect(agent).toHaveURL(/\/ifainsurance/);

  await resume(coordinator, 6010);
  await expect(coordinator).toHaveURL('/dmapproval');
  await no(coordinator, 'POST', 'insurance/getapplicationdetails', 'Update');
  await button(coordinator, 'Update').click();
  await expect(coordinator).toHaveURL(/\/dmacoordinsurance/);
  await coordinator.goBack();
  await unlock(coordinator);
  // Counted afresh, because the requests for application 6018 are in the same record.
  const statuses = (await sandbox.received(status)).length;
  await no(coordinator, 'PUT', 'insurance/updatepolicy', 'Accept');
  // An acceptance sends the policies first, so their refusal must not let the application's status
  // through.
  expect(await sandbox.received(status)).toHaveLength(statuses);
  await no(coordinator, 'PUT', status, 'Accept');
  await button(coordinator, 'Accept').click();
  await expect(shown(coordinator).getByText('Application Id is 6010')).toBeVisible();
  expect((await bodiesTo(sandbox, status)).at(-1)).toEqual({ applicationId: 6010, statusId: 7 });
  expect((await bodiesTo(sandbox, 'insurance/updatepolicy')).at(-1)).toMatchObject([{ statusId: 7 }, { statusId: 7 }]);
});

/**
 * For each role, a lead and the buttons that lead from it to the documents of the assured, in the
 * order of the taps.
 */
const toDocuments: Record<string, [lead: number, ...taps: string[]]> = {
  IFA: [6011, 'Assured Details', 'Existing Policy Details', 'Proceed', 'Assured Documents'],
  'DMA Coordinator': [6010, 'Update', 'Assured Details', 'Document Details'],
};

for (const [role, [lead, ...taps]] of Object.entries(toDocuments))
  test(`${role}: a spouse’s policy goes on once the proposer’s documents are there, too`, async ({ page, sandbox }) => {
    await signIn(page, role);
    await resume(page, lead);
    for (const name of taps) await button(page, name).click();
    await handIn(page, 8);
    // Taken as a baseline, so the check holds whatever the taps on the way have sent.
    const moves = await bodiesTo(sandbox, status);
    await button(page, 'Update').click();
    await expect(shown(page).getByText('Pan is required')).toBeVisible();
    // The assured's documents are complete, but the proposer's Pan is missing, so the application
    // must stay where it is.
    expect(await bodiesTo(sandbox, status)).toEqual(moves);
    await handIn(page, 8);
    // Updating the proposer's page leads back to the assured's, and the update there finishes the
    // application.
    for (const whose of ['proposer', 'assured']) {
      await expect(page).toHaveURL(new RegExp(whose));
      await button(page, 'Update').click();
    }
    await expect(shown(page).getByText(`Application Id is ${lead}`)).toBeVisible();
  });

test('nobody takes back what a colleague has approved', async ({ page, sandbox, browser, baseURL }) => {
  const colleague = await (await browser.newContext({ baseURL })).newPage();
  // Both coordinators open the application before either decides, so the first page goes stale
  // when the colleague accepts.
  for (const coordinator of [page, colleague]) {
    await signIn(coordinator, 'DMA Coordinator');
    await resume(coordinator, 6010);
  }
  await button(colleague, 'Accept').click();
  await expect(shown(colleague).getByText('Application Id is 6010')).toBeVisible();
  await button(page, 'Reject').click();
  await page.getByRole('dialog').getByLabel('Remarks').fill('The photo is blurred');
  await page.getByRole('dialog').getByRole('button', { name: 'Update' }).click();
  await expect(page.getByText('This application has already been moved on.')).toBeVisible();
  await expect(page).toHaveURL('/dashboard/lead');
  expect(await bodiesTo(sandbox, status)).toEqual([{ applicationId: 6010, statusId: 7 }]);
  // A rejection starts with its comment, so an empty list shows that the page was stopped before
  // its first step.
  expect(await sandbox.received('insurance/addcomment')).toEqual([]);
});

test('a search leaves fewer insurers, and takes only those along that are in sight', async ({ page }) => {
  await signIn(page, 'IFA');
  await resume(page, 6018);
  const cards = shown(page).getByRole('listitem');
  const search = shown(page).getByRole('searchbox');
  await expect(cards).toHaveCount(5);
  // One choice matches the search below and the other doesn't, which tells a hidden choice from a
  // visible one.
  for (const name of ['HDFC Life', 'Shriram General']) await shown(page).getByText(name).click();
  await search.fill('LIFE');
  await expect(cards).toHaveCount(2);
  await expect(shown(page).locator('.count-foot')).toHaveText('1 Selected');
  await page.clock.install();
  // Shriram General has an l as well, so filtering by this letter would show at least three cards.
  // The list has to stay at two, even after 700 ms.
  await search.fill('l');
  await page.clock.runFor(700);
  await expect(cards).toHaveCount(2);
  await button(page, 'Proceed').click();
  await expect(button(page, 'Remove')).toHaveCount(1);
  await page.goBack();
  await search.fill('');
  await expect(cards).toHaveCount(5);
  // Coming back starts a new choice: neither insurer is still ticked once the whole list is shown.
  await expect(shown(page).locator(':checked')).toHaveCount(0);
});

test('a reply that is lost on its way makes no policy twice', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page, 'IFA');
  await resume(page, 6018);
  await shown(page).getByText('HDFC Life').click();
  await button(page, 'Proceed').click();
  // The request arrives and is recorded, but its reply never reaches the page, which can't know
  // that the policy exists.
  await sandbox.reply({ backend: 'insurance', path: 'insurance/addpolicy', lose: true });
  await expect(button(page, 'Remove')).toHaveCount(1);
  await button(page, 'Proceed').click();
  // Polled, since the lost reply leaves no message on the page to wait for.
  await expect.poll(() => sandbox.received('insurance/addpolicy')).toHaveLength(1);
  await unlock(page);
  await page.goBack();
  await shown(page).getByText('Bajaj Allianz').click();
  await button(page, 'Proceed').click();
  await expect(button(page, 'Remove')).toHaveCount(2);
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/shareOtp');
  const sent = await bodiesTo(sandbox, 'insurance/addpolicy');
  // HDFC Life (901) went out with the lost reply. The second request may hold Bajaj Allianz (903)
  // alone, or the first policy would exist twice.
  expect(sent.map(policies => policies.map(({ insurerId }: { insurerId: number }) => insurerId))).toEqual([
    [901],
    [903],
  ]);
});

test('no insurer is added once the customer was asked for his consent', async ({ page, sandbox, context }) => {
  // A tab of the same context, so both share one browser's storage.
  const other = await context.newPage();
  const tabs: [Page, string][] = [
    [page, 'HDFC Life'],
    [other, 'Bajaj Allianz'],
  ];
  for (const [tab, insurer] of tabs) {
    await signIn(tab, 'IFA');
    await resume(tab, 6018);
    await shown(tab).getByText(insurer).click();
    await button(tab, 'Proceed').click();
    await expect(button(tab, 'Remove')).toHaveCount(1);
  }
  // Both tabs have reached their last step by now. The first one posts its policy; the second goes
  // on to the same page without posting, although it shows another insurer.
  for (const [tab] of tabs) {
    await button(tab, 'Proceed').click();
    await expect(tab).toHaveURL('/shareOtp');
  }
  expect(await sandbox.received('insurance/addpolicy')).toHaveLength(1);
});

test('the customer reads his code out to the agent, who needs it once', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page, 'IFA');
  await resume(page, 6017);
  await sandbox.reply({
    backend: 'insurance',
    path: 'insurance/generateotp',
    body: { status: false, code: 400, message: 'Too many codes' },
  });
  // The refused code doesn't hold the agent back: the page for entering it opens, and its timer
  // runs.
  await button(page, 'Enter OTP').click();
  await expect(page.getByText('Too many codes')).toBeVisible();
  await expect(shown(page).getByText('Mobile No. +91 XXXXXX0074.')).toBeVisible();
  await expect(shown(page).getByRole('timer')).toHaveText(/Resend OTP in 01:5\d/);
  const mark = shown(page).getByText('Please Enter OTP', { exact: true });
  await expect(mark).toBeVisible();
  await otp(page).fill('1234');
  await expect(mark).toHaveCount(0);
  const steps: [string, string][] = [
    ['POST', 'insurance/verifyotp'],
    ['PUT', 'insurance/updateverificationstatus'],
    ['POST', 'insurance/getapplicationdetails'],
  ];
  // The code is typed once for all rounds. Round one is refused at the code, round two gets it
  // accepted and is refused at the consent, and round three gets as far as the details. So the
  // code is sent twice, not four times.
  for (const step of steps) {
    await refused(page, sandbox, step, () => button(page, 'Verify').click());
    await expect(mark).toBeVisible();
  }
  await button(page, 'Verify').click();
  await expect(page).toHaveURL(/\/docuploadMain/);
  const code = { otp: '1234', mobileNumber: '9822610074', applicationId: 6017 };
  expect(await bodiesTo(sandbox, 'insurance/verifyotp')).toEqual([code, code]);
  expect((await bodiesTo(sandbox, 'insurance/updateverificationstatus')).at(-1)).toEqual({
    applicationId: 6017,
    statusId: 4,
    veribymoboremail: 'mobile',
  });

  // Asking once more would take the customer's consent back.
  await page.goBack();
  await expect(page).toHaveURL('/dashboard/lead');
});
