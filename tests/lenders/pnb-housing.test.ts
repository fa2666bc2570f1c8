/*
 * Plays the pnb Housing loan form in a browser page, with `sandbox` answering the requests, and
 * checks both what the page shows and what it sent. The first test walks the whole way: applicant,
 * two co-applicants, signatures, payment and two rounds of documents. The others enter at a given
 * step, or at the list of lenders, with a prepared answer from the lender. Such an answer has to
 * be set before the click or page load that asks for it. Bodies are read in the order they
 * arrived, so `at(-1)` means the newest at that moment.
 */
import { pnbQuestions } from '../../sandbox/demo/pnbQuestions';
import { bodiesTo, button, choice, expect, field, type Page, test } from '../app';
import { asPhone } from '../phone';
import { application, choose, fill, later, onward, open } from './form';

const save = 'lead/save_lender_specific_details';
const submit = 'lead/pnb/submit_documents';
const pnb = application(1283, 'pnb Housing');

/**
 * The content is just the letters "png", no real picture. Uploads pass here by name and MIME type,
 * so a form that decoded the image would fail these tests.
 */
const photo = { name: 'photo.png', mimeType: 'image/png', buffer: Buffer.from('png') };

/** Cities are there once their state is chosen. */
async function live(page: Page, whose: string, state: string, city: string) {
  // `whose` is the start of the label: 'Current' gives 'Current State *' and 'Current City *'. The
  // state has to come first, as the city has no options to select until then.
  await choice(page, `${whose} State *`).selectOption(state);
  await choice(page, `${whose} City *`).selectOption(city);
}

async function uploadPhoto(page: Page) {
  await choose(page.getByRole('button', { name: /Passport Size Photo/ }), photo);
  // Waits until the upload is done. The count of one holds just where no other tile of the page
  // has a file yet.
  await expect(page.locator('.upload-tile.held')).toHaveCount(1);
}

/** Every document of the step, and a kind for each that needs one. */
async function showDocuments(page: Page, count: number) {
  // `all()` in the next step does not wait for elements. Without this check it could run on a
  // half-drawn page and leave some documents without a kind.
  await expect(page.locator('.upload-tile')).toHaveCount(count);
  for (const kind of await choice(page, 'Document Type *').all()) await kind.selectOption({ index: 1 });
  // One file at a time: the held tiles must number 1, then 2, and so on up to `count`. So the step
  // has to begin with no file held, and an upload that replaced another would show at once.
  for (let at = 0; at < count; at++) {
    await choose(page.locator('.upload-tile').nth(at).getByRole('button').first(), photo);
    await expect(page.locator('.upload-tile.held')).toHaveCount(at + 1);
  }
}

