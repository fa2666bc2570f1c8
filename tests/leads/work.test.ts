/*
 * Drives the pages on which a lead is worked on in a browser: its answers, stages, call backs and
 * dispositions. A test signs in with a prepared lead state or opens a lead from the list, acts as
 * a user would, and compares what the sandbox received with what was entered. Replies are set up
 * just before the step that is to meet them, so the order of those lines matters: set too early, a
 * reply is used up by an earlier read. Much of it concerns saving, where the pages first read the
 * lead and its answers again and stop when these have changed.
 */
import { employee } from '../../sandbox/demo/professional';
import type { LeadFlowData } from '../../src/core/records/lead';
import type { LeadState } from '../../src/core/store/lead';
import { button, choice, expect, field, hold, type Page, signIn, test, tomorrow, unlock } from '../app';
import { card, openLeads } from '../lists';

/**
 * The two statuses are separate fields: leadStatus is 'all' here, while lead_status is the one
 * that goes out as status '30' when the answers are saved.
 */
const lead = { leadId: 4999, leadStatus: 'all', lead_status: '30', product_category_id: 3 } as const;

/**
 * The lead state is handed over at sign-in, before the page is visited, because these pages take
 * the lead from that state and not from their address. What is given in more stands beside
 * leadFlowData and does not merge into it.
 */
async function open(
  page: Page,
  path: string,
  leadFlowData: LeadState['leadFlowData'] = lead,
  more: Partial<LeadState> = {},
) {
  await signIn(page, 'DMA', { lead: { leadFlowData, ...more } });
  await page.goto(path);
}

/**
 * For choices made of buttons: the first click opens the list, the second takes the option. Real
 * select elements are set with selectOption instead.
 */
const pick = async (page: Page, label: string, option: string) => {
  await button(page, label).click();
  await button(page, option).click();
};

/**
 * The page and its dialog both have a button called Continue Later, so the second click is looked
 * for inside the dialog. Waiting for no dialog first matters when a save is tried again: one left
 * from the last try would otherwise be in the way.
 */
const saveForLater = async (page: Page) => {
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Continue Later').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
};

test('work and income: what was begun is finished and saved, and leads to the lenders', async ({ page, sandbox }) => {
  await open(page, '/professional-info', { ...lead, isBureauFetched: true });
  await expect(page.getByLabel('Employment Type *')).toHaveValue('Salaried');
  // Amounts are shown with Indian grouping but are saved as plain numbers: 28,58,400 here is
  // 2858400 in the saved body below.
  await expect(field(page, 'Total EMI Amount')).toHaveValue('28,58,400');
  await button(page, 'CC Outstanding (1) ₹ 42,500').click();
  await expect(page.getByRole('dialog')).toContainText('Axis Bank Credit Card');
  await button(page, 'Close').click();

  await page.getByLabel('Employment Type *').selectOption('Self Employed');
  // The employment type decides which questions there are; the monthly income of a salaried
  // customer goes once the type is changed.
  await expect(field(page, 'Net Monthly Income *')).toHaveCount(0);
  await pick(page, 'Company Type *', 'LLP');
  await page.getByLabel('Industry *').selectOption('Others');
  await field(page, 'Other industry *').fill('Film');
  await field(page, 'Annual Turnover *').fill('15,00,000');
  // One rupee above the turnover of 15,00,000, so this has to be refused. Further down 1500000,
  // exactly the turnover, is accepted: the limit itself is allowed.
  await field(page, 'Net Profit *').fill('1500001');
  await field(page, 'In Business Since (In Months) *').fill('60');
  await field(page, 'GST Number').fill('27aapfu0939f1zv');
  await expect(page.getByText('Net Profit should not be more than Annual Turnover')).toBeVisible();
  // Leaving for later is no way round the checks: a wrong figure holds back this save as well.
  await button(page, 'Continue Later').click();
  await expect(page.getByText('Please fix above errors')).toBeVisible();
  await field(page, 'Net Profit *').fill('1500000');
  await field(page, 'Office Pin Code *').fill('411001');
  // The city is not typed. It follows from the pin code and comes already pressed, which also
  // shows that the lookup is done before Proceed is clicked.
  await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');
  // A record that comes empty takes nothing away.
  await sandbox.reply({ method: 'GET', path: 'lead/lead_user_details', body: { status: true, proinfo: {} } });
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/lenders-list');

  const [saved] = await sandbox.received('lead/update_lead/4999');
  // The whole body is compared, so a field that is added or lost fails here. Turnover and profit
  // go out as numbers, the months in business as the string '60', the GST number in capitals
  // though typed in small letters, and unanswered questions as empty strings. The company name was
  // never typed; it is kept from the first record although the one read before saving was empty.
  expect(saved?.body).toEqual({
    employment_type: 'Self Employed',
    company_type: 'LLP',
    company_name: 'Infosys Limited',
    industry: 'Others',
    other_industry: 'Film',
    company_pincode: '411001',
    annual_turnover: 1500000,
    net_profit: 1500000,
    in_business_since: '60',
    gst_number: '27AAPFU0939F1ZV',
    residence_type: '',
    total_emi_amount: 2858400,
    credit_card_outstanding_amount: 42500,
    co_applicant: '',
    continue_later: false,
    status: '30',
    loginUserId: 101,
  });

  // The record that is read again then has the pin code without its city.
  await button(page, 'Back').click();
  // Three reads are the one on opening, the one before saving and the one after the step back.
  // Without waiting for the third, the check of the city could pass on what was there before the
  // record arrived.
  await expect.poll(async () => (await sandbox.received('lead/lead_user_details/')).length).toBe(3);
  await page.waitForLoadState('networkidle');
  await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');
});

