/*
 * Checks what opens above the /kit page: sheets, cards, dialogs and pickers, and the buttons that
 * lock after a tap. Most tests open something, close it in one way and then look at what is left:
 * the focus, the chosen value, and whether the dialog is really gone. Where time matters, the
 * page's clock is replaced and moved on by hand. The last three tests run without touch, since a
 * picker then puts the focus into its search box. One test cuts off a script to see how a failed
 * load is handled.
 */
import { drawn, expect, type Page, test } from '../app';

/**
 * The exact name matters: without it "Sheet" would also match "Full sheet" in the same section.
 */
const tap = (page: Page, section: string, name: string) =>
  page.locator(`#${section}`).getByRole('button', { name, exact: true }).click();

test.beforeEach(({ page }) => page.goto('/kit'));

test('a tapped button locks itself for five seconds, unless its screen decides otherwise', async ({ page }) => {
  await page.clock.install();
  const save = page.locator('#Buttons').getByRole('button', { name: /^Save/ });
  // The second click of the pair meets a button that is already locked, so one tap is counted.
  await save.dblclick();
  await expect(page.getByText('Taps: 1')).toBeVisible();
  await expect(save).toHaveText('Save (5s)');
  await expect(save).toBeDisabled();
  // Four of the five seconds pass, which leaves "Save (1s)". The fifth one below frees the button
  // for the second tap.
  await page.clock.runFor(4000);
  await expect(save).toHaveText('Save (1s)');
  await page.clock.runFor(1000);
  await save.click();
  await expect(page.getByText('Taps: 2')).toBeVisible();

  const lock = page.getByLabel('Lock Save');
  // A lock held by the screen takes the place of the countdown: the label loses its seconds, the
  // button stays disabled beyond the usual five, and it is free as soon as the screen lets go.
  await lock.check();
  await expect(save).toHaveText('Save');
  await page.clock.runFor(6000);
  await expect(save).toBeDisabled();
  await lock.uncheck();
  await expect(save).toBeEnabled();

  await page.locator('#Buttons').getByRole('button', { name: 'Submit' }).dblclick();
  await expect(page.getByText('Taps: 3')).toBeVisible();
});