test('Punjab Housing: two people apply, sign, pay and show their documents', async ({ page, sandbox }) => {
  test.slow();
  // A function, not a value: each call reads anew what has been sent so far.
  const saves = () => bodiesTo(sandbox, save);
  await open(page, pnb);
  // The pincode '0110' is too short on purpose. It must be missing from the first save, and later
  // it is what keeps Proceed grey until it becomes '411001'.
  await fill(page, { 'Current Address Line 1 *': '12 MG Road', 'Current Pincode *': '0110' });
  await live(page, 'Current', 'Karnataka', 'Mysuru');
  // A city of one state is none of another.
  await choice(page, 'Current State *').selectOption('Maharashtra');
  await expect(choice(page, 'Current City *')).toHaveValue('');
  await choice(page, 'Current City *').selectOption('Pune');
  await field(page, 'Permanent address is the same').check();
  // `selectOption` took the label 'Pune', whereas `toHaveValue` sees the option's value, 'MH2'.
  // The save carries both, as `customCity` and `customCityLabel`.
  await expect(choice(page, 'Permanent City *')).toHaveValue('MH2');
  await onward(page);

  await fill(page, { 'Type of Employment *': 'Salaried', 'Gross Monthly Income *': '90000' });
  const first = (await saves())[0];
  // `toMatchObject` lets further keys pass, so the keys that must not be sent need the loop of
  // their own below.
  expect(first).toMatchObject({
    lender_name: 'pnb_hl_lap',
    lead_id: 4992,
    lead_application_id: 8921,
    lender_id: 1283,
    step: 'step1',
    isNewLead: true,
    continue_flag: true,
    customState: 'MH',
    customCity: 'MH2',
    customCityLabel: 'Pune',
    permanentStateLabel: 'Maharashtra',
  });
  // What is wrong is not saved, and stays to be mended.
  for (const key of ['pincode', 'lender_spf_details', 'passportSizePhoto']) expect(first).not.toHaveProperty(key);
  await fill(page, {
    'Designation *': 'Engineer',
    'Employment No *': 'E 17',
    'Net Monthly Income *': '95000',
    'Branch *': 'Pune Camp',
  });
  // 95000 net against 90000 gross is refused; 80000 goes through.
  await expect(page.getByText('Net Monthly Income should not be more than Gross Monthly Income')).toBeVisible();
  await fill(page, { 'Net Monthly Income *': '80000' });
  await onward(page);
  await expect(button(page, 'Page 3')).toBeFocused();
  // This number decides how many co-applicant forms follow, here the two that the loop below
  // fills.
  await fill(page, { 'Number of Co-Applicants *': '2' });
  await field(page, 'No').check();
  await uploadPhoto(page);

  // The grey button leads to what holds it back.
  await button(page, 'Proceed').click({ force: true });
  // The bad pincode sits on the first page while the click came from page 3, so the form has to
  // change page and move the focus. The click needs `force` because Playwright would otherwise
  // wait for the button to be enabled.
  await expect(field(page, 'Current Pincode *')).toBeFocused();
  await fill(page, { 'Current Pincode *': '411001' });
  await button(page, 'Page 3').click();
  // This refusal is used up by one request: the second Proceed goes through without another reply
  // being set. In between, the answers must still be in place, as the number of co-applicants
  // shows.
  await sandbox.reply({ path: save, body: { status: false, message: 'Not now' } });
  await button(page, 'Proceed').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(field(page, 'Number of Co-Applicants *')).toHaveValue('2');
  await expect(button(page, 'Proceed')).toBeEnabled({ timeout: 8000 });
  await button(page, 'Proceed').click();

  await expect(page.getByText('TOTAL CO-APPLICANT. 2')).toBeVisible();
  // `propertyIdentified` travels as the text 'false', so a boolean would not match.
  expect((await saves()).at(-1)).toMatchObject({ step: 'step2', pincode: '411001', propertyIdentified: 'false' });
  for (const [number, name] of ['Meena', 'Ila'].entries()) {
    // Both people have fields with the same labels. Waiting for the right tab to be pressed keeps
    // Ila's answers from landing in Meena's form.
    await expect(button(page, `CO-APPLICANT ${number + 1}`)).toHaveAttribute('aria-pressed', 'true');
    await fill(page, {
      'First Name *': name,
      'Last Name *': 'Joshi',
      'Date of Birth *': '1985-04-12',
      'Current Address Line 1 *': '12 MG Road',
      'Current Pincode *': '411001',
    });
    await live(page, 'Current', 'Maharashtra', 'Pune');
    await field(page, 'Permanent address is the same').check();
    await onward(page);
    await fill(page, { 'Type of Employment *': 'Business' });
    await onward(page);
    await field(page, 'No').check();
    // Stops in the second round, where `number` is 1, before the photo. Ila therefore has none,
    // which is checked further down, and the page stays on her last step, where Download and
    // Proceed to Esign are.
    if (number) break;
    await uploadPhoto(page);
    await onward(page);
  }

  // The wait begins before the click and is awaited after it; begun later, it could miss the
  // download.
  const file = page.waitForEvent('download');
  await button(page, 'Download').click();
  expect((await file).suggestedFilename()).toMatch(/^pnb_form_\d+\.pdf$/);
  await button(page, 'Proceed to Esign').click();
  await expect(page.getByText('E-sign request success.')).toBeVisible();
  const asked = (await saves()).at(-1);
  expect(asked).toMatchObject({ step: 'step3', continue_flag: false });
  expect(asked.return_url).toMatch(/^http.*\/lead-lender-specific-form-steps\?esign=success$/);
  // An array in `toMatchObject` must match in length and order, so this also proves that exactly
  // two co-applicants were sent, Meena first.
  expect(asked.coappList).toMatchObject([
    {
      coappFirstName: 'Meena',
      coappCustomPerCity: 'MH2',
      coappCustomPerCityLabel_1: 'Pune',
      passport_photo_file_name: 'photo.png',
    },
    { coappFirstName: 'Ila' },
  ]);
  expect(asked.coappList[1]).not.toHaveProperty('passport_photo');

  // The solid button names what is due next. It is looked up by its style, because its text is
  // what the checks below follow.
  const next = page.locator('.button.solid');
  await expect(button(page, 'PROCEED TO PAYMENT')).toBeDisabled();
  await expect(next).toHaveText('APPLICANT E-SIGN');
  await button(page, 'E-SIGN GET STATUS').click();
  await expect(page.getByText('Lender through usngined esign request.')).toBeVisible();
  await button(page, 'CO-APPLICANT E-SIGN').click();
  await button(page, 'Sign').click();
  // Signing alone moves nothing on. The payment comes up after the status has been asked for once
  // more.
  await expect(next).toHaveText('APPLICANT E-SIGN');
  await button(page, 'E-SIGN GET STATUS').click();
  await expect(next).toHaveText('PROCEED TO PAYMENT');
  await button(page, 'PROCEED TO PAYMENT').click();
  await button(page, 'Pay later').click();

  await expect(button(page, 'PROCEED TO PAYMENT')).toHaveCount(0);
  // Choosing to pay later takes the payment button away but must not pass for a payment. The
  // success message may come after Payment Status has asked.
  await expect(page.getByText('Transaction completed successfully.')).toHaveCount(0);
  await button(page, 'Payment Status').click();
  await expect(page.getByText('Transaction completed successfully.')).toBeVisible();

  await showDocuments(page, 12);
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  // Leaving for later hands in the co-applicants' files together with the step to return to, here
  // 'step4'.
  expect((await sandbox.received(submit))[0]?.body).toMatchObject({ step: 'step4', typeofdocument: 'co_applicant' });
  await page.goto('/lead-lender-specific-form-steps');
  await expect(page.locator('.upload-tile.held')).toHaveCount(12);
  await button(page, 'Submit').click();
  // Both rounds have twelve tiles, so their number can't tell one from the other. Waiting until no
  // file is held shows that the applicant's round has begun; otherwise `showDocuments` would start
  // on the old tiles.
  await expect(page.locator('.upload-tile.held')).toHaveCount(0);
  await showDocuments(page, 12);
  await button(page, 'Submit').click();
  await expect(page.getByRole('dialog')).toContainText('PNB8921');
  // Three bodies have been sent: the one on leaving, the co-applicants' and the applicant's. The
  // first is skipped here. The last has no `step`, which sets it apart from a body sent on
  // leaving.
  const [, second, last] = await bodiesTo(sandbox, submit);
  expect([second.step, last.typeofdocument, last.step]).toEqual(['step5', 'applicant', undefined]);
  expect(last.lender_documents).toHaveLength(13);
});

