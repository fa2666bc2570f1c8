/*
 * Covers the choice of lenders for a lead and what happens when one of its applications is opened.
 * Lenders are ticked on a list, added, removed and settled on; later tests open, close or resume
 * applications from the list that follows. Most replies come from the sandbox as it is, and a test
 * overrides single ones to bring about refusals, lost connections or other states of a lead. What
 * was sent counts as much as what is shown, so many checks end with the requests received, or with
 * none.
 */
import { lendersFor } from '../../sandbox/demo/lenders';
import type { LeadFlowData } from '../../src/core/records/lead';
import { button, choice, enterOtp, expect, type Page, signIn, test } from '../app';

const personal = { product_category_id: 1, selectedProductData: { product_category_id: 1 } };

/** Sachin Gokhale, whose report is there, and Shalini Deshmukh, whose lenders are chosen. */
const checked = {
  leadId: 4998,
  leadMobile: '9822108332',
  lead_status: '30',
  leadStatus: '30',
  ...personal,
} satisfies LeadFlowData;
/**
 * Takes `leadStatus` '30' over from `checked`; tests that need another one set it when they open
 * the page.
 */
const chosen = { ...checked, leadId: 4996, leadMobile: '9822124170', lead_status: '70' };

/**
 * The lead goes in with the sign-in, before the address is opened, because these pages work on the
 * lead in hand.
 */
const open = async (page: Page, leadFlowData: LeadFlowData, path: string) => {
  await signIn(page, 'DMA', { lead: { leadFlowData } });
  await page.goto(path);
};

/** How many are ticked, or taken, of the screen that shows. */
const count = (page: Page) => page.getByRole('contentinfo').getByRole('status');

/**
 * Taken from the sandbox's own list for this category, so the counts below follow when lenders are
 * added to it.
 */
const offered = lendersFor(personal.product_category_id).map(({ name }) => name);

/**
 * The sentence holds the number, so finding it also proves how many lenders are on offer.
 */
const offer = (page: Page, many: number) => page.getByText(`Choose from the ${many} lenders given below`);

const card = (page: Page, lender: string) => page.getByRole('listitem').filter({ hasText: lender });

