/*
 * Follows the revoking of a consent from three sides: a signed-in partner who requests it, a
 * customer who opens a link without a session, and anyone who tracks a request by its id. The
 * sandbox answers for the servers, and its record shows what was really sent. Several tests
 * install a fake clock before the first page loads, so that timers can be run forward instead of
 * waited for. Within a test the order matters, as later steps rely on what earlier ones have
 * already requested or revoked.
 */
import { button, enterOtp, expect, field, type Page, signIn, test, unlock } from '../app';

/**
 * The link carries two values: rv-9041 returns in the path of lead/revoke_lead, and the last
 * digits of the number, 1178, show in the masked mobile on the OTP page.
 */
const customer = { name: 'Neelam Deshpande', link: '/revoke/rv-9041/9822041178' };

/** A filled text area names itself by its text, too. */
const message = (page: Page) => page.getByRole('textbox', { name: 'Message *' });

/**
 * Fills in values that the form has to tidy: 'abcpk1234l' is sent as 'ABCPK1234L', and '+91 98220
 * 12345' as '9822012345'. The message has 500 characters, the longest that is accepted.
 */
async function fillRequest(page: Page, name: string) {
  await field(page, 'Full Name *').fill(name);
  await field(page, 'PAN *').fill('abcpk1234l');
  await field(page, 'Mobile *').fill('+91 98220 12345');
  await field(page, 'Email *').fill('asha@example.in');
  await message(page).fill('x'.repeat(500));
  await page.getByRole('checkbox').check();
}

test('a partner asks for a consent to be revoked, and reads its tracking id before he goes home', async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  await signIn(page, 'DMA');
  await page.goto('/consent-withdrawal-info');
  await button(page, 'Initiate Revoke Request').click();
  await fillRequest(page, 'A. Kulkarni 2');
  // 'A. Kulkarni 2' loses its dot and its digit. The space before the digit may remain in the
  // field, hence the optional space here, but the request below carries the name without it.
  await expect(field(page, 'Full Name *')).toHaveValue(/^A Kulkarni ?$/);
  // One character over the limit brings up the message. The text is then set back to 500, since
  // the form could not be sent otherwise.
  await message(page).fill('x'.repeat(501));
  await expect(page.getByText('Message should be less than 500 characters')).toBeVisible();
  await message(page).fill('x'.repeat(500));

  // Without a reply nothing is lost.
  await sandbox.reply({ path: 'lead/raise_revoke_request', drop: true });
  await button(page, 'Proceed').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await unlock(page);
  await button(page, 'Proceed').click();
  const done = page.getByRole('heading', { name: /initiated successfully\.\s+Tracking ID: VR\d+$/ });
  await expect(done).toBeVisible();
  // at(-1) takes the attempt that succeeded, whatever was recorded of the dropped one.
  expect((await sandbox.received('lead/raise_revoke_request')).at(-1)?.body).toEqual({
    mobile: '9822012345',
    type: 'Vantisel',
    fullName: 'A Kulkarni',
    email: 'asha@example.in',
    reason: 'Bureau Consent Revoke',
    pan: 'ABCPK1234L',
    message: 'x'.repeat(500),
  });
  // Going back in the history must not take the tracking id away before the partner has read it.
  // Only the timer, run forward by five seconds, leads him home.
  await page.evaluate(() => history.back());
  await expect(done).toBeVisible();
  await page.clock.runFor(5000);
  await expect(page).toHaveURL('/dashboard/home');

  await page.goto('/buerau-consent-revoke');
  await expect(field(page, 'Full Name *')).toHaveValue('');
  // The PAN, mobile and email are those of the request accepted above, under another name, and the
  // answer is that one is already in progress.
  await fillRequest(page, 'Asha Kulkarni');
  await button(page, 'Proceed').click();
  await expect(page.getByText('A revoke request for this customer is already in progress.')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page).toHaveURL('/dashboard/home');
  // The next request begins with an empty form, of which nothing is wrong yet.
  await page.goBack();
  await expect(field(page, 'Full Name *')).toHaveValue('');
  await expect(page.getByText('Please confirm to revoke Bureau consent')).toHaveCount(0);
});

test('who has left before the answer comes reads the tracking id where he is', async ({ page, sandbox }) => {
  await signIn(page, 'DMA');
  await page.goto('/consent-withdrawal-info');
  await button(page, 'Initiate Revoke Request').click();
  await fillRequest(page, 'Asha Kulkarni');
  const path = 'lead/raise_revoke_request';
  await sandbox.reply({ path, delay: 1500, body: { status: true, data: { trackingId: 'VR77' } } });
  await button(page, 'Proceed').click();
  // Waits until the request has arrived, so that the step back falls between the request and its
  // answer, which is held for 1500 ms. Without this the page could be left before anything was
  // sent.
  await expect.poll(() => sandbox.received(path)).toHaveLength(1);
  await page.goBack();
  await expect(page.getByText('Tracking ID: VR77')).toBeVisible();
  // The late answer shows its tracking id but does not move the user from the page he went to.
  await expect(page).toHaveURL('/consent-withdrawal-info');
  await page.goForward();
  await expect(field(page, 'Full Name *')).toHaveValue('');
});