test('no answers are saved over those that could not be read', async ({ page, sandbox }) => {
  // Two failures cover the opening of the page and the first Try again, so only the second Try
  // again brings the record. Until then there is no Continue Later, because a form without its
  // record could overwrite answers with blanks.
  await sandbox.reply({ method: 'GET', path: 'lead/lead_user_details/', status: 500, times: 2 });
  await open(page, '/professional-info');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Continue Later')).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(page.getByText('Our servers are having trouble')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByLabel('Employment Type *')).toHaveValue('Salaried');
});

/**
 * The lead as a colleague has left it: at 70, while the page was opened with 30. The server gives
 * a number here and the page holds a string.
 */
const moved = { method: 'GET', path: 'lead/lead_details/4999', body: { status: true, leads: { lead_status: 70 } } };

for (const [what, path, flow] of [
  ['work and income', '/professional-info', lead],
  ['basic details', '/loan-lead-info-steps', { ...lead, step: 'step2' }],
] as const)
  test(`${what} go over no lead that others have moved on`, async ({ page, sandbox }) => {
    await open(page, path, flow);
    // Waiting for the button lets the page finish its own loading first. The reply set next is
    // then met by the check before the save and not by the opening of the page.
    await expect(button(page, 'Continue Later')).toBeVisible();
    await sandbox.reply(moved);
    await saveForLater(page);
    await expect(page.getByText('This lead has already been moved on.')).toBeVisible();
    await expect(page).toHaveURL('/lead-details');
    // The message alone would not prove it: nothing may have reached the server either.
    expect(await sandbox.received('lead/update_lead/')).toEqual([]);
  });

// The last column is what the second save has to carry. In the first row the 700 typed gives way
// to the 4200000 of the record; in the second the typed 700 stays and goes out beside the company
// name that the record brought.
for (const [path, flow, asked, told] of [
  ['/loan-lead-info-steps', { ...lead, step: 'step2' }, 'Loan Amount *', { loan_amount: 4200000, city: 'New Delhi' }],
  ['/professional-info', lead, 'Total EMI Amount', { total_emi_amount: '700', company_name: 'Infosys Limited' }],
] as const)
  test(`what a customer has told meanwhile is there before it is saved: ${path}`, async ({ page, sandbox }) => {
    // Set before the page opens, so the first read finds no answers and the read before saving
    // finds the full record. That difference is what the page has to notice.
    await sandbox.reply({ method: 'GET', path: 'lead/lead_user_details', body: { status: true, data: {} } });
    await open(page, path, flow);
    await field(page, asked).fill('700');
    await saveForLater(page);
    await expect(page.getByText('These answers have changed. Please look again.')).toBeVisible();
    expect(await sandbox.received('lead/update_lead')).toEqual([]);
    // The first try only showed the new answers. Asking again, now that they have been seen, is
    // what saves them.
    await saveForLater(page);
    await expect(page).toHaveURL('/dashboard/lead');
    expect((await sandbox.received('lead/update_lead'))[0]?.body).toMatchObject(told);
  });

