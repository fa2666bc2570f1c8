/*
 * Checks how fields take text that does not come as plain key presses: words composed by a
 * suggesting keyboard, pasted numbers, and keys pressed in a full field. Two helpers produce such
 * input, one through the browser's debugging protocol and one through the clipboard. The last test
 * is about a picker whose list failed to load.
 */
import { enterMobileAndOtp, expect, field, type Page, signIn, test } from '../app';

/** Types as keyboards do that suggest words: the word is sent anew with each key. */
async function compose(page: Page, word: string) {
  const keyboard = await page.context().newCDPSession(page);
  // For "abc" the field is sent "a", "ab" and "abc", each replacing the one before. The insertion
  // after the loop ends the composition and commits the word.
  for (let end = 1; end <= word.length; end++) {
    const text = word.slice(0, end);
    await keyboard.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end });
  }
  await keyboard.send('Input.insertText', { text: word });
}

async function paste(page: Page, text: string) {
  await page.evaluate(copied => navigator.clipboard.writeText(copied), text);
  await page.keyboard.press('ControlOrMeta+v');
}

test.beforeEach(({ context }) => context.grantPermissions(['clipboard-read', 'clipboard-write']));

test('a word that the keyboard composes arrives as it was typed, and clean', async ({ page }) => {
  await page.goto('/kit');
  const pan = field(page, 'PAN *');
  await pan.fill('');
  await compose(page, 'abcpv1234f');
  await expect(pan).toHaveValue('ABCPV1234F');
  await expect(pan).toHaveAttribute('autocapitalize', 'characters');
  // A word typed into the middle of the full field changes nothing.
  await pan.press('Home');
  await compose(page, 'xy');
  await expect(pan).toHaveValue('ABCPV1234F');
});

test('a full field takes no key wherever the caret stands, and a number in place of the last', async ({ page }) => {
  await signIn(page, 'DMA');
  await page.goto('/add-invite-lead');
  const mobile = field(page, 'Customer Mobile No.');
  await mobile.fill('9876543210');
  for (const place of ['Home', 'End']) {
    await mobile.press(place);
    await page.keyboard.type('7');
    await expect(mobile).toHaveValue('9876543210');
  }
  // A whole number replaces the old one even in a full field, and loses its country code and
  // space. A single key gets in only when a selection makes room for it, as below.
  await paste(page, '+91 91234 56780');
  await expect(mobile).toHaveValue('9123456780');
  await mobile.press('ControlOrMeta+a');
  await page.keyboard.type('8');
  await expect(mobile).toHaveValue('8');
});

test('an amount keeps its size when it comes with paise', async ({ page }) => {
  await page.goto('/kit');
  const amount = field(page, 'Loan Amount *');
  await amount.fill('');
  // The paise must be cut off, not merely the point: otherwise 45,000.00 would turn into
  // 45,00,000.
  await paste(page, '45,000.00');
  await expect(amount).toHaveValue('45,000');
  await page.keyboard.type('.50');
  await amount.press('Tab');
  await expect(amount).toHaveValue('45,000');
});

test('the digit that a code lacks goes where it is missing', async ({ page }) => {
  await page.goto('/login');
  await enterMobileAndOtp(page, '9876500001', '12');
  await expect(page.getByLabel('OTP 3')).toBeFocused();
  // Each digit is composed on its own and goes to the box with the focus, so the focus must move
  // on after the first.
  for (const digit of '34') await compose(page, digit);
  for (const [at, digit] of [...'1234'].entries()) await expect(page.getByLabel(`OTP ${at + 1}`)).toHaveValue(digit);
});

test('a list that failed to load is asked for again when it is opened', async ({ page, sandbox }) => {
  await sandbox.reply({ method: 'GET', path: 'user/manager', body: { status: false, data: [] } });
  await signIn(page, 'DMA');
  await page.goto('/add-invite-lead');
  // The failed request must have gone out before the picker opens. Otherwise the opening could be
  // the first to ask, and nothing would be repeated.
  await expect.poll(() => sandbox.received('user/manager')).toHaveLength(1);
  await page.getByRole('button', { name: 'Vantisel Manager' }).click();
  await expect(page.getByRole('dialog').getByRole('listitem').first()).toBeVisible();
});
