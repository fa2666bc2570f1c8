/*
 * Drives the input fields and tiles of the /kit page in a browser and checks what a user sees
 * after typing, deleting, pasting or tapping. Each test starts from its own load of that page, so
 * no value carries over to the next. The expectations retry until they hold, so no test waits by
 * hand after an action. Two tests bend the browser itself: one replaces its clock, the other
 * shrinks its visual viewport.
 */
import { expect, test } from '../app';

test.beforeEach(({ page }) => page.goto('/kit'));

test('a field that cleans what is typed keeps the caret in its place', async ({ page }) => {
  const mobile = page.getByLabel('Mobile No.');
  await mobile.fill('987654321');
  await expect(mobile).toHaveAccessibleDescription('Mobile No. Should Be 10 Digits.');
  await mobile.press('Home');
  await mobile.press('ArrowRight');
  // The caret stands behind the 9. The letters are dropped, 0 goes in there and makes 9087654321,
  // and the 1 finds ten digits already and is refused.
  await mobile.pressSequentially('x0y1');
  await expect(mobile).toHaveValue('9087654321');
  await expect(mobile).toHaveAccessibleDescription('');

  const amount = page.getByRole('textbox', { name: 'Loan Amount' });
  await amount.press('Home');
  // The field holds 5,00,000. The 1 makes 15,00,000, and the 2 must land right behind it although
  // the commas have moved. A caret thrown to the end would give 1,50,00,002.
  await amount.pressSequentially('12');
  await expect(amount).toHaveValue('1,25,00,000');
});

test('one-time passwords: a box for each digit, a pasted code fills them all', async ({ page, context }) => {
  const box = (digit: number) => page.locator('#OneTimePassword fieldset').first().getByLabel(`OTP ${digit}`);
  const code = page.getByText(/^Code:/);

  await box(1).focus();
  await page.keyboard.type('1a23');
  await expect(code).toHaveText('Code: 123');
  await expect(box(4)).toBeFocused();
  // Box 4 is still empty, so Backspace steps back and clears the 3 in box 3.
  await page.keyboard.press('Backspace');
  await expect(box(3)).toBeFocused();
  await expect(code).toHaveText('Code: 12');
  await page.keyboard.type('34');
  await expect(code).toHaveText('Code: 1234 (complete)');

  await box(2).click();
  await page.keyboard.type('7');
  await expect(code).toHaveText('Code: 1734 (complete)');
  // An emptied box leaves a gap: the digits behind it do not move up.
  await box(2).fill('');
  await expect(code).toHaveText('Code: 134');
  await expect(box(3)).toHaveValue('3');

  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.evaluate(() => navigator.clipboard.writeText('Your OTP is 5678.'));
  await box(3).press('ControlOrMeta+v');
  await expect(code).toHaveText('Code: 5678 (complete)');

  // A phone offers the code from the SMS like this.
  await box(1).fill('4321');
  await expect(code).toHaveText('Code: 4321 (complete)');
});

test('the wait for another code goes on while the user types', async ({ page }) => {
  await page.clock.install();
  // The page has to start anew under the installed clock, so that its countdown runs on that clock
  // from the first second.
  await page.reload();
  const timer = page.getByRole('timer');
  await expect(timer).toHaveText('Resend OTP in 00:60');
  const box = page.getByLabel('OTP 1').first();
  // Nine keys 900 ms apart take 8.1 seconds, which leaves about 52. A countdown that began again
  // with each key would never get through a whole second and would still show 60.
  for (const digit of '123456789') {
    await box.fill(digit);
    await page.clock.runFor(900);
  }
  await expect(timer).toHaveText(/00:(4\d|5[0-2])$/);
  await page.clock.runFor(58_000);
  await page.getByRole('button', { name: 'Resend OTP' }).click();
  await expect(page.getByText('Sent: 2')).toBeVisible();
  await expect(timer).toHaveText('Resend OTP in 00:60');
});

test('a chosen city brings its state, a chosen state its first city', async ({ page }) => {
  const chosen = page.locator('#Customer [aria-pressed=true]');
  // The list of texts also fixes their number: one city and one state are pressed, never two of a
  // kind.
  await page.getByRole('button', { name: 'Kalyan' }).click();
  await expect(chosen).toHaveText(['Kalyan', 'Maharashtra']);
  await page.getByRole('button', { name: 'Maharashtra' }).click();
  await expect(chosen).toHaveText(['Thane', 'Maharashtra']);
  await page.getByRole('button', { name: 'Daman and Diu' }).click();
  await expect(chosen).toHaveText(['Daman', 'Daman and Diu']);
});

test('a document leaves its tile without opening the sources', async ({ page }) => {
  const customer = page.locator('#Customer');
  await expect(customer.getByText('PAN Meenakshi.jpg')).toBeVisible();
  await customer.getByRole('button', { name: 'Delete' }).click();
  await expect(customer.getByText('Choices of a source: 0')).toBeVisible();
  await customer.getByRole('button', { name: 'Upload PAN *' }).click();
  await expect(customer.getByText('Choices of a source: 1')).toBeVisible();
  await expect(customer.getByRole('button', { name: 'Upload Photo' })).toBeDisabled();
});

test('what is typed into stays above the on-screen keyboard', async ({ page }) => {
  const comment = page.getByLabel('Add Comment *');
  await comment.focus();
  await expect(async () => {
    await page.evaluate(() => {
      // The getter on the object hides the browser's own. It must be configurable, because toPass
      // may run this block again and define it a second time.
      Object.defineProperty(visualViewport, 'height', { configurable: true, get: () => innerHeight - 500 });
      visualViewport?.dispatchEvent(new Event('resize'));
    });
    const { y = 0, height = 0 } = (await comment.boundingBox()) ?? {};
    expect(y + height).toBeLessThan(344);
  }).toPass();
});
