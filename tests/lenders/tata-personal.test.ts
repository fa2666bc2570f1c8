/*
 * Plays the personal loan form of Tata Capital in a browser page and checks each request it makes
 * under `lead/tata_pl/`. After the customer's consent the way parts: an offer at once leads
 * straight to the references, whereas the income-based one first passes the bank's page, a second
 * decision and the documents. Drafts go to the general save request, the steps themselves to
 * requests of their own. The ids from the first steps, such as WT31001 and OPP31001, have to turn
 * up again in the later bodies. Refusals, lost replies and delays are set in `sandbox` before the
 * click they are meant for.
 */
import { bodiesTo, button, choice, expect, field, type Page, signIn, test } from '../app';
import { asPhone } from '../phone';
import { application, choose, fill, later, open } from './form';

const tata = application(580, 'Tata Capital');
const wentWrong = 'Something went wrong! Please try again later.';
const save = 'lead/save_lender_specific_details';
/**
 * Turns a short name into the full path: 'ckyc' becomes 'lead/tata_pl/ckyc'.
 */
const at = (request: string) => `lead/tata_pl/${request}`;

/**
 * The number goes into the labels and the first name, 'asha1' or 'asha2'. The other values are the
 * same for both, so the name is what would show a mix-up.
 */
const reference = (which: number) => ({
  [`Reference ${which} First Name (as per Aadhaar) *`]: `asha${which}`,
  [`Reference ${which} Last Name (as per Aadhaar) *`]: 'Mehta',
  [`Reference ${which} Mobile Number *`]: '9822155840',
  [`Reference ${which} Address *`]: '7, Ring Road',
  [`Reference ${which} Landmark *`]: 'Near the temple',
  [`Reference ${which} Applicant Relationship *`]: 'Friend',
  [`Reference ${which} Pincode *`]: '411001',
});
/**
 * The part of `reference(which)` that is looked for in a body. City, state and address type are
 * not typed by the tests: the form has to add them itself.
 */
const sentOf = (which: number) => ({
  [`ReferenceFirstName${which}`]: `asha${which}`,
  [`ReferenceMobileNumber${which}`]: '9822155840',
  [`ReferenceCity${which}`]: 'Pune',
  [`ReferenceState${which}`]: 'Maharashtra',
  [`ApplicantRelationship${which}`]: 'Friend',
  [`AddressType${which}`]: 'OfficeAddress',
});

/** From the lender's messages to the customer to the page where he shows his bank account. */
async function toBank(page: Page) {
  // Needs an open page of the lender's messages, and an answer on eligibility that leaves the
  // income-based offer open.
  await button(page, 'Verify').click();
  await button(page, 'Income Based Offer').click();
  await page.getByRole('checkbox', { name: 'NetBanking' }).check();
  await button(page, 'Submit').click();
}

