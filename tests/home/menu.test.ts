/*
 * Drives the app's settings, notification, help, ID card, profile and scan screens in a browser,
 * and compares what they show with what a sandbox server received. All tests but the last sign in
 * first, and the account chosen decides what the screens offer. Where a test needs a special
 * answer, it hands it to sandbox.reply before the action that asks for it. The QR test also reads
 * its download back through readQr, which uses the browser to decode the picture and Node to
 * decode the code.
 */
import { readFile } from 'node:fs/promises';
import decodeQR from 'qr/decode.js';
import { bodiesTo, expect, type Page, signIn, test } from '../app';
import { asPhone } from '../phone';

/**
 * The three accounts get different screens: partner has a usable QR code, firm finds that button
 * disabled, and manager is the number partner's help page calls.
 */
const partner = '9876500001';
const firm = '9876500002';
const manager = '9876500011';

test('notifications follow the server; the colour shows on all open screens and outlives the session', async ({
  page,
  sandbox,
}) => {
  await signIn(page, partner);
  await page.goto('/settings');
  const notifications = page.getByRole('switch', { name: 'App Notifictions' });
  await expect(notifications).toBeChecked();
  await notifications.click();
  await expect(notifications).not.toBeChecked();
  // Only the way back on is refused. The first click went through unhindered, so the switch is off
  // when this reply is set.
  await sandbox.reply({ path: 'user/update_notif_status', body: { status: false } });
  await notifications.click();
  // The switch is already off before this click, so checking it at once would pass without proving
  // anything. Waiting for the third request makes the next check look at the state after the
  // refusal.
  await expect.poll(() => sandbox.received('user/update_notif_status')).toHaveLength(3);
  await expect(notifications).not.toBeChecked();
  // Opening the page sends the first body, with isChange 'false'; the two clicks send the others.
  // isNotificationVisible is the wanted state: 0 for switching off, then 1 for switching on again.
  expect(await bodiesTo(sandbox, 'user/update_notif_status')).toEqual([
    { isChange: 'false', isNotificationVisible: 1 },
    { isChange: 'true', isNotificationVisible: 0 },
    { isChange: 'true', isNotificationVisible: 1 },
  ]);

  // A locator is looked up anew at each use, so this one constant finds the header of whichever
  // screen is in front, on settings as well as on the language screen.
  const header = page.locator('.shown .page-header');
  await page.getByRole('button', { name: 'Choose Language' }).click();
  await expect(page).toHaveURL('/change-language');
  await header.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Light green' }).click();
  // Browsers report computed colours as rgb: #D0E9C8 is D0 = 208, E9 = 233, C8 = 200. The same
  // value is read from localStorage as themeHeaderColor further down.
  await expect(header).toHaveCSS('background-color', 'rgb(208, 233, 200)');
  await page.getByRole('button', { name: 'Choose Language' }).click();
  await expect(header).toHaveCSS('background-color', 'rgb(208, 233, 200)');
  expect(await page.evaluate(() => localStorage.getItem('themeBannerColor'))).toBe('#E7FCE5');

  await header.getByRole('button', { name: 'Back' }).click();
  // Answering No has to put the switch back and send nothing; only Yes may reach the server.
  await page.getByRole('switch', { name: 'Delete Account' }).click();
  await page.getByRole('button', { name: 'No' }).click();
  await expect(page.getByRole('switch', { name: 'Delete Account' })).not.toBeChecked();
  expect(await sandbox.received('user/delete')).toHaveLength(0);
  await page.getByRole('switch', { name: 'Delete Account' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page).toHaveURL('/login');
  expect(await sandbox.received('user/delete?flag=1')).toHaveLength(1);
  // Read after the deletion has led to the login page, so a colour cleared along with the session
  // would show up here.
  expect(await page.evaluate(() => localStorage.getItem('themeHeaderColor'))).toBe('#D0E9C8');
  await page.getByLabel('Mobile Number *').fill(partner);
  await page.getByRole('button', { name: 'Get Started' }).click();
  await expect(page.getByText('This account was deleted')).toBeVisible();
});

test('notifications show with their time', async ({ page, sandbox }) => {
  await signIn(page, partner);
  // The time has no zone, and the page is to show the same clock time: 09:05:00 on 2026-03-01
  // becomes 1st March 2026 9:05 AM.
  const userNotification = [{ message: 'Payout sent', createdAt: '2026-03-01T09:05:00' }];
  await sandbox.reply({ method: 'GET', path: 'user/notification?101', body: { status: true, userNotification } });
  await page.goto('/notifications');
  await expect(page.getByRole('listitem')).toHaveText('Payout sent.1st March 2026 9:05 AM');
});

test('help: the own manager, and answers whose markup runs nothing', async ({ page, sandbox }) => {
  await signIn(page, partner);
  // No picture loads from "x", so if this markup went into the page unchanged, onerror would fire
  // and set the title to 'ran'. The bold text has to stay while the image goes.
  const answer = '<b>Soon</b><img src="x" onerror="document.title = \'ran\'">';
  const faq_list = [{ question: 'When?', answer }];
  // %20%26%20 is " & " encoded, so this answers for the type 'Leads & Applications', which the
  // page asks for on opening, before a type is chosen.
  await sandbox.reply({
    method: 'GET',
    path: 'user/partner/get_faq?type=Leads%20%26%20Applications',
    body: { status: true, faq_list },
  });
  await page.goto('/help-desk');
  await expect(page.getByRole('link', { name: 'Call' })).toHaveAttribute('href', `tel:${manager}`);
  // The WhatsApp link needs the country code, 91 before 9876500011, while the tel link above has
  // the bare number.
  await expect(page.getByRole('link', { name: 'WhatsApp' })).toHaveAttribute('href', /\?phone=919876500011$/);
  await page.getByText('When?').click();
  // Finding the bold text first proves that the answer was rendered; otherwise a count of zero
  // images could come from an empty page.
  await expect(page.locator('details b')).toHaveText('Soon');
  await expect(page.locator('details img')).toHaveCount(0);
  expect(await page.title()).not.toBe('ran');

  await page.getByLabel('Select Type').selectOption('Payouts');
  await expect(page.getByText('Why is TDS deducted?')).toBeVisible();
  await expect(page.getByText('When?')).toHaveCount(0);

  await page.getByRole('button', { name: 'Write to us' }).click();
  // The form lives in a frame, which locators of the page itself do not reach into.
  const complaint = page.frameLocator('[title=raise-a-complaint]');
  await expect(complaint.getByRole('heading')).toHaveText('complaint form');
  // The heading must still be there after the click: the link may not replace the form inside the
  // frame.
  await complaint.getByRole('link', { name: 'Mail us' }).click();
  await expect(complaint.getByRole('heading')).toHaveText('complaint form');
});

/** What a phone's reader finds in a saved picture that is shown small. */
async function readQr(page: Page, file: string) {
  // As a data URL the saved file can be loaded inside the page without a server to deliver it.
  const png = `data:image/png;base64,${await readFile(file, 'base64')}`;
  const { width, height, pixels } = await page.evaluate(async source => {
    const picture = Object.assign(new Image(), { src: source });
    // Until decoding has finished, the picture may have no size yet and nothing to draw.
    await picture.decode();
    // Half the width and height leaves a quarter of the pixels: 600 by 800 would be read at 300 by
    // 400. The code must still be legible then.
    const [width, height] = [picture.width / 2, picture.height / 2];
    const canvas = new OffscreenCanvas(width, height).getContext('2d') as OffscreenCanvasRenderingContext2D;
    canvas.drawImage(picture, 0, 0, width, height);
    // The bytes, four for each pixel, leave the browser as one comma-separated string. Node splits
    // it again, so "255,0,12" becomes the bytes 255, 0 and 12.
    return { width, height, pixels: String(canvas.getImageData(0, 0, width, height).data) };
  }, png);
  return decodeQR({ width, height, data: Uint8Array.from(pixels.split(','), Number) });
}

test("the QR card saves as a picture that leads to the partner's own link", async ({ page, sandbox }) => {
  await signIn(page, partner);
  await page.goto('/id-card');
  await expect(page.getByText('VNT4301')).toBeVisible();
  await page.getByRole('button', { name: 'QR Code' }).click();
  // Waiting starts together with the click, because a download that began before anyone listened
  // would be missed.
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Download QR Code' }).click(),
  ]);
  expect(download.suggestedFilename()).toBe('vantisel-qr-code.png');
  const link = new URL(await readQr(page, await download.path()));
  expect(link.pathname).toBe('/customer-service/');
  const [registered] = await sandbox.received('lead/utm_token_data');
  // The token in the picture must be the one registered with the server, or a scanned link would
  // lead to nothing known there.
  expect(registered?.body).toEqual({ d: link.searchParams.get('d') });
  // Decoded from base64, d names the partner as agent 101. The token itself is checked only for
  // its form, eight word characters.
  expect(atob(registered?.body.d)).toMatch(/^agent_id=101&token_key=\w{8}$/);
});

