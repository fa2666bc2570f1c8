/*
 * Drives the insurance desk in a browser: lists of leads, a lead's page, the stages of its
 * policies, comments, filters and uploads. The helpers build on one another: `openList` opens a
 * list, `openLead` opens a lead from it, and `policy`, `move` and `comment` work on the page that
 * it leaves. Failures are queued in the sandbox before the step that is to meet them, and
 * afterwards `bodiesTo` gives back what the app sent. So the tests compare what the user sees with
 * the requests that left.
 */
import { bodiesTo, drawn, expect, giveFile, type Page, type Sandbox, signIn, test, unlock } from '../app';
import { card, openLeads } from '../lists';
import { asPhone, largePhoto } from '../phone';
import { button, field, shown } from '../shown';

const comment = (page: Page) => shown(page).getByRole('textbox', { name: 'Add Comment' });
/**
 * `hasText` looks for a part of the text, whatever its case, so an insurer's name must fit one
 * policy only; a click on two matches would fail.
 */
const policy = (page: Page, insurer: string) => shown(page).locator('.lead-application', { hasText: insurer });

async function openList(page: Page, stage = 'All Leads') {
  await openLeads(page, stage, 'Insurance');
  await expect(page).toHaveURL('/insurance-lead-list');
}

test('a list is called as its card', async ({ page }) => {
  await signIn(page, 'COPS');
  for (const stage of ['Action Pending', 'Closed', 'Policy Bond Received']) {
    await openList(page, stage);
    await expect(shown(page).getByRole('heading', { name: stage })).toBeVisible();
  }
});

async function openLead(page: Page, number: string) {
  await openList(page);
  await card(page, number).click();
  await expect(page.getByText(`# ${number}`, { exact: true })).toBeVisible();
}

/**
 * Picks a stage but saves nothing: the form stays open, and the caller fills in what the stage
 * asks for and presses `Update` or `Close`.
 */
async function move(page: Page, insurer: string, stage: string) {
  await policy(page, insurer).locator('.status-pill').first().click();
  await field(page, stage).check();
}

/**
 * Queues a reply that says no in its body, with `status: false` and code 400. Await it before the
 * step it is meant for, but after earlier requests to the same method and path, which would use it
 * up. The tests count on the next try going through.
 */
const refuse = (sandbox: Sandbox, method: string, path: string, message: string) =>
  sandbox.reply({
    backend: 'insurance',
    method,
    path: `insurance/${path}`,
    body: { status: false, code: 400, message },
  });

/**
 * Lead numbers and the address that `Proceed` leads to, by role. The same lead can go different
 * ways: L6020 leads to `/ifainsurance` for an IFA but to `/dashboard/lead` for a DMA Coordinator.
 */
const roads = {
  IFA: {
    L6020: '/ifainsurance',
    L6018: '/insurerlist',
    L6017: '/shareOtp',
    L6016: '/docuploadMain',
    L6015: '/cust-ins-message',
    L6013: '/dashboard/lead',
    L6011: '/ifainsurance',
  },
  'DMA Coordinator': { L6015: '/dmapproval', L6020: '/dashboard/lead' },
  // A partner begins leads as an adviser does.
  DMA: { L6020: '/ifainsurance', L6018: '/insurerlist' },
};

for (const [role, leads] of Object.entries(roads))
  test(`${role}: each application goes on where it stands`, async ({ page }) => {
    await signIn(page, role);
    for (const [number, address] of Object.entries(leads)) {
      await openLead(page, number);
      await button(page, 'Proceed').click();
      // The address may go on after a slash but not otherwise: `/ifainsurance` accepts
      // `/ifainsurance/tabs/proposer` and refuses `/ifainsurance-x`. The number is the message of
      // a failure, so it names the lead in this loop.
      await expect(page, number).toHaveURL(new RegExp(`${address}(/|$)`));
    }
  });

