/*
 * Drives the page under /consent/ in a browser while the sandbox plays the servers and records
 * what reaches them. Submissions that should end in a dialog go through answer(), which returns
 * the dialog's text. The failures come one after another on the same loaded page, so a failed
 * attempt has to leave the form ready for the next one, up to the answer that is accepted.
 */
import { button, expect, type Page, test } from '../app';

const path = 'lead/cibil_consent_update/';

/** Gives what the customer is told. */
async function answer(page: Page, choice: string) {
  // The wait for the dialog has to begin before the click, or the event could pass unheard. The
  // dialog is dismissed inside the handler because the click does not finish while a dialog stands
  // open.
  const [dialog] = await Promise.all([
    page.waitForEvent('dialog').then(async shown => {
      await shown.dismiss();
      return shown.message();
    }),
    page
      .getByLabel(choice)
      .check()
      .then(() => button(page, 'Submit').click()),
  ]);
  return dialog;
}

test('the consent page is one small file that takes an answer, and says when it could not', async ({
  page,
  sandbox,
}) => {
  const files: string[] = [];
  page.on('request', request => files.push(request.url()));
  const shown = await page.goto('/consent/?pcc_id=5+1&t=a%2Bb');
  expect((await shown?.body())?.length).toBeLessThan(20_000);
  expect(files.filter(file => !file.endsWith('.svg'))).toHaveLength(1);

  await button(page, 'Submit').click();
  expect(await sandbox.received(path)).toEqual([]);

  const put = { method: 'PUT', path };
  const lost = 'Your answer could not be sent. Please check your connection and try again.';
  await sandbox.reply({ ...put, drop: true });
  expect(await answer(page, 'I Reject')).toBe(lost);
  // The status 500 outweighs the body's status: true, so the customer reads the same text as after
  // a dropped connection.
  await sandbox.reply({ ...put, status: 500, body: { status: true } });
  expect(await answer(page, 'I Reject')).toBe(lost);
  await sandbox.reply({ ...put, status: 401 });
  expect(await answer(page, 'I Reject')).toBe('Please open the link again');
  await sandbox.reply({ ...put, body: { status: false, message: 'Too late' } });
  expect(await answer(page, 'I Reject')).toBe('Too late');

  // Done also without a word of the server.
  await sandbox.reply({ ...put, body: { status: true } });
  // Clicked directly, as no dialog follows a success and answer() would wait for one in vain. 'I
  // Reject' is still checked from the attempts before.
  await button(page, 'Submit').click();
  const done = page.getByText('Consent submitted successfully!');
  await expect(done).toBeInViewport();
  await expect(button(page, 'Submit')).toHaveCount(0);
  // The "+" of pcc_id=5+1 is read as a space and goes out as %20, while %2B in the token is a real
  // plus and stays one. 'I Reject' is sent as consentVal=0.
  expect((await sandbox.received(path)).at(-1)?.path).toBe(`${path}5%201?consentVal=0&t=a%2Bb`);
  await page.reload();
  await expect(done).toBeVisible();
});

test('a consent link without its token asks nothing of the servers', async ({ page, sandbox }) => {
  await page.goto('/consent/?pcc_id=51');
  expect(await answer(page, 'I Accept')).toBe('Invalid link!');
  expect(await sandbox.received(path)).toEqual([]);
});