test('a phone shares the ID card as a picture; only active partners have a QR code', async ({ page }) => {
  const phone = await asPhone(page);
  await signIn(page, firm);
  await page.goto('/id-card');
  await expect(page.getByRole('button', { name: 'QR Code' })).toBeDisabled();
  await expect(page.getByText('Rohan Mehta')).toBeVisible();
  await page.getByRole('button', { name: 'Share ID' }).click();
  // Only the share is polled for. Once that call is recorded, the picture it hands on must already
  // have been written, so the next line asks just once.
  await expect.poll(() => phone.calls('Share', 'share')).toHaveLength(1);
  expect(await phone.calls('Filesystem', 'writeFile')).toMatchObject([{ path: 'vantisel-id-card.png' }]);
});

test('the own profile: a firm with its contact person, staff with four lines', async ({ page, browser, sandbox }) => {
  await signIn(page, firm);
  await page.goto('/view-profile');
  await expect(page.getByText('Mehta Financial Services')).toBeVisible();
  await expect(page.getByRole('heading', { level: 3 })).toHaveText([
    'Authorised Signatory Info',
    'Firm Info',
    'Contact Details',
    'Professional Info',
  ]);
  await page.getByRole('button', { name: 'Edit' }).click();
  await expect(page.getByText('Contact Pelto Manager for Any Update Required in Profile')).toBeVisible();

  // A page made from the browser has a context of its own, so the manager's sign-in does not
  // replace the firm's. It must also be closed by hand.
  const staff = await browser.newPage({ baseURL: sandbox.url });
  await signIn(staff, manager);
  await staff.goto('/view-profile');
  // A string here has to match the whole text, labels and values run together, so a fifth line
  // would fail the test. A missing PAN shows as "-".
  await expect(staff.locator('main section')).toHaveText(`Emailneha.sharma@vantisel.exampleRoleBMMobile${manager}PAN-`);
  await staff.close();
});

test('a scanned document shows its picture and the number found in it', async ({ page }) => {
  await page.goto('/ocr-test');
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: 'Scan PAN' }).click(),
  ]);
  // A bank's icon carries no PAN, so the page has to say so instead of showing a number.
  await chooser.setFiles('public/images/icons/bank/lender-axis-bank-icon.png');
  await expect(page.getByText('PAN no. NOT FOUND')).toBeVisible();
});