test('a policy goes from stage to stage with what each asks for', async ({ page, sandbox }) => {
  // The clock has to be in place before the app sets its timers, or else `runFor` in `toLead`
  // could not move them on.
  await page.clock.install();
  await signIn(page, 'IFA');
  await openLead(page, 'L6014');
  const upload = async (name: string, mimeType: string) => {
    await giveFile(button(page, 'Upload Document'), { name, mimeType, buffer: Buffer.from('abc') });
    await expect(shown(page).getByText(name)).toBeVisible();
  };
  // The heading comes first because the app must have begun its wait before the clock is moved.
  // Three seconds later it has left for the leads, and the lead is opened afresh, so the next step
  // works on what was stored.
  const toLead = async () => {
    await expect(shown(page).getByRole('heading', { name: 'Policies saved successfully' })).toBeVisible();
    await page.clock.runFor(3000);
    await expect(page).toHaveURL('/dashboard/lead');
    await openLead(page, 'L6014');
  };

  await move(page, 'HDFC Life', 'Payment Done');
  await button(page, 'Update').click();
  await expect(shown(page).getByText('Payment Receipt is required')).toBeVisible();
  await field(page, 'Application No.').fill('HL-77102');
  await upload('receipt.pdf', 'application/pdf');
  // Closing the form must not lose the receipt or the application number: both are expected again
  // below, though they are entered only once.
  await button(page, 'Close').click();
  await move(page, 'HDFC Life', 'Payment Done');
  await expect(shown(page).getByText('receipt.pdf')).toBeVisible();
  await refuse(sandbox, 'PUT', 'updatepolicy', 'The insurer does not answer');
  await button(page, 'Update').click();
  await expect(page.getByText('The insurer does not answer')).toBeVisible();
  await expect(field(page, 'Application No.')).toHaveValue('HL-77102');
  await unlock(page);
  await button(page, /^Update/).click();
  await toLead();
  // The refused request is on record too, so the last one is taken. Its body is a list of
  // policies, hence the second bracket: the first policy of the last request.
  const [[paid]] = (await bodiesTo(sandbox, 'insurance/updatepolicy')).slice(-1);
  expect(paid).toMatchObject({
    policyId: 60140,
    insurerId: 901,
    statusId: 15,
    insurerApplicationNo: 'HL-77102',
    paymentReciept: { documentTypeId: 13, policyId: 60140, applicationId: 6014 },
  });

  await policy(page, 'HDFC Life').getByRole('button', { name: 'View Policy Details' }).click();
  await expect(shown(page).getByText('receipt.pdf', { exact: true })).toBeVisible();
  await button(page, 'Go to Details').click();
  await move(page, 'HDFC Life', 'Payment Verified');
  await expect(shown(page).getByText('receipt.pdf', { exact: true })).toBeVisible();
  await button(page, 'Update').click();
  await toLead();
  await move(page, 'HDFC Life', 'Initiate PLVC');
  await upload('consent.mp4', 'video/mp4');
  await button(page, 'Select Team Member').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Gaurav Bhatia' }).click();
  await button(page, 'Update').click();
  await toLead();
  const [[checked]] = (await bodiesTo(sandbox, 'insurance/updatepolicy')).slice(-1);
  expect(checked).toMatchObject({ statusId: 41, copsExecId: 213, paymentVideo: { documentTypeId: 14 } });
  await expect(policy(page, 'HDFC Life').getByRole('button', { name: 'Initiate PLVC' })).toBeVisible();
});

test('nobody takes back what a colleague has entered into a policy', async ({ page, sandbox, browser, baseURL }) => {
  // A context of its own keeps cookies and storage apart; a second page in the same context would
  // share the sign-in and what the app stores in the browser.
  const colleague = await (await browser.newContext({ baseURL })).newPage();
  await signIn(page, 'IFA');
  await signIn(colleague, 'IFA');
  const update = async (stage: string, enter: () => Promise<void>) => {
    await openLead(colleague, 'L6013');
    await move(colleague, 'Bajaj Allianz', stage);
    await enter();
    await button(colleague, 'Update').click();
    await expect(shown(colleague).getByRole('heading', { name: 'Policies saved successfully' })).toBeVisible();
  };
  const refused = async () => {
    await button(page, 'Update').click();
    await expect(page.getByText('This application has already been moved on.')).toBeVisible();
  };

  // `page` must open the lead and fill in its form before the colleague saves, which makes its
  // picture of the lead out of date. Here it wants to move the whole application, and a change to
  // one policy is enough to stop it.
  await openLead(page, 'L6013');
  await button(page, 'Update Status').click();
  await field(page, 'Payment Pending').check();
  await update('Policy Logged In', () => field(colleague, 'Policy ID Number *').fill('BA-501'));
  await refused();

  // Opened again to take in the colleague's change, or else the refusal below could still be due
  // to the first one. This time both close the same policy, each with another reason.
  await openLead(page, 'L6013');
  await move(page, 'Bajaj Allianz', 'Closed');
  await button(page, 'Not taken up').click();
  await update('Closed', () => button(colleague, 'Not Interested').click());
  await refused();
  await expect(policy(page, 'Bajaj Allianz')).toContainText('Closed');
  // `flat` joins the lists of all requests into one. Just the colleague's two entries are in it,
  // so both refusals came before `page` had sent a policy.
  expect((await bodiesTo(sandbox, 'insurance/updatepolicy')).flat()).toMatchObject([
    { policyNumber: 'BA-501', statusId: 26 },
    { closeReason: 'Not Interested', statusId: 3 },
  ]);
  expect(await bodiesTo(sandbox, 'insurance/updateapplicationstatus')).toEqual([]);
});