test('Punjab Housing: a refused payment is made again, also on a phone that closes its page', async ({
  page,
  sandbox,
}) => {
  const phone = await asPhone(page);
  const record = (data: object, times: number) =>
    sandbox.reply({ method: 'GET', path: 'lead/pnb/application_details', body: { status: true, data }, times });
  const result = (paymentStatusMessage: string, times: number) =>
    sandbox.reply({ path: 'lead/pnb/payment_result', body: { status: true, paymentStatusMessage }, times });
  // Two rounds are answered with the key K1 and a failure. The third round, set further down,
  // brings K2 and a success.
  await record({ paymentResKey: 'K1' }, 2);
  await result('Txn_Failure', 2);
  await open(page, pnb, 'step4');
  await expect(button(page, 'Payment Status')).toHaveCount(0);
  await button(page, 'PROCEED TO PAYMENT').click();
  await expect.poll(() => phone.calls('InAppBrowser', 'openInWebView')).toHaveLength(1);
  await expect.poll(() => sandbox.received('lead/pnb/payment_result')).toHaveLength(2);

  // The failure was the last payment's.
  await expect(page.getByText('The lender knows of no payment yet.')).toBeVisible();

  // Both answers must be waiting before the browser is reported closed, because that event alone
  // makes the page ask again.
  await record({ paymentResKey: 'K2' }, 1);
  await result('Success', 1);
  await phone.tell('InAppBrowser', 'browserClosed', {});
  await expect(page.getByText('Transaction completed successfully.')).toBeVisible();
  // The new key proves that the record was fetched afresh: a page that held on to K1 would ask
  // about the failed payment.
  expect((await sandbox.received('lead/pnb/payment_result')).at(-1)?.body.paymentResKey).toBe('K2');

  // Without a file there is nothing to hand in.
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  expect(await sandbox.received(submit)).toEqual([]);
});