// Three saves are tried. The first arrives with 700000 but its reply is lost, the second stops at
// the failed read before anything is sent, and the third sends 800000. The server has therefore
// received exactly two amounts, and the later change is not mistaken for one already saved.
test('what is changed after a save without a reply is saved, also when the next one fails', async ({
  page,
  sandbox,
}) => {
  await open(page, '/loan-lead-info-steps', { ...lead, step: 'step2' });
  const amount = field(page, 'Loan Amount *');
  await amount.fill('700000');
  // Installed before the first failing save, so that timers started from then on run on the clock
  // the test controls.
  await page.clock.install();
  await sandbox.reply({ path: 'lead/update_lead', lose: true });
  await saveForLater(page);
  await expect(page.getByText(/^No connection/)).toBeVisible();
  await unlock(page);

  await amount.fill('800000');
  await sandbox.reply({ method: 'GET', path: 'lead/lead_user_details', drop: true });
  await saveForLater(page);
  await expect(page.getByText(/^No connection/)).toBeVisible();
  await unlock(page);

  await saveForLater(page);
  await expect(page).toHaveURL('/dashboard/lead');
  const saved = (await sandbox.received('lead/update_lead')).map(({ body }) => body.loan_amount);
  expect(saved).toEqual([700000, 800000]);
});

// Two reads run at once here: the page's own after the step back, and the one that comes before a
// save. The test holds both back to settle their order. The page's read is let go first and shows
// 900, and the save, begun before that was on screen, must still stop.
test('what a customer tells while the page is read again is not saved over', async ({ page, sandbox }) => {
  // Twice, since the record is read once when the page opens and once more before a save.
  const tell = (total_emi_amount: string) => {
    const body = { status: true, proinfo: { ...employee, total_emi_amount } };
    return sandbox.reply({ method: 'GET', path: 'lead/lead_user_details', body, times: 2 });
  };
  await tell('700');
  await open(page, '/professional-info');
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/lenders-list');

  await tell('900');
  const read = await hold(page, /fields_data/);
  const save = await hold(page, /lead_details/);
  await button(page, 'Back').click();
  await saveForLater(page);
  read();
  await expect(field(page, 'Total EMI Amount')).toHaveValue('900');
  save();
  await expect(page.getByText('These answers have changed. Please look again.')).toBeVisible();
  // The one save is that of the first Proceed; the stopped one has added none.
  expect(await sandbox.received('lead/update_lead')).toHaveLength(1);
});

/**
 * A single application ticked in a list. It has no leadId, only the selected ids, and its stage is
 * in leadStatus.
 */
const ticked = { isBulk: true, leadStatus: '50', getLeadAllSelectedIds: [4999], appsToUpdate: [8872] } as const;
/**
 * Without a status the key is dropped when the body becomes JSON, so the application is then
 * listed with no stage of its own.
 */
const standsAt = (status?: string) => ({
  method: 'GET',
  path: 'lead/product/getLeadAppData/4999',
  body: { status: true, data: [{ id: 8872, status }] },
});

