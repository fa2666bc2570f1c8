/*
 * Tries the interface's shared parts on their demo page: buttons that lock themselves, sheets,
 * cards, pop-ups and formatted text. Each test starts from a fresh `/kit`, and those about time
 * move an installed clock forward instead of waiting. The tap counter on the page shows which taps
 * got through.
 */
import { expect, test } from './app';

test.beforeEach(({ page }) => page.goto('/kit'));

test('a tapped button locks itself for five seconds, unless its screen decides otherwise', async ({ page }) => {
  await page.clock.install();
  const save = page.locator('#Buttons').getByRole('button', { name: /^Save/ });
  // The second click meets a button that is already locked, so the counter stops at 1.
  await save.dblclick();
  await expect(page.getByText('Taps: 1')).toBeVisible();
  await expect(save).toHaveText('Save (5s)');
  await expect(save).toBeDisabled();
  // Four of the five seconds pass, which leaves the label at 1s.
  await page.clock.runFor(4000);
  await expect(save).toHaveText('Save (1s)');
  await page.clock.runFor(1000);
  await save.click();
  await expect(page.getByText('Taps: 2')).toBeVisible();

  const lock = page.getByLabel('Lock Save');
  await lock.check();
  await expect(save).toHaveText('Save');
  // Longer than the usual five seconds, to show that no countdown ends a lock that the screen has
  // set.
  await page.clock.runFor(6000);
  await expect(save).toBeDisabled();
  await lock.uncheck();
  await expect(save).toBeEnabled();

  // The counter goes from 2 to 3: here, too, the second click of the pair is not counted.
  await page.getByRole('button', { name: 'Submit' }).dblclick();
  await expect(page.getByText('Taps: 3')).toBeVisible();
});

test('a sheet belongs to its screen: it closes when that is covered and stays closed', async ({ page }) => {
  const sheet = page.getByRole('dialog', { name: 'Choose a source' });
  const opener = page.getByRole('button', { name: 'Sheet', exact: true });
  await opener.click();
  await page.getByRole('button', { name: 'Open another screen' }).click();
  await expect(page.getByText('Choose App Language')).toBeVisible();
  await expect(sheet).toHaveCount(0);
  await page.goBack();
  await expect(opener).toBeVisible();
  // Returning to the screen must not bring its sheet back.
  await expect(sheet).toHaveCount(0);

  await opener.click();
  await expect(sheet).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet).toHaveCount(0);
  await expect(opener).toBeFocused();
});

test('a card that only its cross closes', async ({ page }) => {
  await page.getByRole('button', { name: 'Card' }).click();
  const card = page.getByRole('dialog', { name: 'We have sent you an OTP' });
  await expect(card).toBeVisible();
  // A click near the corner and Escape are two usual ways to close a dialog; the card has to
  // outlast both.
  await page.mouse.click(20, 20);
  await page.keyboard.press('Escape');
  await expect(page.getByText('Only the cross closes this card.')).toBeVisible();
  await page.locator('ion-modal').getByRole('button', { name: 'Close' }).click();
  await expect(card).toHaveCount(0);
});

test('a sheet whose code could not be fetched says so, and opens at the next tap', async ({ page }) => {
  await page.route('**/ToolkitModal-*.js', route => route.abort());
  // Reloaded with the block in place, so that the pop-up's code can't have been fetched already.
  await page.reload();
  await page.getByRole('button', { name: 'Pop-up' }).click();
  await expect(page.getByRole('alert')).toHaveText('This page could not be loaded. Please check your connection.');
  await page.unroute('**/ToolkitModal-*.js');
  // The failed fetch must not be remembered, or this tap would fail as well.
  await page.getByRole('button', { name: 'Pop-up' }).click();
  await expect(page.getByText('A pop-up of at least 340 by 235 pixels.')).toBeVisible();
});

test('markup shows its formatting and links and runs nothing; names show letter for letter', async ({ page }) => {
  const text = page.getByText('stays.');
  await expect(text.locator('b')).toHaveText('Bold');
  await expect(text.getByRole('link')).toHaveText(['a link']);
  await expect(text.getByRole('link')).toHaveAttribute('target', '_blank');
  await page.getByText('No link').click();
  // Checked after the tap, so that a handler in the markup has had its chance to change the title.
  expect(await page.title()).not.toBe('ran');

  await page.getByRole('button', { name: 'Countdown' }).click();
  // The angle brackets and the ampersand belong to the name and must appear as typed, not be read
  // as a tag.
  await expect(page.getByRole('heading', { name: 'Allocate the lead of Asha <Devi> & Sons?' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Send again (7s)' })).toBeDisabled();
});