test('Tata, personal loan: by the customer’s income, with documents, two references and every step left once', async ({
  page,
  sandbox,
}) => {
  test.slow();
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  // The newest body sent to a path, or undefined when there was none.
  const last = async (path: string) => (await sandbox.received(path)).at(-1)?.body;
  const leave = async () => {
    await later(page);
    // Waiting for the dashboard keeps `comeBack` from loading the form before leaving it is over.
    await expect(page).toHaveURL('/dashboard/lead');
  };
  const comeBack = () => page.goto('/lead-lender-specific-form-steps');
  await open(page, tata, 'step1', 1);

  await button(page, 'Proceed').click();
  await expect(page.getByText('Requested IRR is Required')).toBeVisible();
  await fill(page, { 'Requested IRR *': '9.5' });
  await leave();
  const draft = await last(save);
  expect(draft).toMatchObject({ lender_name: 'tata_pl', step: 'step1', req_irr: '9.5', tata_webtopNo: 'WT31001' });
  // The first draft has no `isNewLead` at all; at step3 it is false, and at step5 it is true.
  // `toMatchObject` would not notice an extra key, hence the separate check.
  expect(draft).not.toHaveProperty('isNewLead');
  await comeBack();
  // The rate is typed again, so this test doesn't rely on the draft to bring it back.
  await fill(page, { 'Requested IRR *': '9.5' });
  await button(page, 'Proceed').click();

  await expect(page.getByText('We have sent you an OTP')).toBeVisible();
  // `toEqual` compares the whole body, down to the space in ' step3'. A key added to the request
  // has to be added here too.
  expect(await last(at('update_opportunity'))).toEqual({
    lender_name: 'tata_pl',
    type: 'v1',
    step: ' step3',
    req_irr: '9.5',
    tata_webtopNo: 'WT31001',
    lead_id: 731001,
    lead_application_id: 8921,
    lead_spf_detail_id: 31001,
  });
  await toBank(page);
  // Who comes back by himself may look once more.
  await button(page, 'Open URL').click();
  // Close leaves the bank's page unfinished, so it can be opened a second time. Finish returns
  // with `modal=true`, and from then on Open URL is off.
  await button(page, 'Close').click();
  await button(page, 'Open URL').click();
  await button(page, 'Finish').click();
  await expect(page).toHaveURL(/\?modal=true$/);
  await expect(button(page, 'Open URL')).toBeDisabled();
  // `page.url()` already ends in `?modal=true` here. The bank was therefore given the very address
  // to return to, with the mark that tells the form where the customer comes from.
  expect(await last(at('bank_verification_url'))).toEqual({
    lead_spf_detail_id: 31001,
    webtopNumber: 'WT31001',
    application_id: 'TCL31001',
    destination: 'netbankingFetch',
    sourceSystemURL: page.url(),
  });
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('Approved Loan Amount : 350000');
  await button(page, 'Yes').click();

  // The lender knows nothing of the customer. A file that it doesn't take isn't registered either.
  await fill(page, { 'Document Type *': 'Id Proof' });
  await choose(button(page, 'Select File'));
  await expect(page.locator('.upload-tile.held')).toHaveCount(1);
  await leave();
  expect(await last(save)).toMatchObject({ step: 'step3', isNewLead: false, tataApplicationId: 'TCL31001' });
  await comeBack();
  // A document that was chosen but not yet sent does not outlast leaving the form, so both are
  // entered from the start.
  await expect(choice(page, 'Document Type *')).toHaveValue('');
  await button(page, '+ Document').click();
  for (const [place, type] of ['Id Proof', 'Income Proof'].entries()) {
    await choice(page, 'Document Type *').nth(place).selectOption(type);
    // `first()` finds the next row without a file, as a held one no longer offers Select File.
    // Were it still offered, the second file would replace the first and the count would stay at
    // 1.
    await choose(button(page, 'Select File').first());
    await expect(page.locator('.upload-tile.held')).toHaveCount(place + 1);
  }
  // One refusal for two uploads. Which document meets it is not fixed, so the message and the
  // registered type are matched by patterns that fit either.
  await sandbox.reply({ path: at('upload_document'), body: { status: false }, delay: 300 });
  await button(page, 'Proceed').click();
  await expect(page.getByText(/^Not uploaded: (Id|Income) Proof$/)).toBeVisible();
  const registered = await sandbox.received(at('register_document'));
  // Exactly one registration, for the file that was taken. The form still goes on to the
  // references.
  expect(registered.map(({ body }) => body)).toEqual([
    {
      Source: 'Quillmere_PL',
      OpportunityId: 'OPP31001',
      WebtopId: 'WT31001',
      DocumentType: expect.stringMatching(/Proof$/),
      DMSObjectId: 'DMS-paper.pdf',
    },
  ]);

  await fill(page, reference(1));
  await leave();
  // `destination` was chosen at the bank step and must still be there two steps later.
  expect(await last(save)).toMatchObject({ step: 'step4', destination: 'netbankingFetch', ...sentOf(1) });
  await comeBack();
  await expect(field(page, 'Reference 1 Landmark *')).toHaveValue('Near the temple');
  await button(page, 'Proceed').click();
  await fill(page, reference(2));
  await leave();
  // The two references lie in different places: the second, still in work, in
  // `lender_spf_details`, the first beside it at the top level.
  expect(await last(save)).toMatchObject({
    step: 'step5',
    isNewLead: true,
    lender_spf_details: sentOf(2),
    ...sentOf(1),
  });
  await comeBack();

  // Refused at the very end, all is there to be sent once more.
  await sandbox.reply({ path: at('submit_application'), body: { status: false } });
  await button(page, 'Proceed').click();
  await expect(page.getByText(wentWrong)).toBeVisible();
  await expect(button(page, 'Proceed')).toBeEnabled({ timeout: 8000 });
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText(
    /Application No: TCL31001\s+Webtop No: WT31001\s+Opportunity ID: OPP31001/,
  );
  // The same path as at the beginning, now with type 'v2' and both references side by side.
  expect(await last(at('update_opportunity'))).toMatchObject({
    type: 'v2',
    lead_id: 731001,
    lead_application_id: 8921,
    ...sentOf(1),
    ...sentOf(2),
  });
});