test('an application closes with its reason on record, and only after its policies', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page, 'IFA');
  await openLead(page, 'L6013');
  await button(page, 'Update Status').click();
  await expect(shown(page).getByText('Approved')).toBeVisible();
  await field(page, 'Closed').check();
  await button(page, 'Update').click();
  await expect(shown(page).getByText('Emails are required')).toBeVisible();
  expect(await bodiesTo(sandbox, 'insurance/updatepolicy')).toEqual([]);
  await button(page, 'Not taken up').click();
  await field(page, 'Remarks').fill('Has a policy of his employer');
  // The reason and the remark are entered once, before the form is closed. After that only the
  // status and the emails are entered, and yet both appear in what is sent at the end.
  await button(page, 'Close').click();
  await unlock(page);
  await button(page, 'Update Status').click();
  await field(page, 'Closed').check();
  await field(page, 'Email* (use , in case of multiple emails)').fill('ops@vantisel.example,a@b.in');
  // Policies are closed before their application. While that first request is refused the second
  // must not leave, or the application would be closed over open policies.
  await refuse(sandbox, 'PUT', 'updatepolicy', 'Not now');
  await button(page, 'Update').click();
  await expect(page.getByText('Not now')).toBeVisible();
  expect(await bodiesTo(sandbox, 'insurance/updateapplicationstatus')).toEqual([]);
  await unlock(page);
  await button(page, /^Update/).click();
  await expect(shown(page).getByRole('heading', { name: 'Status updated successfully' })).toBeVisible();
  const reason = { closeReason: 'Not taken up', remarks: 'Has a policy of his employer', statusId: 3 };
  expect((await bodiesTo(sandbox, 'insurance/updatepolicy')).at(-1)).toMatchObject([reason, reason, reason]);
  const told = { applicationId: 6013, statusId: 3, email: 'ops@vantisel.example,a@b.in' };
  // `toEqual` on the whole list shows that the application was moved once in spite of two tries,
  // and with these three fields alone. The emails stay one string, comma included.
  expect(await bodiesTo(sandbox, 'insurance/updateapplicationstatus')).toEqual([told]);
});

test('an application that closes without a remark leaves its policies theirs', async ({ page, sandbox }) => {
  await signIn(page, 'IFA');
  const policyMaster = [{ policyId: 60130, applicationId: 6013, statusId: 7, remarks: 'Medical is due' }];
  const data = { applicationMaster: { applicationId: 6013, statusId: 7 }, policyMaster };
  const path = 'insurance/getapplicationdetails';
  // The details may be fetched more than once on the way, and this policy has to be in them each
  // time; nine replies leave room for that.
  await sandbox.reply({ backend: 'insurance', path, times: 9, body: { status: true, code: 200, data } });
  await openLead(page, 'L6013');
  await button(page, 'Update Status').click();
  await field(page, 'Closed').check();
  await button(page, 'Not taken up').click();
  await field(page, 'Email* (use , in case of multiple emails)').fill('a@b.in');
  await button(page, 'Update').click();
  await expect(shown(page).getByRole('heading', { name: 'Status updated successfully' })).toBeVisible();
  // The status and the reason are new, but the remark is the policy's own. One typed in the form
  // would take its place; an empty one must not.
  expect((await bodiesTo(sandbox, 'insurance/updatepolicy')).at(-1)).toMatchObject([
    { statusId: 3, closeReason: 'Not taken up', remarks: 'Medical is due' },
  ]);
});