test('Punjab Housing: nobody pays twice, nor ends the application by leaving it for later', async ({
  page,
  sandbox,
}) => {
  const details = { method: 'GET', path: 'lead/pnb/application_details' };
  await sandbox.reply({ ...details, body: { status: false, message: 'Busy' }, times: 1 });
  await open(page, pnb, 'step5');
  // With the record refused, the page can't know whether a payment exists. It offers to ask for
  // the status and holds back the button that pays.
  await expect(button(page, 'Payment Status')).toBeVisible();
  await expect(button(page, 'PROCEED TO PAYMENT')).toHaveCount(0);
  await expect(button(page, 'Continue Later')).toBeVisible();

  await sandbox.reply({ ...details, body: { status: true, data: { paymentResKey: 'K.Success' } }, times: 0 });
  await button(page, 'Payment Status').click();
  await choose(page.locator('.upload-tile').first().getByRole('button').first(), photo);
  await expect(page.locator('.upload-tile.held')).toHaveCount(1);
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  // The body keeps its `step`, unlike the applicant's final one in the first test. That is how
  // leaving with one file differs from handing in the last documents.
  expect((await sandbox.received(submit))[0]?.body).toMatchObject({ step: 'step5', typeofdocument: 'applicant' });
});

test('Punjab Housing: a home loan’s form goes on where its lender has it', async ({ page, sandbox }) => {
  const data = [{ ...pnb, app_off_status: 'online', lender_form_page_status_flag: 4, product_category_id: 3 }];
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', body: { status: true, data }, times: 0 });
  const details = 'lead/pnb/application_details';
  const answer = (body: object) => sandbox.reply({ method: 'GET', path: details, body });
  const card = page.getByRole('button', { name: /pnb Housing/ });
  await open(page, pnb);
  await page.goto('/lender-specific-info');
  // The record is refused and no saved form has been set up, so the card opens the first page.
  // Further down, the same kind of refusal together with a saved form keeps the user on the list.
  await answer({ status: false, message: 'Not known yet' });
  await card.click();
  await expect(button(page, 'Save & Continue')).toBeVisible();

  // Whoever has saved the form may have paid: he must not begin anew.
  await page.goto('/lender-specific-info');
  await answer({ status: false, message: 'Busy' });
  const saved = { status: true, data: { id: 71, step: 'step4' } };
  await sandbox.reply({ path: 'lead/get_lender_specific_details', body: saved });
  await card.click();
  await expect(page.getByText('Busy')).toBeVisible();
  await expect(page).toHaveURL('/lender-specific-info');

  // The record holds one invitation link, so the applicant can sign and the co-applicant's button
  // stays off.
  const record = { step: 'step3', typeOfEmp: 'OTHERS', pnb_esign_invitation_link1: 'https://sign.example' };
  await answer({ status: true, data: record });
  await card.click();
  await expect(button(page, 'APPLICANT E-SIGN')).toBeEnabled();
  await expect(button(page, 'CO-APPLICANT E-SIGN')).toBeDisabled();
  expect((await sandbox.received(details))[0]?.path).toBe(`${details}/8921`);

  // A payment that has begun counts, also for whoever left before he heard of it; its page doesn't follow him.
  const answers = { status: true, data: { status: 'success' }, payment_url: 'https://pay.example' };
  await sandbox.reply({ path: 'lead/pnb/esign_status', body: answers });
  await button(page, 'E-SIGN GET STATUS').click();
  // The second of delay leaves time to go back while the request is open. The poll below makes
  // sure that it was really sent before the page is left.
  await sandbox.reply({ path: 'lead/pnb/start_payment', body: answers, delay: 1000 });
  await button(page, 'PROCEED TO PAYMENT').click();
  await expect.poll(() => sandbox.received('lead/pnb/start_payment')).toHaveLength(1);
  const paid = page.waitForResponse('**/lead/pnb/start_payment');
  await page.goBack();
  await paid;
  // The answer with its `payment_url` has arrived by now, and the address must still be that of
  // the list.
  await expect(page).toHaveURL('/lender-specific-info');
  await page.goForward();
  await expect(page.getByText('The lender knows of no payment yet.')).toBeVisible();
});