// Each row pairs what the page was opened with and what the server says by now. The lead goes from
// 30 to 70 and the application from 50 to 51, and the newer stage is sent. In the last row the
// server names no stage, so the 40 the page came with is kept.
for (const [what, record, now, stage] of [
  ['a lead', { ...lead, getLeadAllSelectedIds: 4999 }, moved, '70'],
  ['an application that was ticked in its list', ticked, standsAt('51'), '51'],
  ['a lead whose lenders may still change', { ...ticked, leadStatus: '40' }, standsAt(), '40'],
] as const)
  test(`a call back leaves ${what} where it stands by now`, async ({ page, sandbox }) => {
    await open(page, '/close-and-disposition-form', { ...record, isClosedStage: '4' } as LeadFlowData);
    await choice(page, 'Select Disposition Reason').selectOption('Customer is busy');
    await field(page, 'Date').fill(tomorrow);
    await field(page, 'Add Comment *').fill('After the holidays');
    // Only now, with the form filled in, does the stage change, so the value sent must come from a
    // read made on Update.
    await sandbox.reply(now);
    await button(page, 'Update').click();
    await expect(page).toHaveURL('/dashboard/lead');
    expect((await sandbox.received('lead/bulkUpdateLeadStatus'))[0]?.body.status).toBe(stage);
  });

// The saved type is shown even though its list of options is missing. Focusing the field asks for
// the list again, and without that the next line would find no Self Employed to select.
test('a list that fails keeps the saved choice, and comes when it is asked for', async ({ page, sandbox }) => {
  await sandbox.reply({ method: 'GET', path: 'user/master_api/EMPLOYMENT_TYPE', status: 500 });
  await open(page, '/professional-info');
  await expect(page.getByLabel('Employment Type *')).toHaveValue('Salaried');
  await page.getByLabel('Employment Type *').focus();
  await page.getByLabel('Employment Type *').selectOption('Self Employed');
  await expect(field(page, 'Annual Turnover *')).toBeVisible();
});

test('of an embedded lead every page leads back into its frame', async ({ page, sandbox }) => {
  const embedded = { ...lead, from: 'corvane' };
  await open(page, '/professional-info', embedded);
  // Something has to follow the lead's id in the address; the plain page of the lead would not
  // match.
  const home = /\/lead-details\/4999\/.+/;
  await button(page, 'Continue Later').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
  await expect(page).toHaveURL(home);
  const [saved] = await sandbox.received('lead/update_lead/4999');
  // Left for later, the form may go out with its monthly income still empty.
  expect(saved?.body).toMatchObject({ continue_later: true, employment_type: 'Salaried', net_monthly_income: '' });
  for (const path of ['/professional-info', '/update-status', '/lead-about', '/view-lead-comments']) {
    await page.goto(path);
    await button(page, 'Back').click();
    await expect(page).toHaveURL(home);
  }
});

// Choosing a stage only opens the form for it and records nothing. After the step back the choice
// is therefore cleared, the stage shown is still the old one and the other stages can be chosen.
test('an application moves on by the form of its next stage, and is where it was after a step back', async ({
  page,
}) => {
  const selectedLender = [{ id: 7001, lender_id: 503, lender_name: 'HDFC Bank', status: '70' }];
  await open(page, '/update-status', { ...lead, applicationStatus: '70' }, { selectedLender });
  await expect(page.getByRole('main')).toContainText('Application Fulfillment');
  await page.getByLabel('Sanctioned').check();
  await expect(page).toHaveURL('/disbursement-details-form');
  await page.goBack();
  await expect(page.getByLabel('Sanctioned')).not.toBeChecked();
  await expect(page.getByRole('main')).toContainText('Application Fulfillment');
  await expect(page.getByLabel('Login')).toBeEnabled();
  await page.getByLabel('Schedule a Call Back').check();
  await expect(page).toHaveURL('/close-and-disposition-form');
});

test('an application is in sight in its new stage once that was recorded, and no step back leads to the last', async ({
  page,
}) => {
  await signIn(page, 'DMA');
  await openLeads(page, 'Login');
  await card(page, 'Anjali Phadke').click();
  // Role names match on any part by default, so exact keeps a short stage name from also finding a
  // longer one that contains it.
  const pill = (stage: string) => page.locator('.lead-application').getByRole('button', { name: stage, exact: true });
  await pill('Login').click();
  await page.getByRole('radio', { name: 'Sanctioned' }).check();
  await field(page, 'Sanctioned Amount').fill('400000');
  await button(page, 'Update').click();
  await pill('Sanctioned').click();
  await page.getByRole('radio', { name: 'Disbursed' }).check();
  await field(page, 'LAN').fill('LAN77');
  // Less than the 400000 sanctioned: with 100000 paid out the application becomes Partially
  // Disbursed and not Disbursed.
  await field(page, 'Disbursement Amount').fill('100000');
  await field(page, 'Disbursement Date').fill('2026-02-03');
  await button(page, 'Update').click();
  await expect(pill('Partially Disbursed')).toBeVisible();

  // No step back leads to a stage that was recorded since.
  await page.goBack();
  await expect(page).toHaveURL('/lead-list');
  await card(page, 'Yusuf Pathan').click();
  await pill('Login').click();
  await page.getByRole('radio', { name: 'Closed' }).check();
  await choice(page, 'Select Disposition').selectOption('Not Interested');
  await choice(page, 'Select Disposition Reason').selectOption('Rate too high');
  await field(page, 'Add Comment *').fill('Went to another lender');
  await button(page, 'Update').click();
  await expect(pill('Closed')).toBeVisible();
});