test('a lead shows nothing of the last one, and keeps what was typed for it', async ({ page, sandbox }) => {
  await signIn(page, 'IFA');
  await openLead(page, 'L6013');
  await expect(shown(page).getByText('Sanjeev Kohli')).toBeVisible();
  await comment(page).fill('Call after six');
  await button(page, 'Submit').click();
  await expect(page.getByText('Comment added successfully')).toBeVisible();
  const [sent] = await bodiesTo(sandbox, 'insurance/addcomment');
  expect(sent).toEqual({
    applicationId: 6013,
    comment: 'Call after six',
    commented_by: 301,
    id: null,
    commented_by_name: 'null',
    createdAt: 'null',
    updatedAt: 'null',
  });
  await comment(page).fill('He wants a longer term');
  await button(page, 'Back').click();

  await refuse(sandbox, 'POST', 'leaddata', 'Lead not found');
  await sandbox.reply({ backend: 'insurance', path: 'insurance/getcommentdetails', delay: 1500, body: { code: 200 } });
  await card(page, 'L6014').click();
  await expect(shown(page).getByText('# L6014')).toHaveCount(0);
  await expect(page.getByText('Lead not found')).toBeVisible();
  await expect(comment(page)).toHaveValue('');
  for (const text of ['Sanjeev', 'Call after six']) await expect(shown(page).getByText(text)).toHaveCount(0);
  await button(page, 'Try again').first().click();
  await expect(shown(page).getByText('Rohini Bapat')).toBeVisible();
  await button(page, 'Back').click();

  await card(page, 'L6013').click();
  await expect(comment(page)).toHaveValue('He wants a longer term');
  await expect(shown(page).getByText('Sanjeev Kohli')).toBeVisible();
  await button(page, 'Back').click();

  // This reply has no lead in it and takes 20 seconds, so the name must come from what the app
  // kept of the earlier visits. The comments may not wait for it either.
  await sandbox.reply({ backend: 'insurance', path: 'insurance/leaddata', delay: 20_000, body: { code: 200 } });
  await card(page, 'L6013').click();
  await expect(shown(page).getByText('Sanjeev Kohli')).toBeVisible();
  await button(page, 'See All Comments').click();
  await expect(shown(page).getByText('Call after six')).toBeVisible();
});

test('filters count once they are applied, and then hold', async ({ page, sandbox }) => {
  await signIn(page, 'IFA');
  await openList(page, 'All Leads');
  await expect(card(page, 'L6020')).toBeVisible();
  await button(page, 'Filter').click();
  await sandbox.reply({ backend: 'insurance', path: 'insurance/lenderstatuslist', drop: true });
  await button(page, 'Sub Product').click();
  await button(page, 'Try again').click();
  await field(page, 'Endowment').check();
  await field(page, 'Vehicle').check();
  // Leaving without `Apply` must not touch the list: the last request still has no filter in it.
  await button(page, 'Back').click();
  await expect(card(page, 'L6020')).toBeVisible();
  const wanted = { searchItem: '', lead_status: 'all', product_id: 2 };
  expect((await bodiesTo(sandbox, 'insurance/dashboardleadlist')).at(-1)).toEqual(wanted);
  await button(page, 'Filter').click();
  // Only the date is entered now. The two sub products ticked before `Back` are still chosen, and
  // the request below joins them as `Endowment, Vehicle`.
  await field(page, 'From Date').fill('2026-01-01');
  await button(page, 'Apply').click();
  await expect(card(page, 'L6020')).toHaveCount(0);
  await expect(card(page, 'L6017')).toBeVisible();
  expect((await bodiesTo(sandbox, 'insurance/dashboardleadlist')).at(-1)).toEqual({
    ...wanted,
    subproduct: 'Endowment, Vehicle',
    fromDate: '2026-01-01',
    filterFlag: true,
  });
  await card(page, 'L6017').click();
  await button(page, 'Back').click();
  await expect(card(page, 'L6017')).toBeVisible();
  await expect(card(page, 'L6020')).toHaveCount(0);
});

