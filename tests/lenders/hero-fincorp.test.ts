/*
 * Walks one lender's three-step loan form in a browser, against a sandbox server that records what
 * the app sends and gives scripted answers. Employment comes first, then the bank account, then
 * the choice of an offer or a visit to the bank's page. Tests that begin at the third step mostly
 * come in through openOffers with a saved record, and check the newest save or the whole list of
 * them. A scripted reply has to be set before the action that asks for it, and a visible change
 * has to be awaited before the saves are read, since reading them doesn't wait.
 */
import { bodiesTo, button, choice, expect, field, type Page, type Sandbox, test } from '../app';
import { asPhone } from '../phone';
import { application, fill, later, open } from './form';

const save = 'lead/save_lender_specific_details';
const hero = application(594, 'Hero FinCorp');

const work = {
  'Customer Segment *': 'Existing Customer',
  'Employment Type *': 'Salaried',
  'Tenure *': '24',
  'Company *': 'Infosys',
  'Occupation *': 'Private Sector',
  'Residence Type *': 'Rented',
  'Total Work Experience In Years *': '12',
  'Total Work Experience In Months *': '3',
  'Years In Current Job/Business *': '5',
  'Months In Current Job/Business *': '6',
};
const account = {
  'No. Of Dependent *': '2',
  'Organization Type *': 'Private Limited',
  'Marital Status *': 'Married',
  'Current Residence Stability In Years *': '4',
  'Whatsapp Mobile No. *': '9822155846',
  'Bank A/C Type *': 'Salary',
  'IFSC Code *': 'sbin0001234',
  'Bank Account Number *': '30211998877',
};

const more = 'Do you want to get highest loan amount?';
const aggregator = 'Account Aggregator';
const netBanking = 'Net Banking / Upload 6 Months Bank Statement';
const offer = (page: Page) => page.locator('.loan-offer');
/**
 * Takes the newest save received so far and doesn't wait for one to come. A caller first awaits
 * something on the page that follows the save, or it may read the one before. With no save yet the
 * result is undefined.
 */
const sent = async (sandbox: Sandbox) => (await sandbox.received(save)).at(-1)?.body;

/** What the lender knows of a customer who earns well. */
const record = {
  employment_type: 'Salaried',
  net_monthly_income: '85000',
  bre2CallbackDetails: { prime_customer: '1' },
};
/**
 * What is passed as saved replaces the default record as a whole, so a test that needs one more
 * value spreads record into its own object first.
 */
const openOffers = (page: Page, saved: object = record) =>
  open(page, hero, 'step3', 1, { lead_spf_detail_id: 31001, lender_spf_details: saved });

/**
 * The parameters bear the lender's field names, so they go into the offer by shorthand. Instalment
 * and rates are the same in every offer made here; tenure and largest amount alone tell two of
 * them apart.
 */
const given = (Tenure: number, Max_Loan_Amount: number) => ({
  Tenure,
  Max_Loan_Amount,
  Estimated_EMI: 9100,
  Flat_Rate: 9,
  IRR: 18,
});
const answerOffers = (sandbox: Sandbox, offers: object) =>
  sandbox.reply({ path: 'lead/lender_offers', body: { status: true, data: { offer_details: offers } } });
/**
 * The first amount is not a round one: the page shows 123456 as ₹ 1,23,000, but the offer is
 * submitted with req_loan 123456. Rounding belongs to the display and must not reach the lender.
 */
const BS = [given(12, 123456), given(24, 300000)];