test('an application that is moved while its user steps back shows its new stage, and once closed no stages', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'DMA');
  await openLeads(page, 'Login');
  await card(page, 'Yusuf Pathan').click();
  await page.locator('.lead-application').getByRole('button', { name: 'Login' }).click();
  // The reply takes a second, which leaves time to step back while the move is still under way.
  const late = { method: 'PUT', path: 'lead/loan_sanctioned', body: { status: true }, delay: 1000 };
  await sandbox.reply(late);
  await page.getByRole('radio', { name: 'Sanctioned' }).check();
  await field(page, 'Sanctioned Amount').fill('2000000');
  await button(page, 'Update').click();
  await page.goBack();
  const stage = page.getByRole('main').locator('.status-pill');
  // These two checks belong in this order. The old stage has to be seen while the reply is out,
  // and the same pill must then change without the page being loaded again.
  await expect(stage).toHaveText('Login');
  await expect(stage).toHaveText('Sanctioned');

  await page.getByRole('radio', { name: 'Closed' }).check();
  await choice(page, 'Select Disposition').selectOption('Not Interested');
  await choice(page, 'Select Disposition Reason').selectOption('Rate too high');
  await field(page, 'Add Comment *').fill('Went to another lender');
  await button(page, 'Update').click();
  await expect(page).toHaveURL('/lead-details');
  // After closing, there must be no stage page ahead in the history either, so going forward stays
  // on the lead.
  await page.goForward();
  await expect(page).toHaveURL('/lead-details');
});

test('a step back to the stages of one application never shows those of another', async ({ page }) => {
  await signIn(page, 'DMA', { lead: { leadFlowData: { leadId: 4987, leadStatus: 'all', via: 'all' } } });
  await page.goto('/lead-details');
  // The combobox narrows the applications to one stage, so the first one left is an application at
  // that stage.
  const openStages = async (stage: string) => {
    await page.getByRole('combobox').selectOption({ label: stage });
    await page.locator('.lead-application').first().getByRole('button', { name: stage }).click();
    await expect(page).toHaveURL('/update-status');
  };
  await openStages('Login');
  // Opened by its address, the lead's page leaves the pages of the last stage behind it.
  await page.goto('/lead-details');
  await openStages('Sanctioned');
  await page.goBack();
  await expect(page).toHaveURL('/lead-details');
  // The first step back leaves the second application's stages. This one would reach the stages of
  // the first application, and has to end on the lead instead.
  await page.goBack();
  await expect(page).toHaveURL('/lead-details');
});

test('a look at the next stages changes nothing of what is shown for the lead', async ({ page }) => {
  await signIn(page, 'DMA');
  for (const [name, stage] of [
    ['Anjali Phadke', 'Login'],
    ['Rekha Ingle', 'Action Pending'],
  ] as const) {
    await page.goto('/dashboard/lead');
    await openListed(page, name);
    await page.locator('.shown').getByRole('button', { name: stage, exact: true }).click();
    await expect(page).toHaveURL('/update-status');
    await button(page, 'Back').click();
    // Either name will do, as the button differs with the lead. It must still lead to the
    // applications, which it would not if the visit to the stages had altered the lead's state.
    await page
      .locator('.shown')
      .getByRole('button', { name: /^(View|Proceed)$/ })
      .click();
    await expect(page.getByRole('heading', { name: 'Applications', level: 1 })).toBeVisible();
  }
});