test('Punjab Housing: a record that comes without its questions is not saved over', async ({ page, sandbox }) => {
  // The status is true but `data` is empty, so success alone is not enough to show a form. The
  // reply serves once; Try again then gets the usual answer.
  const body = { status: true, coAppCount: 2, data: {} };
  await sandbox.reply({ path: 'lead/get_lenders_user_info', body, times: 1 });
  await open(page, pnb, 'step2');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Save & Continue')).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(button(page, 'Save & Continue')).toBeVisible();
});

test('Punjab Housing: whoever has no co-applicants, or fewer than the lender counts, signs all the same', async ({
  page,
  sandbox,
}) => {
  const { data } = pnbQuestions();
  // Swaps the co-applicants in the demo questions and leaves the rest. `coAppCount` stays 2
  // whatever the list holds, so the form has to go by the list: one entry, then none.
  const listed = (co_applicant: object[]) =>
    sandbox.reply({
      path: 'lead/get_lenders_user_info',
      body: { status: true, coAppCount: 2, data: { ...data, co_applicant } },
    });
  await listed([{ co_applicant_page_1: [{ name: 'coappNote', placeholder: 'Note', type: 'text' }] }]);
  await open(page, pnb, 'step2');
  await fill(page, { Note: 'Abroad' });
  await onward(page);
  await expect.poll(async () => (await sandbox.received(save))[0]?.body.coappList).toEqual([{ coappNote: 'Abroad' }]);

  await listed([]);
  // The empty list takes effect with the reload, which asks for the questions again. Page 3 then
  // leads straight to signing, with an empty `coappList`.
  await page.reload();
  await button(page, 'page 3').click();
  await uploadPhoto(page);
  await button(page, 'Proceed to Esign').click();
  await expect(button(page, 'APPLICANT E-SIGN')).toBeEnabled();
  expect((await sandbox.received(save)).at(-1)?.body).toMatchObject({ coappList: [], step: 'step3' });
});