test('Tata, personal loan: an offer at once, or none', async ({ page, sandbox }) => {
  await open(page, tata, 'step1', 1);
  // With 14 as the rate the offer comes at 14.25 and can be taken at once.
  await fill(page, { 'Requested IRR *': '14' });
  await button(page, 'Proceed').click();
  await button(page, 'Verify').click();
  await expect(page.getByRole('dialog')).toContainText('Approved ROI : 14.25');
  // Without a reply nothing is decided.
  await sandbox.reply({ path: at('ckyc'), drop: true });
  await button(page, 'pre-approved offer').click();
  await expect(page.getByText(/^No connection/)).toBeVisible();
  // The button is off for a while after the lost reply; the click waits up to eight seconds for
  // it.
  await button(page, 'pre-approved offer').click({ timeout: 8000 });
  await expect(field(page, 'Reference 1 Landmark *')).toBeVisible();

  const declined = { DECISION: 'Declined', 'OTHER-ELIGIBLITY-DETAILS': [{ DECISION: 'Declined' }] };
  const data = { 'APPLICANT-RESPONSE': [{ 'DECISION-RESPONSE': declined }] };
  await sandbox.reply({ path: at('check_eligibility'), body: { status: true, data } });
  await page.goto('/lender-specific-info');
  // The form keeps its progress in the session storage. It is cleared from another page of the
  // same site, so that the form starts again at the rate and not at the references.
  await page.evaluate(() => sessionStorage.clear());
  await page.goto('/lead-lender-specific-form-steps');
  await fill(page, { 'Requested IRR *': '14' });
  await button(page, 'Proceed').click();
  await button(page, 'Verify').click();
  await expect(page.getByRole('heading', { name: /^We regret to inform you/ })).toBeFocused();
  await expect(page.getByText('Lead is Closed')).toBeVisible();
  // Comparing the whole list shows that the application is closed once and not twice.
  expect(await bodiesTo(sandbox, 'lead/close_lender_application')).toEqual([{ lead_application_id: 8921 }]);
});

test('Tata, personal loan: an offer that was taken is taken, wherever its user is by then', async ({
  page,
  sandbox,
}) => {
  const phone = await asPhone(page);
  await open(page, tata, 'step1', 1);
  await fill(page, { 'Requested IRR *': '14' });
  await button(page, 'Proceed').click();
  await button(page, 'Verify').click();
  await sandbox.reply({ path: at('ckyc'), delay: 700, body: { status: true } });
  // The wait must begin before the click. The 700 ms of delay let the notification take the user
  // to the settings while the request is still open.
  const taken = page.waitForResponse(/ckyc/);
  await button(page, 'pre-approved offer').click();
  const data = { route: '/settings' };
  await phone.tell('PushNotifications', 'pushNotificationActionPerformed', { notification: { data } });
  await expect(page).toHaveURL('/settings');
  await taken;
  // Going back must show the references: the reply was taken in although its page had gone.
  await page.goBack();
  await expect(field(page, 'Reference 1 Landmark *')).toBeVisible();
});

test('Tata, personal loan: the first reference outlives a step out of the form', async ({ page }) => {
  await signIn(page, 'BM', {
    lead: { leadFlowData: { leadId: 4966, selectedProductData: { product_category_id: 1 } } },
  });
  await page.goto('/lender-specific-info');
  await button(page, 'Tata Capital').click();
  await fill(page, { 'Requested IRR *': '14' });
  await button(page, 'Proceed').click();
  const toReferences = async () => {
    await button(page, 'Verify').click();
    await button(page, 'pre-approved offer').click();
  };
  await toReferences();
  await fill(page, reference(1));
  await button(page, 'Proceed').click();
  await expect(field(page, 'Reference 2 Landmark *')).toBeVisible();
  // Back leads out to the list of lenders, not to the first reference, so the form is entered anew
  // through the card.
  await button(page, 'Back').click();
  await button(page, 'Tata Capital').click();
  await toReferences();
  await expect(field(page, 'Reference 1 Landmark *')).toHaveValue('Near the temple');
  await expect(button(page, 'Proceed')).toBeEnabled();
});

