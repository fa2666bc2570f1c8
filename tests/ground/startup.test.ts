/*
 * Checks what the app does around its start and with events from outside: campaign links, changes
 * of the connection, push messages, shortcuts and downloads. For a phone, asPhone stands in for
 * the native side: it is given the answers of plugins, passes events in through tell and lists the
 * calls the app made through calls. It is set up before the page is loaded, so that the app finds
 * a phone when it starts. The tests then compare native calls, sandbox requests and what the user
 * sees.
 */
import { button, expect, signIn, test } from '../app';
import { asPhone } from '../phone';

test('a campaign link is recorded once and in silence', async ({ page, sandbox }) => {
  // Recording the campaign fails on purpose: the user must not see a message about it, and the app
  // must not send it again.
  await sandbox.reply({ path: 'user/save_utm_data', status: 500, body: { message: 'Not now' } });
  await page.goto('/?utm_source=mail&utm_medium=letter&tkn=secret');
  await expect.poll(() => sandbox.received('user/save_utm_data')).toHaveLength(1);
  // The default keeps the destructuring from throwing when nothing has been received; the
  // comparison then fails with a readable difference.
  const [{ body } = { body: {} }] = await sandbox.received('user/save_utm_data');
  // The whole body is compared, so the tkn parameter of the address must not be passed on.
  // Campaign parameters that the address lacks are sent as null.
  expect(body).toEqual({
    utm_source: 'mail',
    utm_medium: 'letter',
    utm_campaign: null,
    utm_term: null,
    utm_content: null,
    type: 'web',
    ip_address: '203.0.113.7',
    u_id: expect.stringMatching(/^\w{6}$/),
  });
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(page).toHaveURL('/login');
  await expect(page.locator('.toast-msg')).toHaveCount(0);
  // Counted again after a change of page, when a second attempt would have had its chance.
  expect(await sandbox.received('user/save_utm_data')).toHaveLength(1);
});

test('the newest word on the connection stays until it is tapped', async ({ page, context }) => {
  await page.goto('/');
  await expect(page).toHaveURL('/choose-language');
  // Languages that are asked for only without a connection would fail with a message of their own.
  await expect(button(page, 'English')).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByText('Internet Not Available')).toBeVisible();
  await context.setOffline(false);
  // One tap has to leave no message at all. If the earlier one about the lost connection were
  // still there, the count below would not reach zero.
  await page.getByText('Internet Available').click();
  await expect(page.locator('.toast-msg')).toHaveCount(0);
});

const tapped = { notification: { data: { route: '/privacy-policy' } } };

test('a tapped push message opens over a form, which keeps what was typed', async ({ page }) => {
  const phone = await asPhone(page);
  await signIn(page, 'DMA');
  // The form is opened first, so that the pushed pages come to lie above it in the history.
  await page.goto('/add-invite-lead');
  const mobile = page.getByLabel('Customer Mobile No.');
  await mobile.fill('9822014477');
  await phone.tell('PushNotifications', 'pushNotificationActionPerformed', tapped);
  await expect(page).toHaveURL('/privacy-policy');
  const next = { notification: { data: { route: '/notifications' } } };
  await phone.tell('PushNotifications', 'pushNotificationActionPerformed', next);
  await expect(page).toHaveURL('/notifications');
  await page.goBack();
  // The history is form, privacy policy, notifications, and the step above has returned to the
  // privacy policy. The loop goes to the form, forward to the policy and back to the form, so the
  // field shows after each goBack and is hidden after goForward.
  for (const step of ['goBack', 'goForward', 'goBack'] as const) {
    await page[step]();
    await expect(mobile).toBeVisible({ visible: step === 'goBack' });
  }
  await expect(mobile).toHaveValue('9822014477');
});

test('a push message that starts the app leaves the way back to the dashboard', async ({ page }) => {
  const phone = await asPhone(page);
  await signIn(page, 'DMA');
  await page.goto('/');
  // Sent right after the load, without waiting for the dashboard to show. The dashboard must still
  // end up beneath the opened page.
  await phone.tell('PushNotifications', 'pushNotificationActionPerformed', tapped);
  await expect(page).toHaveURL('/privacy-policy');
  await page.goBack();
  await expect(page).toHaveURL('/dashboard/home');
});