test('a lead’s profile is there again after a reload, and a page of leads that failed with the next scroll', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'IFA');
  await openLead(page, 'L6020');
  await button(page, 'See Profile for More Details').click();
  // The reload at the end of the first round is what the second round checks. The word tells in a
  // failure which of the two it was.
  for (const visit of ['first', 'second']) {
    await expect(shown(page).getByRole('heading', { name: 'Rahul' }), visit).toBeVisible();
    await page.reload();
  }

  const path = 'insurance/dashboardleadlist?pageId=2';
  await sandbox.reply({ backend: 'insurance', path, drop: true, times: 2 });
  await openList(page);
  await card(page, 'L6020').hover();
  // Two requests for page 2 are cut off, so the scroll is repeated until L6010 shows. The step up
  // makes room for the one down: at the end of the list the wheel would move nothing. The short
  // timeout keeps each round brief.
  await expect(async () => {
    await page.mouse.wheel(0, -100);
    await page.mouse.wheel(0, 5000);
    await expect(card(page, 'L6010')).toBeVisible({ timeout: 500 });
  }).toPass();
});

test('central operations get the whole list at once', async ({ page, sandbox }) => {
  const data = Array.from({ length: 10 }, (_, at) => ({ id: 100 + at, first_name: 'Asha', lead_status: 'Campaign' }));
  await sandbox.reply({
    backend: 'insurance',
    path: 'insurance/dashboardleadlisting',
    body: { status: true, code: 200, data },
  });
  await signIn(page, 'COPS');
  await openList(page);
  await expect(card(page, 'L100')).toBeVisible();
  await card(page, 'L100').hover();
  await page.mouse.wheel(0, 5000);
  await expect(card(page, 'L109')).toBeVisible();
  await drawn(page);
  // This role's list has an address of its own. A single request without a page number, even after
  // a scroll to the end, shows that no further page is asked for.
  expect((await sandbox.received('insurance/dashboardleadlisting')).map(({ path }) => path)).toEqual([
    'insurance/dashboardleadlisting',
  ]);
});

test('a document of up to 2 MB is stored as it is chosen, and stays when its deletion fails', async ({
  page,
  sandbox,
}) => {
  await asPhone(page, { Camera: { takePhoto: await largePhoto(page) } });
  await signIn(page, 'IFA');
  await openLead(page, 'L6016');
  await button(page, 'Proceed').click();
  const message = page.getByRole('alert');
  const stored = shown(page).getByText('Proof.v2.PDF');
  const upload = async (size: number, mimeType = 'application/pdf') => {
    const file = { name: 'Proof.v2.PDF', mimeType, buffer: Buffer.alloc(size, 'a') };
    await giveFile(button(page, 'Upload Document').first(), file);
  };

  // The type decides, not the name: this file ends in `.PDF` but is given as `text/csv`, and is
  // refused.
  await upload(9, 'text/csv');
  await expect(message).toHaveText(/^Invalid file type. Allowed types are: image\/jpeg, .*\.$/);
  await upload(0);
  await expect(message).toHaveText('This file is empty. Please choose another one.');
  // The limit is 2 × 1024 × 1024 = 2097152 bytes. One byte more is refused, and the exact number
  // is accepted below.
  await upload(2097153);
  await expect(message).toHaveText('File is too large. Maximum allowed size is 2MB.');
  expect(await bodiesTo(sandbox, 'insurance/adddocument')).toHaveLength(0);
  await upload(2097152);
  await expect(stored).toBeVisible();
  const row = shown(page)
    .getByRole('group')
    .filter({ has: page.getByText('Proof.v2.PDF') });
  // A deletion goes to the same address as an upload, so the refusal may only be queued once the
  // file is stored; earlier it would hit the upload.
  await refuse(sandbox, 'POST', 'adddocument', 'Try later');
  await row.getByRole('button', { name: 'Delete' }).click();
  await expect(message).toHaveText('Try later');
  await row.getByRole('button', { name: 'Delete' }).click();
  await expect(stored).toHaveCount(0);

  await button(page, 'Take Photo').first().click();
  await expect(shown(page).getByText(/^photo_\d+\.jpg$/)).toBeVisible();
  // Four requests in order: the upload, the refused deletion, which the empty place skips, the
  // deletion that went through, and the photo.
  const [first, , deletion, photo] = await bodiesTo(sandbox, 'insurance/adddocument');
  // The extension is what follows the last dot, in lower case: `Proof.v2.PDF` gives `pdf`. A new
  // document has no id yet.
  expect(first).toMatchObject({ documentId: null, extension: 'pdf', deletedFlag: false });
  expect(deletion).toMatchObject({ documentId: expect.any(Number), content: null, deletedFlag: true });
  expect(photo.content).toMatch(/^data:image\/jpeg;base64,/);
});