/**
 * What the earlier steps would have brought by now. Tests that open the form at step2 need these
 * ids from the start.
 */
const begun = { lead_spf_detail_id: 31001, tata_lead_id: 731001, tata_webtopNo: 'WT31001', req_irr: '9.5' };

// Each row names the request to be refused, the step to open and the heading to expect. `as const`
// keeps the texts as literal types, which the comparisons below and `open` can use.
for (const [request, step, says] of [
  ['create_lead', 'step1', 'Not served'],
  ['update_opportunity', 'step1', 'Not served'],
  ['check_eligibility', 'step2', wentWrong],
  ['bank_verification_url', 'step2', 'Not served'],
  ['check_second_eligibility', 'step2', 'Something went wrong, please try again later.'],
] as const)
  test(`Tata, personal loan: refused at ${request}`, async ({ page, sandbox }) => {
    // An empty list of decisions declines nothing and approves nothing, so the income-based way
    // stays open.
    const eligible = { status: true, data: { 'APPLICANT-RESPONSE': [] } };
    // What is no text must not pass for the lender's consent.
    const error = { message: { roi: ['Too low'] } };
    await sandbox.reply({ path: at(request), body: { status: false, message: 'Not served', error } });
    // Left out when eligibility itself is refused, as this answer would compete with the refusal
    // for the same path.
    if (request !== 'check_eligibility') await sandbox.reply({ path: at('check_eligibility'), body: eligible });
    await open(page, tata, step, 1, begun);
    // 'create_lead' has no branch here: it is sent as soon as the form opens, so nothing needs to
    // be clicked.
    if (request === 'update_opportunity') {
      await fill(page, { 'Requested IRR *': '9.5' });
      await button(page, 'Proceed').click();
    } else if (request === 'check_eligibility') await button(page, 'Verify').click();
    else if (request === 'bank_verification_url') await toBank(page);
    else if (request === 'check_second_eligibility') {
      // `modal=true` in the address stands for the return from the bank, without going there.
      await page.goto('/lead-lender-specific-form-steps?modal=true');
      await button(page, 'Proceed').click();
    }
    await expect(page.getByRole('heading', { name: says })).toBeFocused();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });

test('Tata on a phone: the bank’s page closes when it comes back, and can be closed before', async ({
  page,
  sandbox,
}) => {
  const phone = await asPhone(page, { Clipboard: { write: {} } });
  const eligible = { status: true, data: { 'APPLICANT-RESPONSE': [] } };
  await sandbox.reply({ path: at('check_eligibility'), body: eligible });
  const url = { status: true, code: 'SUCCESS', data: { redirectUrl: 'https://bank.example' } };
  await sandbox.reply({ path: at('bank_verification_url'), body: url });
  await open(page, tata, 'step2', 1, begun);
  await toBank(page);
  await expect(page.getByRole('dialog', { name: /^Click on "Open URL"/ })).toBeVisible();
  await button(page, 'Open URL').click();
  await phone.tell('InAppBrowser', 'browserClosed', {});
  // After the customer closes the bank's page himself, Proceed is off and carries an addition in
  // brackets. Open URL comes back a little later, hence the longer wait for the click.
  await expect(page.getByRole('button', { name: /^Proceed \(/ })).toBeDisabled();
  await button(page, 'Open URL').click({ timeout: 8000 });
  // The form's own address with the mark: reaching it inside the bank's window is the sign to
  // close that window.
  const home = `${new URL(page.url()).origin}/lead-lender-specific-form-steps?modal=true`;
  await phone.tell('InAppBrowser', 'browserPageNavigationCompleted', { url: home });
  await button(page, 'Proceed').click();
  await expect(button(page, 'Yes')).toBeVisible();
  // One call for two visits: the first window was closed by the customer and needed none.
  expect(await phone.calls('InAppBrowser', 'close')).toHaveLength(1);
});