test('an Android installation tells its campaign and offers its shortcuts', async ({ page, sandbox }) => {
  // On Android the campaign comes from the text that the store hands over, not from the page's
  // address.
  const referrerUrl = 'utm_source=store&utm_medium=ad&utm_campaign=diwali&utm_term=loan';
  const phone = await asPhone(page, { InstallReferrer: { getReferrerDetails: { referrerUrl } } });
  await page.goto('/choose-language');
  await expect.poll(() => sandbox.received('user/save_utm_data')).toHaveLength(1);
  const [{ body } = { body: {} }] = await sandbox.received('user/save_utm_data');
  expect(body).toMatchObject({ utm_campaign: 'diwali', type: 'android' });
  // The referrer does contain a term, but the Android record leaves the key out, whereas the one
  // from the web sends it as null.
  expect(body).not.toHaveProperty('utm_term');

  await phone.tell('AppShortcuts', 'click', { shortcutId: 'rate_us' });
  await expect
    .poll(() => phone.calls('InAppBrowser', 'openInExternalBrowser'))
    .toEqual([{ url: '/sandbox/pages/rate-us' }]);
  // Counted over the whole run so far: the start of the app calls it once, and the shortcut adds
  // no further call.
  expect(await phone.calls('PrivacyScreen', 'disable')).toHaveLength(1);
});

test('a file is downloaded in a browser; a phone keeps it and opens it from its notification', async ({
  page,
  browser,
  sandbox,
}) => {
  await page.goto('/kit');
  // Waiting for the download begins together with the click; begun afterwards, it could miss the
  // event.
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Download a file' }).click(),
  ]);
  // The 13 digits have the length of a time in milliseconds, which gives successive downloads
  // different names.
  expect(download.suggestedFilename()).toMatch(/^leads_\d{13}\.csv$/);
  await expect(page.getByText('Download Successful')).toBeVisible();

  // A page from the browser has a context of its own, so the phone set up for it does not touch
  // the page used above.
  const onPhone = await browser.newPage({ baseURL: sandbox.url });
  const phone = await asPhone(onPhone);
  await onPhone.goto('/kit');
  await onPhone.getByRole('button', { name: 'Download a file' }).click();
  await expect(onPhone.getByText('Download Successful')).toBeVisible();
  await expect.poll(() => phone.calls('LocalNotifications', 'schedule')).toHaveLength(1);
  const route = 'file:///data/files/leads.csv';
  await phone.tell('LocalNotifications', 'localNotificationActionPerformed', { notification: { extra: { route } } });
  // The path has to arrive at the viewer exactly as the notification carried it.
  await expect.poll(() => phone.calls('FileViewer', 'openDocumentFromLocalPath')).toEqual([{ path: route }]);

  await onPhone.evaluate(() => {
    const refuse = () => Promise.reject(new Error('There is no app to open this document.'));
    // From here on each native call made through nativePromise is rejected. This must come after
    // the checks above, which need the calls to succeed.
    Object.assign((window as unknown as { Capacitor: object }).Capacitor, { nativePromise: refuse });
  });
  await phone.tell('LocalNotifications', 'localNotificationActionPerformed', { notification: { extra: { route } } });
  await expect(onPhone.getByText('This file could not be opened.')).toBeVisible();
  // The fixture closes its own page; this one was opened by hand.
  await onPhone.close();
});

test('a phone that refuses notifications keeps the file and leads to its settings', async ({ page }) => {
  // Replaces the answer to the permission check, so the app learns of the refusal when it is about
  // to notify.
  const phone = await asPhone(page, { LocalNotifications: { checkPermissions: { display: 'denied' } } });
  await page.goto('/kit');
  await page.getByRole('button', { name: 'Download a file' }).click();
  await expect(page.getByText('Please enable notification permission from settings.')).toBeVisible();
  // Being refused affects the notification alone: the file is written, and nothing is scheduled.
  expect(await phone.calls('Filesystem', 'writeFile')).toHaveLength(1);
  expect(await phone.calls('LocalNotifications', 'schedule')).toHaveLength(0);
  await page.getByRole('button', { name: 'Ok' }).click();
  await expect.poll(() => phone.calls('NativeSettings', 'open')).toHaveLength(1);
  await expect(page.getByText('Please enable notification permission from settings.')).toBeHidden();
});