test('lenders are ticked, taken back and added, until Proceed settles on them', async ({ page, sandbox }) => {
  await page.clock.install();
  await open(page, checked, '/lenders-list');
  await expect(offer(page, offered.length)).toBeVisible();
  // With nothing ticked there is nothing to go on with.
  await expect(button(page, 'Proceed')).toBeDisabled();
  await card(page, 'HDFC Bank').click();
  const search = page.getByRole('searchbox');
  await search.fill('bank');
  // Lets the time pass after which the search takes effect; without it the list might still be the
  // unfiltered one.
  await page.clock.runFor(600);
  // Counted the same way as the search works, ignoring case, so 'bank' also finds 'HDFC Bank'.
  await expect(offer(page, offered.filter(name => /bank/i.test(name)).length)).toBeVisible();
  await card(page, 'ICICI Bank').click();
  await card(page, 'Axis Bank').click();
  await search.fill('ba');
  await page.clock.runFor(600);
  // All three ticks count, whether or not the search for 'ba' still shows their cards.
  await expect(count(page)).toHaveText('3 Selected');
  // What was ticked is there after a reload, too.
  await page.clock.runFor(1000);
  await page.reload();
  await expect(count(page)).toHaveText('3 Selected');
  await button(page, 'Proceed').click();

  await expect(page).toHaveURL('/selected-lender-list');
  // The last part of the path tells the two calls apart: `true` adds the ticked lenders, `false`
  // settles on those taken.
  const [added] = await sandbox.received('lead/product/add_lead_application/4998/true');
  // An array in `toMatchObject` must have the same length, so exactly these three went out, in the
  // order of their ticks.
  expect(added?.body.lenders).toMatchObject([
    { id: 503, name: 'HDFC Bank', checked: true, is_insert: 'true' },
    { id: 3001, name: 'ICICI Bank' },
    { id: 3002, name: 'Axis Bank' },
  ]);
  // The button on the card only asks; the one in the dialog removes.
  await card(page, 'Axis Bank').getByRole('button', { name: 'Remove' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).click();
  await expect(count(page)).toHaveText('2 Selected');
  const [removed] = await sandbox.received('lead/product/remove_lead_application/4998');
  expect(removed?.body).toEqual({ lenders: [{ id: 3002, name: 'Axis Bank' }] });

  await page.clock.runFor(6000);
  await button(page, 'Add More Lenders').click();
  // HDFC Bank and ICICI Bank are taken and therefore no longer offered, whereas Axis Bank is back
  // on the list. That makes two fewer.
  await expect(offer(page, offered.length - 2)).toBeVisible();
  // The ticks of the first round are gone. Had they stayed, Proceed would add the same lenders
  // again.
  await expect(count(page)).toHaveText('0 Selected');
  await card(page, 'Fibe').click();
  await button(page, 'Proceed').click();
  // Two were left after the removal, and Fibe makes three.
  await expect(count(page)).toHaveText('3 Selected');
  await page.clock.runFor(6000);
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/lender-specific-info');
  const [settled] = await sandbox.received('lead/product/add_lead_application/4998/false');
  expect(settled?.body.lenders.map((lender: { lender_name: string }) => lender.lender_name)).toEqual([
    'HDFC Bank',
    'ICICI Bank',
    'Fibe',
  ]);

  // Nobody comes back to choose others.
  await page.goBack();
  await expect(page).toHaveURL('/lead-details');
});

test('a lender that was ticked as text is unticked as a number', async ({ page }) => {
  // The id is stored as the text '503' while the list has the number 503. If the two weren't taken
  // as equal, the click would add a second tick instead of taking the first away.
  await signIn(page, 'DMA', { lead: { leadFlowData: checked, activeLender: [{ id: '503', name: 'HDFC Bank' }] } });
  await page.goto('/lenders-list');
  await expect(count(page)).toHaveText('1 Selected');
  await card(page, 'HDFC Bank').click();
  await expect(count(page)).toHaveText('0 Selected');
});

test('whoever steps back while his lenders are settled is led past the pages before them', async ({
  page,
  sandbox,
}) => {
  await open(page, checked, '/lenders-list');
  await card(page, 'HDFC Bank').click();
  await button(page, 'Proceed').click();
  await expect(count(page)).toHaveText('1 Selected');
  // The delay keeps the request under way long enough for the step back to happen before its
  // answer.
  await sandbox.reply({ path: 'lead/product/add_lead_application/4998/false', body: { status: true }, delay: 1000 });
  await button(page, 'Proceed').click();
  await page.goBack();
  // First the step back works as usual; once the lenders are settled, the page moves on by itself.
  // Both addresses have to be seen in this order.
  await expect(page).toHaveURL('/lenders-list');
  await expect(page).toHaveURL('/lead-details');
});

test('lenders stay as they are where others have moved the lead on', async ({ page, sandbox }) => {
  await open(page, chosen, '/selected-lender-list');
  await card(page, 'HDFC Bank').getByRole('button', { name: 'Remove' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText('This lead has already been moved on.')).toBeVisible();
  await expect(page).toHaveURL('/lead-details');
  // The lead's state is looked at before anything is sent, so no removal reaches the server.
  expect(await sandbox.received('lead/product/remove_lead_application')).toEqual([]);
});

test('nobody settles on lenders as they were before one was added', async ({ page, sandbox }) => {
  // Lets the lead pass as one whose lenders can still be changed. The same lead is refused in the
  // test above, where the sandbox's own answer is used.
  const leads = { lead_status: '40' };
  await sandbox.reply({ method: 'GET', path: 'lead/lead_details/4996', body: { status: true, leads }, times: 0 });
  await open(page, chosen, '/selected-lender-list');
  await expect(count(page)).toHaveText('3 Selected');
  await button(page, 'Add More Lenders').click();
  await card(page, 'Fibe').click();
  // Fibe is added, but reading the applications afterwards fails. The page must offer a retry
  // rather than the three it knew.
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', status: 500, body: {} });
  await button(page, 'Proceed').click();
  await button(page, 'Try again').click();
  // Three from before and Fibe.
  await expect(count(page)).toHaveText('4 Selected');
});

test('a list that fails can be asked for again, and a link without an address is not shared', async ({
  page,
  sandbox,
}) => {
  await sandbox.reply({ method: 'GET', path: 'lead/rule_engine/4998', status: 500, body: {} });
  // The answer claims success but has no address in it, so there is nothing to hand on.
  await sandbox.reply({ method: 'GET', path: 'user/get_url', body: { status: true } });
  await open(page, checked, '/lenders-list');
  await button(page, 'Retry').click();
  await expect(card(page, 'HDFC Bank')).toBeVisible();
  await button(page, 'Share').click();
  await expect(page.getByText('There is no link to share. Please try again.')).toBeVisible();
});

test('an application opens what it waits for, unless its lender won’t have it', async ({ page, sandbox }) => {
  await page.clock.install();
  await open(page, { ...chosen, leadStatus: '70' }, '/lender-specific-info');
  // HDFC Bank's form waits for the customer.
  const asked = async () => (await sandbox.received('lead/check_lender_')).length;
  await sandbox.reply({ path: 'lead/check_lender_blacklist', body: { status: true, data: { isBlacklisted: true } } });
  await card(page, 'HDFC Bank').click();
  await expect(page.getByText('User is Blacklisted from the lender.')).toBeVisible();
  // After the blacklist has decided, the pin code isn't asked about.
  expect(await asked()).toBe(1);
  await button(page, 'Continue').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // The refusal is the number 0 here; the forms get it as the text '0'.
  const notServed = { status: true, isAllowed: 0, message: 'This pin code is not served' };
  await sandbox.reply({ path: 'lead/check_lender_pincode_allowed', body: notServed });
  await card(page, 'HDFC Bank').click();
  await expect(page.getByText('This pin code is not served')).toBeVisible();
  await button(page, 'Continue').click();
  await expect(page).toHaveURL('/lender-specific-info');

  // Checks that fail are no objection.
  await sandbox.reply({ path: 'lead/check_lender_', status: 500, body: {}, times: 2 });
  await card(page, 'HDFC Bank').click();
  await expect(page.getByText('Please wait till customer completes the journey.')).toBeVisible();
  await page.goBack();
  // This bank has no form here; its card leads to a page with a link to its own site.
  await card(page, 'IDFC FIRST Bank').click();
  await expect(page).toHaveURL('/bank-visit-site');
  await expect(page.getByRole('link', { name: 'Visit Site' })).toHaveAttribute('href', /IDFC/);
});

test('several applications are closed at once, also where a lender has blacklisted the customer', async ({
  page,
  sandbox,
}) => {
  // Would stop a single application from opening. Closing several must not depend on it.
  await sandbox.reply({ path: 'lead/check_lender_blacklist', body: { data: { isBlacklisted: true } }, times: 0 });
  // Ganesh Shinde's five applications: one is paid out in part, one closed.
  await open(page, { ...chosen, leadId: 4987, leadStatus: 'all' }, '/lender-specific-info');
  await button(page, 'Bulk Status Update').click();
  await card(page, 'Tata Capital').click();
  await button(page, 'Mark as Closed').click();
  await button(page, 'Back').click();
  await button(page, 'Bulk Status Update').click();
  await card(page, 'Tata Capital').click();
  // Going back has dropped the earlier tick. If it had been kept, the second click would have
  // taken it away and the count would be 0.
  await expect(count(page)).toHaveText('1 Selected');
  await page.getByRole('combobox').selectOption('Offline');
  // Changing the filter clears the ticks, so nothing stays chosen that is out of sight.
  await expect(count(page)).toHaveText('0 Selected');
  await page.getByRole('combobox').selectOption('Select');
  await page.getByLabel('Select All').check();
  // Five applications less the one paid out in part and the closed one.
  await expect(count(page)).toHaveText('3 Selected');
  await expect(page.getByRole('checkbox', { name: 'Piramal Finance' })).not.toBeChecked();
  // Ticking cards in this mode asks neither of the two checks.
  expect(await sandbox.received('lead/check_lender_')).toEqual([]);
  await button(page, 'Mark as Closed').click();

  // For several applications at once these stages can't be reported.
  for (const stage of ['Login', 'Sanctioned', 'Disbursed'])
    await expect(page.getByRole('radio', { name: stage })).toBeDisabled();
  await page.getByRole('radio', { name: 'Closed' }).check();
  await choice(page, 'Select Disposition').selectOption('Not Interested');
  await choice(page, 'Select Disposition Reason').selectOption('Rate too high');
  await page.getByLabel('Add Comment *').fill('Stays with his bank');
  await button(page, 'Update').click();
  await expect(page).toHaveURL('/lender-specific-info');
  const [closed] = await sandbox.received('lead/lender_call_back/4987');
  // A single request carries the ids of all three.
  expect(closed?.body).toMatchObject({ lender_id: [3001, 3004, 580], status: '53', disposition_id: '1' });
  await expect(card(page, 'Tata Capital')).toContainText('Closed');
  // The application that could not be ticked keeps its stage.
  await expect(card(page, 'Clix Capital')).toContainText('Partially Disbursed');
});

test('a saved form that can’t be read is not opened over', async ({ page, sandbox }) => {
  await page.clock.install();
  const application = { id: 9, lead_id: 4996, lender_id: 580, lender_name: 'Tata Capital', app_off_status: 'online' };
  const data = [{ ...application, lender_form_page_status_flag: 4, product_category_id: 1 }];
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', body: { status: true, data }, times: 0 });
  // The connection breaks while the saved form is read. Opening an empty form now could lose what
  // the customer had entered.
  await sandbox.reply({ path: 'lead/get_lender_specific_details', drop: true });
  await open(page, chosen, '/lender-specific-info');
  await card(page, 'Tata Capital').click();
  // Waits for the request itself, so the checks after it can't pass before the read was tried.
  await expect.poll(() => sandbox.received('lead/get_lender_specific_details')).toHaveLength(1);
  await expect(page.getByText('No connection.')).toBeVisible();
  await expect(page).toHaveURL('/lender-specific-info');
  await page.clock.runFor(1000);
  await card(page, 'Tata Capital').click();
  await expect(page).toHaveURL('/lead-lender-specific-form-steps');
  // Skips the lost request and looks at the second, which must ask for the same application by all
  // three ids.
  const [, resumed] = await sandbox.received('lead/get_lender_specific_details');
  expect(resumed?.body).toEqual({ lead_id: 4996, lead_application_id: 9, lender_id: 580 });
});

test('a code that was right is not asked for again where the form after it can’t be read', async ({
  page,
  sandbox,
}) => {
  const application = { id: 9, lead_id: 4996, lender_name: 'Fibe', app_off_status: 'online' };
  // An application in this state asks for a code before its form.
  const data = [{ ...application, lender_form_page_status_flag: 2 }];
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', body: { status: true, data }, times: 0 });
  // Breaks off the read that follows the code, after the code itself has been accepted.
  await sandbox.reply({ path: 'lead/get_lender_specific_details', drop: true });
  await open(page, chosen, '/lender-specific-info');
  await card(page, 'Fibe').click();
  await enterOtp(page);
  await expect(page.getByText('No connection.')).toBeVisible();
  // Back on the list with a message, and not at the code again, which has done its work.
  await expect(page).toHaveURL('/lender-specific-info');
});

test('Piramal takes an application on by its own pages', async ({ page, sandbox }) => {
  const application = { id: 9, lender_id: 603, lender_name: 'Piramal Finance', app_off_status: 'online' };
  const data = [{ ...application, lender_form_page_status_flag: 6 }];
  const reply = { status: true, data, bank_app_no: 'PF77' };
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', body: reply });
  await open(page, chosen, '/lender-specific-info');
  // The wait starts before the click and is awaited after it; started later, it could miss the
  // window.
  const popUp = page.waitForEvent('popup');
  await button(page, 'Continue Piramal Journey').click();
  // This address uses '?' between all its parts and not just once, so it is split by hand instead
  // of being read as a query.
  const parts = (await popUp).url().split('?');
  expect(parts.slice(0, 4)).toEqual([
    `${sandbox.url}/PiramalJourneyForm/partner-token`,
    'Bearer%20lender-token',
    'PF77',
    'partner',
  ]);
  // The first four parts are compared by value, the rest just by their number.
  expect(parts).toHaveLength(7);
  // The journey on the lender's own pages starts without the two checks.
  expect(await sandbox.received('lead/check_lender_')).toEqual([]);
});