test('a sheet belongs to its screen: it closes when that is covered and stays closed', async ({ page }) => {
  const sheet = page.getByRole('dialog', { name: 'Choose a source' });
  const opener = page.locator('#Sheets').getByRole('button', { name: 'Sheet', exact: true });
  await opener.click();
  await page.getByRole('button', { name: 'Open another screen' }).click();
  await expect(page.getByText('Choose App Language')).toBeVisible();
  await expect(sheet).toHaveCount(0);
  await page.goBack();
  // The first screen must be back before the sheet is looked for. Otherwise its absence would be
  // proved on the other screen and say nothing about a sheet that opens again on return.
  await expect(opener).toBeVisible();
  await expect(sheet).toHaveCount(0);

  await opener.click();
  await expect(sheet).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet).toHaveCount(0);
  await expect(opener).toBeFocused();

  await opener.click();
  await sheet.getByRole('heading').hover();
  await page.mouse.down();
  // The drag goes in eight steps, so that the page sees a movement it can follow and not a single
  // jump.
  await page.mouse.move(200, 800, { steps: 8 });
  await page.mouse.up();
  // This asks for the element itself, as a sheet that is merely hidden would still be in the page.
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('a card that only its cross closes', async ({ page }) => {
  await tap(page, 'Sheets', 'Card');
  const card = page.getByRole('dialog', { name: 'We have sent you an OTP' });
  await expect(card).toBeVisible();
  // The click lands beside the card, on its backdrop. Neither this nor Escape may close it.
  await page.mouse.click(20, 20);
  await page.keyboard.press('Escape');
  await expect(page.getByText('Only the cross closes this card.')).toBeVisible();
  await page.locator('ion-modal').getByRole('button', { name: 'Close' }).click();
  await expect(card).toHaveCount(0);
});

test('a sheet whose code could not be fetched says so, and opens at the next tap', async ({ page }) => {
  await page.route('**/sheets-*.js', route => route.abort());
  // The reload drops whatever the page has fetched so far, so the sheet's script is asked for
  // again and meets the blocked route.
  await page.reload();
  await tap(page, 'Sheets', 'Full sheet');
  await expect(page.getByRole('alert')).toHaveText('This page could not be loaded. Please check your connection.');
  await page.unroute('**/sheets-*.js');
  // The failed load must not be remembered: the same tap has to fetch the script again, with no
  // reload between.
  await tap(page, 'Sheets', 'Full sheet');
  await expect(page.getByRole('dialog', { name: 'Select Team Member' })).toBeVisible();
});

test('markup shows its formatting and links and runs nothing; names show letter for letter', async ({ page }) => {
  const text = page.getByText('stays.');
  await expect(text.locator('b')).toHaveText('Bold');
  // The list has one entry, so "No link" must be there as text without being a link. The click on
  // it below would show in the title if it ran a script.
  await expect(text.getByRole('link')).toHaveText(['a link']);
  await expect(text.getByRole('link')).toHaveAttribute('target', '_blank');
  await page.getByText('No link').click();
  expect(await page.title()).not.toBe('ran');

  await tap(page, 'Dialogs', 'Countdown');
  // The name contains characters that mean something in markup. Read as markup, "<Devi>" would
  // vanish from the heading.
  await expect(page.getByRole('heading', { name: 'Allocate the lead of Asha <Devi> & Sons?' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Send again (7s)' })).toBeDisabled();
});

test('a picker filters from three letters on and hands back one choice or several', async ({ page }) => {
  const city = page.locator('#Pickers').getByRole('button', { name: 'City', exact: true });
  const search = page.getByRole('searchbox', { name: 'Search', exact: true });
  const rows = page.getByRole('dialog').getByRole('listitem');
  await city.click();
  await expect(rows).toHaveText(['Pune', 'Mumbai', 'Nagpur']);
  await search.fill('nag');
  await expect(rows).toHaveText(['Nagpur']);
  // Two letters are too few to filter by, so the rows stay as the last filter left them. If "pu"
  // counted, Pune would come back beside Nagpur. The rows are read after drawn, because an
  // unchanged list proves nothing before the page has reacted.
  await search.fill('pu');
  await drawn(page);
  await expect(rows).toHaveText(['Nagpur']);
  await search.fill('');
  await expect(rows).toHaveCount(3);
  await page.getByRole('button', { name: 'Pune' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const chosen = page.getByRole('button', { name: 'City Pune' });
  await chosen.press('Enter');
  // With touch the focus goes to the dialog and not to its search box, unlike in the tests with a
  // mouse below.
  await expect(page.getByRole('dialog')).toBeFocused();
  await search.press('ArrowDown');
  await page.keyboard.press('Enter');
  // The exact name "City" fits only a field without a value. Taking the row that is already chosen
  // therefore clears the choice, and the focus returns to the field.
  await expect(city).toBeFocused();

  await tap(page, 'Pickers', 'Products');
  await page.getByLabel('Home Loan').check();
  await page.getByLabel('Personal Loan').check();
  // With several choices a tick does not close the list. Closing it with Escape keeps what was
  // ticked.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Products Home Loan,Personal Loan' })).toBeVisible();
});

test('a picker in a sheet closes alone, and a list of thousands draws what is in sight', async ({ page }) => {
  await tap(page, 'Sheets', 'Full sheet');
  await page.getByRole('button', { name: 'City of the branch' }).click();
  await page.getByRole('button', { name: 'Pune' }).click();
  // One dialog is left: the picker has closed and the sheet beneath it stays open.
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await expect(page.getByRole('button', { name: 'City of the branch Pune' })).toBeFocused();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();

  await tap(page, 'Pickers', 'Lead owner');
  const rows = page.getByRole('dialog', { name: 'Managers' }).getByRole('listitem');
  await expect(rows.first()).toHaveText(/Asha Kulkarni 1$/);
  // The list has thousands of rows but draws fewer than 40. Row 5000 enters the page only when the
  // wheel below brings it into sight, and could not be clicked before that.
  expect(await rows.count()).toBeLessThan(40);
  await rows.first().hover();
  await page.mouse.wheel(0, 400_000);
  await page.getByRole('button', { name: 'Meena Iyer 5000' }).click();
  await expect(page.getByRole('button', { name: 'Lead owner Meena Iyer 5000' })).toBeVisible();
});

test.describe('with a mouse', () => {
  test.use({ hasTouch: false });

  test('a search on the server shows the reply to the last text, whatever comes late', async ({ page }) => {
    const company = page.locator('#Pickers').getByLabel('Company');
    await company.click();
    const search = page.getByRole('searchbox', { name: 'Search Company' });
    const rows = page.getByRole('dialog').getByRole('listitem');
    await expect(page.getByText('Search by your company name')).toBeVisible();
    await expect(search).toBeFocused();
    await page.clock.install();
    await search.fill('abc');
    // The pause lets the search for "abc" set out before the text changes. The later 1.5 seconds
    // leave room for its late reply, which must not replace the rows for "narmada f".
    await page.clock.runFor(700);
    await search.fill('narmada f');
    await page.clock.runFor(700);
    await expect(rows).toHaveText(['Narmada Foods']);
    await page.clock.runFor(1500);
    await drawn(page);
    await expect(rows).toHaveText(['Narmada Foods']);

    // For a name that the search does not know, the list offers to take the typed text itself.
    await search.fill('Zeta Mill');
    const set = page.getByRole('button', { name: 'Set this' });
    await expect(set).toBeVisible();
    // What the box shows counts, also before it is searched for.
    await search.press('End');
    await page.keyboard.type('s');
    await set.click();
    await expect(company).toHaveValue('Zeta Mills');
    // The field that opens the search when it gets the focus has it back, and the search stays closed.
    await expect(company).toBeFocused();
    await expect(page.locator('ion-modal')).toHaveCount(0);
  });

  test('what is typed while a list still opens finds its row, and Enter takes that', async ({ page }) => {
    const pickers = page.locator('#Pickers');
    await pickers.getByRole('button', { name: 'City', exact: true }).press('Enter');
    // Nothing waits for the search box here: the letters follow the opening key at once, and none
    // may be lost or go elsewhere.
    await page.keyboard.type('nagp');
    await expect(page.getByRole('searchbox', { name: 'Search', exact: true })).toHaveValue('nagp');
    await expect(page.getByRole('dialog').getByRole('listitem')).toHaveText(['Nagpur']);
    await page.keyboard.press('Enter');
    await expect(pickers.getByRole('button', { name: 'City Nagpur' })).toBeFocused();
  });

  test('whoever types on while a list still closes keeps his letters and his place', async ({ page }) => {
    const comment = page.getByLabel('Add Comment *');
    await page.locator('#Pickers').getByLabel('Company').click();
    await page.getByRole('searchbox', { name: 'Search Company' }).fill('narmada f');
    // The closing sheet is looked for in each frame: it lasts half a second, and a busy machine ends the click later.
    const closing = page.waitForFunction(() => document.querySelector('ion-modal[style*="pointer-events: none"]'));
    await page.getByRole('dialog').getByRole('button', { name: 'Narmada Foods' }).click();
    await closing;
    await comment.focus();
    // Fifteen letters at 40 ms each take 0.6 seconds, longer than the sheet needs to close. Typing
    // thus spans the moment when a closing sheet would hand the focus back to the company field,
    // which here would take it from the comment.
    await page.keyboard.type('Call after five', { delay: 40 });
    await expect(page.locator('ion-modal')).toHaveCount(0);
    await expect(comment).toHaveValue('Call after five');
    await expect(comment).toBeFocused();
  });
});