// With two leads selected there is no single application to move, so the stages and the call back
// are disabled. Back goes to the list, as there is no one lead to return to.
test('several leads can only be closed', async ({ page }) => {
  const bulk: LeadFlowData = { isBulk: true, getLeadAllSelectedIds: [4998, 4997], appsToUpdate: [], leadStatus: '10' };
  await open(page, '/update-status', bulk, { isMarkAsClose: true });
  await expect(page.getByLabel('Schedule a Call Back')).toBeDisabled();
  for (const stage of ['Login', 'Sanctioned', 'Disbursed']) await expect(page.getByLabel(stage)).toBeDisabled();
  await expect(page.getByLabel('Closed')).toBeEnabled();
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/lead-list');
});

test('a disposition alone is enough; what was not entered goes out as nothing', async ({ page, sandbox }) => {
  await open(page, '/add-lead-disposition');
  await expect(button(page, 'Proceed')).toBeDisabled();
  await page.getByLabel('Not Reachable').check();
  await sandbox.reply({ path: 'lead/loan/add_activity', lose: true });
  await button(page, 'Proceed').click();
  // A disposition that is sent twice is there twice.
  await expect(page.getByText('It may have been saved. Please look before you try again.')).toBeVisible();
  // The disposition is not ticked again after the reload, yet Proceed works: the choice outlives
  // the page.
  await page.reload();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/lead-details');
  const [added] = await sandbox.received('lead/loan/add_activity');
  // Date, time and comments must be null. An empty string, or a key left out, would fail this
  // comparison.
  expect(added?.body).toEqual({ disposition: 'Not Reachable', lead_id: 4999, date: null, time: null, comments: null });
});

/**
 * Reaches a lead through the menu and search, without loading the app anew, so state left by an
 * earlier lead is still in memory. The heading is awaited so that the next click meets the new
 * lead.
 */
async function openListed(page: Page, name: string) {
  await button(page, 'Leads').click();
  await page.getByRole('button', { name: 'All Leads' }).click();
  await page.getByRole('searchbox').fill(name);
  await button(page, name).click();
  await expect(page.getByRole('heading', { name })).toBeVisible();
}

test('three leads in a row: no answer of one is shown or saved with another', async ({ page, sandbox }) => {
  await signIn(page, 'BM');
  await page.goto('/dashboard/home');
  await openListed(page, 'Kavita Sawant');
  await button(page, 'Proceed').click();
  // Typed but never saved; the third lead must show this field empty.
  await field(page, 'Net Monthly Income *').fill('99999');
  await button(page, 'Back').click();

  // The second lead's answers come when the third lead is open.
  const late = { status: true, data: { id: 4972 }, proinfo: { company_name: 'Late Limited' } };
  await sandbox.reply({ method: 'GET', path: 'lead/lead_user_details/4972', body: late, delay: 5000, times: 0 });
  await openListed(page, 'Nandini Rao');
  await button(page, 'Proceed').click();
  // Listening starts before the second lead is left, so the late reply can't slip by unnoticed. It
  // is awaited only once the third lead's form is filled, since the checks after it mean something
  // only when the late answers have arrived.
  const arrived = page.waitForResponse(/lead_user_details\/4972/);
  await button(page, 'Back').click();

  await openListed(page, 'Abdul Rehman');
  await button(page, 'Proceed').click();
  await expect(page.getByLabel('Employment Type *')).toHaveValue('Salaried');
  await arrived;
  await expect(field(page, 'Company Name *')).toHaveValue('Infosys Limited');
  await expect(field(page, 'Net Monthly Income *')).toHaveValue('');
  await button(page, 'Continue Later').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
  await expect(page).toHaveURL('/dashboard/lead');
  const saved = await sandbox.received('lead/update_lead/');
  // One save in all, to the third lead's own address, with neither the company of the second lead
  // nor the income typed for the first.
  expect(saved.map(({ path, body }) => [path, body.company_name, body.net_monthly_income])).toEqual([
    ['lead/update_lead/4971', 'Infosys Limited', ''],
  ]);
});