test('Hero FinCorp: employer and bank account are told, and one of the offers is taken', async ({ page, sandbox }) => {
  // Triples the time limit, as this test goes through all three steps, leaves the form twice and
  // comes back to it.
  test.slow();
  await open(page, hero, 'step1', 1);
  await fill(page, work);
  // The typed name has nothing of the company found before.
  await field(page, 'Company *').click();
  await page.getByRole('searchbox').fill('Shree Traders');
  await button(page, 'Set this').click();
  await expect(field(page, 'Company *')).toHaveValue('Shree Traders');
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  // A form left for later is saved under the step it was left at. Save & Continue sends the step
  // that comes next instead, which is why the save after it says step2.
  expect(await sent(sandbox)).toMatchObject({ step: 'step1', lender_name: 'hfcl_pl' });
  await page.goto('/lead-lender-specific-form-steps');
  await button(page, 'Save & Continue').click();
  const employment = {
    customer_segment: 'Existing Customer',
    employment_type: 'Salaried',
    tenure: '24',
    company_name: 'Shree Traders',
    company_id: '',
    company_category: '',
    ompl_additional6: 'N',
    occupation: 'Private Sector',
    residence_type: 'Rented',
    total_work_exp_in_years: '12',
    total_work_exp_in_months: '3',
    years_in_current_job: '5',
    months_in_current_job: '6',
  };
  await expect(field(page, 'MICR Code *')).toBeVisible();
  // Compared with toEqual, so a key too many fails as well: this save must carry no isNewLead. The
  // company's id and category have to be empty, because the typed name replaced a company that had
  // them from the search.
  expect(await sent(sandbox)).toEqual({
    lead_id: 4992,
    lender_id: 594,
    lead_application_id: 8921,
    lender_name: 'hfcl_pl',
    step: 'step2',
    lead_spf_detail_id: 31001,
    lender_spf_details: employment,
  });

  await fill(page, account);
  // The code was typed as sbin0001234, so the form itself has put it in capitals. The MICR code
  // below isn't among the typed answers at all and can only have been filled in by the form.
  await expect(field(page, 'IFSC Code *')).toHaveValue('SBIN0001234');
  await expect(field(page, 'MICR Code *')).toHaveValue('411002002');
  // A code that nobody knows leaves what is there, to be mended by hand.
  await field(page, 'Branch *').fill('Pune Camp');
  // Set before the next code is typed, because typing it starts the lookup. The branch was changed
  // by hand just before, so a failed lookup that cleared or refilled it would be noticed.
  await sandbox.reply({ method: 'GET', path: 'company/lender_ifsc', body: { status: false, message: 'Unknown code' } });
  await field(page, 'IFSC Code *').fill('SBIN0009999');
  await expect(page.getByText('Unknown code')).toBeVisible();
  await expect(field(page, 'Branch *')).toHaveValue('Pune Camp');
  await fill(page, { 'Net Monthly Income *': '85000' });
  await button(page, 'Proceed').click();

  await expect(offer(page)).toContainText('₹ 3,40,000');
  const { lender_spf_details, ...ids } = await sent(sandbox);
  expect(ids).toMatchObject({ step: 'step3', isNewLead: true, user_id: expect.anything() });
  // The save of the second step repeats the answers of the first, so the lender's record stays
  // whole. The account type chosen as Salary goes out as the number 3.
  expect(lender_spf_details).toMatchObject({ ...employment, bank_acc_type: 3, branch: 'Pune Camp' });

  // Less of a prime offer; another tenure brings all of it again.
  await field(page, 'Prime').check();
  await expect(offer(page)).toContainText('₹ 10,20,000');
  await choice(page, 'Tenure').selectOption('60 Months');
  await expect(offer(page)).toContainText('₹ 15,30,000');
  const instalment = await offer(page).locator('.loan-offer-emi').textContent();
  // The Home key puts a slider at its lowest value, here ₹ 5,00,000 of at most ₹ 15,30,000. The
  // instalment shown is expected to stay as it was for the full amount.
  await page.getByRole('slider').press('Home');
  await expect(offer(page)).toContainText('₹ 5,00,000');
  await expect(offer(page).locator('.loan-offer-emi')).toHaveText(instalment ?? '');

  // Left for later, the choice is there again.
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  const draft = await sent(sandbox);
  expect(draft).toMatchObject({ step: 'step3', isNewLead: false, lead_spf_detail_id: 31001 });
  // The list of applications gets its own answer, so that the draft can be opened from there. Both
  // the list and the form are reached after a full page load, so the choice can't come from the
  // memory of the page that was left.
  const waiting = { ...hero, app_off_status: 'online', lender_form_page_status_flag: 4 };
  const path = 'lead/product/getLeadAppData/4992';
  await sandbox.reply({ method: 'GET', path, body: { status: true, data: [waiting] }, times: 0 });
  await page.goto('/lender-specific-info');
  await button(page, 'Hero FinCorp').click();
  await expect(field(page, 'Prime')).toBeChecked();
  await expect(offer(page)).toContainText('₹ 5,00,000');

  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('Application ID: HFC8921');
  // The amount asked for and the largest one are kept apart: req_loan is the slider's 500000,
  // max_loan_amount still the offer's 1530000. The instalment is only required to be a number.
  const chosen = {
    program_name: 'Salaried Prime',
    offer_type: 'PRIME',
    req_loan: 500000,
    req_tenure: 60,
    req_irr: 16,
    flat_rate: 8,
    emi_amount: expect.any(Number),
    max_loan_amount: 1530000,
  };
  expect(await sent(sandbox)).toMatchObject({
    isNewLead: false,
    lender_spf_details: { offerDetails: chosen, ecres: false, api_current_status: '', rbpResponse: /^{"BS":/ },
  });
  // The whole list is compared, so the offer must be submitted exactly once, and after the save
  // that the expectation above has read.
  expect(await bodiesTo(sandbox, 'lead/submit_lender_offer')).toEqual([
    { lead_id: 4992, lead_application_id: 8921, lender_name: 'hfcl_pl', offerDetails: chosen },
  ]);
});

const byBank = { [more]: true, [aggregator]: true };
/**
 * Each row names what is refused, the step to open, the request that gets the refusal, the answers
 * to fill in and the button to press. The button may be left out and is then Proceed. An empty
 * object means that the step is sent as it opens.
 */
const refusals: [what: string, step: string, path: string, answers: object, proceed?: string][] = [
  ['the employer', 'step1', save, work, 'Save & Continue'],
  ['the bank account', 'step2', save, { ...account, 'Net Monthly Income *': '85000' }],
  ['the choice of an offer', 'step3', save, {}],
  ['the offer', 'step3', 'lead/submit_lender_offer', {}],
  ['the way by the bank', 'step3', save, byBank],
];

// One test is made for each row while the file loads. The first column goes into the title and has
// to differ between rows, as Playwright doesn't accept two tests of the same title in a file.
for (const [what, step, path, answers, proceed = 'Proceed'] of refusals)
  test(`Hero FinCorp refuses ${what}: it says so in the place of the step`, async ({ page, sandbox }) => {
    // The offers are asked for as the third step opens, so their answer has to be ready before.
    // Waiting for the amount below makes sure that Proceed is pressed with an offer in hand.
    if (step === 'step3') await answerOffers(sandbox, { BS });
    await open(page, hero, step, 1, { lender_spf_details: record });
    if (step === 'step3') await expect(offer(page)).toContainText('₹ 1,23,000');
    if (Object.keys(answers).length) await fill(page, answers as Record<string, string>);
    await sandbox.reply({ path, body: { status: false, message: 'Not this one' } });
    await button(page, proceed).click();
    await expect(page.getByRole('heading', { name: 'Not this one' })).toBeFocused();
  });

test('Hero FinCorp: without offers there is still the way by the bank', async ({ page, sandbox }) => {
  await sandbox.reply({ path: 'lead/lender_offers', body: { status: false, message: 'Not now' } });
  await openOffers(page);
  await expect(page.getByText('The lender’s offers could not be loaded.')).toBeVisible();
  // Without an offer there is nothing to proceed with until the customer chooses the way by the
  // bank. The save then holds '{}' in rbpResponse, where the offers would otherwise stand.
  await expect(button(page, 'Proceed')).toBeDisabled();
  await fill(page, byBank);
  await button(page, 'Proceed').click();
  await page.waitForURL(/visit-Bank/);
  expect((await sent(sandbox)).lender_spf_details).toMatchObject({ is_aa_or_nppl: 'AA', rbpResponse: '{}' });
});

test('Hero FinCorp: left before any offer has come, the form keeps the one chosen earlier, and what is still to be told', async ({
  page,
  sandbox,
}) => {
  const offerDetails = { offer_type: 'BS', req_tenure: 24, req_loan: 150000 };
  // The request for offers is dropped, so the form has none to choose from when it is left. It
  // must then send the earlier offerDetails and ecres back unchanged instead of saving over them
  // with nothing.
  await sandbox.reply({ path: 'lead/lender_offers', drop: true });
  await openOffers(page, { ...record, offerDetails, ecres: true });
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  expect((await sent(sandbox)).lender_spf_details).toMatchObject({ offerDetails, ecres: true });
});

test('Hero FinCorp: an offer goes out for whom it was chosen, whoever is in hand by then', async ({
  page,
  sandbox,
}) => {
  await answerOffers(sandbox, { BS });
  const online = { app_off_status: 'online', lender_form_page_status_flag: 4 };
  // Both applications belong to the same lead and differ in id: 8921 for the first, 8922 for the
  // second. The submitted offer is later told by this number.
  const data = [hero, { ...application(595, 'InCred'), id: 8922 }].map(one => ({ ...one, ...online }));
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', body: { status: true, data }, times: 0 });
  const saved = { step: 'step3', lead_spf_detail_id: 31001, lender_spf_details: record };
  await sandbox.reply({ path: 'lead/get_lender_specific_details', body: { status: true, data: saved } });
  await openOffers(page);
  await page.goto('/lender-specific-info');
  await button(page, 'Hero FinCorp').click();
  await expect(offer(page)).toBeVisible();
  // The save takes two seconds, which leaves time to go back and open the other application before
  // the offer itself is submitted. Without the delay the submission could be over before the
  // change.
  await sandbox.reply({ path: save, body: { status: true }, delay: 2000 });
  await button(page, 'Proceed').click();
  await page.goBack();
  await button(page, 'InCred').click();
  await expect(page.getByRole('heading', { name: 'OTP Verification' })).toBeVisible();
  // Polled, because the offer goes out only when the delayed save has been answered, and by then
  // the page shows another form. The missing dialog is checked after this, since before it there
  // would be nothing to show yet.
  await expect.poll(() => sandbox.received('lead/submit_lender_offer')).toHaveLength(1);
  const [submitted] = await sandbox.received('lead/submit_lender_offer');
  expect(submitted?.body).toMatchObject({ lead_application_id: 8921, offerDetails: { req_loan: 123456 } });
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('Hero FinCorp: the customer shows his bank account, and comes back by the address or a step back', async ({
  page,
  sandbox,
}) => {
  // The lender offers this customer nothing else.
  await answerOffers(sandbox, { BS: [] });
  await openOffers(page, { ...record, bre2CallbackDetails: { bs_scorecard_decision: 'REJECT' } });
  await expect(field(page, more)).toBeChecked();
  await expect(field(page, more)).toBeDisabled();
  await expect(button(page, 'Proceed')).toBeDisabled();
  await field(page, netBanking).check();
  await button(page, 'Proceed').click();
  await page.waitForURL(/visit-Bank/);
  const own = `${sandbox.url}/lead-lender-specific-form-steps`;
  // The lender gets the address to send the customer back to, with ecres=success as the mark of a
  // finished visit. The record itself still says ecres: false until he returns with that mark.
  expect(await sent(sandbox)).toMatchObject({
    isNewLead: true,
    redirectionUrl: `${own}?ecres=success`,
    lender_spf_details: { is_aa_or_nppl: 'NPPL', ecres: false },
  });

  // Nothing has happened on the bank's page: the offers are asked for, and the lender hears nothing.
  await button(page, 'Close').click();
  await expect(offer(page)).toContainText('₹ 3,40,000');
  expect(await sandbox.received(save)).toHaveLength(1);

  await field(page, more).check();
  await expect(field(page, netBanking)).toBeChecked();
  await button(page, 'Proceed').click();
  await button(page, 'Finish').click();
  await expect(field(page, 'Income')).toBeVisible();
  await expect(field(page, more)).not.toBeChecked();
  // The mark is gone from the address once the return is taken up. Were it left there, the reload
  // below could count as another return.
  await expect(page).toHaveURL(own);
  const { redirectionUrl, ...taken } = await sent(sandbox);
  expect(redirectionUrl).toBeUndefined();
  expect(taken).toMatchObject({ isNewLead: true, lender_spf_details: { ecres: true, is_aa_or_nppl: 'NPPL' } });
  // Two departures and one return make three saves; the visit that was closed added none.
  expect(await sandbox.received(save)).toHaveLength(3);

  // The lender is told once.
  await page.reload();
  await expect(field(page, 'Income')).toBeVisible();
  expect(await sandbox.received(save)).toHaveLength(3);
});

test('Hero FinCorp on a phone: the bank’s page lies over the app until it ends, or is closed', async ({
  page,
  sandbox,
}) => {
  const phone = await asPhone(page);
  const news = (url: string) => phone.tell('InAppBrowser', 'browserPageNavigationCompleted', { url });
  const closes = async () => (await phone.calls('InAppBrowser', 'close')).length;
  const visit = async (way: string) => {
    await field(page, more).check();
    await field(page, way).check();
    await button(page, 'Proceed').click();
  };
  await openOffers(page);
  await visit(netBanking);
  await news('https://bank.example/accounts');
  // An address of the bank's own must leave the browser open. Only the app's address with the
  // mark, told next, closes it.
  expect(await closes()).toBe(0);
  await news(`${sandbox.url}/lead-lender-specific-form-steps?ecres=success`);
  await expect(field(page, 'Income')).toBeVisible();
  expect(await closes()).toBe(1);
  expect((await sandbox.received(save)).map(({ body }) => body.lender_spf_details.ecres)).toEqual([false, true]);

  // The user has closed the page: the aggregator may have told the lender by now, which is asked for its new offers once.
  await page.reload();
  await visit(aggregator);
  await phone.tell('InAppBrowser', 'browserClosed', {});
  await expect(field(page, more)).not.toBeChecked();
  const saves = await bodiesTo(sandbox, save);
  // Two saves belong to the first visit, the departure and the return. The third is the second
  // departure, and the fourth, at index 3, follows the closing of the browser.
  expect(saves).toHaveLength(4);
  expect(saves[3]).toMatchObject({ isNewLead: false, lender_spf_details: { api_current_status: '', ecres: false } });
  // Compared exactly: the request for new offers names a kind of offer but no amount or tenure,
  // since nothing has been chosen.
  expect(saves[3].lender_spf_details.offerDetails).toEqual({ offer_type: 'BS', program_name: 'Bureau Surrogate' });
  expect(saves[3].redirectionUrl).toBeUndefined();
});

test('Hero FinCorp: a return that the lender has not heard of is told again', async ({ page, sandbox }) => {
  await sandbox.reply({ path: save, drop: true });
  await openOffers(page);
  await page.goto('/lead-lender-specific-form-steps?ecres=success');
  await expect(button(page, 'Try again')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(field(page, 'Income')).toBeVisible();
  // The dropped request is in the list too, as the sandbox records it although it gives no reply.
  // Both must say ecres: true, so the return isn't lost with the first attempt.
  expect((await sandbox.received(save)).map(({ body }) => body.lender_spf_details.ecres)).toEqual([true, true]);
});

test('Hero FinCorp: a browser that kept the step asks for the offers again', async ({ page, sandbox }) => {
  // Nothing takes the app's place, as if it had been kept aside meanwhile.
  await page.route(/visit-Bank/, route => route.fulfill({ status: 204 }));
  await openOffers(page);
  await fill(page, byBank);
  // The wait begins before the click and is awaited after it, or a quick request could pass
  // unseen. Status 204 leaves the browser on the page it has.
  const asked = page.waitForRequest(/visit-Bank/);
  await button(page, 'Proceed').click();
  await asked;
  // A pageshow event with persisted set is what a browser sends when it brings back a page from
  // its back/forward cache. The page is not loaded anew then, so this event is the form's only
  // sign of the return.
  await page.evaluate(() => dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })));
  await expect(field(page, more)).not.toBeChecked();
  await expect(field(page, 'Income')).toBeVisible();
  // The aggregator's news are taken up, and its page is not opened again.
  expect((await sandbox.received(save)).map(({ body }) => Boolean(body.redirectionUrl))).toEqual([true, false]);
});