test('a customer without a session revokes his consent', async ({ page, sandbox }) => {
  await page.clock.install();
  await page.goto(customer.link);
  await expect(field(page, 'Full Name *')).toHaveValue(customer.name);
  await expect(field(page, 'PAN *')).not.toBeEditable();
  const proceed = button(page, 'Proceed');
  // The button is marked by aria-disabled until the checkbox is checked.
  await expect(proceed).toHaveAttribute('aria-disabled', 'true');
  await page.getByRole('checkbox').check();
  await proceed.click();

  await expect(page.getByText('Mobile No. +91 XXXXXX1178.')).toBeVisible();
  await expect(page.getByText('An OTP has been sent to your mobile number.')).toBeVisible();
  await enterOtp(page, '9999');
  await expect(page.getByText('Please Enter Valid OTP')).toBeVisible();
  // A refused code is cleared and the first box takes the focus, so the customer can type the next
  // one at once.
  await expect(page.getByLabel('OTP 1')).toHaveValue('');
  await expect(page.getByLabel('OTP 1')).toBeFocused();

  await page.clock.runFor(5000);

  // A failure of the servers neither signs the customer "out" nor uses up his code.
  await sandbox.reply({ path: 'lead/revoke_lead', status: 401, body: { status: false } });
  // Called without a code, enterOtp types one that the sandbox accepts. The verification therefore
  // succeeds, and it is the revocation after it that fails with 401.
  await enterOtp(page);
  await expect(page.getByText('This could not be accepted.')).toBeVisible();
  await unlock(page);
  await button(page, 'Verify').click();
  const done = page.getByText('Your Bureau consent has been successfully revoked.');
  await expect(done).toBeVisible();
  // Two verifications: the wrong code and the right one. The second press of Verify repeats only
  // the revocation, because the code has already been accepted; a third entry would mean that it
  // was sent again.
  expect(await sandbox.received('user/verifyCommonOtp')).toHaveLength(2);
  const [revoked] = await sandbox.received('lead/revoke_lead');
  expect(revoked).toMatchObject({ path: 'lead/revoke_lead/rv-9041', body: { pan: 'BQKPD4821F' } });
  // The customer has no session, so the request goes out without an authorization header.
  expect(revoked?.headers).not.toHaveProperty('authorization');
  // Unlike the partner's page, this one stays: neither a step back nor ten seconds lead away from
  // the result.
  await page.evaluate(() => history.back());
  await page.clock.runFor(10_000);
  await expect(done).toBeVisible();

  // Depends on the revocation above, which has used up the link. The second alert shows that a
  // message sent with the 403 is displayed as it stands.
  await page.goto(customer.link);
  await expect(page.getByRole('alert')).toHaveText('This link has expired or was already used.');
  const body = { status_code: 403, message: 'This link is closed.' };
  await sandbox.reply({ method: 'GET', path: 'lead/check_revoke_link/', status: 403, body });
  await page.reload();
  await expect(page.getByRole('alert')).toHaveText('This link is closed.');
});

test('an OTP page that nobody was led to sends no code', async ({ page, sandbox }) => {
  // Opened by its address, the page has no link or customer to work from, so it must ask for the
  // link instead of requesting a code.
  await page.goto('/revoke-otp-verification');
  await expect(page.getByRole('alert')).toHaveText('Please open the link that we have sent you once more.');
  expect(await sandbox.received('user/generateCommonOtp')).toEqual([]);
});

test('a request is tracked, and its link sent again for the one that is shown', async ({ page, sandbox }) => {
  await page.clock.install();
  await page.goto('/track-revoke-request');
  await expect(page.getByRole('heading', { name: 'Track Revoke Request' })).toBeVisible();
  await expect(button(page, 'Back')).toHaveCount(0);
  const id = field(page, 'Enter Tracking ID');
  // Searches with the Enter key, once the text has enabled the button.
  const search = async (text: string) => {
    await id.fill(text);
    await expect(button(page, 'Search')).toBeEnabled();
    await id.press('Enter');
    await unlock(page);
  };
  // Ids are found in lower case and with a hyphen. The path of the resend below has VR41KA in
  // capitals though 'vr41ka' was typed.
  await search('vr-32mn');
  await expect(page.getByText('Consent revoked')).toBeVisible();
  await expect(button(page, 'Resend Link')).toHaveCount(0);
  await search('nobody');
  await expect(page.getByText('No data found for the given tracking ID.')).toBeVisible();
  await search('vr41ka');
  await expect(page.getByText('Revoke initiated')).toBeVisible();
  // The field now names another request than the one displayed. The link must go out for VR41KA,
  // which is shown, and not for VR32MN, which was typed but never searched for.
  await id.fill('VR32MN');
  await button(page, 'Resend Link').click();
  await expect(page.getByText('Revoke link retriggered successfully')).toBeVisible();
  await expect(id).toHaveValue('');
  expect(await sandbox.received('lead/retriggerRevokeLink')).toMatchObject([
    { path: 'lead/retriggerRevokeLink/VR41KA' },
  ]);

  await signIn(page, 'DMA');
  await page.goto('/track-revoke-request');
  // Back appears only with a session; the same page had none at the start of the test.
  await expect(button(page, 'Back')).toBeVisible();
});
